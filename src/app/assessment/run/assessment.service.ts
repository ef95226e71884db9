/*
 * Reads finished results, with their questions, comments and drag and drop exercises, and sends
 * the verdict of a review. The reading methods share one private helper, which adds the user's
 * locale to the request; each then shapes the answer for its callers. Nothing is kept here, so
 * every call asks the server again. Exercises are asked for by element alone, while the learner's
 * answers to them also need the component access and the result.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf, recordOf, withNumbers, withTexts } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom } from 'rxjs';
import type { AssessmentResult } from './assessment-data';
import { contentsOf } from './assessment-player-dragndrop.service';
import { toResult } from './assessment-player-result.service';
import type {
  AssessmentChoiceAnswer,
  AssessmentCommentAnswer,
  AssessmentDragndropChoiceAnswer,
} from './element-data';
import type { ResultDragnDrop, ResultQuestion } from './review-data';

/** Results of assessments that are over, for whoever reviews them and for the learner's own result page. */
@Service()
export class AssessmentService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);
  private readonly platform = inject(Platform);

  async getLatestResult(activityInstanceId: number): Promise<AssessmentResult> {
    return toResult(await this.get(`latestresult/${activityInstanceId}`));
  }

  async getResultQuestion(elementId: number): Promise<ResultQuestion> {
    const question = neededRecordOf(await this.get<ResultQuestion>(`question/result/${elementId}`));
    // The choices stand after the spread, so that the cleaned list replaces the one in the
    // server's record. The exercise below is built the same way.
    return {
      ...withTexts(question, 'title'),
      choices: listOf(question.choices).map((choice) =>
        withTexts(withNumbers(choice, 'choiceid'), 'title', 'text'),
      ),
    };
  }

  async getResultQuestionAnswers(
    componentAccessId: number,
    resultId: number,
    elementId: number,
  ): Promise<AssessmentChoiceAnswer[]> {
    const path = `question/result/answers/${componentAccessId}/${resultId}/${elementId}`;
    const answers = await this.get<AssessmentChoiceAnswer[]>(path);
    // The type given to the request is only a claim about the answer, so the list and its ids are
    // put in order here.
    return listOf(answers).map((answer) => withNumbers(answer, 'choiceid'));
  }

  async getResultCommentAnswer(
    componentAccessId: number,
    resultId: number,
    elementId: number,
  ): Promise<AssessmentCommentAnswer | undefined> {
    const path = `comment/result/answer/${componentAccessId}/${resultId}/${elementId}`;
    // The one answer here that may be null by its type, as a comment can be without one. Callers
    // have to expect undefined.
    return recordOf(await this.get<AssessmentCommentAnswer | null>(path));
  }

  async getResultDragnDrop(elementId: number): Promise<ResultDragnDrop> {
    const exercise = neededRecordOf(
      await this.get<ResultDragnDrop>(`dragndrop/result/${elementId}`),
    );
    return {
      ...withTexts(exercise, 'title'),
      buckets: listOf(exercise.buckets).map((bucket) =>
        withTexts(withNumbers(bucket, 'bucketid'), 'title', 'image'),
      ),
      choices: listOf(exercise.choices).map((choice) =>
        withTexts(withNumbers(choice, 'bucketchoiceid', 'correctbucketid'), 'title', 'image'),
      ),
    };
  }

  async getResultDragnDropAnswers(
    componentAccessId: number,
    resultId: number,
    elementId: number,
  ): Promise<AssessmentDragndropChoiceAnswer[]> {
    const path = `dragndrop/result/answers/${componentAccessId}/${resultId}/${elementId}`;
    // Shares its reading of the answers with the player's drag and drop service, so a change there
    // affects reviews too.
    return contentsOf(await this.get(path));
  }

  /** With 1, the result is approved; with 0, rejected. */
  async reviewAssessment(resultId: number, approved: 0 | 1, actionEnabled: boolean): Promise<void> {
    // The whole verdict is in the address: approving result 7 with the action enabled posts to
    // /assessment/review/1/7/true. The body stays empty.
    const url = this.platform.url(`/assessment/review/${approved}/${resultId}/${actionEnabled}`);
    // Angular would otherwise label a text body, even an empty one, as text/plain.
    const headers = { 'Content-Type': 'application/json' };
    // The reply is taken as text, since the default would try to parse it as JSON. Nothing is sent
    // until the request is subscribed to, which firstValueFrom does.
    await firstValueFrom(this.http.post(url, '', { headers, responseType: 'text' }));
  }

  /** In the user's own language, or else in English. */
  private async get<T>(path: string): Promise<T> {
    // The default applies to an undefined country only, and keeps the parameter a text.
    const { country = '', language } = this.coreWebServices.getCurrentUserData();
    const params = { country, language, fallbackcountry: 'us', fallbacklanguage: 'en' };
    return firstValueFrom(this.platform.get<T>(`/assessment/${path}`, params));
  }
}
