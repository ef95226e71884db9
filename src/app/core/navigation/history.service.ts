import { inject, Service } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  ActivationEnd,
  type Params,
  Router,
  type UrlSegment,
} from '@angular/router';
import { filter, type Observable, takeUntil } from 'rxjs';
import { listenToEvents } from '../events/events.service';
import { Log } from '../events/log';
import { readCurrentUser } from '../server/current-user';
import { TypedTexts } from './typed-texts.service';
import { LEADS_BACK } from './visit';

export interface HistoryItem {
  /** The configured path, such as "mycourses/elearning/:classid/:instanceid". */
  route: string;
  url: UrlSegment[];
  queryParams: Params;
}

const START: HistoryItem = { route: '', url: [], queryParams: {} };
const SEARCH_RESULTS = 'search/:module/:searchstring';
/** This page only passes the user on to another one. */
const ACTIVITY_REDIRECT = 'activityredirect/:type/:classid/:instanceid';

const isSamePage = (one: HistoryItem, other: HistoryItem): boolean =>
  one.route === other.route && one.url.join('/') === other.url.join('/');

/**
 * The back history of front end 1. It follows the app's own hierarchy: a page is remembered when the
 * user goes from it to one of its children, so that the back buttons lead up and skip what lies
 * beside.
 * @public
 */
@Service()
export class HistoryService {
  private readonly router = inject(Router);
  private readonly log = inject(Log);
  private readonly typedTexts = inject(TypedTexts);

  /** The remembered pages, newest last. */
  private history: HistoryItem[] = [];
  private location = START;
  /** Comes after the first screen, since it's needed when the user leaves that one. */
  private childrenOfRoute: Record<string, string[]> = {};

  constructor() {
    listenToEvents({
      loginWasSuccessful: () => this.learnParents(),
      logoutWasSuccessful: () => this.clear(),
    });
    // The sign-in page does without.
    if (readCurrentUser()) this.learnParents();
  }

  /** The screen that is shown already counts, too. */
  listenForRouterEvents(stop: Observable<unknown>): void {
    let shown = this.router.routerState.snapshot.root.firstChild;
    while (shown && !shown.routeConfig?.path) shown = shown.firstChild;
    if (shown) this.follow(shown);
    this.router.events
      .pipe(
        takeUntil(stop),
        filter((event) => event instanceof ActivationEnd),
      )
      .subscribe(({ snapshot }) => this.follow(snapshot));
  }

  onNavigation(
    route: string,
    url: UrlSegment[],
    queryParams: Params,
    state?: { backNavigation?: boolean },
  ): void {
    if (route === ACTIVITY_REDIRECT) return;
    const page = { route, url, queryParams };
    if (!isSamePage(page, this.location)) {
      if (!state?.backNavigation && this.checkNavigation(this.location.route, route)) {
        this.remember(this.location);
      }
      // The browser's own button leads back, too. A page that led to itself would hold the user.
      const latest = this.getLatestHistoryItem();
      if (latest && isSamePage(latest, page)) this.pop();
    }
    this.location = page;
  }

  checkNavigation(parent: string, child: string): boolean {
    return this.childrenOfRoute[parent]?.includes(child) ?? false;
  }

  /** Without a remembered page it leads to the fallback, or else to the user's front page. */
  goBack(fallback = '/frontinit'): void {
    const target = this.pop();
    if (target) void this.leadBackTo(target);
    else void this.router.navigate([fallback]);
  }

  clear(): void {
    this.history = [];
    this.location = START;
  }

  isEmpty(): boolean {
    return this.history.length === 0;
  }

  setCurrentLocation(item: HistoryItem): void {
    this.location = item;
  }

  setCurrentLocationQueryparams(queryParams: Params): void {
    this.location = { ...this.location, queryParams };
  }

  getLatestHistoryItem(): HistoryItem | null {
    return this.history.at(-1) ?? null;
  }

  pop(): HistoryItem | null {
    return this.history.pop() ?? null;
  }

  list(): void {
    this.log.log('HistoryService.list()');
    this.history.forEach((item, index) => this.log.log(index, item));
  }

  private learnParents(): void {
    void import('./history-parents').then((file) => (this.childrenOfRoute = file.childrenOfRoute));
  }

  private async leadBackTo(target: HistoryItem): Promise<void> {
    const isThere = await this.router.navigate(['/', ...target.url.map(({ path }) => path)], {
      queryParams: target.queryParams,
      state: LEADS_BACK,
    });
    // Somebody has typed something here, and stays.
    if (!isThere && this.typedTexts.areThereAny()) this.history.push(target);
  }

  private follow({ routeConfig, url, queryParams }: ActivatedRouteSnapshot): void {
    if (!routeConfig?.path) return;
    const navigation = this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation();
    this.onNavigation(routeConfig.path, url, queryParams, navigation?.extras.state);
  }

  private remember(item: HistoryItem): void {
    const latest = this.getLatestHistoryItem();
    if (latest?.route !== item.route) this.history.push(item);
    // Of several searches in a row, the latest one counts.
    else if (item.route === SEARCH_RESULTS) this.history[this.history.length - 1] = item;
  }
}
