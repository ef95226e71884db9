/*
 * Checks that a card which is shown again during its fade lets nobody leave, while a completed
 * fade reports itself once. The animation is a stub whose end the test decides.
 */
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type CardState, FadingCardComponent } from './fading-card.component';

describe('FadingCardComponent', () => {
  it('tells when it has faded out, unless it was shown again meanwhile', async () => {
    const state = signal<CardState>('hide');
    const faded = vi.fn();
    const fixture = TestBed.createComponent(FadingCardComponent, {
      bindings: [inputBinding('state', state), outputBinding('faded', faded)],
    });
    let endFade = () => {};
    const finished = new Promise<void>((resolve) => (endFade = resolve));
    (fixture.nativeElement as HTMLElement).getAnimations = () => [{ finished } as never];
    const change = async (to: CardState) => {
      state.set(to);
      await fixture.whenStable();
    };

    await fixture.whenStable();
    // Shown first, because a card that is hidden from the start doesn't count as faded out.
    await change('show');
    await change('hide');
    await change('dim');
    endFade();
    await finished;
    expect(faded).not.toHaveBeenCalled();

    // The stub's promise is already resolved, so this fade ends at once.
    await change('hide');
    await vi.waitFor(() => expect(faded).toHaveBeenCalledOnce());
  });
});
