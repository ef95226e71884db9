import { A11yModule } from '@angular/cdk/a11y';
import { Component, type ElementRef, input, output, viewChild } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';

/** Lies over the tiles of a store front, inside its card. */
@Component({
  selector: 'vl-store-front-popup',
  imports: [A11yModule, I18nKeyPipe],
  template: `
    <div
      #contents
      role="dialog"
      aria-modal="true"
      class="contents vl-storefront-supplierlinks-contents-{{ platform() }}"
      [class.vl-storefront-supplierlinks-contents-inner-phone]="platform() === 'phone'"
      [attr.aria-label]="name()"
      cdkTrapFocus
      cdkTrapFocusAutoCapture
    >
      <div class="bar vl-storefront-supplierlinks-popup-close-bar-{{ platform() }}">
        <button
          type="button"
          class="vl-storefront-supplierlinks-popup-close-button-{{ platform() }}"
          [attr.aria-label]="'core::close' | i18nkey"
          (click)="closed.emit()"
        >
          <span class="material-icons" aria-hidden="true">close</span>
        </button>
      </div>
      <ng-content />
    </div>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      z-index: 2;
      display: grid;
      grid-template-rows: minmax(0, auto);
      place-content: center;
      background: rgb(0 0 0 / 25%);
      font-size: var(--text);
    }

    .contents {
      width: calc(1280px * 8 / 12);
      max-height: calc(100% - 20px);
      overflow: auto;
      border-radius: 12px;
      background: #fff;
      box-shadow: 0 8px 32px rgb(0 0 0 / 35%);
    }

    .bar {
      position: sticky;
      top: 0;
      z-index: 1;
      display: flex;
      justify-content: flex-end;
      background: inherit;
    }

    button {
      padding: 0.4em;
      border: 0;
      background: none;
      color: inherit;
      font-size: inherit;
      cursor: pointer;
    }

    .material-icons {
      display: block;
      font-size: 1.6em;
    }

    :host(.is-phone) {
      place-content: stretch;
      background: none;

      .contents {
        width: auto;
        max-height: none;
        border-radius: 0;
      }
    }

    :host(.opening) {
      animation: fade 250ms cubic-bezier(0.22, 1, 0.36, 1);

      .contents {
        animation: grow 250ms cubic-bezier(0.22, 1, 0.36, 1);
      }
    }

    :host(.closing) {
      animation: fade 250ms cubic-bezier(0.22, 1, 0.36, 1) reverse forwards;

      .contents {
        animation: grow 250ms cubic-bezier(0.22, 1, 0.36, 1) reverse forwards;
      }
    }

    @keyframes fade {
      from {
        opacity: 0;
      }
    }

    @keyframes grow {
      from {
        scale: 0.8;
      }
    }
  `,
  host: {
    'animate.enter': 'opening',
    'animate.leave': 'closing',
    '[class.is-phone]': "platform() === 'phone'",
    '(click)': 'closeBeside($event)',
    '(document:keydown.escape)': 'closeByKey($event)',
    // Its button has the focus since before it grew, and may be under the bar now.
    '(animationend)': "contents().nativeElement.scrollIntoView({ block: 'nearest' })",
  },
})
export class StoreFrontPopupComponent {
  readonly platform = input.required<'phone' | 'desktop'>();
  readonly name = input.required<string | undefined>();
  /** A press on what leads nowhere closes it, too, and not only one beside it. */
  readonly closesAnywhere = input(false);
  readonly closed = output();

  protected readonly contents = viewChild.required<ElementRef<HTMLElement>>('contents');

  /** The key may have been meant for a dialog above. */
  protected closeByKey(event: Event): void {
    if (event.defaultPrevented) return;
    event.preventDefault();
    this.closed.emit();
  }

  protected closeBeside({ target }: Event): void {
    const pressed = target as Element;
    const isBeside = !this.contents().nativeElement.contains(pressed);
    if (isBeside || (this.closesAnywhere() && !pressed.closest('button'))) this.closed.emit();
  }
}
