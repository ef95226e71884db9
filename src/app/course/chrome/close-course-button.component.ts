import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { injectCourseExit } from './course-exit';
import { ElementFollower } from './element-follower';

/** Closes a course that plays in a popup on the page, from the popup's corner. */
@Component({
  selector: 'vl-close-course-button',
  imports: [I18nKeyPipe],
  hostDirectives: [EnterLeaveAnimation],
  template: `
    <button
      type="button"
      [attr.aria-label]="'core::close_course' | i18nkey"
      (click)="userRequestedCloseCourse()"
    >
      <span class="material-icons vl-exit-btn-for-embedded-popup-icon" aria-hidden="true"
        >close</span
      >
    </button>
  `,
  styles: `
    :host {
      position: fixed;
      z-index: 1;
    }

    button {
      display: grid;
      place-items: center;
      width: 40px;
      height: 40px;
      padding: 0;
      border: 0;
      border-radius: 50%;
      background: #fff;
      color: #404041;
      box-shadow: 0 2px 6px rgb(0 0 0 / 40%);
      cursor: pointer;
    }
  `,
  host: { class: 'vl-exit-btn-for-embedded-popup' },
})
export class CloseCourseButtonComponent extends ElementFollower {
  private readonly exit = injectCourseExit();

  protected placeAt({ top, right }: DOMRect) {
    return { top: top - 20, left: right - 20 };
  }

  protected userRequestedCloseCourse(): void {
    this.exit.request();
  }
}
