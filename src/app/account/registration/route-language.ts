import { inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { LangService } from '@app/core/texts/lang.service';

/** The language whose flag the visitor has tapped on the way here, if any. The page then speaks it. */
export function injectRouteLanguage(): string | undefined {
  const language = inject(ActivatedRoute).snapshot.paramMap.get('language') ?? undefined;
  if (language) inject(LangService).populateTag(language);
  return language;
}
