import type { Page } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

const TRACKING = '/webservices/sequencer/tracking';

/** A package inside the launcher, and an old test that finds its interface on the app's window. */
const CONTENTS = [
  { item: 3201, frame: '#coursecontents', isInLauncher: true },
  { item: 3303, frame: '#velmoramain', isInLauncher: false },
];

async function tell(page: Page, operation: string, form: Record<string, string | number>) {
  return (await page.request.post(`${TRACKING}/${operation}`, { form })).text();
}

for (const { item, frame, isInLauncher } of CONTENTS) {
  test(`content ${item} keeps its place when its window closes`, async ({ page, context }) => {
    await page.addInitScript(
      "if (location.protocol !== 'about:') localStorage.COOKIEPOLICYPUBLIC = 'true'",
    );
    await signIn(page, 'classic');
    const access = await page.request.get('/webservices/sequencer/componentaccess/1003/0/%5B%5D');
    const { id: componentaccessid } = (await access.json()) as { id: number };
    await tell(page, 'common/currentitem', { itemid: item, componentaccessid });
    await openScreen(page, 'sequencer/component/1003/0/%255B%255D');
    await page.getByRole('dialog').getByText('English').click();
    await page.getByRole('button', { name: 'Go on' }).click();

    const outer = page.frameLocator(frame);
    const content = isInLauncher ? outer.frameLocator('iframe') : outer;
    await content.getByRole('button', { name: 'Next' }).click();
    await expect(content.getByText(/^2 \//)).toBeVisible();
    const other = await context.newPage();
    await page.close({ runBeforeUnload: true });

    await expect(async () => {
      await tell(other, 'api/initialize', { componentaccessid });
      const place = { element: 'cmi.core.lesson_location', componentaccessid };
      expect(await tell(other, 'api/getvalue', place)).toBe('1');
    }).toPass();
  });
}
