import { Pipe, type PipeTransform } from '@angular/core';

/** The name of a country in a language, or in the browser's: "GB" is "Storbritannien" in Swedish. */
@Pipe({ name: 'countryname' })
export class CountryNamePipe implements PipeTransform {
  transform(code: string | undefined, language?: string): string {
    if (!code) return '';
    const region = code.toUpperCase();
    try {
      return new Intl.DisplayNames(language, { type: 'region' }).of(region) ?? region;
    } catch {
      return region;
    }
  }
}
