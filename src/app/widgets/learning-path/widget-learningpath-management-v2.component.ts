/*
 * Switches between an overview of counts and the list behind one of them, with a single signal
 * deciding: a type in it means the list, undefined the overview. Pressing a tile sets the type and
 * also notes it in the runtime service, which lets a later instance of this widget open the same
 * list after a review. Going back clears the type and fetches the counts afresh. The fields build
 * on each other while the instance is created, so their order matters.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { type Reloadable, reloadable } from '@app/core/requests/reloadable';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { injectWidgetProperty } from '@app/dashboard/widget';
import {
  LearningpathWidgetService,
  type LearningpathOverview,
  WidgetLearningpathManagementDatatype,
} from './learningpath-widget.service';
import { LearningpathListComponent } from './list/learningpath-list.component';
import { OnlyOnLargeScreensComponent } from './only-on-large-screens.component';
import { LearningpathOverviewComponent, TILES } from './overview/learningpath-overview.component';

/** Shows managers how many steps await them, and on a press which. */
@Component({
  selector: 'vl-widget-learningpath-management-v2',
  imports: [
    EnterLeaveAnimation,
    I18nKeyPipe,
    LearningpathListComponent,
    LearningpathOverviewComponent,
    OnlyOnLargeScreensComponent,
  ],
  template: `
    @if (isPhone) {
      <vl-only-on-large-screens />
    } @else if (listing(); as listing) {
      <vl-learningpath-list
        enterLeaveAnimation
        version="V2"
        [heading]="heading() | i18nkey"
        [listing]="listing"
        [showTimeSpent]="showTimeSpent() === 'true'"
        (back)="showOverview()"
      />
    } @else {
      <vl-learningpath-overview
        enterLeaveAnimation
        [overview]="overview"
        (picked)="userRequestedDataSetOfType($event)"
      />
    }
  `,
  styles: `
    /* One fades out while the other fades in. */
    :host {
      display: grid;
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);
      container-type: inline-size;
      outline: none;
    }

    :host > * {
      grid-area: 1 / 1;
    }
  `,
})
export class WidgetLearningpathManagementComponentV2 {
  readonly widgetId = input.required<number>();

  /**
   * Has to stand above the signal of the requested type, whose first value is read from this
   * service.
   */
  private readonly runtime = inject(RuntimeService);
  private readonly service = inject(LearningpathWidgetService);

  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  /**
   * Gets the input signal itself, not its value, because a required input can't be read yet while
   * the fields are being set.
   */
  protected readonly showTimeSpent = injectWidgetProperty(this.widgetId, 'showTimeSpent');

  private readonly requestedDataSetType = signal(this.reviewedType());
  /**
   * Undefined sends the template to its overview branch.
   */
  protected readonly listing = computed(() => {
    const type = this.requestedDataSetType();
    return type === undefined ? undefined : this.service.listingOfType(type);
  });
  /**
   * A translation key, taken from the tile with the same type. Without a type no tile matches, but
   * then no list is there to need a heading.
   */
  protected readonly heading = computed(
    () => TILES.find(({ type }) => type === this.requestedDataSetType())?.text,
  );

  /** Whoever comes back from a review gets the overview only when they ask for it. */
  private readonly isOverviewWanted = signal(
    !this.isPhone && this.requestedDataSetType() === undefined,
  );
  /**
   * The loader is given the value it had before. Since the initializer thereby refers to its own
   * field, TypeScript can't infer the type and it has to be written out. The second function
   * yields true or undefined, never false; undefined stands for an overview that isn't wanted yet.
   */
  protected readonly overview: Reloadable<LearningpathOverview> = reloadable(
    () => this.service.getOverview(this.overview.value()),
    () => this.isOverviewWanted() || undefined,
  );

  /**
   * Stores the type before showing the list, since reviewedType() looks for it under this key when
   * the widget is next created.
   */
  protected userRequestedDataSetOfType(type: WidgetLearningpathManagementDatatype): void {
    this.runtime.setValueWithKey('userRequestedDataSetOfType', type);
    this.requestedDataSetType.set(type);
  }

  /**
   * Loads the overview one way or the other. After a review it wasn't wanted so far, so the first
   * return sets the signal and that starts the loading. The signal then stays true, and setting it
   * again would change nothing, so later returns have to call reload().
   */
  protected showOverview(): void {
    this.requestedDataSetType.set(undefined);
    if (this.isOverviewWanted()) this.overview.reload();
    else this.isOverviewWanted.set(true);
  }

  /** The list from which the user has just reviewed something. */
  private reviewedType(): WidgetLearningpathManagementDatatype | undefined {
    const didReview = this.runtime.getValueForKey(
      'userDidReviewAssessmentViaManagementComponentV2',
    );
    // Deleted once read, so that the review counts for one opening only. Otherwise each later
    // visit would start with the list instead of the overview.
    this.runtime.deleteWithKey('userDidReviewAssessmentViaManagementComponentV2');
    return didReview && this.runtime.getValueForKey('userRequestedDataSetOfType');
  }
}
