/*
 * Sizes the frame around projected content and puts a close button on it if the sequence asks for
 * one. Its computed values follow the window, the store and the sequence, so the template needs no
 * updates by hand. The close button finds the frame by the id "inlinepopupcontents", which has to
 * stay the same in both places of the template.
 */
import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { SequencerService } from '@app/course/sequencer';
import { Store } from '@ngrx/store';
import { CloseCourseButtonComponent } from './close-course-button.component';
import { CoursePlaybackHelperService } from './course-playback-helper.service';

/**
 * Frames what plays in a popup on the page, with its controls, and closes the course; the content stands
 * between its tags.
 */
@Component({
  selector: 'vl-inline-popup-layover',
  imports: [CloseCourseButtonComponent],
  template: `
    <div
      id="authoringinlinepopuplayover"
      class="authoringinlinepopuplayover"
      [class.fills-window]="isInFrontEndV2()"
      [class.has-bar]="isInFrontEndV2() && exitBtnForEmbeddedPopup()"
    >
      @if (exitBtnForEmbeddedPopup()) {
        @if (isInFrontEndV2()) {
          <vl-close-course-button-v2 attachTo="inlinepopupcontents" />
        } @else {
          <vl-close-course-button attachTo="inlinepopupcontents" />
        }
      }
      <div id="inlinepopupcontents" class="authoringinlinepopupcontents" [style]="size()">
        <ng-content />
      </div>
    </div>
  `,
  styleUrl: './inline-popup-layover.component.scss',
})
export class InlinePopupLayoverComponent {
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly sequencer = inject(SequencerService);
  private readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);

  /** Old contents look the same in both front ends. */
  readonly regardsFrontEndV2 = input(true, { transform: booleanAttribute });

  /**
   * Anything other than true in the store counts as the old front end.
   */
  protected readonly isInFrontEndV2 = computed(
    () => this.regardsFrontEndV2() && this.hasFrontEndV2() === true,
  );
  protected readonly exitBtnForEmbeddedPopup = computed(
    () => this.sequencer.sequence()?.exitBtnForEmbeddedPopup === true,
  );
  /**
   * Hands the helper the same input that `isInFrontEndV2` uses, so that size and look are based on
   * the same front end. The helper reads a signal of the window's size, which makes this run again
   * on a resize.
   */
  protected readonly size = computed(() => {
    const { width, height } = this.helper.getInlinePopupBounds(this.regardsFrontEndV2()) ?? {
      width: 0,
      height: 0,
    };
    // The bounds cover the content alone: 600 pixels with a fixed menu on a desktop become 670,
    // while a phone adds nothing.
    const heightWithControls = height + this.helper.getPlaybackControllerHeight();
    return { width: `${width}px`, height: `${heightWithControls}px` };
  });
}
