/*
 * Runs the services of the assessment elements against a fake server and checks both what they
 * send and what they make of the replies. The setup before a test gives the player one assessment
 * with a question, a comment and a drag-and-drop exercise. A test then puts replies into the
 * shared answers object, calls a service and compares the result or the recorded requests. Element
 * ids are the index plus one, so index 2 asks for element 3.
 */
import type { HttpParams, HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import type { SequenceItem } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { AssessmentContentType, type AssessmentData } from './assessment-data';
import { AssessmentPlayerCommentService } from './assessment-player-comment.service';
import { AssessmentPlayerDragndropService } from './assessment-player-dragndrop.service';
import { AssessmentPlayerHelperService } from './assessment-player-helper.service';
import { AssessmentPlayerQuestionService } from './assessment-player-question.service';
import { AssessmentPlayerService } from './assessment-player.service';

/**
 * The cast lets the record hold just the fields these tests need. The id 42 comes back in the
 * result paths and as itemid in the posted form.
 */
const item = {
  id: 42,
  country: 'se',
  language: 'sv',
  fallbackcountry: 'us',
  fallbacklanguage: 'en',
} as SequenceItem;
const urlFor = (path: string) => `/webservices${path}`;

/**
 * Stands in the order of the calls, so tests can compare requests by position.
 */
let requests: HttpRequest<unknown>[];
/**
 * The fake server gets this very object, which is why a test can still add replies after the
 * setup. Keys hold just the end of an address.
 */
let answers: Record<string, unknown>;

beforeEach(() => {
  // A new object for each test, or replies of an earlier one would still be served.
  answers = {};
  const server = fakeServer(answers);
  requests = server.requests;
  TestBed.configureTestingModule({ providers: [provideStore(), server.provider] });
  const { TYPE_COMMENT, TYPE_DRAGNDROP, TYPE_QUESTION } = AssessmentContentType;
  TestBed.inject(AssessmentPlayerService).assessmentData.set({
    resultid: 900,
    elements: [TYPE_QUESTION, TYPE_COMMENT, TYPE_DRAGNDROP].map((contenttype, index) => ({
      elementid: index + 1,
      contenttype,
    })),
  } as AssessmentData);
});

const paths = () => requests.map(({ url }) => url);

it('asks once for all that a page shows of its element, and anew for the next page', async () => {
  const helper = TestBed.inject(AssessmentPlayerHelperService);
  const player = TestBed.inject(AssessmentPlayerService);
  answers['/question/1'] = { text: 'Why?' };
  answers['/comment/2'] = { text: 'Because?' };
  const ask = (index?: number) => helper.getAssessmentElementDataByTypeWrapper(item, urlFor, index);
  const question = { text: 'Why?' };
  // Without an index the current element is meant, which is element 0 here. Both calls therefore
  // want question/1 and have to share one request.
  await expect(Promise.all([ask(), ask(0)])).resolves.toMatchObject([question, question]);
  player.currentAssessmentElementIndex.set(1);
  await expect(ask()).resolves.toMatchObject({ text: 'Because?' });
  // Drops what was remembered, so the last call reaches the server again although question/1 was
  // loaded before.
  helper.purgeServicePromiseState();
  await ask(0);
  expect(paths()).toEqual(
    ['question/1', 'comment/2', 'question/1'].map((path) => `/webservices/assessment/${path}`),
  );
  expect(requests[0]!.params.toString()).toBe(
    'country=se&language=sv&fallbackcountry=us&fallbacklanguage=en',
  );
});

it('makes whole records of what the server leaves out, and numbers of its digits', async () => {
  Object.assign(answers, {
    '/question/1': { choices: [{ choiceid: 7, title: null }] },
    '/question/result/answers/42/900/1': null,
    '/dragndrop/3': { dragDropChoices: [{ sourceLayerId: '11', targetLayerId: '' }] },
    '/dragndrop/result/answers/v3/42/900/3': [{ bucketid: '1', choiceids: ['11'] }],
  });
  const questions = TestBed.inject(AssessmentPlayerQuestionService);
  const dragndrops = TestBed.inject(AssessmentPlayerDragndropService);
  const given = Promise.all([
    questions.getAssessmentQuestionWithId(item, urlFor, 0),
    questions.getChoiceAnswersForQuestion(item, 42, urlFor, 0),
    dragndrops.getAssessmentDragndropWithId(item, urlFor, 2),
    dragndrops.getChoiceAnswers(item, 42, urlFor, 2),
  ]);
  // A null title becomes an empty text, a missing layerid -1 and a null list of answers an empty
  // one. The digits '11' become the number 11, while an empty targetLayerId stays empty instead of
  // turning into 0.
  await expect(given).resolves.toMatchObject([
    { pretext: '', choices: [{ choiceid: 7, title: '', layerid: -1 }] },
    [],
    { choiceCountPerAnswer: '', dragDropChoices: [{ sourceLayerId: 11, targetLayerId: '' }] },
    [{ bucketid: 1, choiceids: [11] }],
  ]);
});

it('posts an answer whole, for the current element', async () => {
  answers['/answer/text'] = '{"title":"Right"}';
  const questions = TestBed.inject(AssessmentPlayerQuestionService);
  const reply = questions.postAnswerForQuestionOfTypeTEXTANSWER(item, '1+1=2 & so on', urlFor);
  await expect(reply).resolves.toEqual({ title: 'Right' });
  // Reading the encoded body back shows whether the answer survived: a bare plus sign would return
  // as a space, and a bare ampersand would cut the answer off.
  const form = new URLSearchParams((requests[0]!.body as HttpParams).toString());
  expect(Object.fromEntries(form)).toEqual({
    itemid: '42',
    preview: 'false',
    resultid: '900',
    elementid: '1',
    answer: '1+1=2 & so on',
    language: 'sv',
    country: 'se',
    fallbacklanguage: 'en',
    fallbackcountry: 'us',
  });
  // This reply is no JSON. The post still succeeds, just without any feedback.
  answers['/answer/text'] = 'OK';
  const plainReply = questions.postAnswerForQuestionOfTypeTEXTANSWER(item, '2', urlFor);
  await expect(plainReply).resolves.toBeUndefined();
});

it('uploads a file once, also when the answer is posted again', async () => {
  const comments = TestBed.inject(AssessmentPlayerCommentService);
  const [first, second] = ['a.png', 'b.png'].map((name) => new File(['x'], name));
  // No reply is set for the upload yet, so it fails. A failed file must not count as uploaded.
  await expect(comments.uploadFilesIfAny(item, [first!], urlFor, 1)).rejects.toThrow();
  answers['/media/upload'] = '';
  await comments.uploadFilesIfAny(item, [first!], urlFor, 1);
  await comments.uploadFilesIfAny(item, [first!], urlFor, 1);
  await comments.uploadFilesIfAny(item, [first!, second!], urlFor, 1);
  const names = requests.map(({ body }) =>
    (body as FormData).getAll('file').map((file) => (file as File).name),
  );
  // Four calls make three requests: the failed one, its repetition, none for the third call, and
  // b.png alone for the fourth.
  expect(names).toEqual([['a.png'], ['a.png'], ['b.png']]);
});

it('writes down which layers lie in which target', () => {
  const contents = new Map(
    [[12, [3, 5]] as const, [13, []] as const, [14, [7]] as const].map(
      ([target, layers]) => [target, new Map(layers.map((id) => [id, {}]))] as const,
    ),
  );
  const text = TestBed.inject(AssessmentPlayerDragndropService).aggregateAnswerString(contents);
  // Target 13 holds no layers and is left out altogether, without an empty pair of brackets.
  expect(text).toBe('12[3,5];14[7]');
});
