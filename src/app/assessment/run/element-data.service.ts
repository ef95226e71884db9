import { HttpClient } from '@angular/common/http';
import { inject } from '@angular/core';
import { neededRecordOf, withTexts } from '@app/core/server/answers';
import { formOf } from '@app/core/server/form';
import type { SequenceItem } from '@app/course/sequencer';
import { firstValueFrom, map } from 'rxjs';
import type { AssessmentElement } from './assessment-data';
import { AssessmentPlayerService } from './assessment-player.service';
import type { ElementTexts } from './element-data';
import type { UrlFunction } from './element-host';
import { localeParametersOf } from './locale-parameters';

/** Whose answers are asked for. Without an index, those to the current element. */
export type AnswersOf = [item: SequenceItem, itemId: number, urlFor: UrlFunction, index?: number];

/**
 * What the services of all kinds of elements have in common. An element is the current one, unless its
 * index is given.
 */
export abstract class ElementDataService<T extends object> {
  protected readonly http = inject(HttpClient);
  protected readonly player = inject(AssessmentPlayerService);
  /** By the elements' ids: several layers of a page ask for the same. */
  private readonly held = new Map<number, { data: Promise<T>; isThere: boolean }>();

  /** Makes the server's record a whole one. */
  protected abstract toData(answer: T): T;

  getElement(index?: number): AssessmentElement {
    const element =
      index === undefined
        ? this.player.getCurrentAssessmentElement()
        : this.player.getAssessmentElementWithIndex(index);
    if (!element) throw new Error('The assessment has no such element');
    return element;
  }

  /** Keeps what is on its way, since the next page may have asked for it already. */
  purgeState(): void {
    for (const [id, { isThere }] of this.held) if (isThere) this.held.delete(id);
  }

  protected async getData(
    kind: string,
    item: SequenceItem,
    urlFor: UrlFunction,
    index?: number,
  ): Promise<T> {
    const { elementid } = this.getElement(index);
    const known = this.held.get(elementid);
    if (known) return known.data;
    const url = urlFor(`/assessment/${kind}/${elementid}`);
    const data = firstValueFrom(
      this.http
        .get<T>(url, { params: localeParametersOf(item) })
        .pipe(map((answer) => this.toData(neededRecordOf(answer)))),
    );
    const entry = { data, isThere: false };
    this.held.set(elementid, entry);
    data.then(
      () => (entry.isThere = true),
      () => this.held.delete(elementid),
    );
    return data;
  }

  /** What the learner has answered so far. */
  protected async getAnswers<A>(
    path: string,
    ...[item, itemId, urlFor, index]: AnswersOf
  ): Promise<A> {
    const { elementid } = this.getElement(index);
    const resultId = this.player.getAssessmentResultId();
    return firstValueFrom(
      this.http.get<A>(urlFor(`/assessment/${path}/${itemId}/${resultId}/${elementid}`), {
        params: { ...localeParametersOf(item), preview: this.preview },
      }),
    );
  }

  /** Posts an answer to the current element, and gives the reply as a text. */
  protected async post(
    path: string,
    { id, language, country, fallbacklanguage, fallbackcountry }: SequenceItem,
    answer: Record<string, string | number>,
    urlFor: UrlFunction,
  ): Promise<string> {
    const body = formOf({
      itemid: id,
      preview: this.preview,
      resultid: String(this.player.getAssessmentResultId()),
      elementid: this.getElement().elementid,
      ...answer,
      language,
      country,
      fallbacklanguage,
      fallbackcountry,
    });
    return firstValueFrom(
      this.http.post(urlFor(`/assessment/${path}`), body, {
        responseType: 'text',
        // Gets through while the window closes. Browsers refuse it for more.
        keepalive: body.toString().length < 60_000,
      }),
    );
  }

  protected get preview(): boolean {
    return this.player.assessmentRunsAsPreviewAndNotInReview();
  }
}

export const withElementTexts = <T extends ElementTexts>(element: T): T =>
  withTexts(element, 'pretext', 'text', 'posttext');

/** The server's reply to an answer; nothing where it has no more to say than "OK". */
export function replyOf(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
