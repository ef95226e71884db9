/*
 * Lists what is known about an activity as lines of label and text, and leaves out those with
 * nothing to say. Each candidate line gives either its text or something falsy, and one filter at
 * the end drops the falsy ones. The settings switch some lines off in the same way, and the
 * mandatory mark stands apart in the template because it has no label.
 */
import { formatDate } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { type Activity, availableUntil, type PointInTime } from '../data';
import type { ActivitySettings } from './activity-settings';

/**
 * A missing date comes back as it is and drops its line. "2026-05-04" becomes "04-05-2026", the
 * same in each language as the locale is fixed.
 */
const dayOf = (point: PointInTime | undefined) => point && formatDate(point, 'dd-MM-yyyy', 'en');
/**
 * Gives the count itself or false: 3 stays 3, while 0, a negative number and undefined give false.
 * That way no line says "0".
 */
const aboveNone = (count = 0) => count > 0 && count;

/** The lines about dates, code and the like on an activity's page in front end 1. */
@Component({
  selector: 'vl-activity-facts',
  imports: [CasingPolicyPipe, I18nKeyPipe],
  template: `
    @if (settings().showMandatory && activity().mandatory !== undefined) {
      <div class="mandatory">
        <span class="material-icons" aria-hidden="true">info</span>
        {{
          (activity().mandatory ? 'sequencer::course_mandatory' : 'sequencer::course_not_mandatory')
            | i18nkey
        }}
      </div>
    }
    @for (line of lines(); track line.label) {
      <div>{{ line.label | i18nkey | casingpolicy }}: {{ line.text }}</div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 6px;
      overflow-wrap: anywhere;
    }
    .mandatory {
      display: flex;
      gap: 6px;
    }
    .material-icons {
      font-size: 20px;
    }
  `,
})
export class ActivityFactsComponent {
  readonly activity = input.required<Activity>();
  readonly settings = input.required<ActivitySettings>();
  /** The key of the text before the days until the activity has to be repeated. */
  readonly daysLeftLabel = input('sequencer::daysLeft');

  /**
   * The order here is the order on the page. The template tracks lines by label, so a label
   * mustn't occur twice, not even through daysLeftLabel.
   */
  protected readonly lines = computed(() => {
    const { expiryHolder, ...facts } = this.activity();
    const { showcode, showcredit, showTimeSpent } = this.settings();
    // The time spent needs three things: the setting, a count above 0 and a text. The count only
    // decides, and what is shown is timeSpentText.
    return [
      { label: this.daysLeftLabel(), text: aboveNone(expiryHolder?.daysLeft) },
      { label: 'activities::passeddate', text: dayOf(facts.passedDate) },
      { label: 'activities::code', text: showcode && facts.code },
      { label: 'activities::credit_points', text: showcredit && aboveNone(facts.creditPoints) },
      { label: 'activities::activity_started', text: dayOf(facts.startDate) },
      { label: 'activities::available_until', text: dayOf(availableUntil(this.activity())) },
      { label: 'activities::deadline', text: dayOf(facts.deadline) },
      {
        label: 'activities::timeSpent',
        text: showTimeSpent && aboveNone(facts.timeSpent) && facts.timeSpentText,
      },
    ].filter(({ text }) => text);
  });
}
