/*
 * Shows one number with its label and lets it grow from 0 to its value. The input holds the real
 * figure, a second signal the figure on display, and an effect starts the way from one to the
 * other. While the input is undefined the template shows dots, so whatever the second signal still
 * holds from earlier stays hidden.
 */
import {
  Component,
  effect,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';

/** Counts what awaits the manager, up from nothing whenever there is a new figure. */
@Component({
  selector: 'vl-widget-learningpath-management-v2-sub-widget',
  imports: [I18nKeyPipe],
  template: `
    <span class="top" [class]="classFamily() + '-top'">
      <span #box class="count" [class]="classFamily() + '-count'" [id]="'counter' + identifier()">
        {{ count() === undefined ? ' ... ' : animatedCount() }}
      </span>
    </span>
    <span class="bottom" [class]="classFamily() + '-bottom'">
      <span class="label" [class]="classFamily() + '-label'">
        <span class="fa" [class]="labelIcon()" aria-hidden="true"></span>
        {{ labelText() | i18nkey }}
      </span>
    </span>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-rows: 205fr 115fr;
      height: 100%;
    }

    .top,
    .bottom {
      display: grid;
      place-items: center;
    }

    .bottom {
      background: rgb(0 0 0 / 20%);
    }

    .count {
      font-size: 72px;
      font-weight: 600;
      line-height: 1;
    }

    .label {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 12px;
      padding: 8px 12px;
      font-size: 16px;
      text-align: left;
      hyphens: auto;
      overflow-wrap: anywhere;

      @container (width < 720px) {
        gap: 8px;
        padding: 8px;
        font-size: 14px;
      }
    }

    .fa {
      font-size: 32px;
    }
  `,
  providers: [Animations],
  host: { '[class]': "classFamily() + '-shadow'" },
})
export class CounterTileComponent {
  /** The number of what it counts. */
  readonly identifier = input.required<number>();
  /** How the classes begin by which clients dress it. */
  readonly classFamily = input.required<string>();
  /**
   * Undefined means not known yet and shows dots, whereas 0 is a figure like others and is shown.
   */
  readonly count = input<number>();
  readonly labelIcon = input.required<string>();
  readonly labelText = input.required<string>();

  /**
   * Provided by the component itself, so each tile has its own instance and kill() is not called
   * on one that other tiles use.
   */
  private readonly animations = inject(Animations);
  private readonly box = viewChild.required<ElementRef<HTMLElement>>('box');
  protected readonly animatedCount = signal(0);

  /**
   * Runs again when the input gets a different number. The same number set again, say 7 after 7,
   * starts nothing, since signals notify only of changes.
   */
  constructor() {
    effect(() => {
      const count = this.count();
      if (count !== undefined) this.countTo(count, this.box().nativeElement);
    });
  }

  private countTo(count: number, box: HTMLElement): void {
    // Comes first, because an earlier count still running would go on writing to the same signal
    // as the new one.
    this.animations.kill();
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) {
      this.animatedCount.set(count);
      return;
    }
    this.animations.run({ target: box, from: { scale: 1.5 }, to: { scale: 1 }, duration: 1 });
    // A plain object for the animation to change step by step, since it can't write to a signal
    // itself.
    const shown = { count: 0 };
    this.animations.run({
      target: shown,
      to: { count },
      duration: 2,
      // The steps between are fractions: 3.4 is shown as 3 and 3.6 as 4.
      onUpdate: () => this.animatedCount.set(Math.round(shown.count)),
    });
  }
}
