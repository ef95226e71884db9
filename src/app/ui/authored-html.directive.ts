import { computed, Directive, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { cleanContainedHtml } from '@app/core/files/html-cleaner';
import { OutsideAddressOpener, pressedLink } from '@app/core/files/outside-address';

/**
 * Shows what the authors of courses have written. Unlike other texts from outside, it may place its
 * parts freely, since nothing gets out of this element. Its links open in a window of their own: the
 * learner stays in the course.
 */
@Directive({
  selector: '[authoredHtml]',
  host: {
    style: 'contain: layout paint',
    // For tables that can't get any narrower
    '[style.overflow]': "isPage() ? null : 'auto hidden'",
    '[innerHTML]': 'html()',
    '(click)': 'follow($event)',
  },
})
export class AuthoredHtmlDirective {
  private readonly opener = inject(OutsideAddressOpener);
  private readonly sanitizer = inject(DomSanitizer);

  readonly authoredHtml = input.required<string | null | undefined>();
  /** On a page, everything has the size that its authors gave it. Elsewhere it's never wider than its place. */
  readonly isPage = input(false);

  protected readonly html = computed(() =>
    this.sanitizer.bypassSecurityTrustHtml(
      cleanContainedHtml(this.authoredHtml() ?? '', this.isPage()),
    ),
  );

  protected follow(event: Event): void {
    const { address } = pressedLink(event);
    if (!address) return;
    event.preventDefault();
    // In this app, what follows a "#" is a route, and would end the course.
    if (!address.startsWith('#')) this.opener.open(address);
  }
}
