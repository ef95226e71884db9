/*
 * Checks which addresses the opener lets through and which way they go: into a new window, into
 * this window's own location, or to the phone's plugin. Spies and a fake plugin record the calls,
 * so no real window has to open.
 */
import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { OutsideAddressOpener } from './outside-address';

describe('an address from outside', () => {
  // The URL parser drops the leading blank and the tab in the second script address, so its
  // protocol is still "javascript:", which isn't among the opened schemes.
  it.each([
    ['https://velmora.test/a', 'https://velmora.test/a'],
    ['geo:0,0?q=Street', 'geo:0,0?q=Street'],
    ['/ng/help.html', `${location.origin}/ng/help.html`],
    ['', undefined],
    ['javascript:alert(1)', undefined],
    [' java\tscript:alert(1)', undefined],
    ['file:///etc/passwd', undefined],
    ['data:text/html,a', undefined],
    ['/webservices/core/user/logout', undefined],
    ['/vfs/../ng/#/impersonate/102', undefined],
  ])('opens without a hold on the app, or not at all: %s', (address, opened) => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    expect(TestBed.inject(OutsideAddressOpener).open(address)).toBe(opened !== undefined);
    // No features were passed, and the empty text is filtered out before the join, so "noopener"
    // stands alone.
    if (opened) expect(open).toHaveBeenCalledExactlyOnceWith(opened, '_blank', 'noopener');
    else expect(open).not.toHaveBeenCalled();
  });

  it.each(['mailto:ada@velmora.test', 'tel:+46123'])('leaves no empty window: %s', (address) => {
    const open = vi.spyOn(window, 'open');
    expect(TestBed.inject(OutsideAddressOpener).open(address)).toBe(true);
    expect(open).not.toHaveBeenCalled();
  });

  it("opens in the phone's own browser", () => {
    const open = vi.fn();
    usePhoneBridge({ inAppBrowser: { open } });
    TestBed.inject(OutsideAddressOpener).open('https://velmora.test/');
    expect(open).toHaveBeenCalledExactlyOnceWith('https://velmora.test/', '_system', '');
  });
});
