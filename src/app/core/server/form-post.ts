import { HttpHeaders } from '@angular/common/http';

/** The header that every form post to the server carries. */
export const formHeaders = (): HttpHeaders =>
  new HttpHeaders({ 'Content-Type': 'application/x-www-form-urlencoded;charset=utf-8' });
