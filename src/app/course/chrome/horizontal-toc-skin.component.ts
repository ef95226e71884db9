import { Component, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { CourseMovesService, type SequenceItem } from '@app/course/sequencer';
import { SequencerHorizontalTOCSkinService } from './sequencer-horizontal-toc-skin.service';

/** The course's chapters as a bar over its pages, in the look of the course. */
@Component({
  selector: 'vl-horizontal-toc-skin',
  imports: [EnterLeaveAnimation],
  templateUrl: './horizontal-toc-skin.component.html',
  styleUrl: './horizontal-toc-skin.component.scss',
})
export class HorizontalTocSkinComponent {
  private readonly moves = inject(CourseMovesService);

  protected readonly toc = inject(SequencerHorizontalTOCSkinService);
  /** From the start of the first page on. */
  protected readonly isShown = signal(false);

  constructor() {
    listenToEvents({
      TIMELINE_WILL_RUN: () => this.isShown.set(true),
      exitFromLMSHasOccurredNotification: () => this.isShown.set(false),
    });
  }

  protected navigateToFirstPageOfChapterWithId({ id, items }: SequenceItem): void {
    if (items.length) this.moves.to(id);
  }
}
