import { Component, computed, input, signal } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';

/**
 * A person's picture, or a silhouette when there is none or it can't be had. It's a circle of 40
 * pixels: give it another `width`, `border-radius` or `object-fit` where a screen wants one.
 */
@Component({
  selector: 'vl-person-picture',
  imports: [SafePipe],
  template: `
    @if (isMissing()) {
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <circle cx="12" cy="9.5" r="4.5" />
        <path d="M2.5 24c0-5.5 4-8 9.5-8s9.5 2.5 9.5 8z" />
      </svg>
    } @else {
      <img
        loading="lazy"
        alt=""
        [src]="address() | safe: 'url'"
        (error)="failedAddress.set(address())"
      />
    }
  `,
  styles: `
    :host {
      display: inline-block;
      flex: none;
      align-self: center;
      width: 40px;
      aspect-ratio: 1;
      overflow: hidden;
      border-radius: 50%;
      background: color-mix(in srgb, currentcolor 12%, transparent);
      object-fit: cover;
      vertical-align: middle;
    }

    img,
    svg {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: inherit;
    }

    svg {
      fill: currentcolor;
      opacity: 0.45;
    }
  `,
  host: { '[attr.role]': "name() ? 'img' : null", '[attr.aria-label]': 'name() || null' },
})
export class PersonPictureComponent {
  readonly address = input.required<string | null | undefined>();
  /** Whom it shows. Leave it out where the name stands beside the picture. */
  readonly name = input<string | null>();

  protected readonly failedAddress = signal<string | null | undefined>(undefined);
  protected readonly isMissing = computed(
    () => !this.address() || this.address() === this.failedAddress(),
  );
}
