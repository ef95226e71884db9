/*
 * Shows a labelled bar on the upper edge of the element whose id is given as `attachTo` and asks
 * to leave the course when pressed. ElementFollower measures that element and hands its box to
 * `placeAt`; the numbers returned become the host's fixed position.
 */
import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { injectCourseExit } from './course-exit';
import { ElementFollower } from './element-follower';

/** Closes a course that plays in a popup on the page, from a bar on the popup's upper edge. */
@Component({
  selector: 'vl-close-course-button-v2',
  imports: [I18nKeyPipe],
  hostDirectives: [EnterLeaveAnimation],
  template: `
    <button
      type="button"
      class="vl-course-navigation-close-course-container-right-aligned"
      (click)="userRequestedCloseCourse()"
    >
      {{ 'core::close_course' | i18nkey }}
      <span
        class="material-icons vl-course-navigation-close-course-container-image-right-aligned"
        aria-hidden="true"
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
      display: flex;
      align-items: center;
      justify-content: flex-end;
      width: 100%;
      height: 40px;
      padding: 0;
      border: 0;
      background: #fff;
      color: #404041;
      font: inherit;
      font-size: 14px;
      text-transform: uppercase;
      cursor: pointer;
    }

    .material-icons {
      width: 40px;
      text-align: center;
    }
  `,
  host: { class: 'vl-exit-btn-for-embedded-popup-v2' },
})
export class CloseCourseButtonV2Component extends ElementFollower {
  private readonly exit = injectCourseExit();

  /**
   * Lifts the bar by its own height, so that it stands above the popup and covers none of it: a
   * popup at top 100, left 50 and 800 wide gives top 60, left 50, width 800. The 40 has to match
   * the button's height in the styles.
   */
  protected placeAt({ top, left, width }: DOMRect) {
    return { top: top - 40, left, width };
  }

  protected userRequestedCloseCourse(): void {
    this.exit.request();
  }
}
