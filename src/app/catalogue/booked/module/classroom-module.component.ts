/*
 * Turns the session inside a module into values for the template, and the learner's clicks into
 * store actions. `session` follows the `module` input, and `programmes`, `places` and
 * `startPattern` follow `session`, so another module from the parent refreshes them all. The
 * remaining state is read from the store, which is why the handlers dispatch and change nothing
 * here themselves. Deregistering is the one handler that asks first, through a dialog.
 */
import { AsyncPipe, DatePipe, DecimalPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import type { ActivityStatus } from '@app/activities/data';
import { readCurrentUser } from '@app/core/server/current-user';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { DateElementComponent } from '@app/ui/date-element.component';
import { FactListComponent } from '@app/ui/fact-list.component';
import { FileTypeIconComponent } from '@app/ui/file-type/file-type-icon.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { AppMenuItemComponent } from '@app/ui/kit/app-menu-item.component';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { Store } from '@ngrx/store';
import {
  type ClassroomModule,
  type CourseProgramme,
  selectCourseProgrammesExpanded,
  selectIsDeregistering,
  selectIsParticipantPdfAvailable,
} from '../../data';
import * as actions from '../../data/classroom/classroom-readmore.actions';
import { FileRowsComponent } from '../file-rows.component';
import { DeregisterSessionDialogComponent } from './deregister-session-dialog.component';

/** One module of a booked class: when and where it is, and what the learner can do about it. */
@Component({
  selector: 'activities-readmore-classroom-module',
  imports: [
    ActionButtonComponent,
    AppMenuItemComponent,
    AsyncPipe,
    DateElementComponent,
    DatePipe,
    DecimalPipe,
    FactListComponent,
    FileRowsComponent,
    FileTypeIconComponent,
    ForwardButtonComponent,
    I18nKeyV2Pipe,
    SafePipe,
  ],
  templateUrl: './classroom-module.component.html',
  styleUrl: './classroom-module.component.scss',
})
export class ClassroomModuleComponent {
  readonly module = input.required<ClassroomModule>();
  /** How the learner stands with the whole course. */
  readonly status = input<ActivityStatus>();

  private readonly store = inject(Store);
  private readonly dialog = inject(MatDialog);

  protected readonly session = computed(() => this.module().session);
  /**
   * Null and undefined become an empty list, so readers can count and loop without a check.
   */
  protected readonly programmes = computed(() => this.session().courseProgrammes ?? []);
  /**
   * This selector and the two below take no session, so several modules shown at once read the
   * same values.
   */
  protected readonly programmesAreOpen = this.store.selectSignal(selectCourseProgrammesExpanded);
  protected readonly isDeregistering = this.store.selectSignal(selectIsDeregistering);
  protected readonly canPrintParticipants = this.store.selectSignal(
    selectIsParticipantPdfAvailable,
  );
  /**
   * Read once, when the component is created; a later change of the user's language doesn't reach
   * it. Without a user, or with an empty language, it is 'en'.
   */
  protected readonly language = readCurrentUser()?.userdata.language || 'en';

  /** Where it is and who teaches. What isn't known is left out. */
  protected readonly places = computed(() => {
    // Teachers are joined before the filter, so an empty list becomes an empty string and drops
    // out like any missing text. A session with just the name 'Hall' and two teachers 'Ann' and
    // 'Bo' leaves two entries: 'Hall' and 'Ann, Bo'.
    const { name, room, address, city, teachers } = this.session();
    return [
      { term: 'zoruzazozirudav::location', text: name },
      { term: 'zoruzazozirudav::meetingroom', text: room },
      { term: 'zoruzazozirudav::address', text: address },
      { term: 'zoruzazozirudav::city', text: city },
      { term: 'zoruzazozirudav::teachers', text: teachers.join(', ') },
    ].filter(({ text }) => text);
  });
  /** The day alone does when the end is in the same month. */
  protected readonly startPattern = computed(() => {
    // From 3 to 5 March 2027 the start is '03'. From 30 March to 2 April 2027 it is written out as
    // '30 March 2027', in the language at hand.
    const { startdate, enddate } = this.session();
    return monthOf(startdate) === monthOf(enddate) ? 'dd' : 'dd MMMM yyyy';
  });

  protected onDeregister(): void {
    // Taken before the dialog opens, so the action names the session the learner was asked about
    // even if `module` changes meanwhile.
    const { registrationId } = this.session();
    // `ariaLabelledBy` holds the id of the heading in the dialog's template. The two have to stay
    // equal, or screen readers find no name for the dialog.
    this.dialog
      .open<DeregisterSessionDialogComponent, ClassroomModule['session'], boolean>(
        DeregisterSessionDialogComponent,
        {
          data: this.session(),
          backdropClass: 'vl-conform-dialog-backdrop',
          ariaLabelledBy: 'vl-deregister-title',
        },
      )
      .afterClosed()
      .subscribe((isSure) => {
        // Cancel closes with false, and Escape or a click beside the dialog with undefined, so
        // neither dispatches anything.
        if (isSure) this.store.dispatch(actions.deregisterSession({ registrationId }));
      });
  }

  protected onLaunchWebConference(): void {
    const { webConferenceClassId } = this.session();
    this.store.dispatch(actions.launchWebConference({ webConferenceClassId }));
  }

  protected onJoinMeeting(): void {
    this.store.dispatch(actions.joinMeeting({ url: this.session().meetingUrl }));
  }

  protected onPrintParticipantList(): void {
    // Goes first, so the store has handled it by the time the print action arrives.
    // `onClickCourseProgramme` keeps the same order.
    this.store.dispatch(setLaunchedViaFrontendV2());
    this.store.dispatch(actions.printParticipantList({ sessionId: this.session().sessionId }));
  }

  protected onPrintOrViewDiploma(): void {
    const { registrationId } = this.session();
    this.store.dispatch(actions.printOrViewDiploma({ registrationId }));
  }

  protected onToggleCourseProgrammesContainer(): void {
    this.store.dispatch(actions.toggleCourseProgrammes());
  }

  protected onClickCourseProgramme(courseProgramme: CourseProgramme): void {
    const { sessionId } = this.session();
    this.store.dispatch(setLaunchedViaFrontendV2());
    this.store.dispatch(actions.openCourseProgramme({ courseProgramme, sessionId }));
  }
}

/**
 * Numbers the months across years, so that the same month of another year differs: March 2027
 * gives 2027 * 12 + 2 = 24326, March 2026 gives 24314. Year and month are those of the local time
 * zone. An unreadable date gives NaN, which equals nothing, so `startPattern` then takes the full
 * pattern.
 */
const monthOf = (date: number | string): number => {
  const day = new Date(date);
  return day.getFullYear() * 12 + day.getMonth();
};
