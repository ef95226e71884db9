import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { selectIsMaxWidth767 } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { cssUrl } from '@app/core/view/css-url';
import { SafePipe } from '@app/core/view/safe.pipe';
import { Store } from '@ngrx/store';

/**
 * The band at the top of a page of front end 2: a picture or a video behind the page's title, teaser
 * and buttons. Pages restyle it through the ids and classes of its elements.
 */
@Component({
  selector: 'vl-billboard',
  imports: [EnterLeaveAnimation, SafePipe],
  templateUrl: './billboard.component.html',
  styleUrl: './billboard.component.scss',
})
export class BillboardComponent {
  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  readonly displayType = input<'DEFAULT' | 'MINIMAL' | 'MEDIUM' | 'CATALOGUE'>('DEFAULT');
  /** A path on the platform, such as "/activities/billboard.png". */
  readonly backgroundImageUrl = input<string | null>();
  /** The whole address of a player page. */
  readonly backgroundVideoUrl = input<string | null>();
  /** "IMAGE", or the platform that the video comes from. */
  readonly mediaType = input<string | null | undefined>('IMAGE');
  /** Lines the text up with a page whose content stands in a centred column. */
  readonly centerOnLargeDisplays = input(true);
  /** Pages may bind the type of what they show, but the band looks the same for all. */
  readonly type = input<string | null | undefined>('SEQUENCER');

  protected readonly hasVideo = computed(() =>
    ['VIMEO', 'TWENTYTHREE'].includes(this.mediaType() ?? ''),
  );
  /** It stays while the next one isn't known yet, but not before a video, which it would hide. */
  protected readonly picture = linkedSignal<
    { path: string | null | undefined; hasVideo: boolean },
    string | undefined
  >({
    source: () => ({ path: this.backgroundImageUrl(), hasVideo: this.hasVideo() }),
    computation: ({ path, hasVideo }, previous) => {
      if (path) return cssUrl(this.platform + path);
      return hasVideo ? undefined : previous?.value;
    },
  });
  protected readonly isSmallDisplay = inject(Store).selectSignal(selectIsMaxWidth767);
}
