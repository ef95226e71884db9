/*
 * Puts an open panel into a page and records the clicks on its content and the states it reports
 * in one list, so that their order shows. `expanded` stays true in the page, yet the panel closes
 * and opens by itself.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DropdownPanelComponent } from './dropdown-panel.component';

@Component({
  imports: [DropdownPanelComponent],
  template: `
    <vl-dropdown-panel [expanded]="true" (onToggled)="states.push($event.expanded)">
      <span title>Pick a date</span>
      <button type="button" class="choice" (click)="states.push('chosen')">Monday</button>
    </vl-dropdown-panel>
  `,
})
class PageComponent {
  readonly states: unknown[] = [];
}

it('closes by its heading and by a choice, and says so', async () => {
  const view = TestBed.createComponent(PageComponent);
  await view.whenStable();
  const panel = view.nativeElement as HTMLElement;
  const heading = panel.querySelector<HTMLElement>('h4 button')!;
  panel.querySelector<HTMLElement>('.choice')!.click();
  heading.click();
  heading.click();
  await view.whenStable();
  // The choice's own click comes first, then false as the panel closes; the heading's two clicks
  // add true and false.
  expect(view.componentInstance.states).toEqual(['chosen', false, true, false]);
  expect(heading.getAttribute('aria-expanded')).toBe('false');
});
