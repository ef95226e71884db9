import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { AndroidHardwareButtonService } from './android-hardware-button.service';

it('the back button belongs to the screen that took it last', () => {
  const phone = usePhoneBridge();
  const buttons = TestBed.inject(AndroidHardwareButtonService);
  const [first, second] = [vi.fn(), vi.fn()];
  const releaseFirst = buttons.registerBackButtonCallback(first);
  const releaseSecond = buttons.registerBackButtonCallback(second);
  releaseFirst();
  phone.fire('backbutton');
  expect(second).toHaveBeenCalledOnce();

  releaseSecond();
  phone.fire('backbutton');
  expect(second).toHaveBeenCalledOnce();
  expect(first).not.toHaveBeenCalled();
});
