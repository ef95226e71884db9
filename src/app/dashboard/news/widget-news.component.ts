/*
 * Lists news and feed articles in tabs, as far as the widget's setting asks for them. The setting
 * decides through isWanted which of the two lists exist, and that in turn decides which are
 * requested and which tab is open. Pressing an article goes through openArticle, which asks the
 * user before it opens a window.
 */
import { DatePipe, SlicePipe } from '@angular/common';
import { Component, computed, inject, input, signal } from '@angular/core';
import { MatTabsModule } from '@angular/material/tabs';
import { RouterLink } from '@angular/router';
import { WindowOpenHelperService } from '@app/core/files/window-open-helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { injectWidgetProperty, WidgetFrameComponent } from '@app/dashboard/widget';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { WidgetNewsService } from './widget-news.service';

/** The latest news, and the latest articles from elsewhere. A widget may be set to show only one. */
@Component({
  selector: 'vl-widget-news',
  imports: [
    CasingPolicyPipe,
    DatePipe,
    I18nKeyPipe,
    MatTabsModule,
    RouterLink,
    SafePipe,
    SlicePipe,
    WidgetFrameComponent,
  ],
  templateUrl: './widget-news.component.html',
  styleUrl: './widget-news.component.scss',
})
export class WidgetNewsComponent {
  private readonly failureNotice = inject(FailureNotice);
  private readonly questions = inject(ConfirmDialogService);
  private readonly service = inject(WidgetNewsService);
  private readonly windows = inject(WindowOpenHelperService);
  protected readonly prefix = inject(CoreWebServices).cwsUrlPrefix;

  readonly widgetId = input.required<number>();

  private readonly viewoptions = injectWidgetProperty(this.widgetId, 'viewoptions');
  /**
   * The argument is the setting that rules this list out: news are wanted unless the option is
   * "RSS", and feeds unless it is "News".
   */
  protected readonly hasNews = computed(() => this.isWanted('RSS'));
  protected readonly hasFeeds = computed(() => this.isWanted('News'));

  /**
   * A list that isn't wanted yields undefined here instead of false, which keeps it from being
   * requested; the feeds below work the same way.
   */
  protected readonly news = reloadable(
    () => this.service.getNews(),
    () => this.hasNews() || undefined,
  );
  protected readonly feeds = reloadable(
    () => this.service.getRssNews(),
    () => this.hasFeeds() || undefined,
  );

  protected readonly wantsFeed = signal(false);
  /**
   * With both lists the news come first, until wantsFeed is set. Without news the feed is open
   * regardless, as there is no other tab to show.
   */
  protected readonly isFeedOpen = computed(() => this.wantsFeed() || !this.hasNews());

  /** It leads out of the app, so the user is asked. */
  protected async openArticle(link: string): Promise<void> {
    const answer = await this.questions.confirm(
      {
        title: 'news::rss_open_in_new_window_title',
        text: 'news::rss_open_in_new_window_description',
        okText: 'core::ok',
      },
      { width: '350px' },
    );
    // Anything but a clear yes, such as a dialog closed without an answer, leaves the user where
    // they are.
    if (answer !== true) return;
    const options = await this.windows.windowOpenOptionsHelperWithLocalizedDoneButtonLabel();
    const isOpen = this.windows.windowOpenMethodHelper()(link, '_blank', options);
    // A falsy result means that no window came of it, and the user is told.
    if (!isOpen) void this.failureNotice.tell();
  }

  /** Whether the setting is known, and isn't the other one alone. */
  private isWanted(other: string): boolean {
    // Undefined means that the setting isn't known yet, so neither list is wanted and nothing is
    // requested too early.
    const option = this.viewoptions();
    return option !== undefined && option !== other;
  }
}
