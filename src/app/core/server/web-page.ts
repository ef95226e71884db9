/** Texts and course data may begin with a tag, too: only a whole page counts. */
export const isWebPage = (body: unknown): body is string =>
  typeof body === 'string' && /^\s*(<\?xml[^>]*>\s*)?<(!doctype\s+html|html)\b/i.test(body);
