/*
 * Gets the widget's video from the service, then the player's library, and lets a player build its
 * frame inside `place`. All of this is one promise behind `player`: the spinner stays until the
 * video is ready, and a failure at any step brings the list with its retry. On failure `place` is
 * only hidden, not removed, so that the next try still finds it.
 */
import {
  Component,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { loadVimeoPlayer } from '@app/ui/vimeo-player';
import { WidgetVimeoService } from './widget-vimeo.service';
import type { WidgetVimeoVideo } from './widget-vimeo-video';

/** Plays the video of Vimeo that administrators have chosen for this widget. */
@Component({
  selector: 'vl-widget-vimeo',
  imports: [FailedListComponent, SpinnerComponent],
  template: `
    <div #place class="vimeoplayer" [hidden]="player.error()"></div>
    @if (player.error()) {
      <vl-failed-list [answer]="player" />
    } @else if (player.isLoading()) {
      <vl-spinner />
    }
  `,
  styles: `
    vl-widget-vimeo {
      display: grid;
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);

      > * {
        grid-area: 1 / 1;
        place-self: center;
      }

      > .vimeoplayer {
        place-self: stretch;
      }

      iframe {
        display: block;
        width: 100%;
        height: 100%;
        border: 0;
      }
    }
  `,
  // The player makes its frame itself.
  encapsulation: ViewEncapsulation.None,
})
export class WidgetVimeoComponent {
  readonly widgetId = input.required<number>();
  readonly widgetHeight = input.required<number>();

  private readonly service = inject(WidgetVimeoService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly place = viewChild.required<ElementRef<HTMLElement>>('place');

  protected readonly player = reloadable((id) => this.showVideo(id), this.widgetId);

  private async showVideo(widgetId: number): Promise<void> {
    const video = addressOf(await this.service.getVideo(widgetId));
    // Without a video it ends well: no spinner, no failure, just an empty place.
    if (!video) return;
    const Player = await loadVimeoPlayer();
    // The widget may have gone during the waiting. A player made now would have nobody to destroy
    // it.
    if (this.destroyRef.destroyed) return;
    // A player that has failed would stay with its element.
    const element = document.createElement('div');
    element.style.height = '100%';
    this.place().nativeElement.replaceChildren(element);
    const player = new Player(element, {
      ...video,
      autoplay: false,
      byline: false,
      height: this.widgetHeight(),
      portrait: false,
      title: false,
    });
    // Nobody waits for this any more, so a failure to destroy is swallowed.
    this.destroyRef.onDestroy(() => void player.destroy().catch(() => undefined));
    // Without this wait, a video that can't be loaded wouldn't count as a failure.
    await player.ready();
  }
}

function addressOf({ id, link }: WidgetVimeoVideo) {
  if (link?.includes('http')) return { url: link as `https://vimeo.com/${string}` };
  return id > 0 ? { id } : undefined;
}
