/*
 * Lays out a button for each kind of step that awaits the manager, and beside them the completion
 * of all plans. Both are fed from one answer that the parent owns and loads; this component only
 * reads it and reports which button was pressed. The type of a tile does several jobs: it finds
 * the count in the answer, identifies the tile in the loop and is what the parent receives, so no
 * two tiles may share one. The buttons don't wait for the answer, and they stay when a failure is
 * shown above them.
 */
import { Component, input, output } from '@angular/core';
import type { Reloadable } from '@app/core/requests/reloadable';
import { FailedListComponent } from '@app/ui/failed-list.component';
import {
  type LearningpathOverview,
  WidgetLearningpathManagementDatatype as Datatype,
} from '../learningpath-widget.service';
import { CompletionTileComponent } from './completion-tile.component';
import { CounterTileComponent } from './counter-tile.component';

/** What may await a manager, each with its list. */
export const TILES = [
  {
    type: Datatype.AWAITING_APPROVAL,
    classFamily: 'vl-widget-learningpath-management-v2-awaiting-approvals',
    icon: 'fa-hourglass-half',
    text: 'activities::awaiting_review',
  },
  {
    type: Datatype.AWAITING_CHECKOUT,
    classFamily: 'vl-widget-learningpath-management-v2-awaiting-checkouts',
    icon: 'fa-check-circle',
    text: 'activities::awaiting_checkouts',
  },
  {
    type: Datatype.AWAITING_RECERTIFICATION,
    classFamily: 'vl-widget-learningpath-management-v2-awaiting-recertifications',
    icon: 'fa-repeat',
    text: 'activities::rejected_not_yet_started',
  },
];

/** How many steps await the manager, and how far everybody is. */
@Component({
  selector: 'vl-learningpath-overview',
  imports: [CompletionTileComponent, CounterTileComponent, FailedListComponent],
  template: `
    @if (overview().error()) {
      <vl-failed-list [answer]="overview()" />
    }
    @for (tile of tiles; track tile.type) {
      <button type="button" [class]="tile.classFamily" (click)="picked.emit(tile.type)">
        <vl-widget-learningpath-management-v2-sub-widget
          [identifier]="tile.type"
          [classFamily]="tile.classFamily"
          [count]="overview().value()?.counts?.[tile.type]"
          [labelIcon]="tile.icon"
          [labelText]="tile.text"
        />
      </button>
    }
    <div class="vl-widget-learningpath-management-v2-stats">
      <vl-widget-learningpath-management-v2-sub-widget-stats
        class="vl-widget-learningpath-management-v2-stats-shadow"
        [completionStats]="overview().value()?.completionStats"
      />
    </div>
  `,
  styleUrl: './learningpath-overview.component.scss',
  host: {
    '[style.background-image]': "'url(gfx/learningpath-management-v2-background.svg)'",
  },
})
export class LearningpathOverviewComponent {
  /**
   * The whole reloadable and not just its value, because the failure notice needs it too.
   */
  readonly overview = input.required<Reloadable<LearningpathOverview>>();
  /**
   * Emits the type of the pressed tile, from which the parent chooses the list.
   */
  readonly picked = output<Datatype>();

  /**
   * Templates reach only members of their class, hence this second name for the constant.
   */
  protected readonly tiles = TILES;
}
