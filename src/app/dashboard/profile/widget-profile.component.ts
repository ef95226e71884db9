/*
 * Loads the profile of the signed-in user and shows picture, name and email once it is there. The
 * frame gets the request itself as its answer, while the button to the profile page stands outside
 * the condition on the profile, so it doesn't depend on the loading. The picture's address is
 * derived from the loaded profile and the moment at which the widget was made.
 */
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { LegacyProfileService } from '@app/account/profile';
import { pictureAsOf } from '@app/core/session/profile-picture';
import { reloadable } from '@app/core/requests/reloadable';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { PersonPictureComponent } from '@app/ui/person-picture.component';

/** Who is signed in, and the way to their profile. */
@Component({
  selector: 'vl-widget-profile',
  imports: [
    CasingPolicyPipe,
    EnterLeaveAnimation,
    I18nKeyPipe,
    PersonPictureComponent,
    WidgetFrameComponent,
  ],
  template: `
    <vl-widget-frame headClass="vl-profile-top" [answer]="profile">
      @if (profile.value(); as profile) {
        <div class="person" enterLeaveAnimation>
          <vl-person-picture [address]="picture()" />
          <strong>{{ profile.firstname }} {{ profile.lastname }}</strong>
          <span>{{ profile.email }}</span>
        </div>
      }
      <button widgetFoot type="button" class="btn btn-default" (click)="viewProfile()">
        {{ 'profile::viewMyProfile' | i18nkey | casingpolicy }}
      </button>
    </vl-widget-frame>
  `,
  styles: `
    .person {
      display: flex;
      flex-direction: column;
      align-items: center;
      padding: 0 16px 16px;
      overflow-wrap: anywhere;
      text-align: center;
    }

    vl-person-picture {
      width: 120px;
      margin-bottom: 16px;
    }
  `,
})
export class WidgetProfileComponent {
  private readonly service = inject(LegacyProfileService);
  private readonly router = inject(Router);

  protected readonly profile = reloadable(() => this.service.getProfile());
  /**
   * Read once for each widget. If the time were read within picture, each new computation would
   * give another address for the same picture.
   */
  private readonly start = Date.now();
  /**
   * Follows the profile, so a reload that brings another picture changes the address too. The
   * address is empty while there is no profile, or none with a picture.
   */
  protected readonly picture = computed(() =>
    pictureAsOf(this.start, this.profile.value()?.profilepic ?? ''),
  );

  protected viewProfile(): void {
    void this.router.navigate(['profile']);
  }
}
