import { expect, test } from './support.ts';

/** The consent platform's script, which may announce at once what a visitor has accepted. */
const CONSENT_PLATFORM = `<script>
  CookieInformation = { getConsentGivenFor: (category) => category in localStorage };
  dispatchEvent(new Event('CookieInformationConsentGiven'));
</script>`;

test('statistics start when the visitor has accepted their cookies, and not before', async ({
  page,
}) => {
  await page.route('https://tags.test/**', (route) => route.fulfill({ body: 'started = true' }));
  // The app would leave for the sign-in page in the middle.
  await page.route(/\/main-[^/]+\.js/, (route) => route.abort());
  await page.route(/\/ng\/$/, async (route) => {
    const response = await route.fetch();
    const hostPage = (await response.text())
      .replace('data-tag-manager=""', 'data-tag-manager="https://tags.test/start.js"')
      .replace('data-container=""', 'data-container="SITE 1"')
      .replace('</head>', `${CONSENT_PLATFORM}</head>`);
    await route.fulfill({ response, body: hostPage });
  });
  await page.goto('/ng/');
  // The announcement has been made, but the category isn't in the storage yet.
  expect(await page.evaluate('typeof dataLayer')).toBe('undefined');

  // The storage outlasts the reload, so the same announcement now finds the category.
  await page.evaluate('localStorage.cookie_cat_statistic = true');
  await page.reload();
  await page.waitForFunction('window.started');
  // The tag manager's script stands before all others, and the space in the container's name is
  // encoded as %20.
  expect(await page.evaluate('[dataLayer, document.scripts[0].src]')).toEqual([
    [{ 'gtm.start': expect.any(Number), event: 'gtm.js' }],
    'https://tags.test/start.js?id=SITE%201',
  ]);
});
