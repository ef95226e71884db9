import { inject, Pipe, type PipeTransform } from '@angular/core';
import {
  DomSanitizer,
  type SafeHtml,
  type SafeResourceUrl,
  type SafeScript,
  type SafeStyle,
  type SafeUrl,
} from '@angular/platform-browser';
import { cleanHtml } from '../files/html-cleaner';
import { platformAddress } from '../server/platform-address';
import { actsWhenOpened } from '../server/platform-paths';

export interface SafeValues {
  html: SafeHtml;
  style: SafeStyle;
  script: SafeScript;
  url: SafeUrl;
  resourceUrl: SafeResourceUrl;
}

/**
 * Lets a view insert what came from the server: HTML is cleaned first, and an address that would
 * run a script, or do something in the user's name, becomes an empty page.
 */
@Pipe({ name: 'safe' })
export class SafePipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform<K extends keyof SafeValues>(value: string | null | undefined, kind: K): SafeValues[K] {
    return this.trust(value ?? '', kind) as SafeValues[K];
  }

  private trust(value: string, kind: string): SafeValues[keyof SafeValues] {
    switch (kind) {
      case 'html':
        return this.sanitizer.bypassSecurityTrustHtml(cleanHtml(value));
      case 'style':
        return this.sanitizer.bypassSecurityTrustStyle(value);
      case 'script':
        return this.sanitizer.bypassSecurityTrustScript(value);
      case 'url':
        return this.sanitizer.bypassSecurityTrustUrl(harmless(value));
      case 'resourceUrl':
        return this.sanitizer.bypassSecurityTrustResourceUrl(harmless(value));
      default:
        throw new Error(`Unable to bypass security for invalid type: ${kind}`);
    }
  }
}

/** Browsers ignore blanks and control characters in a scheme, so it's read the way they do. */
function harmless(address: string): string {
  const hasNoScript =
    !URL.canParse(address, location.href) ||
    !/^(javascript|vbscript|data):/.test(new URL(address, location.href).href) ||
    /^data:(image|audio|video|application\/pdf)/i.test(address.trim());
  return hasNoScript && !actsWhenOpened(address) ? platformAddress(address) : 'about:blank';
}
