/*
 * Holds, as signals, what the bar shows of the user: data, picture, profile entry and language
 * switch. Each call of reload() sends a new round of questions to the server, and the first round
 * starts on construction. Events from elsewhere in the app change the same signals in between. The
 * picture passes through a store outside this class, from which it is read again when a change is
 * announced.
 */
import { computed, inject, Injector, Service, signal, type Type } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { readCurrentUser } from '@app/core/server/current-user';
import { AppService } from '@app/core/session/app.service';
import {
  pictureAsOf,
  type ProfilePicture,
  readProfilePicture,
  storeProfilePicture,
} from '@app/core/session/profile-picture';
import {
  catchError,
  defer,
  EMPTY,
  last,
  merge,
  type Observable,
  startWith,
  Subject,
  switchMap,
  tap,
} from 'rxjs';
import { ConfirmDialogService } from '../confirm-dialog/confirm-dialog.service';
import { LANGUAGE_CHANGED } from '../confirm-dialog/language-changed';

const NO_PICTURE: ProfilePicture = { picture: '' };

/** What the bar shows of the signed-in user. */
@Service({ autoProvided: false })
export class UserArea {
  private readonly appService = inject(AppService);
  private readonly confirmDialog = inject(ConfirmDialogService);
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);

  /**
   * A snapshot: it changes only when one of the events below has it read again.
   */
  readonly userdata = signal(readCurrentUser()?.userdata);
  readonly profileEnabled = signal(false);
  /** A change of language or country is on its way to the server's other systems. */
  readonly profileIsUpdating = signal(false);
  /** Lets the user choose the language; nothing for a user who may not. */
  readonly languageSwitch = signal<Type<unknown> | undefined>(undefined);

  private readonly userpic = signal(NO_PICTURE);
  private readonly timestamp = signal(Date.now());
  /**
   * Depends on the timestamp too, so a new one has the address worked out again even if the
   * picture's own address is the same.
   */
  readonly pictureUrl = computed(() => pictureAsOf(this.timestamp(), this.userpic().picture));

  private readonly userChanges = new Subject<void>();

  constructor() {
    listenToEvents({
      profilepicturechanged: () => this.pictureChanged(),
      impersonateEvent: () => {
        this.userdata.set(readCurrentUser()?.userdata);
        // The stored picture is still that of the administrator.
        this.userpic.set(NO_PICTURE);
      },
      UpdateLocaleNotification: () => this.profileIsUpdating.set(true),
      UpdateLocaleCompletedNotification: () => this.updateLocaleCompleted(),
    });

    // switchMap drops a round that is still under way when reload() starts another, so late
    // answers can't overwrite newer ones.
    this.userChanges
      .pipe(
        startWith(undefined),
        switchMap(() => this.askServer()),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  /** Asks the server again what this user may see and do here. */
  reload(): void {
    this.userChanges.next();
  }

  private askServer(): Observable<unknown> {
    // Taken away until the server has allowed it again; it stays away if the request fails or the
    // profile is off.
    this.languageSwitch.set(undefined);
    return this.orNothing(
      defer(() =>
        Promise.all([this.appService.getProfileEnabled(), import('@app/account/profile')]),
      ).pipe(
        switchMap(([profileEnabled, { ChangeLanguageInNavBarComponent, LegacyProfileService }]) => {
          // The answer is text: anything but 'true' counts as off.
          this.profileEnabled.set(profileEnabled === 'true');
          // The class arrives with the lazy import, so it can't be injected in a field.
          const profile = this.injector.get(LegacyProfileService);
          const picture = profile.getProfilePic().pipe(tap((userpic) => this.keep(userpic)));
          if (!this.profileEnabled()) return picture;
          const language = profile.getCanChangeLanguageInNavBar().pipe(
            last(),
            tap((isAllowed) =>
              this.languageSwitch.set(isAllowed ? ChangeLanguageInNavBarComponent : undefined),
            ),
          );
          // The picture has its own orNothing: its failure would otherwise end the merge, and the
          // language answer with it.
          return merge(this.orNothing(picture), language);
        }),
      ),
    );
  }

  /** An entry that can't be filled stays away. */
  private orNothing(answer: Observable<unknown>): Observable<unknown> {
    // Caught inside switchMap's inner stream. An error that reached the outer one would end it,
    // and reload() would no longer do anything.
    return answer.pipe(
      catchError((error: unknown) => {
        this.log.warn("The user's entries in the bar are incomplete", error);
        return EMPTY;
      }),
    );
  }

  /**
   * Stored as well as shown, because pictureChanged() reads the stored one.
   */
  private keep(userpic: ProfilePicture): void {
    storeProfilePicture(userpic);
    this.userpic.set(userpic);
  }

  private pictureChanged(): void {
    this.userdata.set(readCurrentUser()?.userdata);
    this.timestamp.set(Date.now());
    const stored = readProfilePicture();
    // With nothing stored, the picture shown so far stays.
    if (stored) this.userpic.set(stored);
  }

  private updateLocaleCompleted(): void {
    this.profileIsUpdating.set(false);
    void this.confirmDialog.confirm(LANGUAGE_CHANGED, { width: '500px' });
  }
}
