/*
 * Checks where the service leads and what it asks the server, with a fake server and a router that
 * goes nowhere. `start` sets up both and hands out the requests and the spy on `navigate`.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Router } from '@angular/router';
import { RuntimeService } from '@app/core/events/runtime.service';
import { fakeServer } from '@testing/server';
import { firstValueFrom } from 'rxjs';
import type { TeacherAssignment } from './teacher-assignment';
import { TeacherAssignmentsService } from './teacher-assignments.service';

describe('TeacherAssignmentsService', () => {
  function start() {
    const { provider, requests } = fakeServer({ '': null });
    // The service reads just the paths of the segments, so this much of a route will do.
    const route = { snapshot: { url: [{ path: 'front' }, { path: 'team' }] } };
    TestBed.configureTestingModule({
      providers: [
        provider,
        TeacherAssignmentsService,
        { provide: ActivatedRoute, useValue: route },
      ],
    });
    // Keeps the router from looking for routes that the test doesn't have.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    return { service: TestBed.inject(TeacherAssignmentsService), requests, navigate };
  }

  it('leads to a hand-in, and remembers the way back', () => {
    const { service, navigate } = start();
    const handIn = { classid: 12, instanceid: 34 } as TeacherAssignment;
    // There is no screen for this type, so the service must stay where it is.
    service.navigateToAssignment({ ...handIn, assignmentType: 'SURVEY' });
    expect(navigate).not.toHaveBeenCalled();
    service.navigateToAssignment({ ...handIn, assignmentType: 'VOICETRAINER' });
    expect(navigate).toHaveBeenCalledWith([
      '/assistiveteachingassignments',
      'voicetrainer',
      12,
      34,
    ]);
    const wayBack = TestBed.inject(RuntimeService).getValueForKey('SELECTED_COURSE_BACK_BTN_ROUTE');
    // The segments of the route above, kept as JSON text.
    expect(wayBack).toBe('["front","team"]');
  });

  it('finds users by any name, and tells the server what has been reviewed', async () => {
    const { service, requests } = start();
    // Unencoded, the "&" would end the name after "a", and the "+" could be read as a space.
    await firstValueFrom(service.getUsers('a&b+c'));
    await firstValueFrom(service.markReviewed(34, 'ASSESSMENT'));
    expect(requests.map(({ url }) => url.split('/teacher/')[1])).toEqual([
      'users?username=a%26b%2Bc',
      'listassignments/markreviewed',
    ]);
    // The body is form data, which as a string shows its fields in order.
    expect(String(requests[1]!.body)).toBe('instanceid=34&type=ASSESSMENT');
  });
});
