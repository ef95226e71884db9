import { Directive, inject } from '@angular/core';
import { OutsideAddressOpener } from '@app/core/files/outside-address';

/**
 * Opens the links in what people have written beside the app: a phone has no way back to it. Those
 * that lead to a screen of the app stay in there.
 */
@Directive({ host: { '(click)': 'follow($event)' } })
export class OutsideLinksDirective {
  private readonly opener = inject(OutsideAddressOpener);

  protected follow(event: Event): void {
    const address = (event.target as Element).closest('a, area')?.getAttribute('href');
    if (!address || address.startsWith('#')) return;
    event.preventDefault();
    this.opener.open(address);
  }
}
