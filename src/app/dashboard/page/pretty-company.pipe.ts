import { Pipe, type PipeTransform } from '@angular/core';

/** Groups are called "shop_North_02" where people say "North". */
@Pipe({ name: 'prettycompany' })
export class PrettyCompanyPipe implements PipeTransform {
  transform(title?: string): string {
    return title?.split('_')[1] ?? title ?? '';
  }
}
