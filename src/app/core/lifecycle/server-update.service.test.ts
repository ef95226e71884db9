import { TestBed } from '@angular/core/testing';
import { MatSnackBar } from '@angular/material/snack-bar';
import { AppService, type UpdateCheck } from '../services/app.service';
import { Ri18nService } from '../services/ri18n.service';
import { ServerUpdateService } from './server-update.service';

describe('ServerUpdateService', () => {
  it('announces an update until the user closes the notice, and again when it is near', async () => {
    const checkForUpdate = vi.fn<() => Promise<UpdateCheck>>();
    const getLocalizedValueWithKey = async (key: string) => key.replace('core::ngUpdateInfo', '');
    TestBed.configureTestingModule({
      providers: [
        { provide: AppService, useValue: { checkForUpdate } },
        { provide: Ri18nService, useValue: { getLocalizedValueWithKey } },
      ],
    });
    const service = TestBed.inject(ServerUpdateService);
    const noticeAfter = async (minutesleft: number, updateavailable = true) => {
      checkForUpdate.mockResolvedValue({
        updateavailable,
        minutesleft,
        timeleft: `${minutesleft} min`,
      });
      await service.checkForUpdates();
      // The bar that is on its way out doesn't count.
      await new Promise((resolve) => setTimeout(resolve, 200));
      return document.querySelector<HTMLElement>('.mat-mdc-snack-bar-label')?.textContent.trim();
    };

    expect(await noticeAfter(6, false)).toBeUndefined();
    expect(await noticeAfter(7)).toBe('7 min');
    expect(await noticeAfter(6)).toBe('6 min');
    document.querySelector<HTMLElement>('.mat-mdc-snack-bar-action')!.click();
    expect(await noticeAfter(6)).toBeUndefined();
    expect(await noticeAfter(5)).toBe('Imminent1 5 Imminent2');
    expect(await noticeAfter(0, false)).toBeUndefined();
  });
});
