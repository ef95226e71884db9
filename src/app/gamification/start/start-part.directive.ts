/*
 * Ties an element to the show and hide events whose names end in its startPart attribute, and
 * leaves the moving to StageMoves. The element starts out hidden, so nothing is seen of it before
 * its first show event.
 */
import { Directive, ElementRef, HostAttributeToken, inject } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { StageMoves } from '@app/gamification/engine';

type Part =
  | 'BADGE'
  | 'BRANDING'
  | 'DESCRIPTION'
  | 'EXIT_BUTTON'
  | 'GO_TO_CHALLENGES_SCREEN_BUTTON'
  | 'GO_TO_HISCORE_SCREEN_BUTTON'
  | 'START_BUTTON'
  | 'TITLE';

/** A part of the start screen, which comes and goes by the events that carry its name. */
@Directive({
  selector: '[startPart]',
  providers: [StageMoves],
  host: { style: 'visibility: hidden; opacity: 0' },
})
export class StartPartDirective {
  constructor() {
    // A fixed attribute, read once: TITLE listens to STARTSCREEN_SHOW_TITLE and
    // STARTSCREEN_HIDE_TITLE. The cast checks nothing at run time, so the spelling in the template
    // must match a Part.
    const name = inject(new HostAttributeToken('startPart')) as Part;
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const moves = inject(StageMoves);
    // The mere presence of the attribute counts, whatever its value.
    const manner = element.hasAttribute('springs')
      ? { scale: 0.7, ease: 'elastic-out' as const }
      : { scale: 0 };
    const hide = (move: GameMove) => moves.vanish(element, move);
    listenToEvents({
      [`STARTSCREEN_SHOW_${name}`]: (move: GameMove) => moves.appear(element, move, manner),
      [`STARTSCREEN_HIDE_${name}`]: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }
}
