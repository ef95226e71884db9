/*
 * Drives SafePipe through a real template and reads the attributes that end up in the DOM, so HTML
 * cleaning, the address check and the rewriting to the platform's origin are tested together. A
 * test sets the signals of the view, waits until it is stable and then looks at its elements. The
 * last test calls the pipe directly, because its types don't allow the kind that is passed.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { setPlatformOrigin } from '../server/platform-address';
import { SafePipe } from './safe.pipe';

@Component({
  imports: [SafePipe],
  template: `
    <div [innerHTML]="html() | safe: 'html'"></div>
    <a [href]="address() | safe: 'url'">a</a>
    <iframe title="Player" [src]="address() | safe: 'resourceUrl'"></iframe>
  `,
})
class ViewComponent {
  readonly html = signal(
    '<p style="font-weight: bold;">Text</p><img src="gfx/a.png" onerror="alert(1)">',
  );
  readonly address = signal('');
}

describe('the safe pipe', () => {
  it('inserts HTML with its styles and without its scripts', async () => {
    const view = TestBed.createComponent(ViewComponent);
    await view.whenStable();
    const { innerHTML } = (view.nativeElement as HTMLElement).querySelector('div')!;
    // After the src, anything but an opening parenthesis may follow, so attributes that the
    // cleaner adds would pass while a surviving alert(1) fails.
    expect(innerHTML).toMatch(
      /^<p style="font-weight: bold;">Text<\/p><img src="gfx\/a.png"[^(]*>$/,
    );
  });

  // The refused rows are written so that a plain comparison of the beginning would miss them. URL
  // parsing drops the leading control character and the line break, puts the scheme in lower case
  // and reads %2e%2e as "..", so the last row leads to /webservices/core/user/logout.
  it.each([
    ['https://player.vimeo.com/video/1', true],
    ['/ng/sequencer-ng/player.html?id=1', true],
    ['blob:https://velmora.test/1', true],
    ['data:image/png;base64,AAAA', true],
    ['javascript:alert(1)', false],
    [' \u0001java\nscript:alert(1)', false],
    ['VBScript:alert(1)', false],
    ['data:text/html,<script>alert(1)</script>', false],
    ['/vfs/%2e%2e/webservices/core/user/logout', false],
  ])('opens no address that runs a script or acts as the user: %s', async (address, isOpened) => {
    const view = TestBed.createComponent(ViewComponent);
    view.componentInstance.address.set(address);
    await view.whenStable();
    const page = view.nativeElement as HTMLElement;
    const expected = isOpened ? address : 'about:blank';
    expect(page.querySelector('iframe')?.getAttribute('src')).toBe(expected);
    expect(page.querySelector('a')?.getAttribute('href')).toBe(expected);
  });

  it("finds the server's files also where the app comes from the phone's own package", async () => {
    setPlatformOrigin('https://velmora.test');
    const view = TestBed.createComponent(ViewComponent);
    view.componentInstance.html.set('<img src="/vfs/a.png"><img src="gfx/b.png">');
    view.componentInstance.address.set('/vfs/c.pdf');
    await view.whenStable();
    const page = view.nativeElement as HTMLElement;
    const sources = [...page.querySelectorAll('img')].map((image) => image.getAttribute('src'));
    // Only the path that begins with a slash gets the platform's origin; the relative gfx/b.png
    // belongs to the app itself and stays.
    expect(sources).toEqual(['https://velmora.test/vfs/a.png', 'gfx/b.png']);
    expect(page.querySelector('a')?.getAttribute('href')).toBe('https://velmora.test/vfs/c.pdf');
  });

  it('refuses a kind that it does not know', () => {
    // The pipe injects the sanitizer while it is constructed, so a bare "new" needs an injection
    // context.
    const pipe = TestBed.runInInjectionContext(() => new SafePipe());
    expect(() => pipe.transform('a', 'text' as 'html')).toThrow(
      'Unable to bypass security for invalid type: text',
    );
  });
});
