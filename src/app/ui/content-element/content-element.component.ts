import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { selectIsPhone } from '@app/core/device/device.selectors';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { cssUrl } from '@app/core/view/css-url';
import { Store } from '@ngrx/store';

/** What a tile reads of the record that it shows. */
export interface ContentElement {
  type?: string;
  classid?: string | number;
  /** The picture of a course that an outside provider offers. */
  contentIconUrl?: string | null;
}

const PROVIDER_WITH_OWN_PICTURES = 'PERCIPIO';

let latestNumber = 0;

/**
 * A card for one piece of content: a picture, with a title and a teaser below it. The page listens for
 * clicks on the element itself, and gives each record a tile of its own: a tile keeps its first
 * picture. Pages restyle it through the ids and classes of its elements.
 */
@Component({
  selector: 'vl-contentelement',
  imports: [EnterLeaveAnimation],
  templateUrl: './content-element.component.html',
  styleUrl: './content-element.component.scss',
  host: {
    role: 'link',
    tabindex: '0',
    // What it's called comes first, and not what the picture says of it.
    '[attr.aria-labelledby]': 'name',
    '(keydown.enter)': 'onEnter($event)',
  },
})
export class ContentElementComponent implements OnInit {
  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;
  private readonly isPhone = inject(Store).selectSignal(selectIsPhone);

  readonly contentElement = input<ContentElement | null>();
  readonly locked = input(false);
  /** Replaces the record's picture. With false there is none. */
  readonly thumbnailImageUrl = input<string | false | null>();
  /** Lets the tile take the page's whole width on phones. */
  readonly maximizeOnPhones = input(false);
  /** With 0 the teaser is never cut, but only shows on wide displays. */
  readonly teaserMaxLines = input(4);

  protected readonly id = `contentelement-${latestNumber++}`;
  /** The parts that a screen reader calls the tile by, in that order. */
  protected readonly name = ['title', 'type', 'custom', 'teaser', 'picture']
    .map((part) => `${this.id}-${part}`)
    .join(' ');
  protected thumbnailStyles = '';
  protected teaserStyles = {};
  protected readonly isMaximized = computed(() => this.maximizeOnPhones() && this.isPhone());
  protected readonly isFromProvider = computed(
    () => this.contentElement()?.type === PROVIDER_WITH_OWN_PICTURES,
  );

  ngOnInit(): void {
    const picture = this.thumbnailImageUrl() ?? this.recordsPicture();
    const gradient = 'radial-gradient(circle, var(--primary-100) 0%, var(--primary-140) 100%)';
    this.thumbnailStyles = picture ? `${cssUrl(picture)}, ${gradient}` : gradient;
    if (this.teaserMaxLines() !== 0) {
      this.teaserStyles = {
        display: '-webkit-box',
        '-webkit-box-orient': 'vertical',
        '-webkit-line-clamp': this.teaserMaxLines(),
        overflow: 'hidden',
      };
    }
  }

  protected onEnter({ target, currentTarget }: Event): void {
    // A button inside the tile has its own way with the key.
    if (target === currentTarget) (target as HTMLElement).click();
  }

  private recordsPicture(): string | null | undefined {
    const record = this.contentElement();
    if (!record || this.isFromProvider()) return record?.contentIconUrl;
    const parameters = new URLSearchParams({
      imagetype: 'COURSEGRID_IMG',
      classid: String(record.classid),
      type: String(record.type),
    });
    return `${this.platform}/activities/image.png?${parameters}`;
  }
}
