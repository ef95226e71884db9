/*
 * Checks with fake timers that a start part stays unseen until its delay is over, at the first
 * showing and at a second one.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Animations } from '@app/core/animation/animations';
import { EventsService } from '@app/core/events/events.service';
import { StartPartDirective } from './start-part.directive';

@Component({
  imports: [StartPartDirective],
  providers: [Animations],
  template: '<button startPart="EXIT_BUTTON">×</button>',
})
class StageComponent {}

// No hide event comes between the visits, so the second show has to make the part unseen again by
// itself.
it('waits unseen for its turn each time, also when it went with the whole screen', async () => {
  vi.useFakeTimers();
  const page = TestBed.createComponent(StageComponent).nativeElement as HTMLElement;
  const isSeen = () => page.querySelector('button')!.style.visibility === 'inherit';
  const seen: boolean[] = [];
  for (let visit = 0; visit < 2; visit++) {
    TestBed.inject(EventsService).broadcast('STARTSCREEN_SHOW_EXIT_BUTTON', {
      duration: 0.5,
      delay: 1.75,
    });
    // Looks after 1 second, before the delay of 1.75 is over, and after 1 + 2 = 3, when delay and
    // duration have ended at 2.25.
    for (const seconds of [1, 2]) {
      await vi.advanceTimersByTimeAsync(seconds * 1000);
      seen.push(isSeen());
    }
  }
  expect(seen).toEqual([false, true, false, true]);
});
