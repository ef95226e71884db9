/*
 * Lets the service check for updates several times in a row, with a chosen answer for each check
 * and a fake snack bar that remembers its text. The order of the steps matters, because a notice
 * that the user closed in one step affects the next. The expected texts contain the endings of the
 * text keys instead of translations.
 */
import { TestBed } from '@angular/core/testing';
import { promisesSettled } from '@testing/promises';
import { AppService, type UpdateCheck } from '../session/app.service';
import { Ri18nService } from '../texts/ri18n.service';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { ServerUpdateService } from './server-update.service';

/** Holds one notice at a time, like the real one. */
class SnackBar {
  notice?: string;
  private close?: (byAction: boolean) => void;

  open(message: string, action = ''): Promise<boolean> {
    // A new notice replaces the old one, whose promise then resolves with false: the user hasn't
    // closed it.
    this.close?.(false);
    this.notice = `${message} ${action}`.trim();
    return new Promise((resolve) => (this.close = resolve));
  }

  dismiss(byAction = false): void {
    this.notice = undefined;
    this.close?.(byAction);
  }
}

describe('ServerUpdateService', () => {
  it('announces an update until the user closes the notice, and again when it is near', async () => {
    const snackBar = new SnackBar();
    const checkForUpdate = vi.fn<() => Promise<UpdateCheck>>();
    const getLocalizedValueWithKey = async (key: string) => key.replace('core::ngUpdateInfo', '');
    TestBed.configureTestingModule({
      providers: [
        { provide: AppService, useValue: { checkForUpdate } },
        { provide: LazySnackBar, useValue: snackBar },
        { provide: Ri18nService, useValue: { getLocalizedValueWithKey } },
      ],
    });
    const noticeAfter = async (minutesleft: number, updateavailable = true) => {
      const timeleft = `${minutesleft} min`;
      checkForUpdate.mockResolvedValue({ updateavailable, minutesleft, timeleft });
      // Not awaited, since the promise of an open notice stays pending until it is replaced or
      // dismissed.
      void TestBed.inject(ServerUpdateService).checkForUpdates();
      await promisesSettled();
      return snackBar.notice;
    };

    expect(await noticeAfter(6, false)).toBeUndefined();
    expect(await noticeAfter(7)).toBe('7 min X');
    expect(await noticeAfter(6)).toBe('6 min X');
    // The user closes the notice at 6 minutes left: the same answer then stays silent, but 5
    // minutes bring it back with another text.
    snackBar.dismiss(true);
    await promisesSettled();
    expect(await noticeAfter(6)).toBeUndefined();
    expect(await noticeAfter(5)).toBe('Imminent1 5 Imminent2');
    expect(await noticeAfter(0, false)).toBeUndefined();
  });
});
