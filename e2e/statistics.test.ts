import { readFile } from 'node:fs/promises';
import { expect, test } from '@playwright/test';

test('statistics start when the visitor accepts their cookies, and not before', async ({
  page,
}) => {
  const loader = await readFile('public/statistics.js', 'utf8');
  await page.route('https://tags.test/**', (route) => route.fulfill({ body: 'started = true' }));
  await page.setContent(`
    <script data-tag-manager="https://tags.test/start.js" data-container="SITE 1">${loader}</script>
    <script>
      accepted = [];
      CookieInformation = { getConsentGivenFor: (category) => accepted.includes(category) };
      announce = () => dispatchEvent(new Event('CookieInformationConsentGiven'));
      announce();
    </script>`);
  expect(await page.evaluate('[typeof dataLayer, document.scripts.length]')).toEqual([
    'undefined',
    2,
  ]);

  await page.evaluate(`accepted.push('cookie_cat_statistic'); announce()`);
  await page.waitForFunction('window.started');
  expect(await page.evaluate('[dataLayer, document.scripts[0].src]')).toEqual([
    [{ 'gtm.start': expect.any(Number), event: 'gtm.js' }],
    'https://tags.test/start.js?id=SITE%201',
  ]);
});
