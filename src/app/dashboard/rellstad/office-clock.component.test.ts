/*
 * Sets the device's time by hand and reads the angles of the clock's three hands from the page.
 */
import { TestBed } from '@angular/core/testing';
import { OfficeClockComponent } from './office-clock.component';

it('shows the time, and its hands never turn back', async () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 10, 30, 15), toFake: ['Date', 'setInterval'] });
  const fixture = TestBed.createComponent(OfficeClockComponent);
  fixture.componentRef.setInput('isRunning', true);
  const hands = async () => {
    await fixture.whenStable();
    const page = fixture.nativeElement as HTMLElement;
    const found = page.querySelectorAll<SVGElement>('.hand');
    return [...found].map((hand) => parseFloat(hand.style.rotate));
  };
  // Half past ten is 30 * 10.5 = 315 degrees.
  expect(await hands()).toEqual([315, 180, 90]);

  vi.setSystemTime(new Date(2027, 0, 1, 12, 0, 0));
  vi.advanceTimersByTime(1000);
  // It is 12:00:01 by now: the seconds go from 90 on to 366, not back to 6.
  expect(await hands()).toEqual([360, 360, 366]);
});
