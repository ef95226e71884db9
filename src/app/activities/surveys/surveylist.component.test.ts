/*
 * Renders the list with two surveys for one activity, against a fake server that knows a single
 * address. show() takes whether the activity was passed and what the server answers, and returns
 * the page with spies on navigation and the failure notice. The tests cover when surveys are
 * offered, a successful start and the ways a start can fail.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import type { Activity } from '../data';
import { SurveylistComponent } from './surveylist.component';

/**
 * One that can still be started and one that is done.
 */
const SURVEYS: Activity[] = [
  { type: 'SURVEY', classid: 31, title: 'How was it?', status: 'NOT_STARTED' },
  { type: 'SURVEY', classid: 32, title: 'And the teacher?', status: 'PASSED' },
];

describe('the surveys about an activity', () => {
  const show = async (passed: boolean, answer: unknown = {}) => {
    // Made of the activity's type, class id and instance id, then the survey's class id 31.
    const server = fakeServer({ '/survey/instanceid/SEQUENCER/1/2/31': answer });
    TestBed.configureTestingModule({ providers: [server.provider, textsByKey, provideStore()] });
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const fixture = TestBed.createComponent(SurveylistComponent);
    const activity: Activity = { type: 'SEQUENCER', classid: 1, instanceid: 2, passed };
    fixture.componentRef.setInput('activity', activity);
    fixture.componentRef.setInput('surveys', SURVEYS);
    await fixture.whenStable();
    return { navigate, tell, page: fixture.nativeElement as HTMLElement };
  };

  it('are offered after a pass only, and started once', async () => {
    expect((await show(false)).page.textContent).toBe('');
    // show() configures the test module a second time, which isn't possible once it has been used
    // without a reset.
    TestBed.resetTestingModule();
    const { navigate, page } = await show(true, { instanceId: 77 });
    expect(page.querySelectorAll('details')).toHaveLength(2);
    // The panels count from 0, so this is the survey already passed, which has no button.
    expect(page.querySelectorAll('#collapsePanelSurvey1 button')).toHaveLength(0);
    page.querySelector<HTMLElement>('#collapsePanelSurvey0 .btn')!.click();
    // 31 is the survey's class id, and 77 the instance that the server answered with.
    await vi.waitFor(() => expect(navigate).toHaveBeenCalledWith(['survey', 31, 77]));
  });

  // A 500 makes the request fail, while an empty object is a good answer without an instance id.
  // Both end in one notice and no navigation.
  it.each([500, {}])('tell when one can not be started: %j', async (answer) => {
    const { navigate, page, tell } = await show(true, answer);
    page.querySelector<HTMLElement>('.btn')!.click();
    await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
    expect(navigate).not.toHaveBeenCalled();
  });
});
