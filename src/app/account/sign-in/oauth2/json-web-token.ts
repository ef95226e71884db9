import { encodeBase64 } from '@app/core/server/base64';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';

/** The claims of a token. Its signature is for the server to check. */
export function decodeJwt(token: string): Record<string, unknown> {
  const payload = (token.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/');
  const bytes = Uint8Array.from(atob(payload), (character) => character.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes)) as Record<string, unknown>;
}

/**
 * The token by which the server recognises what an access manager said about a user. The server
 * expects exactly this form: the common Base64 alphabet, and a header that names another algorithm.
 */
export function encodeJwt(payload: string, key: string): string {
  const header = JSON.stringify({ alg: 'RS256', typ: 'JWT' });
  const content = `${encodeBase64(header)}.${encodeBase64(payload)}`;
  const signature = hmac(sha256, utf8ToBytes(key), utf8ToBytes(content));
  return `${content}.${btoa(String.fromCharCode(...signature))}`;
}
