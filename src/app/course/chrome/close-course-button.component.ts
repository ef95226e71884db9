/*
 * Draws the button that closes the course and pins it to the popup's box. One flag, read from the
 * host's tag, chooses between round button and bar for the template, the host classes and the
 * placement. Changes of the window or the popup run through `updateLayout` into the `place`
 * signal, which the host's style binding reads.
 */
import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { layoutChanges } from '@app/ui/layout-changes';
import { fromEvent } from 'rxjs';
import { injectCourseExit } from './course-exit';

/**
 * Closes a course that plays in a popup on the page, from the popup's corner; in front end 2, from a bar
 * on its upper edge. It keeps its place there, wherever the window and the content move the popup.
 */
@Component({
  selector: 'vl-close-course-button, vl-close-course-button-v2',
  imports: [I18nKeyPipe],
  hostDirectives: [EnterLeaveAnimation],
  template: `
    <button
      type="button"
      [class.vl-course-navigation-close-course-container-right-aligned]="isBar"
      [attr.aria-label]="'core::close_course' | i18nkey"
      (click)="userRequestedCloseCourse()"
    >
      @if (isBar) {
        {{ 'core::close_course' | i18nkey }}
      }
      <span class="material-icons" aria-hidden="true">close</span>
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

    .vl-course-navigation-close-course-container-right-aligned {
      grid-template-columns: 1fr 40px;
      justify-items: end;
      width: 100%;
      border-radius: 0;
      box-shadow: none;
      font: inherit;
      font-size: 14px;
      text-transform: uppercase;

      // Also while the text beside it is on its way
      .material-icons {
        grid-column: 2;
        justify-self: center;
      }
    }
  `,
  host: {
    '[class.vl-exit-btn-for-embedded-popup]': '!isBar',
    '[class.vl-exit-btn-for-embedded-popup-v2]': 'isBar',
    '[style]': 'place()',
  },
})
export class CloseCourseButtonComponent {
  /** The id of the popup's element. */
  readonly attachTo = input.required<string>();

  private readonly exit = injectCourseExit();
  /**
   * The tag in the parent's template picks the shape, and as an element keeps its tag, reading it
   * once is enough.
   */
  protected readonly isBar =
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.localName.endsWith('v2');
  /**
   * Empty until the popup has been measured, so the host has no top or left before that.
   */
  protected readonly place = signal<Record<string, string>>({});

  constructor() {
    // Fetched now because `inject` fails in the callback below, which runs after construction.
    const destroyRef = inject(DestroyRef);
    const update = () => this.updateLayout();
    fromEvent(window, 'resize').pipe(takeUntilDestroyed()).subscribe(update);
    // The popup may stand after this button in the parent's template, so its element can be looked
    // up only once the page has rendered.
    afterNextRender(() => {
      const popup = document.getElementById(this.attachTo());
      if (!popup) return;
      update();
      layoutChanges(new ElementRef(popup)).pipe(takeUntilDestroyed(destroyRef)).subscribe(update);
    });
  }

  protected userRequestedCloseCourse(): void {
    this.exit.request();
  }

  /** Both are in pixels of the window. */
  private updateLayout(): void {
    const popup = document.getElementById(this.attachTo())?.getBoundingClientRect();
    if (!popup) return;
    const { top, left, right, width } = popup;
    // For a popup with top 100, left 50, right 850, the bar gets top 60, left 50, width 800. The
    // round button gets top 80, left 830, which puts the centre of its 40 pixels on the corner at
    // 850, 100. It passes no width, so that of the stylesheet stays.
    const place = this.isBar ? { top: top - 40, left, width } : { top: top - 20, left: right - 20 };
    this.place.set(
      Object.fromEntries(
        Object.entries(place).map(([name, size]) => [name, `${Math.round(size)}px`]),
      ),
    );
  }
}
