/*
 * Renders a ranking as a table whose columns depend on the data: a challenge's has a column for
 * the time, the main game's one for the level. Rows keep the order in which they come, as nothing
 * is sorted here. The class of a highlighted row is more than a style: the surrounding screen
 * looks for it to scroll to the player, so both must use the same name.
 */
import { Component, computed, input } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { GamificationHiscoreData } from '@app/gamification/engine';
import { GamificationTimeSpentPipe } from './time-spent.pipe';

/** Who has won how many points; in a challenge, also in what time. */
@Component({
  selector: 'vl-gamification-hiscore-screen-container-inner-phone',
  imports: [GamificationTimeSpentPipe, I18nKeyPipe],
  template: `
    <table>
      <thead>
        <tr>
          <th class="rank">#</th>
          <th>{{ 'gamification::hiscore_column_header_name' | i18nkey }}</th>
          <th>{{ 'gamification::hiscore_column_header_custom_2' | i18nkey }}</th>
          @if (!highscoreDisplaysChallenge()) {
            <th>{{ 'gamification::level' | i18nkey }}</th>
          }
          <th class="points">{{ 'gamification::points' | i18nkey }}</th>
          @if (highscoreDisplaysChallenge()) {
            <th>{{ 'gamification::time' | i18nkey }}</th>
          }
        </tr>
      </thead>
      <tbody>
        @for (user of rows(); track $index) {
          <tr
            [id]="'user' + $index"
            [class]="
              user.highlight
                ? 'vl-gamification-hiscore-current-user-phone'
                : $even
                  ? 'vl-gamification-hiscore-screen-even-row'
                  : 'vl-gamification-hiscore-screen-odd-row'
            "
          >
            <td>{{ user.idx }}</td>
            <td>{{ user.firstname }} {{ user.lastname }}</td>
            <td>{{ user.customfield2 }}</td>
            @if (!highscoreDisplaysChallenge()) {
              <td>{{ user.levelTitle }}</td>
            }
            <td>{{ user.points }}</td>
            @if (highscoreDisplaysChallenge()) {
              <td>{{ user.timespent | gamificationtimespent }}</td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
  styles: `
    :host {
      position: relative;
      flex: 0 1 auto;
      overflow: hidden auto;
    }

    table {
      width: 100%;
      border-collapse: collapse;
      table-layout: fixed;
      color: #404041;
    }

    th,
    td {
      padding: 8px;
      text-align: start;
      vertical-align: top;
    }

    th::first-letter {
      text-transform: uppercase;
    }

    .rank {
      width: 44px;
    }

    // However many players there are, a number stays whole.
    td:first-child {
      white-space: nowrap;
    }

    .points {
      width: 72px;
    }

    thead tr,
    .vl-gamification-hiscore-current-user-phone {
      background: var(--game-dark);
      color: var(--game-light);
    }

    .vl-gamification-hiscore-screen-even-row {
      background: #fff;
    }

    .vl-gamification-hiscore-screen-odd-row {
      background: #e6eaf0;
    }

    @container (width < 590px) {
      table {
        font-size: 13px;
      }

      th,
      td {
        padding: 8px 4px;
      }

      .rank {
        width: 30px;
      }

      .points {
        width: 52px;
      }
    }
  `,
})
export class GamificationHiscoreScreenContainerInnerPhoneComponent {
  /**
   * The whole hiscore object, of which only the users are read here.
   */
  readonly users = input<GamificationHiscoreData>();

  /**
   * Falls back to an empty list, so that without data the table still shows its head and has no
   * rows.
   */
  protected readonly rows = computed(() => this.users()?.users ?? []);
  /**
   * Only the first row is looked at, so a list must not mix the two kinds. A timespent of 0 is
   * still a number and makes it a challenge, which a plain truth test would miss. A first row with
   * timespent 95 brings the time column; an empty list, or a first row without a timespent, brings
   * the level column.
   */
  protected readonly highscoreDisplaysChallenge = computed(
    () => typeof this.rows()[0]?.timespent === 'number',
  );
}
