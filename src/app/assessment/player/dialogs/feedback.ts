import type { AssessmentFeedback } from '@app/assessment/run';

/** What the server has said to an answer, if it has. To a comment it says so in a text. */
export function feedbackOf(reply: unknown): AssessmentFeedback | undefined {
  const feedback = typeof reply === 'string' ? parse(reply) : reply;
  if (!feedback || typeof feedback !== 'object') return undefined;
  const { title, text, imagefile, soundfile } = feedback as Partial<AssessmentFeedback>;
  if (!title && !text && !imagefile && !soundfile) return undefined;
  return { title: title ?? '', text, imagefile, soundfile };
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
