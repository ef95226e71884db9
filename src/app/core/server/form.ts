import { HttpParams } from '@angular/common/http';
import { UriComponentParameterCodec } from './uri-component-parameter-codec';

type Value = string | number | boolean;

/** The fields of a form or an address. Those that are missing stay out, and lists repeat their name. */
export type Fields = Record<string, Value | readonly Value[] | null | undefined>;

/** For a form that is a text already. Others get them by themselves. */
export const FORM_HEADERS = {
  'Content-Type': 'application/x-www-form-urlencoded;charset=utf-8',
};

/** Encoded whole: some servers take a ";" as it is for the end of a field. */
export function formOf(fields: Fields): HttpParams {
  const given = Object.entries(fields).filter(([, value]) => value != null);
  return new HttpParams({
    fromObject: Object.fromEntries(given) as Record<string, Value | readonly Value[]>,
    encoder: new UriComponentParameterCodec(),
  });
}
