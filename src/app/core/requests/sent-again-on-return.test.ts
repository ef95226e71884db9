/*
 * Counts how often a request is subscribed to while `pageshow` events arrive, before and after its
 * answer.
 */
import { lastValueFrom, Observable } from 'rxjs';
import { sentAgainOnReturn } from './sent-again-on-return';

it('sends again what was on its way when the browser kept the page, until there is an answer', async () => {
  const answers: ((answer: string) => void)[] = [];
  const request = new Observable<string>((subscriber) => {
    answers.push((answer) => subscriber.next(answer));
  });
  const reply = lastValueFrom(request.pipe(sentAgainOnReturn()));
  dispatchEvent(new PageTransitionEvent('pageshow', { persisted: false }));
  expect(answers).toHaveLength(1);
  dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  expect(answers).toHaveLength(2);
  // Only the second subscription is still listened to. Its first answer completes the stream,
  // though the request itself never completes, and that also ends the listening for `pageshow`.
  answers[1]!('taken');
  await expect(reply).resolves.toBe('taken');
  dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  expect(answers).toHaveLength(2);
});
