import { DestroyRef, Directive, inject, input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { distinctUntilChanged, type Observable, switchMap, timer } from 'rxjs';

/**
 * Lets a page load its rows when they come into view. It reports each row once, when a quarter of it
 * shows, provided that the row carries the id of a tag.
 */
@Directive({ selector: '[intersection-observer]' })
export class IntersectionObserverDirective implements OnInit {
  /** Says whether the rows are there. Each time that changes, the page's rows are looked up anew. */
  readonly initWhen$ = input<Observable<unknown>>(undefined, { alias: 'init-when' });
  /** A selector. It finds rows anywhere in the document. */
  readonly observeContainers = input.required<string>({ alias: 'observe' });
  readonly callback = input.required<(entry: IntersectionObserverEntry) => void>();

  private readonly destroyRef = inject(DestroyRef);
  private intersectionObserver?: IntersectionObserver;

  constructor() {
    this.destroyRef.onDestroy(() => this.intersectionObserver?.disconnect());
  }

  ngOnInit(): void {
    this.initWhen$()
      ?.pipe(
        distinctUntilChanged(),
        // The rows are drawn after the change that brings them.
        switchMap(() => timer(0)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => this.setupIntersectionObserver());
  }

  private setupIntersectionObserver(): void {
    this.intersectionObserver?.disconnect();
    this.intersectionObserver = new IntersectionObserver(
      (entries, observer) => {
        for (const entry of entries.filter(({ isIntersecting }) => isIntersecting)) {
          observer.unobserve(entry.target);
          if (parseInt(entry.target.getAttribute('data-tagid') ?? '', 10)) this.callback()(entry);
        }
      },
      { threshold: 0.25 },
    );
    for (const row of document.querySelectorAll(this.observeContainers())) {
      this.intersectionObserver.observe(row);
    }
  }
}
