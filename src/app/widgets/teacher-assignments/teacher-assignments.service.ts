import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { TeacherAssignment } from './teacher-assignment';

const SCREENS: Partial<Record<string, string>> = {
  ASSESSMENT: 'assessment',
  VOICETRAINER: 'voicetrainer',
};

/** What a teacher's students have handed in, and the ways to it. */
@Service({ autoProvided: false })
export class TeacherAssignmentsService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);
  private readonly log = inject(Log);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);

  getTeacherAssignments(): Observable<TeacherAssignment[]> {
    return this.http.get<TeacherAssignment[]>(
      this.coreWebServices.urlWithWebservicePrefix(
        '/assistiveteachingassignments/teacher/listassignments',
      ),
    );
  }

  navigateToAssignment({ assignmentType, classid, instanceid }: TeacherAssignment): void {
    const screen = SCREENS[assignmentType];
    if (screen) this.navigate(screen, classid, instanceid);
    else this.log.log(`WidgetTeacherAssignmentsService: unknown activitype: ${assignmentType}`);
  }

  navigateToAssignmentList(): void {
    this.navigate('list');
  }

  private navigate(...commands: (string | number)[]): void {
    const wayBack = this.route.snapshot.url.map(({ path }) => path);
    this.runtime.setValueWithKey('SELECTED_COURSE_BACK_BTN_ROUTE', JSON.stringify(wayBack));
    void this.router.navigate(['/assistiveteachingassignments', ...commands]);
  }
}
