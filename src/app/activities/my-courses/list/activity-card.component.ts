/*
 * Shows one activity as a tile and tells the parent what was pressed, without opening or starting
 * anything itself. The title sends only the address that opening needs, while the picture sends
 * the whole activity, with no language version. The label at the bottom looks like a button but
 * has no handler and is hidden from screen readers.
 */
import { Component, computed, input, output } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe, TruncatePipe } from '@app/core/view/text.pipes';
import { type Activity, ActivityType } from '../../data';
import {
  ActivityPictureComponent,
  ActivityStatusComponent,
  ActivityTitleComponent,
} from '../../entry';
import {
  type ActivityAddress,
  type ActivityLaunch,
  addressOf,
  startsFromPicture,
} from './activity-events';

/** An activity as a tile of front end 1's grids. A press opens it; only the picture's button starts it. */
@Component({
  selector: 'vl-activity-card',
  imports: [
    ActivityPictureComponent,
    ActivityStatusComponent,
    ActivityTitleComponent,
    CasingPolicyPipe,
    I18nKeyPipe,
    SafePipe,
    TruncatePipe,
  ],
  template: `
    @let one = activity();
    <vl-activity-picture
      size="COURSEGRID_IMG"
      [activity]="one"
      [playable]="isPlayable()"
      (launch)="activityLaunched.emit({ activity: one })"
    />
    <vl-activity-title [text]="one.title" (pressed)="activityClicked.emit(addressOf(one))" />
    <div class="teaser" [innerHTML]="one.teaser | truncate: 120 | safe: 'html'"></div>
    <div class="facts">
      <div [innerHTML]="one.typeName | safe: 'html'"></div>
      <vl-activity-status [activity]="one" />
      <div [innerHTML]="lastLine() | safe: 'html'"></div>
    </div>
    <!-- The title takes the press. -->
    <span class="btn btn-default" aria-hidden="true">
      {{ 'activities::readmore' | i18nkey | casingpolicy }}
    </span>
  `,
  styleUrl: './activity-card.component.scss',
  host: { class: 'card' },
})
export class ActivityCardComponent {
  readonly activity = input.required<Activity>();
  readonly activityClicked = output<ActivityAddress>();
  readonly activityLaunched = output<ActivityLaunch>();

  /**
   * A template only reaches members of its class, so the imported function needs a field.
   */
  protected readonly addressOf = addressOf;
  /**
   * Other types never start from the picture here. A SEQUENCER does so only while it is open and
   * its expiry holder doesn't offer a restart.
   */
  protected readonly isPlayable = computed(() => startsFromPicture(this.activity(), 'SEQUENCER'));
  /** Its own kind of status, or the date that matters. */
  protected readonly lastLine = computed(() => {
    // Without `validDays` the activity counts as valid for 0 days, so the comparison below has a
    // number to work with.
    const { customStatusField, passed, validDays = 0, type, ...dates } = this.activity();
    if (customStatusField) return customStatusField;
    // The first match wins, even if its date is missing. With 30 valid days and `passed` false,
    // the line is the passed date or nothing; the start date isn't tried any more.
    if (passed || validDays > 0) return dates.passedDateFormatted;
    return type === ActivityType.ZORUZAZOZIRUDAV_COURSE_CLASS
      ? dates.startDateFormatted
      : undefined;
  });
}
