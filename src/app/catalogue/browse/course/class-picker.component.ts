/*
 * Draws a dropdown whose title shows the chosen class and whose panel holds a button for each
 * class. It doesn't remember a choice: a click emits the class, and the parent has to pass it back
 * as `selected` for the title and the pressed button to follow. The title shows just the first
 * session, a button all of them, both through one template: '16/01/2027 - Bristol', or the
 * session's title if it has no city. A class closed for registration is marked as such but can
 * still be picked.
 */
import { AsyncPipe, DatePipe, NgTemplateOutlet } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { DropdownPanelComponent } from '@app/ui/dropdown-panel/dropdown-panel.component';
import type { CourseClass } from '../../data';

/** Offers the classes of a course by when and where their sessions take place. */
@Component({
  selector: 'vl-class-picker',
  imports: [AsyncPipe, DatePipe, DropdownPanelComponent, I18nKeyV2Pipe, NgTemplateOutlet, SafePipe],
  template: `
    <ng-template #sessionLine let-session>
      @if (session.startdate) {
        {{ session.startdate | date: 'dd/MM/yyyy' }} -
      }
      <span [innerHTML]="session.city || session.title | safe: 'html'"></span>
    </ng-template>

    <vl-dropdown-panel>
      <span title>
        @if (selected()?.sessions?.[0]; as session) {
          <ng-container *ngTemplateOutlet="sessionLine; context: { $implicit: session }" />
        } @else {
          {{ 'zoruzazozirudav::pickDate' | i18nkeyv2 | async }}
        }
      </span>
      @for (courseClass of classes(); track courseClass.id) {
        <button
          type="button"
          [attr.aria-pressed]="courseClass.id === selected()?.id"
          (click)="picked.emit(courseClass)"
        >
          @for (session of courseClass.sessions; track session.sessionId) {
            <span class="session">
              <ng-container *ngTemplateOutlet="sessionLine; context: { $implicit: session }" />
            </span>
          }
          @if (courseClass.sessions.length > 1) {
            <span class="remark">
              {{ courseClass.sessions.length }} {{ 'zoruzazozirudav::modules' | i18nkeyv2 | async }}
            </span>
          }
          @if (courseClass.subscriptionAvailable !== true) {
            <span class="remark closed">
              {{ 'zoruzazozirudav::REGISTRATION_CLOSED' | i18nkeyv2 | async }}
            </span>
          }
        </button>
      }
    </vl-dropdown-panel>
  `,
  styles: `
    button {
      display: block;
      // As wide as the panel
      width: calc(100% + 32px);
      margin: 0 -16px;
      padding: 12px 16px;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: left;
      overflow-wrap: anywhere;
      cursor: pointer;

      &:nth-of-type(odd) {
        background: rgba(255, 255, 255, 0.08);
      }

      &:hover {
        background: rgba(255, 255, 255, 0.16);
      }

      &:focus-visible {
        outline: 2px solid var(--text-01);
        outline-offset: -2px;
      }

      &[aria-pressed='true'] {
        font-weight: bold;
      }
    }

    .session,
    .remark {
      display: block;
    }

    // The plain colours are too faint for letters.
    .remark {
      color: color-mix(in srgb, var(--semantic-informative), white 60%);
      font-weight: normal;
      text-align: right;
    }

    .closed {
      color: color-mix(in srgb, var(--semantic-negative), white 60%);
    }
  `,
})
export class ClassPickerComponent {
  /**
   * Class ids have to be unique, as do session ids within a class, because the template tracks by
   * them. Unless `subscriptionAvailable` is exactly true, the class is marked as closed, so a
   * missing value counts as closed too.
   */
  readonly classes = input.required<readonly CourseClass[]>();
  /**
   * Compared by id, so another object for the same class marks its button just as well. Undefined,
   * or a class without sessions, leaves the invitation to pick a date in the title.
   */
  readonly selected = input<CourseClass>();
  /**
   * Emits on each click, also on the class that is already chosen.
   */
  readonly picked = output<CourseClass>();
}
