import type { HttpParameterCodec } from '@angular/common/http';

/**
 * Encodes form values whole, for those that may hold "+", "/", "=" or ":" and must reach the server
 * unchanged, such as a password.
 */
export class UriComponentParameterCodec implements HttpParameterCodec {
  encodeKey = encodeURIComponent;
  encodeValue = encodeURIComponent;
  decodeKey = decodeURIComponent;
  decodeValue = decodeURIComponent;
}
