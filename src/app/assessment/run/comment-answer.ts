const DRAWING = 'data:image/png;base64,';

/** What somebody answered to a comment: a text, or a drawing by the address of its picture. */
export interface CommentAnswer {
  text: string;
  drawing?: string;
}

/** Reads an answer as it is stored: encoded as a part of an address. */
export function readCommentAnswer(answer: string | null | undefined): CommentAnswer {
  const text = decode(answer ?? '');
  return text.includes(DRAWING)
    ? { text: '', drawing: text.slice(text.indexOf(DRAWING)) }
    : { text };
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // It has a "%" of its own, since it was stored by other means.
    return text;
  }
}
