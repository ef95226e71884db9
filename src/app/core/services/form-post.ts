import { HttpHeaders } from '@angular/common/http';

export const FORM_CONTENT_TYPE = 'application/x-www-form-urlencoded;charset=utf-8';

/** The header that every form post to the server carries. */
export const formHeaders = (): HttpHeaders =>
  new HttpHeaders({ 'Content-Type': FORM_CONTENT_TYPE });
