/** Base64 of the text's UTF-8 bytes, so that every character works. */
export const encodeBase64 = (text: string): string =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** @public */
export const b64toBlob = (base64: string, type = 'image/png'): Blob =>
  new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], { type });
