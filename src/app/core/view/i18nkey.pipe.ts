/*
 * Splits a key and asks for its text anew each time the template around it is checked, since the
 * pipe is impure; a text that arrives late can show although the key is the same.
 */
import { inject, Pipe, type PipeTransform } from '@angular/core';
import { Log } from '../events/log';
import { Ri18nService } from '../texts/ri18n.service';
import { checkTextKey, splitTextKey } from '../texts/text-key';

/** The server's text for a key such as "core::back"; empty until it has arrived. */
@Pipe({ name: 'i18nkey', pure: false })
export class I18nKeyPipe implements PipeTransform {
  private readonly texts = inject(Ri18nService);
  private readonly log = inject(Log);
  private checkedKey?: string;

  transform(textKey: string): string;
  transform(textKey: string | null | undefined): string | undefined;
  transform(textKey: string | null | undefined): string | undefined {
    if (!textKey) return undefined;
    // The check runs once for each change of key, not on every pass of the template.
    if (textKey !== this.checkedKey) checkTextKey(textKey, this.log);
    this.checkedKey = textKey;
    return this.texts.getplugin(...splitTextKey(textKey));
  }
}
