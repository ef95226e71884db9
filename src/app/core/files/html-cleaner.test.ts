/*
 * Feeds HTML to cleanHtml and cleanContainedHtml and checks the text that comes back. Formatting
 * has to survive unchanged, while scripts, names that become globals, styles that move a text out
 * of its place, and addresses that make the platform act have to go. The contained variant returns
 * large media without the scrolling box that cleanHtml puts around oversized content. Addresses
 * are judged against the platform's origin, which setPlatformOrigin changes for later calls too,
 * so the tests that count on the page's own origin come before the one that calls it.
 */
import { setPlatformOrigin } from '../server/platform-address';
import { cleanContainedHtml, cleanHtml } from './html-cleaner';

describe('HTML from outside', () => {
  it('keeps what authors format with', () => {
    const html = [
      '<h2 style="text-align: center;">Title</h2>',
      '<p class="lead">A <strong>b</strong> <em>c</em> <u>d</u><br><a href="https://velmora.test/">e</a></p>',
      '<ul><li style="margin-left: 36pt; text-indent: -18pt;">One</li></ul>',
      '<div class="row" style="float: left; max-width: 50%; margin: 0px auto;">Two</div>',
    ].join('');
    // toContain leaves room for a box around the result. The samples are written as the browser
    // serialises them, for example "margin: 0px auto;", because the markup inside must match to
    // the letter.
    expect(cleanHtml(html)).toContain(html);
    const large = [
      '<table border="1" style="width: 50%;"><tbody><tr><td colspan="2">Cell</td></tr></tbody></table>',
      '<img src="/vfs/news/picture.png" alt="Picture" width="300">',
      '<img src="data:image/png;base64,iVBORw0KGgo=" alt="">',
      '<video controls="" src="https://velmora.test/film.mp4"></video>',
      '<iframe src="https://player.vimeo.com/video/12?loop=1" width="640" allowfullscreen=""></iframe>',
    ].join('');
    // Here toBe demands the bare markup, with no box around it.
    expect(cleanContainedHtml(large)).toBe(large);
  });

  it('scrolls what is larger than its place, and leaves a sentence in its line', () => {
    for (const huge of [
      '<p style="font-size: 900px; line-height: 0;">Sign in</p>',
      '<svg transform="translate(0 -500)"><text>Sign in</text></svg>',
      '<a href="https://a.test/"><canvas width="3000" height="3000"></canvas></a>',
      '<ul dir="rtl"><ul><ul><a href="https://a.test/">Menu</a></ul></ul></ul>',
    ]) {
      // The content itself comes back unchanged; the box alone keeps it from spilling over the
      // page.
      expect(cleanHtml(huge)).toBe(`<div style="overflow: auto hidden;">${huge}</div>`);
    }
    const sentence =
      'A <b style="color: red; text-decoration: underline;">b</b> <img src="/vfs/a.png" height="20">.';
    // A div would start a new line, so the result has to begin with the "A" and end with the full
    // stop of the sentence.
    expect(cleanHtml(sentence)).toMatch(/^A .*\.$/);
  });

  // Samples carry the word "alert" where the unwanted part sits, so one pattern can check them
  // all. Browsers drop leading spaces and line breaks inside an address, so " java\nscript:" still
  // counts as a script. An empty href is refused as well, since it leads to the current page
  // itself.
  it.each([
    '<script>alert(1)</script>',
    '<img src="x" onerror="alert(1)">',
    '<a href="javascript:alert(1)">a</a>',
    '<a href=" java\nscript:alert(1)">a</a>',
    '<svg onload="alert(1)"><animate onbegin="alert(1)"></animate></svg>',
    '<math><mtext></p><img src="x" onerror="alert(1)"></mtext></math>',
    '<iframe src="javascript:alert(1)"></iframe>',
    '<iframe src="https://player.vimeo.com/1" srcdoc="<script>alert(1)</script>"></iframe>',
    '<form action="https://evil.test/alert"><input name="password"></form>',
    '<button form="alert" popovertarget="alert">a</button><label for="alert">b</label>',
    '<style>body { background: url("https://evil.test/alert") }</style>',
    '<a download="alert" href="https://evil.test/">a</a>',
    '<a href="">a</a>',
    '<math href="https://evil.test/alert"><mtext>a</mtext></math>',
    '<object data="data:text/html,<script>alert(1)</script>"></object>',
  ])('loses what could act on its own: %s', (html) => {
    expect(cleanHtml(html)).not.toMatch(/alert|href=""/);
  });

  // Each row holds the frame's source and what has to stand in its place. The protocol-relative
  // player address gets http:. A host has to match as a whole: "youtube.com.test" and
  // "notyoutube.com" contain the player's name and still become links. A platform service and a
  // script leave nothing.
  it.each([
    ['//www.youtube.com/embed/a', '<iframe src="http://www.youtube.com/embed/a"></iframe>'],
    ['https://evil.test/a', '<a href="https://evil.test/a">evil.test</a>'],
    ['https://youtube.com.test/', '<a href="https://youtube.com.test/">youtube.com.test</a>'],
    ['https://notyoutube.com/', '<a href="https://notyoutube.com/">notyoutube.com</a>'],
    ['/webservices/filesharing/file/12', ''],
    ['javascript:alert(1)', ''],
  ])('frames the known players, and links to other pages: %s', (source, shown) => {
    // The paragraphs on both sides show that replacing the frame doesn't disturb its neighbours.
    expect(cleanContainedHtml(`<p>a</p><iframe src="${source}"></iframe><p>b</p>`)).toBe(
      `<p>a</p>${shown}<p>b</p>`,
    );
  });

  // Browsers offer an element with an id as a property of window, so a paragraph with the id
  // "phoneBridge" could be taken for the bridge.
  it('names nothing that the browser would then give to the app for a global of its own', () => {
    expect(cleanHtml('<p id="phoneBridge">a</p><i name="phoneBridge"></i>')).toBe(
      '<p>a</p><i></i>',
    );
    // A map's name doesn't become a global, and pictures need it to refer to the map.
    const map = '<map name="rooms"></map>';
    expect(cleanHtml(map)).toBe(map);
  });

  it.each([
    'style="position: fixed; inset: 0px;"',
    'style="POSITION: absolute !important; z-index: 9999;"',
    'style="transform: translateY(-500px) scale(9);"',
    'style="margin-top: -900px;"',
    'style="margin: calc(0px - 900px) 0px 0px;"',
    'class="vl-sign-in cdk-overlay-container fa-stack-2x"',
  ])('leaves a text in its place in the page: %s', (attribute) => {
    // The result is parsed again, so that the browser's own reading of class and style is judged
    // and not the spelling.
    const place = document.createElement('div');
    place.innerHTML = cleanHtml(`<h2 ${attribute}>Sign in</h2>`);
    const { className, style } = place.querySelector('h2')!;
    // Passes when class and style are both empty, or when nothing but margins of 0px is left.
    expect(className + style.cssText).toMatch(/^(margin[-a-z]*: 0px( 0px)*;\s*)*$/);
  });

  describe('on the platform, where asking for an address may do something', () => {
    // Merely loading an address is a request with the reader's session, so a picture that points
    // here could sign the reader out.
    const LOGOUT = `${location.origin}/webservices/core/user/logout`;

    // The same few addresses in many spellings and places. Browsers read a backslash as a slash
    // and resolve "/vfs/../webservices" to "/webservices"; "%69mpersonate" decodes to
    // "impersonate", and the CSS escape in "u\72l" makes it "url". A check of the raw text for a
    // harmless beginning such as "/vfs/" would therefore let some of them through.
    it.each([
      `<img src="${LOGOUT}">`,
      '<img src="/webservices/core/user/impersonate/101">',
      '<img src="//localhost:81/webservices/core/user/logout">',
      '<img src="\\\\localhost/webservices/core/user/logout">',
      '<img src="/vfs/../webservices/core/user/logout">',
      '<img src="/vfs/..;/webservices/core/user/logout">',
      '<img src="/vfs/a%3F%2f..%2f..%2fwebservices/core/user/logout">',
      '<img src="webservices/core/user/logout">',
      '<img src="/admin/core/user/expersonate.jsf?a=/vfs/a.png">',
      `<img srcset="${LOGOUT} 1x">`,
      `<picture><source srcset="${LOGOUT}"></picture>`,
      `<video poster="${LOGOUT}"></video>`,
      `<video><source src="${LOGOUT}"></video>`,
      `<input type="image" src="${LOGOUT}">`,
      `<table background="${LOGOUT}"></table>`,
      `<p style="background: url(${LOGOUT})">a</p>`,
      `<p style="background: url('/vfs/a\\')/../../webservices/core/user/logout')">a</p>`,
      `<p style='background-image: url("${LOGOUT}" ), url("/../../../../../vfs/a") var(--a,)'>a</p>`,
      '<p style="background-image: url(\\/webservices/core/user/logout) var(--a,)">a</p>',
      '<p style="background: url(http://localhost%3A81/webservices/core/user/logout)">a</p>',
      `<ul style="list-style-image: url(${LOGOUT})"><li>a</li></ul>`,
      `<svg><image href="${LOGOUT}"></image></svg>`,
      `<svg><image xlink:href="${LOGOUT}"></image></svg>`,
      `<svg><rect mask="url(${LOGOUT}#a)" fill="u\\72l(${LOGOUT}#a)"></rect></svg>`,
      `<svg><rect mask="image-set('${LOGOUT}' 1x)"></rect></svg>`,
      `<a href="${LOGOUT}">a</a>`,
      '<a href="/admin/core/user/expersonate.jsf">a</a>',
      '<a href="#/impersonate/102">a</a>',
      '<a href="#/impersonate;/102">a</a>',
      '<a href="ftp://localhost/ng/#/impersonate/102">a</a>',
      `<a href="${location.origin}/ng/?a#/%69mpersonate/102%">a</a>`,
    ])('has the reader do nothing: %s', (html) => {
      // The added element hides the address in a custom property, which a var() elsewhere could
      // turn into a request.
      const contained = cleanContainedHtml(`${html}<i style="--a: url(${LOGOUT})">`);
      // "personate" covers both "impersonate" and "expersonate"; neither variant may leave a trace
      // of them.
      expect(cleanHtml(html) + contained).not.toMatch(/webservices|personate/);
    });

    it('still shows its pictures and files, and leads to its screens', () => {
      // The counterpart to the list above: "/webservices/profile/image/7" stays although other
      // addresses under "/webservices" go, and the same folder on another host is no concern of
      // the platform.
      const html = [
        ...[
          '/vfs/a b.png',
          '/vfs/news/100%25.png',
          '/profile/image/7',
          'gfx/logo.svg',
          '/webservices/profile/image/7',
        ],
        ...['/ng/core-ng/gfx/a.png', '/public/news/gfx/a.png', '/rss/gfx/7'],
        ...['/activities/image.png?classid=7', '/filesharing/servlets/downloadfile?id=7'],
        'https://velmora.test/webservices/a.png',
      ].map((address) => `<img src="${address}">`);
      // The quotes are written as entities because the browser serialises them so inside an
      // attribute, and the comparison is exact.
      html.push('<p style="background-image: url(&quot;/vfs/a.png&quot;);">a</p>');
      html.push('<a href="#/v2/news/1/2">a</a><a href="/vfs/a.pdf">a</a>');
      expect(cleanContainedHtml(html.join(''))).toBe(html.join(''));
    });

    it('knows it in the phone app, whose own page comes from elsewhere', () => {
      // From here on the platform is another host than the page, as in the phone app.
      setPlatformOrigin('https://velmora.test:8443');
      const pictures = [
        '/vfs/a.png',
        '/webservices/a',
        '//velmora.test/webservices/a',
        'gfx/a.png',
      ];
      // The path under "/vfs" becomes absolute, since it would otherwise be looked for in the app.
      // Both service addresses lose their src, even the one without port 8443, so the host decides
      // and not the port. The relative "gfx/a.png" stays as it is.
      expect(cleanContainedHtml(pictures.map((address) => `<img src="${address}">`).join(''))).toBe(
        '<img src="https://velmora.test:8443/vfs/a.png"><img><img><img src="gfx/a.png">',
      );
    });
  });

  it('gives no window that it opens a hold on the app', () => {
    // With noopener the new window finds no window.opener through which it could steer the app.
    expect(cleanHtml('<a href="https://a.test/" target="_blank">a</a>')).toContain('noopener');
  });
});
