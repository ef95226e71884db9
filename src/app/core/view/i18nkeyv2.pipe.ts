import { inject, Pipe, type PipeTransform } from '@angular/core';
import { EMPTY, type Observable } from 'rxjs';
import { Log } from '../events/log';
import { checkTextKey } from '../texts/text-key';
import { TextStreams } from '../texts/text-streams';

/** A stream of the text that the store holds for a key; a missing text is asked for. */
@Pipe({ name: 'i18nkeyv2' })
export class I18nKeyV2Pipe implements PipeTransform {
  private readonly texts = inject(TextStreams);
  private readonly log = inject(Log);

  transform(textKey: string | null | undefined): Observable<string | undefined> {
    if (!textKey) return EMPTY;
    checkTextKey(textKey, this.log);
    return this.texts.of(textKey);
  }
}
