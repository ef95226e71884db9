/*
 * Checks that the tab strip reports clicks by tab type, while the mark follows the input alone.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { TabSelectorComponent } from './tab-selector.component';

it('marks the tab that the page names, and tells of every click', async () => {
  // An empty i18n state will do, as the titles aren't checked.
  TestBed.configureTestingModule({ providers: [provideStore({ i18n: () => ({}) })] });
  const view = TestBed.createComponent(TabSelectorComponent);
  const clicked: string[] = [];
  view.componentInstance.onTabClicked.subscribe((type) => clicked.push(type));
  view.componentRef.setInput('tabs', [
    { type: 'FILES', title: 'Files' },
    { type: 'FEED', title: 'Feed' },
  ]);
  view.componentRef.setInput('activeTabType', 'FEED');
  await view.whenStable();
  const tabs = [...(view.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('[role=tab]')];
  for (const tab of tabs) tab.click();
  await view.whenStable();
  // The active tab reports its click, too.
  expect(clicked).toEqual(['FILES', 'FEED']);
  // Both tabs were clicked, but the input still says "FEED", so the mark stays there.
  expect(tabs.map((tab) => tab.getAttribute('aria-selected'))).toEqual(['false', 'true']);
});
