/*
 * Checks where the exit screen leads, with the real router and a fake server. `open` visits the
 * dashboard first and then the exit address, either as a screen that covers the dashboard and
 * stays out of the browser's history, or as a plain visit by address. The tests then look at the
 * router's address, at the calls of `goBack`, and at what one step back in the browser finds.
 */
import { Location } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { HistoryService } from '@app/core/navigation/history.service';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { SequencerExitComponent } from './sequencer-exit.component';

@Component({ template: '' })
class Screen {}

describe('The way out of a course', () => {
  // `isWithoutPage` sets `hideReadmore`, with which the screen doesn't ask the server at all, so
  // `answer` plays no part then.
  async function open(answer: unknown, isWithoutPage = false, isOpenedByAddress = false) {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ frontEndEnv: () => ({ courseLaunchedViaFrontEndV2: false }) }),
        fakeServer({ '/exiturl/10/20': answer }).provider,
        provideRouter(
          [
            { path: 'exit/:classid/:instanceid', component: SequencerExitComponent },
            { path: '**', component: Screen },
          ],
          withComponentInputBinding(),
        ),
      ],
    });
    // Replaced, so that the call is counted but leads nowhere.
    const goBack = vi.spyOn(TestBed.inject(HistoryService), 'goBack').mockReturnValue();
    const runtime = TestBed.inject(RuntimeService);
    runtime.setValueWithKey('currentActivity', { hideReadmore: isWithoutPage });
    const router = TestBed.inject(Router);
    const harness = await RouterTestingHarness.create('/dashboard');
    // The screen reads `isCovered` to decide whether it replaces the current entry of the history,
    // so the cover has to be there before it opens.
    if (!isOpenedByAddress) TestBed.inject(CoveredPageService).cover();
    await router.navigateByUrl('/exit/10/20', { skipLocationChange: !isOpenedByAddress });
    harness.detectChanges();
    return { router, runtime, goBack };
  }

  // A failed request and an answer whose value is null both have to end at the front page, so that
  // neither leaves the learner with the spinner.
  it.each([
    { answer: { value: '/mycourses/elearning/10/20' }, url: '/mycourses/elearning/10/20' },
    { answer: 500, url: '/frontinit' },
    { answer: { value: null }, url: '/frontinit' },
  ])('leads to $url when the server answers $answer', async ({ answer, url }) => {
    const { router } = await open(answer);
    await vi.waitFor(() => expect(router.url).toBe(url));
  });

  it("keeps the page from which the course was started in the browser's history", async () => {
    const { router } = await open({ value: '/page' });
    await vi.waitFor(() => expect(router.url).toBe('/page'));
    const location = TestBed.inject(Location);
    // The exit address isn't in the history, and '/page' was added after the dashboard rather than
    // put in its place, so one step back finds the dashboard.
    location.back();
    await vi.waitFor(() => expect(location.path()).toBe('/dashboard'));
  });

  it('leads back to the list when the course has no page of its own', async () => {
    const { goBack, runtime } = await open({ value: '/page' }, true);
    // No waiting is needed here, as this branch calls `goBack` within `ngOnInit`.
    expect(goBack).toHaveBeenCalledOnce();
    expect(runtime.getValueForKey('currentActivity')).toBeUndefined();
  });

  it('leaves no way back into such a course when it was opened by its address', async () => {
    const { router } = await open({ value: '/page' }, true, true);
    await vi.waitFor(() => expect(router.url).toBe('/frontinit'));
    const location = TestBed.inject(Location);
    // The history was the dashboard and then the exit. The front page replaced the exit, so one
    // step back passes over the course.
    location.back();
    await vi.waitFor(() => expect(location.path()).toBe('/dashboard'));
  });
});
