/*
 * Turns a percentage that may be missing into the width of a bar and the values that a screen
 * reader announces. The input feeds a linked signal that bridges gaps, and the template reads just
 * that signal, so the bar and its ARIA values can't differ.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input, linkedSignal } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/** A thin strip that fills up with what has been done. It lies at the foot of its host element. */
@Component({
  selector: 'vl-activity-progress',
  imports: [AsyncPipe, EnterLeaveAnimation, I18nKeyV2Pipe],
  template: `
    <div
      class="vl-activity-progress-container"
      enterLeaveAnimation
      role="progressbar"
      aria-valuemin="0"
      aria-valuemax="100"
      [attr.aria-label]="'activities::progress' | i18nkeyv2 | async"
      [attr.aria-valuenow]="percentage()"
      [attr.aria-valuetext]="percentage() + '%'"
    >
      <div class="vl-activity-progress-bar-backdrop"></div>
      <div class="vl-activity-progress-bar" [style.width.%]="percentage()"></div>
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    .vl-activity-progress-container {
      position: relative;
      top: calc(100% - 4px);
      height: 4px;
      overflow: hidden;
    }

    .vl-activity-progress-bar-backdrop,
    .vl-activity-progress-bar {
      position: absolute;
      top: 0;
      left: 0;
      height: 100%;
    }

    .vl-activity-progress-bar-backdrop {
      width: 100%;
      background: var(--ui-05);
    }

    .vl-activity-progress-bar {
      background: var(--ui-04);
      transition: width 0.5s ease-out;

      @starting-style {
        width: 0 !important;
      }
    }
  `,
})
export class ActivityProgressComponent {
  /**
   * In percent, from 0 to 100 as the ARIA limits say; it goes into the width as it is, without
   * clamping.
   */
  readonly pct = input<number | null | undefined>(0);

  /** The last known one stays while the next is on its way. */
  protected readonly percentage = linkedSignal<number | null | undefined, number>({
    source: this.pct,
    // Only null and undefined fall back, so a real 0 does empty the bar. Rendered in turn, 40,
    // undefined and 60 give 40, 40 and 60; undefined at the very start gives 0.
    computation: (pct, previous) => pct ?? previous?.value ?? 0,
  });
}
