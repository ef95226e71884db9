import { computed, inject, linkedSignal, Service, signal } from '@angular/core';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { refusalOf } from '@app/core/server/failure';
import { pictureAsOf, storeProfilePicture } from '@app/core/session/profile-picture';
import { attempt } from '@app/core/requests/attempt';
import { reloadable } from '@app/core/requests/reloadable';
import type { AddImageOnMobileMethodEnum } from '@app/ui/device-image-upload/add-image-on-mobile-sheet.component';
import {
  DeviceImageUploadService,
  isCancel,
} from '@app/ui/device-image-upload/device-image-upload.service';
import { lastValueFrom, type Observable, tap } from 'rxjs';
import { LegacyProfileService } from '../legacy-profile.service';
import type { ProfileDomain, ProfileProperty, ProfilePropertyInput, UserProfile } from '../profile';
import { keepEdits, withInput } from '../profile-edits';

/**
 * What the parts of the profile screen and its dialogs share. The screen shows `profile`, which is
 * what the server knows; what the user types goes into `draft`.
 */
@Service({ autoProvided: false })
export class ProfileScreenService {
  private readonly service = inject(LegacyProfileService);
  private readonly deviceImageUpload = inject(DeviceImageUploadService);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly events = inject(EventsService);
  private readonly runtime = inject(RuntimeService);
  private readonly log = inject(Log);

  readonly answer = reloadable(() => this.getProfile());
  readonly profile = this.answer.value;
  readonly draft = linkedSignal<UserProfile | undefined, UserProfile | undefined>({
    source: this.profile,
    computation: (fresh, last) => fresh && keepEdits(fresh, last?.value, last?.source),
  });
  readonly languages = reloadable(() => this.service.getLanguages());
  readonly countries = reloadable(() => this.service.getCountries());

  readonly editmode = signal(false);
  private readonly saving = attempt((edited: UserProfile, before: UserProfile) =>
    this.save(edited, before),
  );
  readonly working = this.saving.isRunning;
  private readonly pictureChange = attempt(
    async (change: () => Promise<unknown>) => {
      this.failure.set(undefined);
      await change();
      await this.showChanges();
    },
    // Whoever turned it once more would turn it too far.
    () => this.showChanges(),
  );
  /** The picture is being changed. */
  readonly loading = this.pictureChange.isRunning;
  /** The server is still passing on a new language or country, perhaps since an earlier visit. */
  readonly profileIsUpdating = signal(
    this.runtime.getValueForKey('ProfileUpdatingLanguage') === true,
  );
  /** Why the last change failed; an empty text when nobody knows. */
  readonly failure = signal<string | undefined>(undefined);

  /** What the user has chosen in the picture dialog. */
  readonly chosenFiles = signal<FileList | null>(null);
  private readonly timestamp = signal(Date.now());
  readonly picture = computed(() =>
    pictureAsOf(this.timestamp(), this.profile()?.profilepic ?? ''),
  );

  readonly changePasswordEnabled = !this.coreWebServices.hidepassword;
  readonly showDisableNotifications = this.setting('core.user.showDisableNotifications');
  readonly editEmailDisabled = this.setting('core.user.profile.edit.email.disabled');
  readonly hideAboutMe = this.setting('profile.hideaboutme');
  readonly hideUploadImage = this.setting('profile.hideuploadimage');

  constructor() {
    // Perhaps that of an earlier visit.
    listenToEvents({
      UpdateLocaleCompletedNotification: () => this.profileIsUpdating.set(false),
      // It may have been that nobody was signed in.
      sessionIsBack: () => this.failure.set(undefined),
    });
  }

  edit(changes: Partial<UserProfile>): void {
    this.draft.update((draft) => draft && { ...draft, ...changes });
  }

  editProperty(property: ProfileProperty, input: ProfilePropertyInput): void {
    this.edit({
      properties: this.draft()?.properties?.map((one) =>
        one === property ? withInput(one, input) : one,
      ),
    });
  }

