/*
 * Frames the manager overview: a way back to the front page, a help panel that can be folded, and
 * two tabs, one for courses and one for users. The tab signal is the only state here. A click on a
 * tab sets it, and the template reads it both to mark the active tab and to choose the component
 * below. The searches themselves, with their fields and results, belong to those two components.
 */
import { Component, signal } from '@angular/core';
import { MatTabLink, MatTabNav, MatTabNavPanel } from '@angular/material/tabs';
import { RouterLink } from '@angular/router';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { ManagerOverviewCoursesComponent } from './courses/manager-overview-courses.component';
import { ManagerOverviewUsersComponent } from './users/manager-overview-users.component';

/** Where a manager looks up who has done what: by course or by user. */
@Component({
  selector: 'vl-manageroverview',
  imports: [
    CasingPolicyPipe,
    I18nKeyPipe,
    ManagerOverviewCoursesComponent,
    ManagerOverviewUsersComponent,
    MatTabLink,
    MatTabNav,
    MatTabNavPanel,
    RouterLink,
    SafePipe,
  ],
  template: `
    <a class="btn btn-default back" routerLink="/frontinit">
      <span class="fa fa-angle-double-left" aria-hidden="true"></span>
      {{ 'core::back' | i18nkey | casingpolicy }}
    </a>
    <details class="vl-panel" open>
      <summary>{{ 'activities::manager_overview_help' | i18nkey | casingpolicy }}</summary>
      <div
        class="help"
        [innerHTML]="'activities::manager_overview_description' | i18nkey | safe: 'html'"
      ></div>
    </details>

    <h1>{{ 'activities::manager_overview' | i18nkey | casingpolicy }}</h1>
    <nav mat-tab-nav-bar mat-stretch-tabs="false" [tabPanel]="panel">
      <button
        type="button"
        mat-tab-link
        [class.vl-activities-manageroverview-tab-selected]="tab() === 'USERS'"
        [active]="tab() === 'USERS'"
        (click)="tab.set('USERS')"
      >
        {{ 'activities::usersTab' | i18nkey }}
      </button>
      <button
        type="button"
        mat-tab-link
        [class.vl-activities-manageroverview-tab-selected]="tab() === 'COURSES'"
        [active]="tab() === 'COURSES'"
        (click)="tab.set('COURSES')"
      >
        {{ 'activities::coursesTab' | i18nkey }}
      </button>
    </nav>
    <mat-tab-nav-panel #panel>
      @if (tab() === 'USERS') {
        <vl-manageroverview-users />
      } @else {
        <vl-manageroverview-courses />
      }
    </mat-tab-nav-panel>
  `,
  styles: `
    // In line with what stands below it
    .back {
      margin: 0 0 12px -16px;
    }

    .help {
      padding: 12px 16px;
    }

    h1 {
      font-size: 20px;
    }

    mat-tab-nav-panel {
      display: block;
      margin-top: 16px;
    }
  `,
})
export class ManagerOverviewComponent {
  /**
   * Only the component of the chosen tab exists. Switching destroys the other one together with
   * whatever it holds itself, so state that is to survive a switch has to be kept outside of it.
   * Anything but 'USERS' shows the courses, so a third tab would need a branch of its own in the
   * template.
   */
  protected readonly tab = signal<'USERS' | 'COURSES'>('COURSES');
}
