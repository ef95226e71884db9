import {
  booleanAttribute,
  Component,
  computed,
  effect,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import {
  ContentPlaybackLayerTypeEnum as LayerType,
  LayerHost,
  type LayerRecord,
} from '@app/player/page-data';
import { DragObject } from './drag-object';

/** Texts whose last line would otherwise be cut. */
const EXTRA_HEIGHT_OF_TEXT = 3;

/** The parts of questions that may be longer than their layers, above all where letters have grown. */
const QUESTIONS: number[] = [
  LayerType.TYPE_ASSESSMENT_STD_LAYOUT,
  LayerType.TYPE_ASSESSMENT_PRETEXT_LAYER,
  LayerType.TYPE_ASSESSMENT_TEXT_LAYER,
  LayerType.TYPE_ASSESSMENT_QUESTION_CHOICES_LAYER,
  LayerType.TYPE_ASSESSMENT_POSTTEXT_LAYER,
  LayerType.TYPE_ASSESSMENT_COMMENT_LAYER,
  LayerType.TYPE_ASSESSMENT_DRAGNDROP_TITLE_LAYER,
  LayerType.TYPE_ASSESSMENT_DRAGNDROP_DESCRIPTION_LAYER,
  LayerType.TYPE_ASSESSMENT_HOTSPOT_TITLE_LAYER,
  LayerType.TYPE_ASSESSMENT_STATUS_LAYER,
];

export const heightOf = ({ type, height }: LayerRecord): number =>
  type === LayerType.TYPE_TEXT ? height + EXTRA_HEIGHT_OF_TEXT : height;

/**
 * What every view of a layer stands in: it has the layer's size, border, shadow and corners, and cuts
 * off or scrolls what is larger. The timeline turns and shrinks it inside the layer's box.
 */
@Component({
  selector: 'vl-layer-frame',
  template: `
    <div class="authoringLayerWrapper" [class.goes-on]="goesOn()">
      <div
        class="authoringLayerInnerWrapper"
        [attr.id]="isContent() ? 'vl-element_' + layer().id : null"
        [style]="style()"
      >
        <ng-content />
        @if (isQuestion()) {
          <div #end class="end"></div>
        }
      </div>
      @if (goesOn()) {
        <button type="button" tabindex="-1" aria-hidden="true" (click)="scrollOn()"></button>
      }
    </div>
  `,
  styles: `
    /* Phones show no scroll bar before a finger has moved. */
    .goes-on {
      position: relative;

      > div {
        --fading: min(96px, 40%);
        /* Whoever goes through the answers by keys */
        scroll-padding-bottom: var(--fading);
        /* All but its border and shadow */
        mask:
          linear-gradient(#000 calc(100% - var(--fading)), transparent) padding-box,
          linear-gradient(#000 0 0) padding-box exclude,
          linear-gradient(#000 0 0) no-clip;
      }

      /* An arrow, with room for a finger: below it may be an answer. */
      > button {
        position: absolute;
        bottom: 0;
        right: 0;
        width: 3.1em;
        height: 2.4em;
        border: 0;
        background: none;
        color: inherit;
        font-size: var(--stage-letters);

        &::after {
          content: '';
          position: absolute;
          bottom: 0.3em;
          right: 1.2em;
          width: 0.7em;
          height: 0.7em;
          border: solid;
          border-width: 0 0.15em 0.15em 0;
          rotate: 45deg;
        }
      }
    }

    /* As much as can be out of sight without a loss */
    .end {
      height: 24px;
      margin-top: -24px;
      pointer-events: none;
    }
  `,
  host: { style: 'display: block' },
})
export class LayerFrameComponent {
  protected readonly layer = inject(LayerHost).layer;
  private readonly place = inject(DragObject);

  /** The frame itself takes the clicks of the page's triggers. */
  readonly isContent = input(false, { transform: booleanAttribute });

  protected readonly isQuestion = computed(() => QUESTIONS.includes(this.layer().type));
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  /** There is more below: an answer that nobody has seen costs points. */
  protected readonly goesOn = signal(false);

  protected readonly style = computed(() => {
    const layer = this.layer();
    const { borders, bordercolor, dropShadow, roundedCorners } = layer;
    const colour = bordercolor?.startsWith('#') ? bordercolor : '#000000';
    const canScroll = this.isQuestion() || layer.type === LayerType.TYPE_TEXT;
    return {
      position: 'relative',
      width: `${layer.width}px`,
      height: `${heightOf(layer)}px`,
      overflow: canScroll ? 'hidden auto' : 'hidden',
      // What can scroll doesn't take this over from the box around it.
      'touch-action': this.place.isDragable() ? 'none' : undefined,
      border: borders ? `1px solid ${colour}` : undefined,
      'box-shadow': dropShadow ? '0 8px 16px #666' : undefined,
      'border-radius': roundedCorners ? '8px' : undefined,
      // Of a short line, which may grow on phones
      '--fitting-letters': `${Math.min(layer.width / 10, layer.height * 0.7)}px`,
    };
  });

  constructor() {
    effect((onCleanup) => {
      const end = this.end()?.nativeElement;
      if (!end) return;
      const observer = new IntersectionObserver(
        (entries) => this.goesOn.set(!entries.at(-1)!.isIntersecting),
        { root: end.parentElement },
      );
      observer.observe(end);
      onCleanup(() => observer.disconnect());
    });
  }

  protected scrollOn(): void {
    const box = this.end()!.nativeElement.parentElement!;
    // On a page that is drawn smaller, Safari's scrollBy goes too far.
    box.scrollTo({ top: box.scrollTop + 0.6 * box.clientHeight, behavior: 'smooth' });
  }
}
