/*
 * Renders one page with a billboard, a content element and a dropdown panel, and gives each of
 * them a `<b title>` among other content. The test compares the texts of the three headings, then
 * counts the other elements that still carry a title.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { BillboardComponent } from './billboard/billboard.component';
import { ContentElementComponent } from './content-element/content-element.component';
import { DateElementComponent } from './date-element.component';
import { DropdownPanelComponent } from './dropdown-panel/dropdown-panel.component';
import { ActionButtonComponent } from './kit/action-button.component';

@Component({
  imports: [
    ActionButtonComponent,
    BillboardComponent,
    ContentElementComponent,
    DateElementComponent,
    DropdownPanelComponent,
  ],
  template: `
    <vl-billboard>
      <vl-action-button title="Begins at once">Start</vl-action-button>
      <a title="Opens the shop">Buy</a>
      <b title>Safety</b>
    </vl-billboard>
    <vl-contentelement>
      <button title="Takes it off the list">Remove</button>
      <b title>Safety</b>
    </vl-contentelement>
    <vl-dropdown-panel>
      <vl-date-element title="Until" date="2027-02-01" />
      <b title>Safety</b>
    </vl-dropdown-panel>
  `,
})
class PageComponent {}

it('takes a title into the heading, and no tooltip', async () => {
  // Enough state for the components to render: an empty device, and no media query that has an
  // answer.
  const reducers = { device: () => ({}), frontEndEnv: () => ({ mediaQueryMatches: {} }) };
  TestBed.configureTestingModule({ providers: [provideStore(reducers)] });
  const view = TestBed.createComponent(PageComponent);
  await view.whenStable();
  const page = view.nativeElement as HTMLElement;
  const textsOf = (selector: string) =>
    [...page.querySelectorAll(selector)].map((element) => element.textContent.trim());
  // The matches come in document order, so there is one "Safety" for each of the three containers.
  expect(textsOf('h1, .contentelement__title, h4')).toEqual(['Safety', 'Safety', 'Safety']);
  // The four are "Start", "Buy", "Remove" and the date. Leaving out `b` means that it doesn't
  // matter here whether a heading keeps its empty attribute.
  expect(textsOf('[title]:not(b)'), 'they must not vanish').toHaveLength(4);
});
