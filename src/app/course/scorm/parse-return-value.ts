/** The server may add to its "true" or "false"; whatever else it answers is no success. */
export const parseReturnValue = (answer: unknown): 'true' | 'false' =>
  typeof answer === 'string' && answer.startsWith('true') ? 'true' : 'false';
