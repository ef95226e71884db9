/*
 * Checks with real navigations how the window's title and the keyboard focus follow the page. Both
 * tests mount a frame with a menu link and a router outlet, start the service under test and move
 * between a thread and a search page. A signal shared by the whole file supplies the thread's
 * heading, so a test decides when that heading appears.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, RouterOutlet } from '@angular/router';
import { PageHeading } from './page-heading.service';
import { LEADS_BACK } from './visit';

const name = signal('');

@Component({
  template: `
    <h1>{{ name() }}</h1>
    @if (name()) {
      <button type="button">Answer</button>
      <button type="button">Answer</button>
    }
  `,
})
class ThreadComponent {
  protected readonly name = name;
}

@Component({ template: '<h1>Search</h1><input aria-label="Search for" />' })
class SearchComponent {}

@Component({
  imports: [RouterOutlet],
  template: '<a href="#">Menu</a><main><router-outlet /></main>',
})
class FrameComponent {}

function start(): Router {
  // The service reads the title once, when it is created, and appends it to every heading, so it
  // must be set before the injection below.
  document.title = 'Velmora';
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'thread', component: ThreadComponent },
        { path: 'search', component: SearchComponent },
      ]),
    ],
  });
  const frame = TestBed.createComponent(FrameComponent);
  // Tests before this one may have left a page of theirs.
  document.body.replaceChildren(frame.nativeElement as HTMLElement);
  TestBed.inject(PageHeading).follow();
  return TestBed.inject(Router);
}

it('tells by the title and the focus that the page has changed, but disturbs nobody who types', async () => {
  const router = start();
  await router.navigateByUrl('/thread');
  name.set('Shoes');
  await vi.waitFor(() => expect(document.title).toBe('Shoes – Velmora'));
  expect(document.activeElement?.textContent).toBe('Shoes');

  await router.navigateByUrl('/search');
  await vi.waitFor(() => expect(document.title).toBe('Search – Velmora'));
  const field = document.querySelector('input')!;
  field.focus();
  await router.navigateByUrl('/search?q=shoes');
  expect(document.activeElement).toBe(field);
});

it('leads back to what the user pressed to leave a page, once it is there again', async () => {
  name.set('Shoes');
  const router = start();
  await router.navigateByUrl('/thread');
  // Both buttons are named "Answer", so the name alone can't tell them apart: the place is kept as
  // tag, name and index 1.
  const second = () => document.querySelectorAll('button')[1];
  (await vi.waitUntil(second)).focus();
  await router.navigateByUrl('/search');
  // Without a name the thread has neither heading text nor buttons when it opens again, as if its
  // data were still loading.
  name.set('');
  await router.navigateByUrl('/thread', { state: LEADS_BACK });
  expect(document.activeElement).toBe(document.body);
  name.set('Shoes');
  await vi.waitFor(() => expect(document.activeElement).toBe(second()));
});
