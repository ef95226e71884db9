/*
 * Runs each row of a table against a fake server: a call to the service, the method and path it
 * should lead to, and the body it should send. The grade and the feedback hold "+", "&" and "Ö",
 * so the first row also pins down how a form is encoded.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '@testing/server';
import { firstValueFrom, type Observable } from 'rxjs';
import { AssignmentGradeService } from './assignment-grade.service';

/**
 * The cast stands in for a real input, of which the service reads only `files`.
 */
const chosen = { files: [new File(['Well done'], 'feedback.txt')] } as unknown as HTMLInputElement;

it.each<[string, (service: AssignmentGradeService) => Observable<unknown>, unknown]>([
  [
    'POST /gradeuserassignment/5',
    (it) => it.gradeAssignment(5, 'A+', 'PASSED', 'Ö & co'),
    'grade=A%2B&status=PASSED&feedback=%C3%96%20%26%20co',
  ],
  ['POST /5/uploadfeedback', (it) => it.uploadFeedbackDesktop(5, chosen), expect.any(FormData)],
  ['POST /deletefeedbackfile/5', (it) => it.deleteFeedbackFile(5), ''],
  ['GET /ungradedusersessions/5/6', (it) => it.getUserSessionsByAssignmentSessionId(5, 6), null],
])('asks the server by %s', async (request, ask, body) => {
  const { provider, requests } = fakeServer({ '': null });
  TestBed.configureTestingModule({ providers: [provider] });
  await firstValueFrom(ask(TestBed.inject(AssignmentGradeService)));
  const [{ method, url }] = requests as [(typeof requests)[0]];
  // Splitting at "/assignment" with its slash leaves "/gradeuserassignment/5" whole, since the
  // second "assignment" there has no slash before it.
  expect(`${method} ${url.split('/assignment')[1]}`).toBe(request);
  expect(requests[0]!.serializeBody()).toEqual(body);
});
