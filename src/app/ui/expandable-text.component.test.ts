/*
 * Renders the component with a text and a threshold and compares what its div holds. The helper
 * sets both inputs, waits until the view is stable, and hands back a reader, a toggle and whether
 * a button was there. A table covers where a text is cut, and a second test takes one text through
 * both states.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { ExpandableTextComponent } from './expandable-text.component';

describe('an expandable text', () => {
  async function show(text: string, threshold?: number) {
    TestBed.configureTestingModule({ providers: [provideStore({ i18n: () => ({}) })] });
    const view = TestBed.createComponent(ExpandableTextComponent);
    view.componentRef.setInput('text', text);
    view.componentRef.setInput('threshold', threshold);
    await view.whenStable();
    const element = view.nativeElement as HTMLElement;
    // Read anew on each call, since toggling replaces the div. "isCut" is taken once, before any
    // click.
    return {
      html: () => element.querySelector('div')!.innerHTML,
      toggle: async () => {
        element.querySelector('button')?.click();
        await view.whenStable();
      },
      isCut: element.querySelector('button') !== null,
    };
  }

  // With the threshold 10, the first 11 characters are "One two thr", so the cut falls on the
  // space at index 7. In the last row only the 3 letters count, so it's shown whole, with its
  // markup.
  it.each([
    { text: '12345678', threshold: 8, shown: '12345678' },
    { text: '123456789', threshold: 8, shown: '12345678' },
    { text: '123456789', threshold: undefined, shown: '123456789' },
    { text: 'One two three', threshold: 7, shown: 'One two' },
    { text: 'One two three', threshold: 10, shown: 'One two' },
    { text: '<p style="margin: 0">One two</p>', threshold: 4, shown: 'One' },
    { text: '<b class="long">One</b>', threshold: 4, shown: '<b class="long">One</b>' },
  ])('is $shown, with $text and the threshold $threshold', async ({ text, threshold, shown }) => {
    const { isCut, html } = await show(text, threshold);
    expect([isCut, html()]).toEqual([shown !== text, shown]);
  });

  it('shows the rest and hides it again, and never runs what it holds', async () => {
    const text = 'Ab <b onclick="x()">cd</b> <script>x()</script>ef';
    const { html, toggle } = await show(text, 4);
    expect(html()).toBe('Ab');
    await toggle();
    expect(html()).toBe('Ab <b>cd</b> ef');
    await toggle();
    expect(html()).toBe('Ab');
  });
});
