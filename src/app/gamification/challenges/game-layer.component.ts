import { Component, ElementRef, inject, input, signal } from '@angular/core';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import type { GameMove } from '@app/core/events/game-events';
import { StageMoves, takeFocus } from '@app/gamification/engine';

/**
 * A screen that covers the stage of the quiz game, with a bar on top. Put its contents into
 * `@if (layer.isShown())`, so that they begin anew each time, and its buttons into `[layerButtons]`.
 */
@Component({
  selector: 'vl-game-layer',
  providers: [StageMoves],
  template: `
    <header
      id="vl-gamification-challenges-toolbar-container"
      [style.padding-right.px]="hasNavigationBar() ? 45 : 0"
    >
      <h2>{{ heading() }}</h2>
      <ng-content select="[layerButtons]" />
    </header>
    <div class="body"><ng-content /></div>
  `,
  styles: `
    :host {
      position: absolute;
      z-index: 1;
      inset: 0;
      display: flex;
      flex-direction: column;
      opacity: 0;
      visibility: hidden;
      background: var(--game-light);
      color: var(--game-dark);
    }

    header {
      display: flex;
      flex: none;
      flex-wrap: wrap;
      align-items: center;
      justify-content: end;
      min-height: 40px;
      padding: 0 0 0 16px;
      background: var(--game-dark);
      color: var(--game-light);
    }

    h2 {
      flex: 1;
      margin: 0;
      color: inherit;
      font-size: 16px;
    }

    header ::ng-deep .btn:focus-visible {
      outline-color: currentcolor;
      outline-offset: -4px;
    }

    .body {
      flex: 1;
      min-height: 0;
      overflow: auto;
      overscroll-behavior: contain;
    }
  `,
  host: {
    '[attr.aria-hidden]': '!isShown()',
    '[attr.inert]': "isShown() ? null : ''",
    '(focusin)': 'makeRoomForNavigationBar($event)',
    '(focusout)': 'hideNavigationBar()',
  },
})
export class GameLayerComponent {
  private readonly bridge = inject(PhoneBridge);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly moves = inject(StageMoves);

  readonly heading = input.required<string | null>();

  private readonly isThere = signal(false);
  readonly isShown = this.isThere.asReadonly();

  /** Android's own bar comes with the keyboard, above the right end of the screen. */
  protected readonly hasNavigationBar = signal(false);

  show(move: GameMove): void {
    this.isThere.set(true);
    this.moves.appear(this.host, move, { onComplete: () => this.takeFocus() });
  }

  /** For when something has gone that may have had the focus. */
  takeFocus(): void {
    takeFocus(this.host);
  }

  hide(move: GameMove): void {
    if (!this.isThere()) return;
    this.moves.vanish(this.host, move, {
      scale: 0.8,
      ease: 'back-out',
      onComplete: () => this.isThere.set(false),
    });
  }

  protected makeRoomForNavigationBar({ target }: Event): void {
    const takesText = target instanceof HTMLInputElement && /^(text|search)$/.test(target.type);
    if (takesText) this.hasNavigationBar.set(!!this.bridge.plugins.navigationBar);
  }

  protected hideNavigationBar(): void {
    if (!this.hasNavigationBar()) return;
    // The keyboard has to go first.
    setTimeout(() => {
      this.bridge.plugins.navigationBar?.hide();
      this.hasNavigationBar.set(false);
    }, 100);
  }
}
