import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { firstValueFrom } from 'rxjs';
import type { AssessmentResult } from './assessment-data';
import type { AssessmentCommentAnswer, AssessmentDragndropChoiceAnswer } from './element-data';
import type { ResultDragnDrop, ResultQuestion } from './review-data';

/** Results of assessments that are over, for whoever reviews them and for the learner's own result page. */
@Service()
export class AssessmentService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);

  getLatestResult(activityInstanceId: number): Promise<AssessmentResult> {
    return this.get(`latestresult/${activityInstanceId}`);
  }

  getResultQuestion(elementId: number): Promise<ResultQuestion> {
    return this.get(`question/result/${elementId}`);
  }

  getResultQuestionAnswers(
    componentAccessId: number,
    resultId: number,
    elementId: number,
  ): Promise<{ choiceid: number }[]> {
    return this.get(`question/result/answers/${componentAccessId}/${resultId}/${elementId}`);
  }

  getResultCommentAnswer(
    componentAccessId: number,
    resultId: number,
    elementId: number,
  ): Promise<AssessmentCommentAnswer | null> {
    return this.get(`comment/result/answer/${componentAccessId}/${resultId}/${elementId}`);
  }

  getResultDragnDrop(elementId: number): Promise<ResultDragnDrop> {
    return this.get(`dragndrop/result/${elementId}`);
  }

  getResultDragnDropAnswers(
    componentAccessId: number,
    resultId: number,
    elementId: number,
  ): Promise<AssessmentDragndropChoiceAnswer[]> {
    return this.get(`dragndrop/result/answers/${componentAccessId}/${resultId}/${elementId}`);
  }

  /** With 1, the result is approved; with 0, rejected. */
  async reviewAssessment(resultId: number, approved: 0 | 1, actionEnabled: boolean): Promise<void> {
    const url = this.url(`review/${approved}/${resultId}/${actionEnabled}`);
    const headers = { 'Content-Type': 'application/json' };
    await firstValueFrom(this.http.post(url, '', { headers, responseType: 'text' }));
  }

  /** In the user's own language, or else in English. */
  private async get<T>(path: string): Promise<T> {
    const { country = '', language } = this.coreWebServices.getCurrentUserData();
    const params = { country, language, fallbackcountry: 'us', fallbacklanguage: 'en' };
    return firstValueFrom(this.http.get<T>(this.url(path), { params }));
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/assessment/${path}`);
  }
}
