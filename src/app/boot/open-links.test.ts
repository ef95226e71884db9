/*
 * Clicks on links in the document and tells apart the three ways a click can go: to the router, to
 * the phone's in-app browser, or untouched to the browser. press() sets up the app, puts the link
 * into the page and reports the first two signs of it; the third is the mock open, which the tests
 * check themselves.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { usePhoneBridge } from '@testing/phone-bridge';
import { openLinks } from './open-links';

describe('a link in a text', () => {
  const open = vi.fn();

  /** Whether somebody has taken the press, and the screen to which it then led. */
  function press(link: string, how: MouseEventInit = {}) {
    usePhoneBridge({ inAppBrowser: { open } });
    TestBed.configureTestingModule({ providers: [openLinks()] });
    // The port doesn't keep links without one from matching, since only host name and path are
    // compared.
    vi.spyOn(TestBed.inject(CoreWebServices), 'ngContext', 'get').mockReturnValue(
      'https://velmora.test:443/ng',
    );
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    document.body.innerHTML = link;
    const click = new MouseEvent('click', { bubbles: true, cancelable: true, ...how });
    // The click starts on the element inside the link, as it does in formatted text, and has to
    // bubble up to the listener on the document. Were it not cancelable, defaultPrevented would
    // stay false.
    document.querySelector('b')!.dispatchEvent(click);
    return { isTaken: click.defaultPrevented, screen: navigate.mock.calls[0]?.[0] };
  }

  afterEach(() => document.body.replaceChildren());

  it.each([
    '#/v2/news',
    'https://velmora.test/ng/#/v2/news',
    'https://velmora.test/ng/index.html?a=1#/v2/news',
  ])('opens a screen of the app in it: %s', (address) => {
    const link = `<a href="${address}" target="_blank"><b>a</b></a>`;
    expect(press(link)).toEqual({ isTaken: true, screen: '/v2/news' });
    expect(open).not.toHaveBeenCalled();
  });

  // The first address has a screen's hash but another host; the last has the app's host, but its
  // path lies outside /ng. Of the targets only _blank is passed on, so _self ends up as _system.
  it.each([
    ['https://a.test/#/v2/news', '', '_system'],
    ['https://a.test/', '_blank', '_blank'],
    ['https://a.test/', '_self', '_system'],
    ['https://velmora.test/vfs/a.pdf', '', '_system'],
  ])('opens all else beside the app: %s %s', (address, target, opened) => {
    const link = `<a href="${address}" target="${target}"><b>a</b></a>`;
    expect(press(link)).toEqual({ isTaken: true, screen: undefined });
    expect(open).toHaveBeenCalledExactlyOnceWith(address, opened, '');
  });

  it('leads nowhere within its text, since no part of it has a name', () => {
    expect(press('<a href="#top"><b>a</b></a>')).toEqual({ isTaken: true, screen: undefined });
    expect(open).not.toHaveBeenCalled();
  });

  it('is left to the browser where it’s no step to another page', () => {
    const link = '<a href="https://a.test/"><b>a</b></a>';
    expect(press(link, { ctrlKey: true }).isTaken).toBe(false);
    // The second press configures the TestBed again, which throws once its injector exists. The
    // reset also ends the first listener, which lives as long as that injector.
    TestBed.resetTestingModule();
    expect(press('<a download href="/vfs/a.pdf"><b>a</b></a>').isTaken).toBe(false);
    expect(open).not.toHaveBeenCalled();
  });
});
