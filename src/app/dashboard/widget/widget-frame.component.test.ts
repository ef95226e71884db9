/*
 * Leads the frame through the states of an answer: on its way, failed, there, and out of date
 * after a failed reload. A small widget hosts it, and the test decides how each request ends.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { reloadable } from '@app/core/requests/reloadable';
import { provideStore } from '@ngrx/store';
import { button, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { WidgetFrameComponent } from './widget-frame.component';

/**
 * The widget calls whatever stands here at each load, so replacing it changes the outcome of the
 * next try.
 */
let threads: () => Promise<string>;

@Component({
  imports: [WidgetFrameComponent],
  template: `
    <vl-widget-frame heading="Threads" [answer]="answer">{{ answer.value() }}</vl-widget-frame>
  `,
})
class ThreadsWidget {
  readonly answer = reloadable(() => threads());
}

it('says that the answer of a widget has failed, or may be out of date', async () => {
  TestBed.configureTestingModule({
    providers: [fakeServer({}).provider, textsByKey, provideStore({ i18n: () => ({}) })],
  });
  // Keeps the first request open until the spinner has been seen.
  let refuse: (reason: Error) => void = () => undefined;
  threads = () => new Promise((_, reject) => (refuse = reject));
  const fixture = TestBed.createComponent(ThreadsWidget);
  fixture.autoDetectChanges();
  document.body.append(fixture.nativeElement as HTMLElement);
  await finderIn(fixture)('vl-spinner');

  refuse(new Error('No threads'));
  const retry = await button('Try again');
  threads = () => Promise.resolve('Hello there');
  retry.click();
  await vi.waitFor(() => expect(document.body.textContent).toContain('Hello there'));

  // A failed reload keeps the old value, so the retry and the old text are there together.
  threads = () => Promise.reject(new Error('No threads'));
  void fixture.componentInstance.answer.reload();
  await button('Try again');
  expect(document.body.textContent).toContain('Hello there');
});
