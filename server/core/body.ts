import type { FastifyRequest, RouteShorthandOptions } from 'fastify';

/** The fields of a posted form. Whatever has anything but texts in it is refused. */
export function formOf(request: FastifyRequest): Record<string, string | undefined> {
  const form = Object.entries(request.body ?? {});
  if (form.some(([, value]) => typeof value !== 'string')) {
    throw Object.assign(new Error('A form has one text for each field.'), { statusCode: 400 });
  }
  return Object.fromEntries(form);
}

/** A route's options that refuse every JSON body without these fields. */
export const jsonWith = <Body>(
  fields: Partial<Record<keyof Body, 'string' | 'number' | 'boolean' | 'array' | 'object'>>,
): RouteShorthandOptions => ({
  schema: {
    body: {
      type: 'object',
      required: Object.keys(fields),
      properties: Object.fromEntries(
        Object.entries(fields).map(([field, type]) => [field, { type }]),
      ),
    },
  },
});
