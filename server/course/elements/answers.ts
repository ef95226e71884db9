import {
  AssessmentContentType,
  AssessmentQuestionType,
} from '../../../src/app/assessment/run/assessment-data.ts';
import type { CompanyFile } from '../../company/files.ts';
import type { Element } from './element.ts';

/** What somebody has answered to one element. */
export interface Answer {
  /** The ids of the chosen answers, in the order of choosing. */
  choices: number[];
  /** That of a comment is encoded as a part of an address. */
  text: string;
  files: CompanyFile[];
}

/** By the attempt's result and the element. */
const answers = new Map<string, Answer>();

export const answerTo = (result: number, element: number): Answer | undefined =>
  answers.get(`${result}/${element}`);

export function keepAnswer(result: number, element: number, changes: Partial<Answer>): void {
  const answer = answerTo(result, element) ?? { choices: [], text: '', files: [] };
  answers.set(`${result}/${element}`, { ...answer, ...changes });
}

export function isAnswered(result: number, { id }: Element): boolean {
  const answer = answerTo(result, id);
  return !!answer && (answer.choices.length > 0 || answer.text !== '' || answer.files.length > 0);
}

export function isCorrect(result: number, element: Element): boolean {
  if (element.isRight) return element.isRight(answerTo(result, element.id)?.text ?? '');
  if (element.contenttype !== AssessmentContentType.TYPE_QUESTION) {
    return isAnswered(result, element);
  }
  const { choices = [], text = '' } = answerTo(result, element.id) ?? {};
  const right = element.choices.filter(({ isRight }) => isRight);
  if (element.choicetype === AssessmentQuestionType.TEXT_ANSWER) {
    const plain = text.trim().toLowerCase();
    return right.some(({ title }) => title.some((one) => one.toLowerCase() === plain));
  }
  return right.length === choices.length && right.every(({ id }) => choices.includes(id));
}
