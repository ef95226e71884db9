/*
 * Draws the button that the other button components wrap, and tells them of a press through
 * `pressed`. Whether it rests follows from the player's state and the parent's wish, and its look
 * from the layer's record and that rest. It also reports the layer ready, so the wrapping
 * components don't have to.
 */
import { Component, computed, inject, input, type OnInit, output } from '@angular/core';
import { AssessmentPlayerService, AssessmentPlayerState } from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { type LayerRecord, reportReady } from '@app/player/page-data';

/** The button that fills a layer, in the layer's own look. It rests while the assessment is busy. */
@Component({
  selector: 'vl-layer-button',
  template: `
    <button
      type="button"
      class="btn btn-start assessmentButtonCustomStyles"
      [disabled]="isResting()"
      [style]="look()"
      (click)="press($event)"
    >
      <ng-content />
    </button>
  `,
  styles: `
    :host,
    button {
      display: block;
      width: 100%;
      height: 100%;
    }

    button {
      min-height: 0;
      padding-block: 0;
      /* Room for two lines in languages with long words */
      line-height: 1.15;

      /* The layer cuts off what lies around it. */
      &:focus-visible {
        outline: 3px solid currentcolor;
        outline-offset: -6px;
      }
    }
  `,
})
export class LayerButtonComponent implements OnInit {
  private readonly eventBus = inject(EventsService);
  private readonly player = inject(AssessmentPlayerService);

  readonly layer = input.required<LayerRecord>();
  readonly isDisabled = input(false);
  readonly pressed = output();

  /**
   * One reason is enough: in any state but READY the button is disabled, whatever the parent says.
   * A disabled button gets no clicks, so `pressed` stays silent meanwhile.
   */
  protected readonly isResting = computed(
    () => this.isDisabled() || this.player.assessmentPlayerState() !== AssessmentPlayerState.READY,
  );
  /**
   * An empty or missing value becomes null, which leaves that property to the stylesheets.
   */
  protected readonly look = computed(() => {
    const { buttonbgcolor = '', buttontextcolor, buttonfont, buttonfontsize } = this.layer();
    const colour = this.player.determineAssessmentButtonColor(buttonbgcolor, this.isResting());
    return {
      'background-color': colour || null,
      // The colour itself pales already.
      opacity: colour ? 1 : null,
      color: buttontextcolor || null,
      'font-family': buttonfont || null,
      'font-size': buttonfontsize || null,
    };
  });

  ngOnInit(): void {
    // The required `layer` can be read here, but not yet in the constructor, where it would throw.
    reportReady(this.eventBus, this.layer());
  }

  /** The layer's own triggers don't get the click. */
  protected press(event: Event): void {
    event.stopPropagation();
    this.pressed.emit();
  }
}
