/*
 * Draws the contents as a table that can be folded away, and tells the parent which page was
 * chosen; it starts nothing itself. Chapters take a whole row, pages a row with status, score and
 * time, and items of any other type are left out. A title is a button only if `canLaunch` is true
 * and `hasBegun` holds for the page, which compares the status without regard to case. A page
 * without a status passes that check, too. In narrow containers, each title gets a line of its
 * own, with the rest below it.
 */
import { Component, input, output } from '@angular/core';
import type { TocItem } from '@app/activities/data';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';

/** A course's chapters and pages, with what the learner has done in them. */
@Component({
  selector: 'vl-course-contents',
  imports: [CasingPolicyPipe, I18nKeyPipe],
  template: `
    <details class="vl-panel" open>
      <summary>{{ 'sequencer::table_of_contents' | i18nkey }}</summary>
      <table>
        <thead>
          <tr>
            <th>{{ 'sequencer::studyplanTitle' | i18nkey | casingpolicy }}</th>
            <th>{{ 'sequencer::studyplanStatus' | i18nkey | casingpolicy }}</th>
            <th>{{ 'sequencer::studyplanScore' | i18nkey | casingpolicy }}</th>
            <th class="time">{{ 'sequencer::studyplanTimeSpent' | i18nkey | casingpolicy }}</th>
          </tr>
        </thead>
        <tbody>
          @for (item of items(); track item.itemId) {
            @if (item.type === 'CHAPTER') {
              <tr>
                <th class="chapter" colspan="4" [style.padding-left.em]="item.depth + 1">
                  {{ item.title }}
                </th>
              </tr>
            } @else if (item.type === 'PAGE') {
              <tr
                [class.vl-activities-toc-even]="$even"
                [class.vl-activities-toc-chapter]="!item.depth"
              >
                <td [style.padding-left.em]="item.depth + 1">
                  @if (canLaunch() && hasBegun(item)) {
                    <button type="button" (click)="chosen.emit(item.itemId)">
                      {{ item.title }}
                    </button>
                  } @else {
                    {{ item.title }}
                  }
                </td>
                <td>{{ item.status }}</td>
                <td>{{ item.score }}</td>
                <td class="time">{{ item.timeSpent }}</td>
              </tr>
            }
          }
        </tbody>
      </table>
    </details>
  `,
  styles: `
    details {
      container-type: inline-size;
    }
    details table {
      width: 100%;
      padding: 0;
      border-collapse: collapse;
      overflow-wrap: anywhere;
    }
    th,
    td {
      padding: 8px 1em;
      text-align: start;
      vertical-align: top;
    }
    // Only titles may break within a word, or the other columns would, too.
    :is(th, td) + * {
      overflow-wrap: break-word;
    }
    .chapter {
      padding-top: 1em;
    }
    .time {
      text-align: end;
    }
    .vl-activities-toc-even {
      background: rgb(0 0 0 / 4%);
    }
    .vl-activities-toc-chapter td:first-child {
      font-weight: 600;
    }
    // Side by side, the columns would leave their words a few letters a line.
    @container (width < 480px) {
      table,
      tbody {
        display: block;
      }
      // Only for screen readers
      thead {
        position: absolute;
        width: 1px;
        height: 1px;
        overflow: hidden;
        clip-path: inset(50%);
      }
      tr {
        display: flex;
        flex-wrap: wrap;
        padding: 8px 1em;
      }
      :is(th, td):first-child {
        flex: 1 0 100%;
      }
      th,
      td {
        padding-block: 0;
      }
      td + td {
        padding-inline: 2em 0;
        color: var(--mat-sys-on-surface-variant);
      }
    }
    button {
      padding: 0;
      border: 0;
      background: none;
      color: var(--highlight);
      font: inherit;
      text-align: start;
      text-decoration: underline;
      cursor: pointer;

      &:focus-visible {
        outline: 2px solid currentcolor;
        outline-offset: 2px;
      }
    }
  `,
})
export class CourseContentsComponent {
  /**
   * Drawn in the given order, without sorting or nesting: only `depth` shows the levels, as an
   * indent of `depth + 1` em, so 1em at depth 0 and 3em at depth 2. Pages at depth 0 are bold.
   * Rows are tracked by `itemId`, which should therefore be unique in the list. The stripes go by
   * the position among all items, so chapters and left-out items count, too, and two pages around
   * a chapter get the same shade.
   */
  readonly items = input.required<readonly TocItem[]>();
  /**
   * Decided by the parent for the course as a whole. While false, all titles are plain text and
   * `chosen` can't emit.
   */
  readonly canLaunch = input.required<boolean>();
  /** The course is to start at the item with this id. */
  readonly chosen = output<number>();

  /** Nobody passes over pages from here. */
  protected readonly hasBegun = ({ scormStatus }: TocItem): boolean =>
    !['unknown', 'not attempted'].includes(scormStatus?.toLowerCase() ?? '');
}
