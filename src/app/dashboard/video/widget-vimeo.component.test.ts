/*
 * Runs the widget with a fake server for its settings and a fake `XMLHttpRequest` in place of
 * Vimeo. The addresses that the player's library asks about are kept in `asked`, which tells which
 * video was chosen and how often it was tried.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { WidgetVimeoComponent } from './widget-vimeo.component';

describe('the video of a widget', () => {
  /** What Vimeo is asked about. It answers with a frame, unless it's down. */
  let asked: (string | null)[];
  let isDown: boolean;

  beforeEach(() => {
    asked = [];
    isDown = false;
    // The library puts its own handlers over `onload` and `onerror`. `isDown` is read at each
    // `send`, so a test can change it between two tries.
    vi.stubGlobal(
      'XMLHttpRequest',
      class {
        responseText = JSON.stringify({ html: '<iframe></iframe>' });
        onload = () => undefined;
        onerror = () => undefined;
        open = (_method: string, address: string) =>
          asked.push(new URL(address).searchParams.get('url'));
        send = () => (isDown ? this.onerror() : this.onload());
      },
    );
  });

  function open(video: object) {
    TestBed.configureTestingModule({
      providers: [
        fakeServer({ '/vimeo/widgetvideo/25': video }).provider,
        provideStore({ i18n: () => ({}) }),
      ],
    });
    const fixture = TestBed.createComponent(WidgetVimeoComponent);
    fixture.componentRef.setInput('widgetId', 25);
    fixture.componentRef.setInput('widgetHeight', 360);
    return finderIn(fixture);
  }

  // The second link has no 'http' in it, so the id 7 counts, and the library makes the address
  // from it.
  it.each([
    [{ id: 7, link: 'https://vimeo.com/8' }, 'https://vimeo.com/8'],
    [{ id: 7, link: 'a video' }, 'https://vimeo.com/7'],
  ])('is the one at its address, else that with its id: %o', async (video, address) => {
    await open(video)('iframe');
    expect(asked).toEqual([address]);
  });

  // Two requests, one for each try: the failed one isn't reused.
  it('can be tried again when Vimeo fails', async () => {
    isDown = true;
    const find = open({ id: 7, link: '' });
    const retry = await find('vl-failed-list button');
    isDown = false;
    retry.click();
    await find('iframe');
    expect(asked).toHaveLength(2);
  });
});
