import { DestroyRef, DOCUMENT, inject, Service } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { distinctUntilChanged, filter, map, tap } from 'rxjs';
import { leadsBack, pathOf } from './visit';

/** How long the keyboard waits for a heading, which may come with an answer of the server. */
const PATIENCE = 3000;
/** How long a heading may still change. */
const TIME_TO_SETTLE = 10_000;

/** What changes by itself isn't the page's heading. */
const HEADING = 'main h1:not([aria-roledescription=carousel] *)';

/** The menu names some pages that have no heading. */
const MENU_ENTRY = '[aria-current=page]';

const textIn = (element: HTMLElement): string => element.textContent.trim();

/** Somebody who types, or has a dialog open, goes on with that. */
const KEEPS_FOCUS = 'input, select, textarea, iframe, [contenteditable], .cdk-overlay-container *';

/** What the user pressed to leave a page: which one of all that have its name there. */
interface Place {
  tag: string;
  name: string;
  index: number;
}

const nameOf = (element: HTMLElement): string =>
  element.getAttribute('aria-label') ?? textIn(element);

/**
 * Tells everybody that the page has changed: its heading goes into the window's title, and gets the
 * focus, unless something on the new page has taken it. Another tab or query is still the same page.
 * Whoever comes back to a page goes on from where they left it.
 */
@Service()
export class PageHeading {
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly platform = this.document.title;
  private readonly places = new Map<string, Place | undefined>();
  private stop = (): void => undefined;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.stop());
  }

  follow(): void {
    this.router.events
      .pipe(
        tap((event) => {
          if (event instanceof NavigationStart) {
            this.places.set(pathOf(this.router.url), this.latestPlace());
          }
        }),
        filter((event) => event instanceof NavigationEnd),
        map(({ urlAfterRedirects }) => pathOf(urlAfterRedirects)),
        distinctUntilChanged(),
      )
      .subscribe((path) =>
        this.watchPage(
          leadsBack(this.router.currentNavigation()) ? this.places.get(path) : undefined,
        ),
      );
  }

  private watchPage(place?: Place): void {
    this.stop();
    this.document.title = this.platform;
    let focused: HTMLElement | null = null;
    const focus = (element: HTMLElement | null) => {
      // Some pages draw their heading anew when the server has answered.
      if (!focused?.isConnected) this.focus((focused = element));
    };
    const showHeading = () => {
      const [heading, name] = [HEADING, MENU_ENTRY].map((names) =>
        [...this.document.querySelectorAll<HTMLElement>(names)].find(textIn),
      );
      const title = heading ?? name;
      if (title) this.document.title = `${textIn(title)} – ${this.platform}`;
      if (heading) focus(heading);
      const left = place && this.elementsLike(place)[place.index];
      if (!left) return;
      place = undefined;
      const isAtHeading = this.document.activeElement === focused;
      if (isAtHeading || !this.isTaken()) left.focus({ preventScroll: true });
    };
    const observer = new MutationObserver(showHeading);
    observer.observe(this.document.body, { childList: true, characterData: true, subtree: true });
    const patience = setTimeout(() => {
      place = undefined;
      focus(this.document.querySelector('main'));
    }, PATIENCE);
    const settled = setTimeout(() => observer.disconnect(), TIME_TO_SETTLE);
    this.stop = () => {
      observer.disconnect();
      clearTimeout(patience);
      clearTimeout(settled);
    };
    showHeading();
  }

  private latestPlace(): Place | undefined {
    const active = this.document.activeElement as HTMLElement | null;
    if (!active?.parentElement?.closest('main')) return undefined;
    const place = { tag: active.localName, name: nameOf(active) };
    return { ...place, index: this.elementsLike(place).indexOf(active) };
  }

  private elementsLike({ tag, name }: Omit<Place, 'index'>): HTMLElement[] {
    const elements = this.document.querySelectorAll<HTMLElement>(`main ${tag}`);
    return [...elements].filter((element) => nameOf(element) === name);
  }

  /** Whether something on the page has the focus, and not the bars around it. */
  private isTaken(): boolean {
    const active = this.document.activeElement;
    return !!(active?.matches(KEEPS_FOCUS) || active?.parentElement?.closest('main'));
  }

  private focus(element: HTMLElement | null): void {
    if (!element || this.isTaken()) return;
    // Only the app puts it there: the key Tab passes it by.
    element.tabIndex = -1;
    element.focus({ preventScroll: true });
  }
}
