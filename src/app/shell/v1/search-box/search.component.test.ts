/*
 * Runs the search field through a whole search: open, take over text from the search page, type,
 * press Enter. Each row starts at another address, which decides the section that is searched.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { enter } from '@testing/page';
import { SearchComponent } from './search.component';

@Component({ template: '' })
class Screen {}

describe('SearchComponent', () => {
  // '/filesharingv2?tag=1' is split at the slash and the question mark, and its section maps to
  // 'filesharing'. '/front' is no known section and gives 'all'. On a search page the second
  // segment counts, so 'news' is kept while 'shoes' gives way to the new text.
  it.each([
    ['/news/12/3', '/search/news/first%20aid'],
    ['/filesharingv2?tag=1', '/search/filesharing/first%20aid'],
    ['/front', '/search/all/first%20aid'],
    ['/search/news/shoes', '/search/news/first%20aid'],
  ])('searches from %s at %s', async (url, target) => {
    TestBed.configureTestingModule({
      providers: [provideHttpClientTesting(), provideRouter([{ path: '**', component: Screen }])],
    });
    const router = TestBed.inject(Router);
    await router.navigateByUrl(url);
    const events = TestBed.inject(EventsService);
    const runtime = TestBed.inject(RuntimeService);
    // Stands for the results of an earlier search, which a new one must discard.
    runtime.setValueWithKey('searchkey', { results: [] });
    const fixture = TestBed.createComponent(SearchComponent);
    const expanded: boolean[] = [];
    fixture.componentInstance.onExpand.subscribe((isExpanded) => expanded.push(isExpanded));
    await fixture.whenStable();
    const box = fixture.nativeElement as HTMLElement;
    const magnifier = box.querySelector('button')!;
    const field = box.querySelector<HTMLInputElement>('input[type=search]')!;

    magnifier.click();
    events.broadcast('searchInputChangedInSearchPageNotification', { value: 'first' });
    await fixture.whenStable();
    expect(field.value).toBe('first');
    expect(document.activeElement).toBe(field);

    const typed = vi.fn();
    events.on('searchInputChangedInNavBarNotification', typed);
    enter(field, 'first aid');
    expect(typed).toHaveBeenCalledWith({ value: 'first aid' });

    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    await vi.waitFor(() => expect(router.url).toBe(target));
    expect(runtime.getValueForKey('searchkey')).toBeUndefined();
    // Enter closes the field as well, hence the single false after the click's true.
    expect(expanded).toEqual([true, false]);
  });
});
