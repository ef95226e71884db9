import type { Type } from '@angular/core';
import { elementLayouts } from '@app/assessment/elements';
import { exerciseViews } from '@app/assessment/exercises';
import type { ByContentType, PlayedContentType } from '@app/assessment/run';

/** What shows a whole element with its answer, by its kind. */
export const elementViews: ByContentType<Type<unknown>> = {
  ...elementLayouts,
  ...exerciseViews,
} satisfies Record<PlayedContentType, Type<unknown>>;
