/*
 * Lists the latest threads with date, author and channel, and leads to the thread, the channel or
 * the whole community. The forum service supplies the summaries, and the frame gets the same
 * `threads` object that the list reads its value from. A thread's link carries `channelid` only
 * when `forumid` is above -1, so channel 0 is passed on and -1 is not. The link to the channel
 * hangs on the name instead: a thread with an empty `forumname` shows its author alone.
 */
import { SlicePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { CommunityForumService } from './community-forum.service';

/** The threads in which somebody has written last. */
@Component({
  selector: 'vl-widget-community',
  imports: [
    CasingPolicyPipe,
    EmptyListComponent,
    I18nKeyPipe,
    RouterLink,
    SlicePipe,
    WidgetFrameComponent,
  ],
  template: `
    <vl-widget-frame [heading]="'community::community' | i18nkey | casingpolicy" [answer]="threads">
      @for (thread of threads.value() | slice: 0 : limit; track thread.id) {
        <article>
          <h3>
            <a
              [routerLink]="['/communityv2/thread', thread.id]"
              [queryParams]="thread.forumid > -1 ? { channelid: thread.forumid } : null"
              >{{ thread.title }}</a
            >
          </h3>
          <span class="date">{{ thread.latestmessagedate }}</span>
          <p>
            {{ 'community::by' | i18nkey }} {{ thread.lastmessageauthor }}
            @if (thread.forumname) {
              {{ 'community::in' | i18nkey }}
              <a [routerLink]="['/communityv2/channel', thread.forumid]">{{ thread.forumname }}</a>
            }
          </p>
        </article>
      } @empty {
        <vl-empty-list [text]="'learningspace::community_no_threads' | i18nkey" />
      }
      <a widgetFoot class="btn btn-default" routerLink="/communityv2">
        {{ 'community::showAllPosts' | i18nkey }}
      </a>
    </vl-widget-frame>
  `,
  styles: `
    article {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: 4px 12px;
      padding: 12px 16px;
      border-bottom: 1px solid var(--mat-sys-outline-variant);
      overflow-wrap: anywhere;
    }

    h3,
    p {
      margin: 0;
    }

    h3 {
      font-size: 14px;
    }

    p,
    .date {
      color: var(--mat-sys-on-surface-variant);
      font-size: 12px;
    }

    p {
      grid-column: 1 / -1;
    }

    a:not(.btn, :hover) {
      text-decoration-color: transparent;
    }

    p a:not(.btn) {
      text-decoration-color: currentcolor;
    }
  `,
})
export class WidgetCommunityComponent {
  private readonly service = inject(CommunityForumService);

  /**
   * An undefined end makes the slice run to the end of the list, so only phones are cut to 3. It
   * is read once, when the widget is created.
   */
  protected readonly limit = inject(DeviceDiscoveryService).deviceIsPhone() ? 3 : undefined;
  /**
   * The stream may first give the answer of the last visit and then a newer one. The rows are
   * tracked by thread id, so those that are in both keep their elements.
   */
  protected readonly threads = reloadable(() => this.service.getTheLatestThreads());
}
