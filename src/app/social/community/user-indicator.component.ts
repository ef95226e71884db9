import { Component, computed, inject, input } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { PersonPictureComponent } from '@app/ui/person-picture.component';

/** A person's picture in a ring, which stays empty for somebody without one. */
@Component({
  selector: 'vl-user-indicator',
  imports: [PersonPictureComponent],
  template: `
    @if (address()) {
      <vl-person-picture [address]="address()" [name]="label()" />
    }
  `,
  styles: `
    :host {
      box-sizing: border-box;
      display: grid;
      place-items: center;
      flex: none;
      width: 52px;
      height: 52px;
      margin: 4px 14px 4px 4px;
      border: 4px solid var(--ui-01);
      border-radius: 50%;
      background: var(--ui-02);
    }

    vl-person-picture {
      width: 44px;
    }
  `,
})
export class UserIndicatorComponent {
  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  /** A path below the platform's prefix, or a full address. */
  readonly userImage = input<string | null | undefined>('', { alias: 'user-image' });
  /** Whom it shows. The name itself stands beside the picture. */
  readonly fullName = input<string | null | undefined>('', { alias: 'full-name' });
  /** What a screen reader calls the picture, where no name stands beside it. */
  readonly label = input<string | null>();

  protected readonly address = computed(() => {
    const image = this.userImage();
    return image && !image.startsWith('http') ? this.platform + image : image;
  });
}
