/*
 * Feeds made-up scroll positions to a row of tiles and checks which of its two scroll buttons are
 * visible. A shared helper sets up the store, creates either the row alone or a page around it,
 * and returns functions to scroll and to read the buttons. The page is needed where placeholders
 * matter, since the row finds them as projected content.
 */
import { Component, signal, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SMALL_DISPLAY_QUERY } from '@app/core/session/front-end-env.selectors';
import { provideStore } from '@ngrx/store';
import { ContentElementContainerComponent } from './content-element-container.component';
import { ContentElementPlaceholderComponent } from './content-element-placeholder.component';

@Component({
  imports: [ContentElementContainerComponent, ContentElementPlaceholderComponent],
  template: `
    <vl-contentelement-container>
      @if (isLoading()) {
        <vl-contentelement-placeholder />
      }
    </vl-contentelement-container>
  `,
})
class PageComponent {
  readonly isLoading = signal(true);
}

describe('a row of tiles', () => {
  async function show<T = ContentElementContainerComponent>(
    { isSmall = false, ...inputs }: Record<string, unknown> = {},
    component = ContentElementContainerComponent as Type<T>,
  ) {
    // The store's media query result decides whether the display counts as small.
    const env = { mediaQueryMatches: { [SMALL_DISPLAY_QUERY]: isSmall } };
    const reducers = { frontEndEnv: () => env, i18n: () => ({}) };
    TestBed.configureTestingModule({ providers: [provideStore(reducers)] });
    const view = TestBed.createComponent(component);
    for (const [name, value] of Object.entries(inputs)) view.componentRef.setInput(name, value);
    await view.whenStable();

    const row = (view.nativeElement as HTMLElement).querySelector('#content-elements')!;
    // Own properties hide the element's real measures, and being configurable they can be defined
    // again by the next call. Setting them moves nothing, so the event has to be sent by hand.
    const scrollTo = (scrollLeft: number, scrollWidth = 1000) => {
      Object.defineProperties(row, {
        scrollLeft: { value: scrollLeft, configurable: true },
        scrollWidth: { value: scrollWidth, configurable: true },
        clientWidth: { value: 600, configurable: true },
      });
      row.dispatchEvent(new Event('scroll'));
    };
    // Names each visible button by the last part of its host's tag name, so the order is that of
    // the DOM.
    const buttons = () =>
      [...(view.nativeElement as HTMLElement).querySelectorAll('button.visible')].map((button) =>
        button.parentElement!.localName.split('-').at(-1),
      );
    return { view, scrollTo, buttons };
  }

  // The row can scroll by 1000 - 600 = 400, and 50 or less beyond an edge doesn't count. At 360
  // just 40 remain on the right; a width of 650 leaves exactly 50, which is still too little.
  it('has a button at each edge behind which there is more', async () => {
    const { scrollTo, buttons } = await show();
    scrollTo(0);
    await vi.waitFor(() => expect(buttons()).toEqual(['right']));
    scrollTo(200);
    await vi.waitFor(() => expect(buttons()).toEqual(['left', 'right']));
    scrollTo(360);
    await vi.waitFor(() => expect(buttons()).toEqual(['left']));
    scrollTo(0, 650);
    await vi.waitFor(() => expect(buttons()).toEqual([]));
  });

  it.each([{ isSmall: true }, { displayScrollButtons: false }, { alignScrollButtonsTo: null }])(
    'has none with %o',
    async (inputs) => {
      const { view, scrollTo, buttons } = await show(inputs);
      // At 200 both buttons would show by default, so an empty list is due to the input.
      scrollTo(200);
      await view.whenStable();
      expect(buttons()).toEqual([]);
    },
  );

  it('has none until its tiles are there', async () => {
    const { view, scrollTo, buttons } = await show({}, PageComponent);
    scrollTo(200);
    // Waiting for an empty list would succeed at once, before an update could prove it wrong.
    await view.whenStable();
    expect(buttons()).toEqual([]);
    // No further scroll is sent: the position is already recorded, and only the placeholder held
    // the buttons back.
    view.componentInstance.isLoading.set(false);
    await vi.waitFor(() => expect(buttons()).toEqual(['left', 'right']));
  });
});
