/*
 * Drives the review screen together with its child views against a fake server that answers by
 * path. A helper seeds the current user, the handed-over row and the return flag before it creates
 * the component, because the component reads the row while it is constructed. The cases then wait
 * for elements to appear, and check the texts shown, the requests sent, the navigation, and what
 * is left in the runtime store once the component is destroyed.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CURRENT_USER_KEY } from '@app/core/server/current-user';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { button, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { AssessmentReviewComponent } from './assessment-review.component';

const ROW = {
  educationplan: 'First weeks',
  step: 'At the till',
  activity: 'Final test',
  user: 'Maya Whitcombe',
  activityinstanceid: 5,
  actionenabled: true,
};

/**
 * The contenttype picks the view: 3 ends up as a comment, 4 as drag and drop and 1 as a question.
 * The tags in the title let a case prove that the heading shows plain text.
 */
const element = (elementid: number, position: number, contenttype: number) => ({
  elementid,
  position,
  contenttype,
  title: `<b>Element ${elementid}</b>`,
  evaluate: true,
});

describe('The review of an assessment', () => {
  // Replies in `answers` replace the defaults for the same path, as they are spread last. A `row`
  // of null plays a page that was loaded anew.
  function open(answers: Record<string, unknown> = {}, row: typeof ROW | null = ROW) {
    localStorage.setItem(
      CURRENT_USER_KEY,
      JSON.stringify({ username: 'manager', userdata: { id: 3, language: 'sv', country: 'se' } }),
    );
    // The elements arrive with positions 3, 1 and 2, so the order of the headings proves the
    // sorting. In the paths for answers, 5 is the row's activityinstanceid, 812 the resultid and
    // the last number the elementid.
    const { provider, requests } = fakeServer({
      '/latestresult/5': {
        resultid: 812,
        reviewstatus: 'UNREVIEWED',
        score: 66.5,
        assessment: { itemid: 9, elements: [element(3, 3, 1), element(1, 1, 3), element(2, 2, 4)] },
      },
      '/question/result/3': {
        title: 'Which?',
        choices: [
          { choiceid: 1, title: 'This', correct: true },
          { choiceid: 2, title: 'That', correct: false },
        ],
      },
      '/question/result/answers/5/812/3': [{ choiceid: 2 }],
      '/comment/result/answer/5/812/1': { answer: encodeURIComponent('If a<b, I do:\n  at once') },
      '/dragndrop/result/2': {
        title: 'Sort',
        buckets: [
          { bucketid: 7, title: 'Shoes' },
          { bucketid: 8, title: 'Hats' },
        ],
        choices: [{ bucketchoiceid: 70, correctbucketid: 7, title: 'Boot' }],
      },
      '/dragndrop/result/answers/5/812/2': [{ bucketid: 8, choiceids: [70] }],
      '/review/0/812/true': '',
      ...answers,
    });
    TestBed.configureTestingModule({ providers: [provider, textsByKey] });
    const runtime = TestBed.inject(RuntimeService);
    // This has to happen before the component is created, which reads the row once, in a field.
    if (row) runtime.setValueWithKey('learningpath', row);
    runtime.setValueWithKey('userDidReviewAssessmentViaManagementComponentV2', true);
    // The dialog is answered with yes, so a click on a decision goes straight on to the request.
    vi.spyOn(TestBed.inject(ConfirmDialogService), 'confirm').mockResolvedValue(true);
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const fixture = TestBed.createComponent(AssessmentReviewComponent);
    const page = fixture.nativeElement as HTMLElement;
    return { fixture, find: finderIn(fixture), page, navigate, runtime, requests };
  }

  it('shows what was answered, element by element', async () => {
    const { find, page } = open();
    // Each child loads its own data, so all three are awaited before the headings are read.
    await find('vl-assessment-question li');
    await find('vl-assessment-dragndrop li');
    const comment = await find('.comment');
    expect(comment.textContent).toBe('If a<b, I do:\n  at once');
    expect([...page.querySelectorAll('h2')].map((title) => title.textContent.trim())).toEqual([
      'comment: Element 1',
      'Drag n Drop: Sort',
      'question: Which?',
    ]);
    // The score of 66.5 is rounded up.
    expect(page.querySelector('dd.score')!.textContent).toBe('67 %');
    const boot = page.querySelector('vl-assessment-dragndrop li')!;
    // Boot was put in bucket 8 but belongs in 7, so pointing at it marks Shoes.
    boot.dispatchEvent(new Event('pointerenter'));
    expect((await find('.bucket.right')).textContent.trim()).toBe('Shoes');
  });

  it.each([
    { saved: [{ text: 'The tram, <b>' }], shown: 'The tram, <b>' },
    { saved: [], shown: 'missinganswer' },
  ])('takes nothing for an answer that nobody wrote: $saved', async ({ saved, shown }) => {
    // The choice has a `text`, which makes this a question to be written, and there is only one,
    // so the heading is the singular one.
    const { find } = open({
      '/question/result/3': { choices: [{ choiceid: 1, text: 'The bus', correct: true }] },
      '/question/result/answers/5/812/3': saved,
    });
    const question = await find('vl-assessment-question:has(li)');
    // In document order this matches the heading of the answers, what follows it, the heading of
    // the correct choice, and the list.
    const [, answer, heading] = question.querySelectorAll('h3, h3 + *');
    expect(answer!.textContent.trim()).toBe(shown);
    expect(heading!.textContent.trim()).toBe('assessmentResultPageCorrectChoice:');
  });

  it('sends the decision, and leads back to the list that it came from', async () => {
    const { find, navigate, runtime, requests, fixture } = open();
    await find('aside button');
    // `button` gets a name but no fixture, so the page is attached to the document before it is
    // called.
    document.body.append(fixture.nativeElement as Node);
    (await button('reject')).click();
    // No navigation led here, so `origin` is undefined and the fallback path is taken. It comes
    // after a short timeout, hence the waiting.
    await vi.waitFor(() => expect(navigate).toHaveBeenCalledWith('/frontinit'));
    expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
    fixture.destroy();
    expect(runtime.getValueForKey('userDidReviewAssessmentViaManagementComponentV2')).toBe(true);
  });

  it('lets the manager decide again when the server refused', async () => {
    const { find, navigate, runtime, fixture } = open({ '/review/0/812/true': 500 });
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    await find('aside button');
    (await find('.btn-danger')).click();
    await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
    // The button has to turn up once more, since a refusal leaves the review undecided.
    await find('.btn-danger');
    expect(navigate).not.toHaveBeenCalled();
    // Nothing went through `goBack()`, so destroying the component deletes the flag.
    fixture.destroy();
    expect(
      runtime.getValueForKey('userDidReviewAssessmentViaManagementComponentV2'),
    ).toBeUndefined();
  });

  it('says so when the page was loaded anew', async () => {
    const { find, requests } = open({}, null);
    expect((await find('h1')).textContent).toBe('cantReloadPage');
    // Without a row there is no id to load a result with, so nothing is requested.
    expect(requests).toEqual([]);
  });
});
