/*
 * Switches between the courses and the users with a single signal, `users`: undefined shows the
 * courses, an object shows the users. The courses can name a user, which leads to the users' tab
 * with that one selected. The template loops over a list of just one view and tracks it by
 * `opening`, so a new number makes Angular build the tab again.
 */
import { Component, signal } from '@angular/core';
import { MatTabLink, MatTabNav, MatTabNavPanel } from '@angular/material/tabs';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { OnTheJobCoursesComponent } from './courses/on-the-job-courses.component';
import { OnTheJobUsersComponent } from './users/on-the-job-users.component';

/** Lets managers note who has learned what at work: by course, or by person. */
@Component({
  selector: 'vl-widget-onthejob',
  imports: [
    CasingPolicyPipe,
    I18nKeyPipe,
    MatTabLink,
    MatTabNav,
    MatTabNavPanel,
    OnTheJobCoursesComponent,
    OnTheJobUsersComponent,
    WidgetFrameComponent,
  ],
  template: `
    <vl-widget-frame [heading]="'onthejob::header' | i18nkey | casingpolicy">
      <nav widgetTop mat-tab-nav-bar mat-stretch-tabs="false" [tabPanel]="panel">
        <button
          type="button"
          mat-tab-link
          class="vl-onthejob-tab"
          [class.vl-onthejob-tab-selected]="!users()"
          [active]="!users()"
          (click)="users.set(undefined)"
        >
          {{ 'onthejob::coursesTab' | i18nkey }}
        </button>
        <button
          type="button"
          mat-tab-link
          class="vl-onthejob-tab"
          [class.vl-onthejob-tab-selected]="users()"
          [active]="!!users()"
          (click)="showUsers(-1)"
        >
          {{ 'onthejob::usersTab' | i18nkey }}
        </button>
      </nav>
      <mat-tab-nav-panel #panel class="vl-onthejob-main">
        <!-- The tab of the users starts anew whenever it's asked for, also from itself. -->
        @for (view of [users()]; track view?.opening) {
          @if (view) {
            <vl-widget-onthejob-users [selectedUserId]="view.selectedUserId" />
          } @else {
            <vl-widget-onthejob-courses (selectedUserId)="showUsers($event)" />
          }
        }
      </mat-tab-nav-panel>
    </vl-widget-frame>
  `,
  styles: `
    nav {
      --mat-tab-divider-height: 0;
    }

    // Leaves the heading its room on a phone.
    nav button {
      min-width: 0;
      padding: 0 12px;
    }

    mat-tab-nav-panel {
      display: block;
    }
  `,
})
export class WidgetOnTheJobComponent {
  /** What the tab of the users starts with; nothing while that of the courses is there. */
  protected readonly users = signal<{ selectedUserId: number; opening: number } | undefined>(
    undefined,
  );
  /**
   * Counts up and is never reset, so no two openings share a number, even with the courses in
   * between.
   */
  private openings = 0;

  /**
   * Gets -1 from the tab's button, and what the courses emit otherwise. Pressing the tab twice
   * gives `opening` 1 and then 2: the tracked key differs, so the users' component is destroyed
   * and created anew although -1 is the same. The courses have no such number; pressing their tab
   * again sets undefined once more, which changes nothing.
   */
  protected showUsers(selectedUserId: number): void {
    this.openings += 1;
    this.users.set({ selectedUserId, opening: this.openings });
  }
}
