import { CdkMenu, CdkMenuItemRadio, CdkMenuTrigger } from '@angular/cdk/menu';
import { Location } from '@angular/common';
import { Component, computed, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import { Router } from '@angular/router';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { injectTurns } from '@app/core/requests/turns';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { LanguageFlagComponent } from '@app/ui/language-flag/language-flag.component';
import { lastValueFrom } from 'rxjs';
import { LegacyProfileService } from '../legacy-profile.service';
import type { ProfileLanguage } from '../profile';

/** Lets the user choose the app's language in the bar, or in the bar's menu on phones. */
@Component({
  selector: 'vl-change-language-in-navbar',
  imports: [CasingPolicyPipe, CdkMenu, CdkMenuItemRadio, CdkMenuTrigger, LanguageFlagComponent],
  templateUrl: './change-language-in-navbar.component.html',
  styleUrl: './change-language-in-navbar.component.scss',
})
export class ChangeLanguageInNavBarComponent implements OnInit {
  readonly isPhone = input(false);
  /** For visitors of the web shop: the choice stays on this device. */
  readonly isPublic = input(false);

  private readonly profile = inject(LegacyProfileService);
  private readonly events = inject(EventsService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly texts = inject(Ri18nService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly log = inject(Log);
  private readonly typed = inject(TypedTexts);
  private readonly destroyRef = inject(DestroyRef);
  private readonly nextChoice = injectTurns();

  protected readonly userProfileLanguages = signal<ProfileLanguage[]>([]);
  private readonly currentCode = signal(this.texts.getUserLanguage());
  protected readonly currentUserProfileLanguage = computed(() =>
    this.userProfileLanguages().find(({ iso639_1 }) => iso639_1 === this.currentCode()),
  );

  constructor() {
    listenToEvents({ RouteDidReloadNotification: () => this.routeDidReloadNotification() });
  }

  ngOnInit(): void {
    void this.getLanguages();
  }

  private async getLanguages(): Promise<void> {
    try {
      this.userProfileLanguages.set(
        await (this.isPublic()
          ? lastValueFrom(this.profile.getLanguagesPublic())
          : this.getLanguagesOfUser()),
      );
    } catch (error) {
      this.log.warn('There are no languages to choose from', error);
    }
  }

  private async getLanguagesOfUser(): Promise<ProfileLanguage[]> {
    // The profile comes along, so that its screen opens with a fresh copy.
    const [languages] = await Promise.all([
      lastValueFrom(this.profile.getLanguages()),
      lastValueFrom(this.profile.getProfile()),
    ]);
    return languages;
  }

  /** Shows the current screen anew, so that it fetches its texts in the new language. */
  protected async userRequestedLanguage(language: string): Promise<void> {
    this.events.broadcast('appMenuShouldHideNotification');
    const current = this.nextChoice();
    try {
      if (this.isPublic()) this.profile.setProfileLanguagePublic(language);
      else await this.profile.setProfileLanguage(language);
    } catch (error) {
      this.log.warn('The language was not changed', error);
      // Some have come in the new one already.
      this.texts.purgeCache();
      void this.failureNotice.tell(error);
      return;
    }
    // Whoever has gone on stays there, perhaps in a running course, and gets only the new texts. So does
    // whoever has typed something, which would be lost with the screen.
    const isStillHere = await current(Promise.resolve(true)).catch(() => false);
    if (isStillHere && !this.typed.areThereAny()) await this.reloadScreen();
    // On phones the menu has closed and taken this component with it: the old texts go here.
    if (this.destroyRef.destroyed) this.texts.purgeCache();
    this.events.broadcast('RouteDidReloadNotification');
  }

  private async reloadScreen(): Promise<void> {
    // After two quick choices, the router's own address may be the blank one.
    const url = this.location.path();
    await this.router.navigateByUrl('/blank', { skipLocationChange: true });
    // eslint-disable-next-line app/late-answer -- nobody stays on the blank screen
    await this.router.navigateByUrl(url);
  }

  private routeDidReloadNotification(): void {
    this.texts.purgeCache();
    this.currentCode.set(this.texts.getUserLanguage());
  }
}
