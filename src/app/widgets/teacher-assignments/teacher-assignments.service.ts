/*
 * Reads what students have handed in and opens the screens for it. Requests for data go through
 * `get`, which puts the common address in front, and changes of screen go through `navigate`,
 * which first stores the way back. The server's answers are passed on as they come, except for the
 * list of assignments, which is made sure to be a list.
 */
import { inject, Service } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { listOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { TeacherAssignment } from './teacher-assignment';

/**
 * `Partial` makes a lookup possibly undefined, so that the compiler demands the check in
 * `navigateToAssignment`.
 */
const SCREENS: Partial<Record<string, string>> = {
  ASSESSMENT: 'assessment',
  VOICETRAINER: 'voicetrainer',
};

/** What a teacher's students have handed in, and the ways to it. @public */
@Service({ autoProvided: false })
export class TeacherAssignmentsService {
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  /**
   * The widget lists this service among its own providers, so this is the route that the widget is
   * shown in, whose segments make the way back.
   */
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);

  /**
   * The server may answer null instead of an empty list; `listOf` stands between that and the
   * array promised here.
   */
  getTeacherAssignments(): Observable<TeacherAssignment[]> {
    return this.get<TeacherAssignment[] | null>('listassignments').pipe(map(listOf));
  }

  getAssignmentsByUser(userId: number): Observable<unknown> {
    return this.get(`listuserassignments/${userId}`);
  }

  getAssessmentResult(first: number, second: number): Observable<unknown> {
    return this.get(`assessment/${first}/${second}`);
  }

  getVoiceTrainerAnswer(first: number, second: number): Observable<unknown> {
    return this.get(`voicetrainer/${first}/${second}`);
  }

  /**
   * The name is typed freely, so it is encoded: "a&b+c" becomes "a%26b%2Bc" and stays one
   * parameter.
   */
  getUsers(username: string): Observable<unknown> {
    return this.get(`users?username=${encodeURIComponent(username)}`);
  }

  getUser(userId: number): Observable<unknown> {
    return this.get(`users/${userId}`);
  }

  markReviewed(instanceid: number, type: string): Observable<string> {
    const path = '/assistiveteachingassignments/teacher/listassignments/markreviewed';
    return this.platform.post(path, { instanceid, type });
  }

  /**
   * A type without a screen, such as "SURVEY", is just logged: no navigation, and the stored way
   * back stays as it was.
   */
  navigateToAssignment({ assignmentType, classid, instanceid }: TeacherAssignment): void {
    const screen = SCREENS[assignmentType];
    if (screen) this.navigate(screen, classid, instanceid);
    else this.log.log(`WidgetTeacherAssignmentsService: unknown activitype: ${assignmentType}`);
  }

  navigateToAssignmentList(): void {
    this.navigate('list');
  }

  navigateToUserAssignmentList(userId: number): void {
    this.navigate('list', userId);
  }

  private get<T>(path: string): Observable<T> {
    return this.platform.get<T>(`/assistiveteachingassignments/teacher/${path}`);
  }

  private navigate(...commands: (string | number)[]): void {
    // Read before navigating, while the route is still the one to come back to. At "front/team" it
    // stores the text ["front","team"], replacing any earlier way back.
    const wayBack = this.route.snapshot.url.map(({ path }) => path);
    this.runtime.setValueWithKey('SELECTED_COURSE_BACK_BTN_ROUTE', JSON.stringify(wayBack));
    void this.router.navigate(['/assistiveteachingassignments', ...commands]);
  }
}
