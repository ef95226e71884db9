/** Base64 of the text's UTF-8 bytes, so that every character works. */
export const encodeBase64 = (text: string): string =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));
