import { Component, inject, input, signal } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { CourseMovesService, type ItemStatus, type SequenceItem } from '@app/course/sequencer';

/** A row of the course menu, with those of a chapter's items below it. */
@Component({
  selector: 'vl-course-navigation-menu-item',
  templateUrl: './course-navigation-menu-item.component.html',
  styleUrl: './course-navigation-menu-item.component.scss',
})
export class CourseNavigationMenuItem {
  private readonly events = inject(EventsService);
  private readonly moves = inject(CourseMovesService);

  readonly sequenceItem = input.required<SequenceItem>();
  /** 1 for what stands on the top level. */
  readonly indentationLevel = input(1);
  /** By the items' ids. */
  readonly statuses = input.required<ReadonlyMap<number, ItemStatus>>();

  protected readonly isOpened = signal(true);

  protected userClickedMenuItem(): void {
    const { id, items } = this.sequenceItem();
    if (items.length) {
      this.isOpened.update((isOpened) => !isOpened);
      return;
    }
    this.events.broadcast('courseMenuWillHide');
    this.moves.to(id);
  }
}
