import { Pipe, type PipeTransform } from '@angular/core';
import { appConfig } from '../server/app-config';
import { applyCasing, capitalize, plainText } from './text';

type Text = string | null | undefined;

/** @public */
@Pipe({ name: 'capitalize' })
export class CapitalizePipe implements PipeTransform {
  transform<T extends Text>(text: T): T | string {
    return text ? capitalize(text) : text;
  }
}

/** Applies the installation's casing policy to headings and buttons. */
@Pipe({ name: 'casingpolicy' })
export class CasingPolicyPipe implements PipeTransform {
  private readonly policy = appConfig().defaults.casingpolicy;

  transform<T extends Text>(text: T): T | string {
    return text ? applyCasing(text, this.policy) : text;
  }
}

@Pipe({ name: 'casingpolicyv2' })
export class CasingPolicyV2Pipe extends CasingPolicyPipe implements PipeTransform {}

/** Fills a placeholder of a text, such as ":lives", at its first occurrence. */
@Pipe({ name: 'replace' })
export class ReplacePipe implements PipeTransform {
  transform<T extends Text>(text: T, pattern: string, replacement: string | number): T | string {
    return text ? text.replace(pattern, () => String(replacement)) : text;
  }
}

@Pipe({ name: 'replacev2' })
export class ReplaceV2Pipe extends ReplacePipe implements PipeTransform {}

/** Shortens a text; with a bold prefix the result is HTML. */
@Pipe({ name: 'truncate' })
export class TruncatePipe implements PipeTransform {
  transform<T extends Text>(text: T, maxLength: number, boldPrefix = ''): T | string {
    if (!text || text.length <= maxLength) return text;
    const prefix = boldPrefix && `<strong>${boldPrefix}</strong>`;
    return `${text.slice(0, maxLength)} ${prefix}...`;
  }
}

/** The beginning of a text, or all of it without a length. @public */
@Pipe({ name: 'truncatev2' })
export class TruncateV2Pipe implements PipeTransform {
  transform<T extends Text>(text: T, length: number | null): T | string {
    return text && length !== null ? text.slice(0, length) : text;
  }
}

/** Shows an HTML text without its markup. */
@Pipe({ name: 'plaintext' })
export class PlainTextPipe implements PipeTransform {
  transform(html: Text): string {
    return html ? plainText(html) : '';
  }
}
