import type { AssessmentFeedback } from '@app/assessment/run';

/** What the server has said to an answer, if it has. To a comment it says so in a text. */
export function feedbackOf(reply: unknown): AssessmentFeedback | undefined {
  const feedback = typeof reply === 'string' ? parse(reply) : reply;
  return feedback && typeof feedback === 'object' && 'title' in feedback
    ? (feedback as AssessmentFeedback)
    : undefined;
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
