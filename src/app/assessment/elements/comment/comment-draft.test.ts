/*
 * Loads a draft against a faked server and compares the POST requests it makes, in their order.
 * The load helper sets up the run, loads the draft and returns it with the list of posts and the
 * server's table of answers, which a test may change halfway to let a step fail. An upload shows
 * up in the list as its address, the answer itself as its decoded text.
 */
import type { HttpParams, HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { type AssessmentData, AssessmentPlayerService } from '@app/assessment/run';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import type { SequenceItem } from '@app/course/sequencer';
import { fakeServer } from '@testing/server';
import type { ElementContext } from '../element-part';
import { CommentDraft } from './comment-draft';

const PICTURE = 'data:image/png;base64,AAAA';

describe('The answer to a comment', () => {
  const context: ElementContext = {
    item: { id: 42 } as SequenceItem,
    itemId: 42,
    isResult: false,
    showsCorrectAnswers: false,
    // Leaves paths as they are, so that the posts can be told apart by cutting off a fixed
    // beginning.
    urlFor: (path) => path,
  };

  async function load(answer: string, files: unknown = []) {
    const server: Record<string, unknown> = {
      '/assessment/comment/1': {},
      '/media/list': files,
      '/result/answer/42/900/1': { answer },
      '/media/upload/1/900/png': '',
      '/media/upload': '',
      '/comment/answer': '',
    };
    const { provider, requests } = fakeServer(server);
    TestBed.configureTestingModule({
      providers: [provider, CommentDraft, { provide: CoursePlaybackHelperService, useValue: {} }],
    });
    // Has to be set before the draft loads. The element's 1 and the result's 900 come back in the
    // addresses, as in '/media/upload/1/900/png'.
    TestBed.inject(AssessmentPlayerService).assessmentData.set({
      resultid: 900,
      elements: [{ elementid: 1 }],
    } as AssessmentData);
    const draft = TestBed.inject(CommentDraft);
    await draft.load(context);
    // For the answer itself nothing is left of the address after the cut, so its body is shown
    // instead.
    const posts = () =>
      requests
        .filter(({ method }) => method === 'POST')
        .map(({ url, body }) => url.slice('/assessment/comment/answer'.length) || answerIn(body));
    return { draft, posts, server };
  }

  const answerIn = (body: HttpRequest<unknown>['body']) =>
    decodeURIComponent((body as HttpParams).get('answer')!);

  it('is read and posted encoded', async () => {
    const { draft, posts } = await load('a%20b');
    expect(draft.text()).toBe('a b');
    // A per cent sign followed by a blank is no valid escape: answerIn would throw if the text
    // were posted without encoding.
    draft.text.set('100 % & "more"');
    await draft.post(context);
    expect(posts()).toEqual(['100 % & "more"']);
  });

  it('uploads drawing and files before the answer, and never twice', async () => {
    const { draft, posts, server } = await load('');
    draft.drawing.set(PICTURE);
    draft.pickedFiles.set([new File(['x'], 'x.png')]);
    // The uploads succeed and only the last step fails, so the second post has nothing but the
    // answer left to send. That's why the picture stands twice in the list and each upload once.
    server['/comment/answer'] = 500;
    await expect(draft.post(context)).rejects.toThrow();
    server['/comment/answer'] = '';
    await draft.post(context);
    expect(posts()).toEqual(['/media/upload/1/900/png', '/media/upload', PICTURE, PICTURE]);
  });

  it('is also what is still being drawn', async () => {
    const { draft, posts } = await load('words');
    expect(draft.hasChanged()).toBe(false);
    // The sheet counts without having been saved, and when posted it takes the place of 'words'.
    draft.sheet = () => PICTURE;
    expect(draft.hasChanged()).toBe(true);
    await draft.post(context);
    expect(posts()).toEqual(['/media/upload/1/900/png', PICTURE]);
  });

  it('can be written when the list of files is missing', async () => {
    const { draft } = await load('words', 500);
    expect(draft.text()).toBe('words');
  });

  it('is empty again when the drawing is deleted', async () => {
    const { draft, posts } = await load(encodeURIComponent(PICTURE));
    expect([draft.text(), draft.drawing()]).toEqual(['', PICTURE]);
    // This differs from the saved drawing, yet no upload follows: the empty text is all that's
    // posted.
    draft.drawing.set(undefined);
    await draft.post(context);
    expect(posts()).toEqual(['']);
  });
});
