import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import type { StoreFrontItem } from '@app/activities/data';
import { appConfig } from '@app/core/server/app-config';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { cssUrl } from '@app/core/view/css-url';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { applyCasing, plainText } from '@app/core/view/text';
import { SnowfallComponent } from '@app/dashboard/widget';
import type { StoreFrontFace } from './store-front-face';

/** These titles are shown as they were written, whatever the installation does with headings. */
const TITLED_AS_SENT: StoreFrontItem['type'][] = [
  'TYPE_NEWS',
  'TYPE_DASHBOARD_TASKS',
  'TYPE_MESSAGE',
  'TYPE_COUNTDOWN',
];

/** Their faces also carry the class of a layer, by which clients' sheets know them. */
const DRESSED_AS_LAYERS: StoreFrontItem['type'][] = [
  'TYPE_CLASSROOM_CALENDAR',
  'TYPE_CLASSROOM_LIST',
  'TYPE_CLASSROOM_MANAGER',
  'TYPE_ELEARNING',
];

/**
 * The face of a tile: its picture, its title and what it counts. The style sheets of single clients
 * dress tiles by the names of their classes.
 */
@Component({
  selector: 'vl-store-front-tile',
  imports: [I18nKeyPipe, NgTemplateOutlet, SafePipe, SnowfallComponent],
  templateUrl: './store-front-tile.component.html',
  styleUrl: './store-front-tile.component.scss',
  host: {
    '[class]': 'classes()',
    '[style]': 'hasLayer() ? null : background()',
    '[style.color]': 'color()',
  },
})
export class StoreFrontTileComponent {
  readonly item = input.required<StoreFrontItem>();
  readonly face = input.required<StoreFrontFace>();
  readonly isPhone = input.required<boolean>();
  readonly count = input<number>();

  private readonly web = inject(CoreWebServices);

  protected readonly platform = computed(() => (this.isPhone() ? 'phone' : 'desktop'));
  protected readonly wrapper = computed(
    () => `vl-widget-storefront-item-${this.platform()}-wrapper-cols-${this.face().columns}`,
  );
  protected readonly hasLayer = computed(() => !['single', 'bare'].includes(this.face().layout));
  /** The classes of the packaged picture, on the face or on its layer. */
  protected readonly picture = computed(() => {
    const { picture } = this.face();
    if (!picture) return '';
    const isImage = this.item().type === 'TYPE_IMAGE';
    return [
      `vl-widget-storefront-item-background-${picture}-${this.platform()}`,
      isImage ? `vl-widget-storefront-item-image-${this.platform()}` : '',
    ].join(' ');
  });
  protected readonly classes = computed(() => {
    const { layout } = this.face();
    const isGrey = layout === 'single' && !this.face().picture && this.item().hasNoCourseAttached;
    return [
      this.wrapper(),
      `is-${layout}`,
      layout === 'bare' ? '' : 'vl-widget-storefront-item-background',
      this.hasLayer() ? '' : this.picture(),
      DRESSED_AS_LAYERS.includes(this.item().type)
        ? `vl-widget-storefront-item-${this.platform()}-wrapper-cols-4-bg`
        : '',
      isGrey ? 'vl-widget-storefront-item-grayout' : '',
    ].join(' ');
  });

  /** The tile's own picture or colour, which takes the place of the packaged picture. */
  protected readonly background = computed((): Record<string, string> | null => {
    const { type, backgroundColor } = this.item();
    if (type === 'TYPE_COUNTDOWN') {
      return backgroundColor
        ? { 'background-color': backgroundColor, 'background-image': 'none' }
        : null;
    }
    const address = this.pictureAddress();
    if (!address) return null;
    return {
      'background-image': cssUrl(address),
      // Whoever makes a picture for a link makes it for the whole tile.
      'background-size': type === 'TYPE_EXTERNAL_LINK' ? '100% 100%' : '',
      '--icon': '""',
    };
  });
  protected readonly color = computed(() => {
    const { type, textColor } = this.item();
    return type === 'TYPE_COUNTDOWN' && textColor ? `var(--custom-text, ${textColor})` : null;
  });

  protected readonly title = computed(() => {
    const { type, title = '' } = this.item();
    const text = this.hasMarkup() ? title : plainText(title);
    if (TITLED_AS_SENT.includes(type)) return text;
    const { picture, columns } = this.face();
    const isLoud = this.isPhone() && !picture && columns > 2;
    return applyCasing(text, isLoud ? 'uppercase' : appConfig().defaults.casingpolicy);
  });
  protected readonly hasMarkup = computed(() => {
    const { layout, columns } = this.face();
    const isTagOrCourse = ['TYPE_TAG', 'TYPE_COURSE'].includes(this.item().type);
    return isTagOrCourse && layout === 'split' && columns === 4;
  });
  protected readonly titleClasses = computed(() => {
    const { type, titleformat } = this.item();
    const isLikeNews = type === 'TYPE_DASHBOARD_TASKS' && this.face().layout === 'split';
    const isSized = ['bare', 'split', 'full'].includes(this.face().layout) && titleformat;
    return [
      ...this.textClasses(),
      isLikeNews ? `vl-widget-storefront-news-item-content-text-${this.platform()}` : '',
      isSized ? `vl-widget-storefront-item-text-size-${titleformat.toLowerCase()}` : '',
    ];
  });
  protected readonly textClasses = computed(() => [
    'text',
    `vl-widget-storefront-item-content-text-${this.platform()}`,
    this.kindClass('content-text'),
  ]);
  /** Nothing to read is no news. Of tasks, people want to know that there are none. */
  protected readonly hasCount = computed(() => {
    const count = this.count();
    return this.item().type === 'TYPE_DASHBOARD_TASKS' ? count !== undefined : !!count;
  });

  /** The class of a part that only tiles with this picture have. */
  protected kindClass(part: string): string {
    return `vl-widget-storefront-${this.face().picture ?? 'own'}-item-${part}-${this.platform()}`;
  }

  private pictureAddress(): string | undefined {
    const { cwsUrlPrefix, ngContext } = this.web;
    const { type, icon, externalIcon } = this.item();
    switch (type) {
      case 'TYPE_TAG':
      case 'TYPE_COURSE':
      case 'TYPE_LEARNING_BLOCKS':
      case 'TYPE_COMMUNITY':
        return icon && cwsUrlPrefix + icon;
      case 'TYPE_EXTERNAL_LINK':
        return externalIcon && `${cwsUrlPrefix}/${externalIcon.replace(/^\//, '')}`;
      case 'TYPE_REMAINING_ACCESS_IN_DAYS':
        return `${ngContext}/storefront-ng/gfx/storefront-icon-remainingaccessindays.png`;
      default:
        return undefined;
    }
  }
}
