/*
 * Drives the component with mouse events on the document and a fake store, and reads the result
 * from the styles and classes of the strip and of a main element that plays the page's content.
 * Scroll positions are faked as well. A drag starts at a height of 50, and its distances count
 * from there.
 */
import { TestBed } from '@angular/core/testing';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { Store } from '@ngrx/store';
import { PullToRefreshComponent } from './pull-to-refresh.component';

describe('PullToRefreshComponent', () => {
  const dispatch = vi.fn();
  let content: HTMLElement;

  async function start() {
    content = document.createElement('main');
    document.body.append(content);
    TestBed.configureTestingModule({ providers: [{ provide: Store, useValue: { dispatch } }] });
    const fixture = TestBed.createComponent(PullToRefreshComponent);
    fixture.componentRef.setInput('contentContainer', 'main');
    await fixture.whenStable();
    const strip = fixture.nativeElement.querySelector('#pulltorefresh') as HTMLElement;
    const indicator = fixture.nativeElement.querySelector('#refreshindicator') as SVGElement;
    // The component listens on the document, so the events go there. Waiting afterwards lets the
    // template take up the changed signals.
    const mouse = async (type: string, clientY = 0, clientX = 0) => {
      document.dispatchEvent(new MouseEvent(type, { clientX, clientY }));
      await fixture.whenStable();
    };
    return {
      strip,
      indicator,
      mouse,
      drag: async (...distances: number[]) => {
        await mouse('mousedown', 50);
        for (const distance of distances) await mouse('mousemove', 50 + distance);
      },
    };
  }

  const scrollTo = (scrollTop: number) =>
    Object.defineProperty(document, 'scrollingElement', {
      value: { scrollTop },
      configurable: true,
    });

  beforeEach(() => scrollTo(0));
  afterEach(() => {
    // The element lies outside the fixture. Left behind, it would be the first match for 'main' in
    // the next test.
    content.remove();
  });

  // At 10 px the eased share is 1 - 0.9³ = 0.271, which gives 27 px and 98 degrees. At 50 px it is
  // 0.875, and 87.5 rounds to 88. A drag of 9 is below the minimum, and 240 is cut to 100.
  it.each([
    { distance: 9, height: '', rotation: 0, opacity: '0' },
    { distance: 10, height: '27px', rotation: 98, opacity: '0.271' },
    { distance: 50, height: '88px', rotation: 315, opacity: '0.875' },
    { distance: 240, height: '100px', rotation: 360, opacity: '1' },
  ])('follows a drag of $distance px', async ({ distance, height, rotation, opacity }) => {
    const { strip, indicator, drag } = await start();
    await drag(distance);
    expect(strip.style.height).toBe(height);
    expect(content.style.marginTop).toBe(height);
    expect(indicator.style.transform).toBe(`translateX(-50%) rotate(${rotation}deg)`);
    expect(Number(indicator.style.opacity)).toBeCloseTo(Number(opacity), 3);
  });

  // The last position counts, not the farthest: going to 130 and back to 60 doesn't refresh.
  it.each([
    { distances: [100], refreshes: true },
    { distances: [99], refreshes: false },
    { distances: [130, 60], refreshes: false },
  ])('refreshes after $distances px: $refreshes', async ({ distances, refreshes }) => {
    const { strip, mouse, drag } = await start();
    await drag(...distances);
    await mouse('mouseup');
    // A click without a drag must neither refresh again nor change the classes.
    await mouse('mousedown');
    await mouse('mouseup');
    expect(dispatch.mock.calls).toEqual(refreshes ? [[refreshContents()]] : []);
    const collapse = refreshes ? 'collapsed-with-refresh' : 'collapsed-without-refresh';
    expect([strip.className, content.className]).toEqual([collapse, collapse]);
    expect([strip.style.height, content.style.marginTop]).toEqual(['', '']);
    // A timer takes the class away after 750 or 250 ms.
    await vi.waitFor(() => expect(content.className).toBe(''));
  });

  it('gives up when the browser takes the pointer to drag a link', async () => {
    const { strip, mouse, drag } = await start();
    await drag(100);
    // The drag had reached the threshold, but it is set to 0 before the release, so nothing is
    // refreshed.
    await mouse('dragstart');
    await mouse('mousemove', 300);
    expect(strip.style.height).toBe('');
    await mouse('mouseup');
    expect(dispatch).not.toHaveBeenCalled();
  });

  it('leaves the page alone when the finger moves a row of tiles, or what lies over the page', async () => {
    const { strip, mouse } = await start();
    await mouse('mousedown', 50);
    // 20 px aside is more than both the 3 px down and the minimum of 10, so the pull is over and
    // the next move has no start to count from.
    await mouse('mousemove', 53, 20);
    await mouse('mousemove', 90, 240);
    expect(strip.style.height).toBe('');
    await mouse('mouseup');

    // The property is reflected as the attribute aria-modal, which marks an open dialog or menu.
    content.ariaModal = 'true';
    await mouse('mousedown', 50);
    await mouse('mousemove', 200);
    expect(strip.style.height).toBe('');
  });

  it('lets a mouse select text, and move what is in a field', async () => {
    const { strip, mouse } = await start();
    content.innerHTML = '<p>A text</p><input>';
    for (const element of content.children) {
      // The event must bubble to reach the document with the element as its target, for the target
      // decides here.
      element.dispatchEvent(new MouseEvent('mousedown', { clientY: 50, bubbles: true }));
      await mouse('mousemove', 200);
      expect(strip.style.height).toBe('');
    }
  });

  it('leaves a page alone that is scrolled down', async () => {
    const { strip, mouse, drag } = await start();
    // Being at the top counts when the pointer goes down, so reaching it later doesn't begin a
    // pull.
    scrollTo(1);
    await mouse('mousedown', 50);
    scrollTo(0);
    await mouse('mousemove', 200);
    expect(strip.style.height).toBe('');
    // 40 px give 1 - 0.6³ = 0.784, hence 78 px. The strip keeps this height, because a move is
    // ignored while the page is scrolled down.
    await drag(40);
    scrollTo(1);
    await mouse('mousemove', 200);
    expect(strip.style.height).toBe('78px');
  });
});
