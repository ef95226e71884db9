import { inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { listOf, neededRecordOf, numberOf, withNumbers, withTexts } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { unlessRefused } from '@app/core/server/failure';
import { SCORMAPIWrapperService } from '@app/course/scorm';
import { SequencerService } from '@app/course/sequencer';
import { firstValueFrom, map } from 'rxjs';
import type { AssessmentResult } from './assessment-data';
import { AssessmentHasAlreadyBeenPassedError } from './assessment-errors';
import { AssessmentPlayerService } from './assessment-player.service';
import { localeParametersOf } from './locale-parameters';

/** A manager may have rejected what has enough points. */
export const isPassed = ({ score, passingScore, reviewstatus }: AssessmentResult): boolean =>
  score >= passingScore && reviewstatus !== 'REJECTED';

/** The server may leave out what is empty. */
export function toResult(answer: AssessmentResult): AssessmentResult {
  const result = neededRecordOf(answer);
  return {
    ...withTexts(result, 'timeSpent'),
    score: numberOf(result.score) ?? 0,
    passingScore: numberOf(result.passingScore) ?? 0,
    correctcount: numberOf(result.correctcount) ?? 0,
    totalcount: numberOf(result.totalcount) ?? 0,
    answers: listOf(result.answers).map((one) => withNumbers(one, 'elementid')),
    assessment: {
      ...result.assessment,
      elements: listOf(result.assessment?.elements).map((element) =>
        withTexts(withNumbers(element, 'elementid', 'position', 'contenttype'), 'title'),
      ),
    },
  };
}

/** What came of a run: for the learner, and for the course, which may go on differently after it. */
@Service()
export class AssessmentPlayerResultService {
  private readonly api = inject(SCORMAPIWrapperService);
  private readonly events = inject(EventsService);
  private readonly platform = inject(Platform);
  private readonly player = inject(AssessmentPlayerService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);

  getAssessmentResultWithResultId(): Promise<AssessmentResult> {
    const item = this.sequencer.currentSequenceItem();
    const path = `/assessment/result/${this.sequencer.currentItemId}/${this.player.getAssessmentResultId()}`;
    const preview = this.runtime.getValueForKey('previewadmin') === true;
    return firstValueFrom(
      this.platform
        .get<AssessmentResult>(path, { ...(item && localeParametersOf(item)), preview })
        .pipe(map(toResult)),
    );
  }

  async registerAssessmentResultWithSCORM(result: AssessmentResult): Promise<void> {
    const { correctcount, totalcount, reviewstatus } = result;
    if (reviewstatus === 'UNREVIEWED') {
      await this.api.doSetValue('cmi.completion_status', 'incomplete');
      return;
    }
    if ((await this.api.doGetValue('cmi.success_status')) === 'passed') {
      // What follows the pass below may have been lost, and this is the second try.
      if ((await this.api.doGetValue('cmi.completion_status')) !== 'completed') {
        await this.api.doSetValue('cmi.completion_status', 'completed');
        await this.api.doCommit();
      }
      throw new AssessmentHasAlreadyBeenPassedError();
    }
    const scores = {
      raw: correctcount,
      min: 0,
      max: totalcount,
      // An assessment of comments alone may have nothing to count.
      scaled: correctcount / (totalcount || 1),
    };
    for (const [name, score] of Object.entries(scores)) {
      // Nobody who has passed stands there as if they hadn't, because of a figure that isn't taken.
      await unlessRefused(this.api.doSetValue(`cmi.score.${name}`, String(score)));
    }
    await this.api.doSetValue('cmi.success_status', isPassed(result) ? 'passed' : 'failed');
    await this.api.doSetValue('cmi.completion_status', 'completed');
    await this.api.doCommit();
  }

  /**
   * Says with which status the session ends, if it can be known, and sends the learner to the item that
   * follows a passed or a failed attempt, unless they are about to leave the course or contents have asked
   * for another one.
   */
  async unloadAssessment(isFinishing = false): Promise<'completed' | 'incomplete' | undefined> {
    const status = await unlessRefused(this.api.doGetValue('cmi.completion_status'));
    const target = this.itemAfterResult();
    if (target && !isFinishing && !this.runtime.getValueForKey('adl.nav.request')) {
      const request = `{target=${target}}choice`;
      this.runtime.setValueWithKey('adl.nav.request', request);
      this.events.broadcast('assessmentPlayerHasItemIdentifierForNextPageNotification');
      await unlessRefused(this.api.doSetValue('adl.nav.request', request));
    }
    await unlessRefused(this.api.doCommit());
    if (status === undefined) return undefined;
    return status === 'completed' ? 'completed' : 'incomplete';
  }

  private itemAfterResult(): string | undefined {
    const result = this.player.assessmentResult();
    if (!result) return undefined;
    return isPassed(result)
      ? this.player.getPassedItemIdentifier()
      : this.player.getFailedItemIdentifier();
  }
}
