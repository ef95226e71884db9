import { Directive, inject } from '@angular/core';
import { OutsideAddressOpener } from '@app/core/files/outside-address';

/**
 * Opens the links in what people have written beside the app: a phone has no way back to it. Those
 * that lead to a screen of the app stay in there.
 */
@Directive({ selector: '[vlOutsideLinks]', host: { '(click)': 'follow($event)' } })
export class OutsideLinksDirective {
  private readonly opener = inject(OutsideAddressOpener);

  protected follow(event: Event): void {
    const link = (event.target as Element).closest('a, area');
    const address = link?.getAttribute('href');
    if (!address || address.startsWith('#')) return;
    event.preventDefault();
    this.opener.open(address, link?.getAttribute('target') || undefined);
  }
}