  startEditing(): void {
    this.editmode.set(true);
  }

  cancelEditing(): void {
    this.saving.giveUp();
    this.editmode.set(false);
    this.draft.set(this.profile());
    this.failure.set(undefined);
  }

  /** True when the server has taken the draft; otherwise the user goes on editing. */
  async updateProfile(): Promise<boolean> {
    const [draft, before] = [this.draft(), this.profile()];
    if (draft && before) await this.saving.run(draft, before);
    return !this.editmode();
  }

  async changeDomain(domain: ProfileDomain, selected: boolean): Promise<void> {
    try {
      await this.service.editDomainMembership(domain.id, selected);
    } catch (error) {
      this.fail(error);
      return;
    }
    const profile = this.profile();
    if (!profile) return;
    const domains = profile.domains?.map((one) =>
      one.id === domain.id ? { ...one, selected } : one,
    );
    this.answer.set({ ...profile, domains });
  }

  rotate(clockwise: boolean): Promise<void> {
    return this.pictureChange.run(() => this.service.rotate(clockwise));
  }

  uploadPicture(picture: File): Promise<void> {
    return this.pictureChange.run(() => this.service.uploadImage(picture));
  }

  async takePicture(method: AddImageOnMobileMethodEnum): Promise<void> {
    this.failure.set(undefined);
    try {
      await this.uploadPicture(await this.deviceImageUpload.takePicture(method));
    } catch (error) {
      if (!isCancel(error)) this.fail(error);
    }
  }

  private async save(edited: UserProfile, before: UserProfile): Promise<void> {
    this.failure.set(undefined);
    try {
      const profile = await this.service.editProfile(edited, before);
      this.answer.set(profile);
      this.draft.set(profile);
      // Only the server knows how the new values read: "true" may be a "Yes".
      await this.showChanges();
    } catch (error) {
      this.fail(error);
      return;
    }
    this.editmode.set(false);
    if (edited.locale !== before.locale) {
      // Their names are in the new one.
      this.languages.reload();
      this.countries.reload();
    }
    if (edited.locale !== before.locale || edited.country !== before.country) {
      void this.synchronizeUser(edited.id);
    }
  }

  private getProfile(): Observable<UserProfile> {
    return this.service
      .getProfile()
      .pipe(tap(({ profilepic }) => storeProfilePicture({ picture: profilepic })));
  }

  /**
   * Shows the profile as the server has it after a change. The bar is told to do the same, also when
   * the user has left the screen meanwhile.
   */
  private async showChanges(): Promise<void> {
    try {
      this.answer.set(await lastValueFrom(this.getProfile()));
    } catch (error) {
      this.log.warn('The profile could not be loaded', error);
    }
    this.timestamp.set(Date.now());
    this.events.broadcast('profilepicturechanged');
  }

  /** Goes on when the user leaves the screen; the next visit shows that it isn't over. */
  private async synchronizeUser(userId: number): Promise<void> {
    this.events.broadcast('UpdateLocaleNotification');
    this.runtime.setValueWithKey('ProfileUpdatingLanguage', true);
    this.profileIsUpdating.set(true);
    try {
      await this.service.synchronizeUser(userId);
    } catch (error) {
      // The language is changed all the same: only the server's other systems don't know it yet.
      this.log.warn('The new language was not passed on', error);
    }
    this.runtime.deleteWithKey('ProfileUpdatingLanguage');
    this.events.broadcast('UpdateLocaleCompletedNotification');
  }

  private fail(error: unknown): void {
    this.log.warn('The profile was not changed', error);
    this.failure.set(typeof error === 'string' ? error : (refusalOf(error) ?? ''));
  }

  private setting(key: string) {
    const answer = reloadable(() => this.coreWebServices.getWsBooleanProperty$('context', key));
    return computed(() => answer.value() === true);
  }
}
