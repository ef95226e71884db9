/*
 * Offers a button for each education plan and, once one is pressed, shows the list that belongs to
 * it. One signal holds the choice: undefined means the buttons, anything else the list. The choice
 * is also kept in the runtime service, from which a new instance of the widget takes its first
 * value. The button for all plans stands inside the loop over the plans, so it is missing when
 * there are none.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { ActivitiesService } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe, PlainTextPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { LearningpathWidgetService } from './learningpath-widget.service';
import { LearningpathListComponent } from './list/learningpath-list.component';
import { OnlyOnLargeScreensComponent } from './only-on-large-screens.component';

/**
 * Takes the place of a plan's id wherever one is expected: in the choice, in the runtime service
 * and in the call for the listing. It must therefore differ from the id of every real plan.
 */
const ALL_PLANS = -1;

/** Lets managers choose an education plan, and shows where their people are in it. */
@Component({
  selector: 'vl-widget-learningpath-management',
  imports: [
    CasingPolicyPipe,
    I18nKeyPipe,
    LearningpathListComponent,
    OnlyOnLargeScreensComponent,
    PlainTextPipe,
    WidgetFrameComponent,
  ],
  template: `
    @if (isPhone) {
      <vl-only-on-large-screens />
    } @else if (listing(); as listing) {
      <vl-learningpath-list
        version="V1"
        [heading]="
          selected()?.id === allPlans ? ('activities::show_all' | i18nkey) : (title() | plaintext)
        "
        [listing]="listing"
        (back)="goBack()"
      />
    } @else {
      <vl-widget-frame
        [heading]="'activities::educationplan' | i18nkey | casingpolicy"
        [answer]="educationplans"
      >
        <div class="plans">
          @for (plan of educationplans.value(); track plan.classid) {
            @if ($first) {
              <button type="button" class="btn btn-outlined" (click)="updateList(allPlans)">
                {{ 'activities::show_all' | i18nkey }}
              </button>
            }
            <button type="button" class="btn btn-outlined" (click)="updateList(plan.classid)">
              {{ plan.title | plaintext }}
            </button>
          }
        </div>
      </vl-widget-frame>
    }
  `,
  styles: `
    :host {
      container-type: inline-size;
      outline: none;
    }

    .plans {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(240px, 100%), 1fr));
      gap: 8px;
      padding: 8px 16px 16px;
      overflow-wrap: anywhere;
    }
  `,
})
export class WidgetLearningpathManagementComponent {
  private readonly activities = inject(ActivitiesService);
  /**
   * Has to be set before the chosen plan, whose first value comes from this service.
   */
  private readonly runtime = inject(RuntimeService);
  private readonly service = inject(LearningpathWidgetService);

  /**
   * For the template, which can't see the constant of the module.
   */
  protected readonly allPlans = ALL_PLANS;
  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  /**
   * The condition gives true or, on phones, undefined, because the plans aren't shown there.
   * Elsewhere they are wanted even if a list is open from the start, as its heading comes from
   * them.
   */
  protected readonly educationplans = reloadable(
    () => this.activities.getAvailableLearningpaths(),
    () => !this.isPhone || undefined,
  );

  /** The plan whose list is open, at first that of the last visit. */
  protected readonly selected = signal(this.lastSelected());
  /**
   * Tests the object and not the id in it, so an id of 0 would still open a list.
   */
  protected readonly listing = computed(() => {
    const plan = this.selected();
    return plan && this.service.listingOfPlan(plan.id, plan.isToRefresh);
  });
  /**
   * Undefined until the plans have arrived, which can be later than the list when the choice is an
   * earlier one. The entry for all plans isn't found here, so the template gives that heading
   * itself.
   */
  protected readonly title = computed(
    () =>
      this.educationplans.value()?.find(({ classid }) => classid === this.selected()?.id)?.title,
  );

  /**
   * Clears only the signal. The stored id remains, and the next instance starts from it.
   */
  protected goBack(): void {
    this.selected.set(undefined);
  }

  /**
   * A press asks for a refreshed list. The object is new each time, so even choosing the same plan
   * again counts as a change and the listing is computed anew.
   */
  protected updateList(id: number): void {
    this.runtime.setValueWithKey('selectedEducationPlanId', id);
    this.selected.set({ id, isToRefresh: true });
  }

  /**
   * Without a stored id the widget starts with the buttons. With one it opens that list without
   * asking for a refresh, unlike a press.
   */
  private lastSelected(): { id: number; isToRefresh: boolean } | undefined {
    const id = this.runtime.getValueForKey('selectedEducationPlanId');
    return id === undefined ? undefined : { id, isToRefresh: false };
  }
}
