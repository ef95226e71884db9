/*
 * Checks what a result writes into the course's values, and which item the learner is sent to
 * afterwards. A plain record stands in for the course: the fake wrapper reads and writes it, and
 * the tests compare its contents at the end. Each test starts with a fresh record, of a course
 * neither passed nor completed.
 */
import { TestBed } from '@angular/core/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { Refusal } from '@app/core/server/failure';
import { SCORMAPIWrapperService } from '@app/course/scorm';
import { provideStore } from '@ngrx/store';
import type { AssessmentData, AssessmentResult } from './assessment-data';
import { AssessmentPlayerResultService } from './assessment-player-result.service';
import { AssessmentPlayerService } from './assessment-player.service';

let values: Record<string, string>;
let results: AssessmentPlayerResultService;

/**
 * Exactly on the limit: 75 of 75 passes, so a test needs to change only one figure to tip the
 * result.
 */
const resultOf = (changes: Partial<AssessmentResult>) =>
  ({ score: 75, passingScore: 75, correctcount: 3, totalcount: 4, ...changes }) as AssessmentResult;

beforeEach(() => {
  values = { 'cmi.success_status': 'unknown', 'cmi.completion_status': 'incomplete' };
  const api: Partial<SCORMAPIWrapperService> = {
    // An element that was never written reads as an empty string and not as undefined.
    doGetValue: async (element) => values[element] ?? '',
    doSetValue: async (element, value) => {
      values[element] = value;
      return 'true';
    },
    doCommit: async () => 'true',
  };
  TestBed.configureTestingModule({
    providers: [provideStore(), { provide: SCORMAPIWrapperService, useValue: api }],
  });
  // Injected after the fake is provided, as the service takes its wrapper when it is created.
  results = TestBed.inject(AssessmentPlayerResultService);
});

describe('a result', () => {
  // The raw score is the 3 correct elements of 4, not the 75 per cent; scaled is 3 / 4 = 0.75.
  // Whether it is a pass is decided by the percentage.
  it('counts elements, and passes by its share', async () => {
    await results.registerAssessmentResultWithSCORM(resultOf({}));
    expect(values).toEqual({
      'cmi.score.raw': '3',
      'cmi.score.min': '0',
      'cmi.score.max': '4',
      'cmi.score.scaled': '0.75',
      'cmi.success_status': 'passed',
      'cmi.completion_status': 'completed',
    });
  });

  it('passes also when the course takes one of its figures for wrong', async () => {
    const api = TestBed.inject(SCORMAPIWrapperService);
    // Bound before the spy replaces the method; otherwise the mock would call itself without end.
    const write = api.doSetValue.bind(api);
    vi.spyOn(api, 'doSetValue').mockImplementation(async (element, value) => {
      // Only this one figure is refused. The loop has to carry on, and both statuses have to be
      // written after it.
      if (element === 'cmi.score.min') throw new Refusal();
      return write(element, value);
    });
    await results.registerAssessmentResultWithSCORM(resultOf({}));
    expect(values).toMatchObject({
      'cmi.success_status': 'passed',
      'cmi.completion_status': 'completed',
    });
  });

  // 0 / 0 would give NaN, which is no score. The service divides by 1 instead when nothing counts,
  // and 0 / 1 is 0.
  it('of nothing has a score that the course understands', async () => {
    await results.registerAssessmentResultWithSCORM(resultOf({ correctcount: 0, totalcount: 0 }));
    expect(values['cmi.score.scaled']).toBe('0');
  });

  // A score of 10 would fail, but the earlier pass is found first. The completion that was still
  // missing is added, and only then comes the error.
  it('takes no earlier pass away, and completes one that was registered by half', async () => {
    values['cmi.success_status'] = 'passed';
    const registration = results.registerAssessmentResultWithSCORM(resultOf({ score: 10 }));
    await expect(registration).rejects.toMatchObject({
      name: 'AssessmentHasAlreadyBeenPassedError',
    });
    // Compares the whole record, so it also shows that no score was written.
    expect(values).toEqual({
      'cmi.success_status': 'passed',
      'cmi.completion_status': 'completed',
    });
  });

  // The 75 per cent would be enough for a pass, yet only the completion status is written, and the
  // earlier pass stays as it was.
  it('that a manager has yet to review says nothing of the score', async () => {
    values['cmi.success_status'] = 'passed';
    await results.registerAssessmentResultWithSCORM(resultOf({ reviewstatus: 'UNREVIEWED' }));
    expect(values).toEqual({
      'cmi.success_status': 'passed',
      'cmi.completion_status': 'incomplete',
    });
  });
});

describe('after it', () => {
  const BRANCHES = { passeditemidentifier: 'ITEM-1', faileditemidentifier: 'ITEM-2' };
  const PASSED = '{target=ITEM-1}choice';

  // Cases without a request expect none at all. A score of 74 misses the limit of 75 by one,
  // whereas the rejected result has enough points and takes the branch for failures all the same.
  it.each<{
    when: string;
    result?: AssessmentResult;
    data?: Partial<AssessmentData>;
    earlier?: string;
    isFinishing?: boolean;
    request?: string;
  }>([
    { when: 'passed', result: resultOf({}), request: PASSED },
    { when: 'failed', result: resultOf({ score: 74 }), request: '{target=ITEM-2}choice' },
    {
      when: 'rejected by a manager',
      result: resultOf({ reviewstatus: 'REJECTED' }),
      request: '{target=ITEM-2}choice',
    },
    { when: 'passed without a branch', result: resultOf({}), data: { passeditemidentifier: '' } },
    { when: 'left in the middle' },
    { when: 'the learner leaves the course', result: resultOf({}), isFinishing: true },
    {
      when: 'contents have asked for another item',
      result: resultOf({}),
      earlier: '{target=ITEM-9}choice',
      request: '{target=ITEM-9}choice',
    },
  ])('leads to the right item: $when', async ({ result, data, earlier, isFinishing, request }) => {
    const player = TestBed.inject(AssessmentPlayerService);
    const runtime = TestBed.inject(RuntimeService);
    player.assessmentData.set({ ...BRANCHES, ...data } as AssessmentData);
    // Undefined in the case that is left in the middle: without a result there is neither a pass
    // nor a failure to follow.
    player.assessmentResult.set(result);
    if (earlier) runtime.setValueWithKey('adl.nav.request', earlier);
    // The status is the one from the start, as no result is registered here. It doesn't depend on
    // whether the result is a pass.
    await expect(results.unloadAssessment(isFinishing)).resolves.toBe('incomplete');
    // The request is kept in two places, and this is the local one, where a request made earlier
    // by contents has to survive.
    expect(runtime.getValueForKey('adl.nav.request')).toBe(request);
    // With an earlier request the service writes nothing to the course, so the record has no
    // entry, although the local value is set.
    expect(values['adl.nav.request']).toBe(earlier ? undefined : request);
  });
});
