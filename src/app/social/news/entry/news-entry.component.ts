/*
 * Shows the news item that the two ids name. An effect requests it whenever the address changes,
 * and computed signals pick its entry, its failure and its favourite state out of maps in the
 * store, keyed by class id. When the address changes again or the page is destroyed, the effect's
 * cleanup reports the reading with its start and end, provided that the item was there and the
 * user is signed in.
 */
import { AsyncPipe } from '@angular/common';
import {
  Component,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
  untracked,
} from '@angular/core';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { MessageBusService } from '@app/core/server/message-bus.service';
import { selectAuthenticated } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { DateElementComponent } from '@app/ui/date-element.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { AppMenuItemComponent } from '@app/ui/kit/app-menu-item.component';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { type NewsAddress, videoPlayerUrl } from '../news';
import { getNewsEntry, goToTag, toggleNewsFavorite } from '../news.actions';
import {
  selectNewsEntries,
  selectNewsFailures,
  selectNewsFavoritesLoading,
} from '../news.selectors';
import { NewsFilesService } from './news-files.service';

/** Where a news item is read. */
@Component({
  imports: [
    AppMenuItemComponent,
    AsyncPipe,
    BillboardComponent,
    DateElementComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    ForwardButtonComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
    PlainTextPipe,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './news-entry.component.html',
  styleUrl: './news-entry.component.scss',
})
export class NewsEntryComponent {
  /**
   * Ids from an address arrive as text and are turned into numbers here; text that isn't numeric
   * becomes NaN.
   */
  readonly classid = input.required({ transform: numberAttribute });
  readonly instanceid = input.required({ transform: numberAttribute });

  protected readonly store = inject(Store);
  protected readonly files = inject(NewsFilesService);
  private readonly helper = inject(HelperService);
  private readonly messages = inject(MessageBusService);
  protected readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  private readonly entries = this.store.selectSignal(selectNewsEntries);
  private readonly favoritesLoading = this.store.selectSignal(selectNewsFavoritesLoading);
  private readonly authenticated = this.store.selectSignal(selectAuthenticated);
  private readonly failures = this.store.selectSignal(selectNewsFailures);
  /** Public news can be read without signing in, but a visitor has no favourites and no areas. */
  protected readonly isVisitor = computed(() => !this.authenticated());
  /**
   * Joins both ids into one value, so that changing the two together makes the effect below run
   * once.
   */
  protected readonly address = computed(() => ({
    classid: this.classid(),
    instanceid: this.instanceid(),
  }));
  /**
   * Looked up by class id alone; undefined until the entry is in the store.
   */
  protected readonly entry = computed(() => this.entries()[this.classid()]);
  protected readonly failure = computed(() => this.failures().entries?.[this.classid()]);
  protected readonly isChangingFavorite = computed(() => this.favoritesLoading()[this.classid()]);
  /**
   * A missing or non-numeric id becomes NaN and an empty one 0. Neither is greater than 0, so the
   * list stays empty; "123" gives one player address.
   */
  protected readonly videos = computed(() => {
    const id = Number(this.entry()?.vimeoId);
    return id > 0 ? [videoPlayerUrl(id)] : [];
  });

  constructor() {
    // The page stays when the address leads on to another entry, but each is read for itself.
    effect((onCleanup) => {
      // The address is the one signal the effect depends on. The dispatch is untracked, since
      // signals read along the way would otherwise start the request and the timing again.
      const address = this.address();
      const start = new Date();
      untracked(() => this.store.dispatch(getNewsEntry(address)));
      // Uses the address captured above, because the input already names the next item by now:
      // going from 1 to 2 has to record 1.
      onCleanup(() => {
        // An item that never arrived, say after a 404, hasn't been read.
        const wasShown = untracked(this.entries)[address.classid] !== undefined;
        if (wasShown && !untracked(this.isVisitor)) this.recordReading(address, start);
      });
    });
  }

  protected onTagClicked(tagid: number): void {
    this.store.dispatch(goToTag({ tagid }));
  }

  protected onToggleFavorite(): void {
    // While a change is still under way, further clicks do nothing, so two toggles can't overtake
    // each other.
    if (!this.isChangingFavorite()) this.store.dispatch(toggleNewsFavorite(this.address()));
  }

  /**
   * Builds the address of the print view from the platform's prefix and both ids. The result of
   * opening it isn't awaited.
   */
  protected print(): void {
    const { classid, instanceid } = this.address();
    const servlet = '/servlet/com.brenlow.velmora.news.servlets.NewsPrintServlet';
    void this.helper.openFile(
      `${this.platform}${servlet}?classid=${classid}&instanceid=${instanceid}`,
    );
  }

  /**
   * The end is the moment of the call, so it has to be called right when the item is left. A
   * failed report is swallowed: it doesn't concern the reader, and uncaught it would surface as an
   * unhandled rejection.
   */
  private recordReading({ classid, instanceid }: NewsAddress, start: Date): void {
    this.messages
      .sendTrackingMsg('news', classid, instanceid, -1, start, new Date(), true)
      .catch(() => undefined);
  }
}
