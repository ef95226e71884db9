/*
 * Runs the directive in a small page against a fake observer, since the test has to decide itself
 * when rows come into view. The page's subject says when rows have loaded, the fake reports them
 * on demand, and the page's callback collects their tags.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { IntersectionObserverDirective } from './intersection-observer.directive';

/**
 * Only 5 and -1 are to be reported: the directive passes over 0 and a missing tag.
 */
@Component({
  imports: [IntersectionObserverDirective],
  template: `
    <div intersection-observer observe=".row" [init-when]="loaded" [callback]="callback">
      <p class="row" data-tagid="5"></p>
      <p class="row" data-tagid="-1"></p>
      <p class="row" data-tagid="0"></p>
      <p class="row"></p>
    </div>
  `,
})
class PageComponent {
  readonly loaded = new Subject<boolean>();
  readonly seen: (string | undefined)[] = [];
  /**
   * An arrow function, because the directive calls it without the page as "this".
   */
  readonly callback = ({ target }: IntersectionObserverEntry) =>
    this.seen.push((target as HTMLElement).dataset['tagid']);
}

/** Lets a test say which elements are in view. */
class Eye {
  /**
   * Those not disconnected yet, so that the tests can tell a replaced observer from a leftover
   * one.
   */
  static open: Eye[] = [];
  readonly watched = new Set<Element>();
  constructor(private readonly report: (entries: object[], eye: Eye) => void) {
    Eye.open.push(this);
  }
  observe = (element: Element) => this.watched.add(element);
  unobserve = (element: Element) => this.watched.delete(element);
  disconnect = () => (Eye.open = Eye.open.filter((eye) => eye !== this));
  /**
   * The entries are listed before the report, during which the directive stops watching rows.
   */
  see = (isIntersecting: boolean) =>
    this.report(
      [...this.watched].map((target) => ({ target, isIntersecting })),
      this,
    );
}

it('reports each row with a tag once it comes into view, and again after new rows have loaded', async () => {
  vi.stubGlobal('IntersectionObserver', Eye);
  const view = TestBed.createComponent(PageComponent);
  await view.whenStable();
  const { loaded, seen } = view.componentInstance;
  expect(Eye.open).toEqual([]);

  loaded.next(true);
  // A repeated value isn't a change and brings no second observer.
  loaded.next(true);
  await vi.waitFor(() => expect(Eye.open).toHaveLength(1));
  const [first] = Eye.open;
  first!.see(false);
  expect(seen).toEqual([]);
  first!.see(true);
  // By now the rows are no longer watched, so this adds nothing.
  first!.see(true);
  expect(seen).toEqual(['5', '-1']);

  loaded.next(false);
  loaded.next(true);
  await vi.waitFor(() => expect(Eye.open).not.toEqual([first]));
  Eye.open[0]!.see(true);
  expect(seen).toEqual(['5', '-1', '5', '-1']);
  view.destroy();
  expect(Eye.open).toEqual([]);
});
