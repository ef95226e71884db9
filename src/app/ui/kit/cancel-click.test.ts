/*
 * Puts the three clickable parts of the kit on one page and clicks the native button inside each.
 * The page listens on the outer elements, so a click has to bubble up to be logged. Disabled
 * buttons only carry aria-disabled, so their clicks do fire and must be stopped on the way.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { ActionButtonComponent } from './action-button.component';
import { AppMenuItemComponent } from './app-menu-item.component';
import { CloseButtonComponent } from './close-button.component';

@Component({
  imports: [ActionButtonComponent, AppMenuItemComponent, CloseButtonComponent],
  template: `
    <vl-action-button [disabled]="disabled()" (click)="log('solid')">Save</vl-action-button>
    <vl-action-button type="outline" [disabled]="disabled()" (click)="log('outline')" />
    <vl-app-menu-item [disabled]="disabled()" (click)="log('row')" />
    <vl-close-button [disabled]="disabled()" (click)="log('close')" />
  `,
})
class PageComponent {
  readonly disabled = signal(false);
  readonly log = vi.fn();
}

it('lets the clicks on the kit through to the page, unless they hit something disabled', async () => {
  TestBed.configureTestingModule({ providers: [provideStore({ i18n: () => ({}) })] });
  const fixture = TestBed.createComponent(PageComponent);
  // Waits first, so that a changed "disabled" has reached the buttons. The result holds the names
  // logged since the start, not just those of this round.
  const clickAll = async () => {
    await fixture.whenStable();
    for (const button of fixture.nativeElement.querySelectorAll('button')) button.click();
    return fixture.componentInstance.log.mock.calls.flat();
  };
  expect(await clickAll()).toEqual(['solid', 'outline', 'row', 'close']);
  fixture.componentInstance.disabled.set(true);
  // Still the four from before: the second round has added none.
  expect(await clickAll()).toHaveLength(4);
});
