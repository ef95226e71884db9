/*
 * Shows a spinner while it asks which player version an assessment needs, then routes to that
 * player with what the route's parameters hold.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AssessmentPlayerService } from '@app/assessment/run';
import type { RoutingMessage } from '@app/core/events/course-events';
import { CourseMovesService, CourseTroubleService } from '@app/course/sequencer';
import { SpinnerComponent } from '@app/ui/spinner.component';

/** Leads an assessment to the player that it was made for. */
@Component({
  selector: 'vl-assessment-player-init',
  imports: [SpinnerComponent],
  template: '<vl-spinner />',
  styles: `
    vl-spinner {
      margin: 30vh auto 0;
    }
  `,
})
export class AssessmentPlayerInitComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly moves = inject(CourseMovesService);
  private readonly player = inject(AssessmentPlayerService);
  private readonly trouble = inject(CourseTroubleService);

  /**
   * A snapshot, read once: later changes of the route don't reach this instance.
   */
  private readonly parameters = inject(ActivatedRoute).snapshot.paramMap;

  constructor() {
    void this.open();
  }

  private async open(): Promise<void> {
    const itemId = Number(this.parameters.get('itemid'));
    const version = await this.trouble.attempt(() => this.player.getPlayerVersion(itemId));
    // Without a version there is nowhere to go. Once the component is destroyed, moving on would
    // pull the learner away from where they went meanwhile.
    if (version === undefined || this.destroyRef.destroyed) return;
    const commands = version === 'VERSION_3' ? ['assessment/player', itemId] : this.legacyPlayer();
    // The address stays that of this route, although another component is shown.
    await this.moves.show({ commands, extras: { skipLocationChange: true } });
  }

  private legacyPlayer(): RoutingMessage['commands'] {
    // A missing parameter becomes an empty string, so both entries are strings.
    const [runtimeurl, contenttype] = ['runtimeurl', 'contenttype'].map(
      (name) => this.parameters.get(name) ?? '',
    );
    return ['legacy/player', { runtimeurl: runtimeurl!, contenttype: contenttype! }];
  }
}
