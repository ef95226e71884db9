/*
 * Lists activities in the order that the widget's setting names, each with a status dot and its
 * progress. The setting is brought into the server's spelling and handed to the service, whose
 * answer fills both frame and list. What stands below a title depends on two things: if the
 * installation hides progress, the status text takes its place; otherwise a bar is shown, unless
 * the activity itself hides it. Pressing a title goes through `open` to the activities service.
 */
import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ActivitiesService, type Activity, activityKey, StatusPipe } from '@app/activities/data';
import { ActivityTitleComponent } from '@app/activities/entry';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { injectInstallationSetting } from '@app/core/requests/installation-setting';
import { reloadable } from '@app/core/requests/reloadable';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { injectWidgetProperty, WidgetFrameComponent } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { LatestCourseService } from './latest-course.service';

/** The user's activities in the order that the widget is set to, with what has been done of each. */
@Component({
  selector: 'vl-widget-latest-courses',
  imports: [
    ActivityTitleComponent,
    BitByBitPipe,
    CasingPolicyPipe,
    EmptyListComponent,
    I18nKeyPipe,
    PercentagePipe,
    RouterLink,
    StatusPipe,
    WidgetFrameComponent,
  ],
  template: `
    <vl-widget-frame
      [headClass]="isPhone ? 'vl-latest-courses-top-mobile' : 'vl-latest-courses-top'"
      [heading]="'activities::latestCourses' | i18nkey | casingpolicy"
      [answer]="courses"
    >
      @for (course of courses.value() | bitByBit; track activityKey(course)) {
        <div class="course" [title]="course.statusText ?? ''">
          <span class="vl-dot" [class]="course.status | status">
            <span class="sr-only">{{ course.statusText }}</span>
          </span>
          <vl-activity-title [text]="course.title" (pressed)="open(course)" />
          @if (hideActivityProgress() === 'true') {
            <span class="standing" [class]="course.status | status">{{ course.statusText }}</span>
          } @else if (!course.hideProgress) {
            <div class="standing">
              <progress
                max="100"
                [value]="course.progress ?? 0"
                [attr.aria-label]="'activities::progress' | i18nkey"
              ></progress>
              {{ course.progress | percentage: '1.0-0' }}
            </div>
          }
        </div>
      } @empty {
        <vl-empty-list [text]="'activities::it_appears_theres_nothing_here' | i18nkey" />
      }
      <a widgetFoot class="btn btn-default" routerLink="/mycourses">
        {{ 'activities::viewAllCourses' | i18nkey | casingpolicy }}
      </a>
    </vl-widget-frame>
  `,
  styles: `
    .course {
      position: relative;
      display: grid;
      grid-template-columns: auto 1fr;
      padding: 10px 16px;
      border-bottom: 1px solid var(--mat-sys-outline-variant);

      &:hover {
        background: var(--mat-sys-surface-variant);
      }
    }

    .vl-dot {
      line-height: 21px;
    }

    .standing {
      display: flex;
      grid-column: 2;
      align-items: center;
      gap: 12px;
    }

    progress {
      flex: 1;
      min-width: 0;
      height: 8px;
      accent-color: var(--mat-sys-primary);
    }
  `,
})
export class WidgetLatestCoursesComponent {
  private readonly activities = inject(ActivitiesService);
  private readonly service = inject(LatestCourseService);

  /**
   * Has to stand before `sortorder`, which takes this input while the fields are being set up in
   * order.
   */
  readonly widgetId = input.required<number>();

  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  private readonly sortorder = injectWidgetProperty(this.widgetId, 'sortorder');
  /**
   * Compared with the text "true" in the template, so progress is shown for any other value, and
   * also for as long as there is none.
   */
  protected readonly hideActivityProgress = injectInstallationSetting('activities.hide.progress');
  /**
   * The second function gives the order, and the first asks the service with it. Since the order
   * is worked out from the `sortorder` signal, a new setting leads to a new order.
   */
  protected readonly courses = reloadable(
    (order) => this.service.getLatestCourses(order),
    () => {
      // Three cases: undefined means that the setting isn't known yet and is passed on as it is;
      // null or empty text becomes null, for which the server uses its own order; anything else is
      // respelled. `replace` with a string takes out the first space only, so "Date Desc" gives
      // "datedesc", but "Last Accessed Date" gives "lastaccessed date".
      const order = this.sortorder();
      // "Last Accessed" is "lastaccessed" to the server.
      return order ? order.replace(' ', '').toLowerCase() : order === undefined ? order : null;
    },
  );
  /**
   * The template can reach only members of the class, so the imported function is offered as one.
   * It tells the rows apart when the list changes.
   */
  protected readonly activityKey = activityKey;

  /**
   * An activity without a type can't be opened, and pressing it does nothing. Missing ids are
   * passed on as -1.
   */
  protected open({ type, classid = -1, instanceid = -1 }: Activity): void {
    if (type) this.activities.navigateToActivity(type, classid, instanceid);
  }
}
