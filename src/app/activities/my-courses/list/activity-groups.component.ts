/*
 * Shows ready-made groups of activities and turns what their entries report into calls to the
 * activities service. A wish to open goes through `open`, a wish to start through `launch`, which
 * passes it on to `open` while `onlyOpens` is set. The entries themselves never call the service
 * for this, so the rule holds for both layouts.
 */
import { booleanAttribute, Component, inject, input } from '@angular/core';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ActivitiesService, type Activity, activityKey, type ActivityTag } from '../../data';
import { ActivityCardComponent } from './activity-card.component';
import type { ActivityAddress, ActivityLaunch } from './activity-events';
import { ActivityListItemComponent } from './activity-list-item.component';
import type { ListLayout } from './layout-button.component';

/** A tag with the activities that are shown under it. */
export interface ActivityGroup {
  tag: ActivityTag;
  /**
   * With `groupsOf`, an activity that has the tags 3 and 5 is in both groups, so it can be on the
   * page twice. Its key is only good for telling entries apart within one group.
   */
  activities: Activity[];
}

/** The activities of front end 1's pages, under their tags. It opens and starts them. */
@Component({
  selector: 'vl-activity-groups',
  imports: [
    ActivityCardComponent,
    ActivityListItemComponent,
    BitByBitPipe,
    EmptyListComponent,
    I18nKeyPipe,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './activity-groups.component.html',
  styleUrl: './activity-groups.component.scss',
})
export class ActivityGroupsComponent {
  readonly groups = input.required<readonly ActivityGroup[]>();
  readonly layout = input<ListLayout>('list');
  readonly showCode = input(false);
  readonly showMandatory = input(false);
  /** Lets every press open the activity, also one that would start it. */
  readonly onlyOpens = input(false, { transform: booleanAttribute });

  protected readonly activityKey = activityKey;
  private readonly service = inject(ActivitiesService);
  protected readonly isStarting = this.service.isStarting;

  /**
   * An id that is undefined goes to the service as -1. Without a type nothing happens at all.
   */
  protected open({ type, classid = -1, instanceid = -1, customroute }: ActivityAddress): void {
    if (type) this.service.navigateToActivity(type, classid, instanceid, customroute);
  }

  protected launch({ activity, i18nid }: ActivityLaunch): void {
    // A whole activity has all the fields of an address, so it can be passed on as it is. The
    // chosen language version is dropped on this way.
    if (this.onlyOpens()) this.open(activity);
    else void this.service.launchCourse(activity, i18nid);
  }
}
