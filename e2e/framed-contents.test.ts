import type { Page } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

const TRACKING = '/webservices/sequencer/tracking';

/** A package inside the launcher, and an old test that finds its interface on the app's window. */
const CONTENTS = [
  {
    item: 3201,
    frame: '#coursecontents',
    isInLauncher: true,
    place: 2,
    answer: 'Pay back to the card.',
    choice: 'card2',
  },
  { item: 3303, frame: '#velmoramain', isInLauncher: false, place: 1, answer: '40', choice: 'b2' },
];

async function tell(page: Page, operation: string, form: Record<string, string | number>) {
  return (await page.request.post(`${TRACKING}/${operation}`, { form })).text();
}

// Browsers give a closing window half a second for all that it still sends: on a busy machine, some of it may
// come too late.
test.describe.configure({ retries: 3 });

for (const { item, frame, isInLauncher, place, answer, choice } of CONTENTS) {
  async function play(page: Page) {
    await signIn(page, 'classic');
    const access = await page.request.get('/webservices/sequencer/componentaccess/1003/0/%5B%5D');
    const { id: componentaccessid } = (await access.json()) as { id: number };
    await tell(page, 'common/currentitem', { itemid: item, componentaccessid });
    await openScreen(page, 'sequencer/component/1003/0/%255B%255D');
    await page.getByRole('dialog').getByText('English').click();
    await page.getByRole('button', { name: 'Go on' }).click();

    const outer = page.frameLocator(frame);
    const content = isInLauncher ? outer.frameLocator('iframe') : outer;
    for (let i = 0; i < place; i++) await content.getByRole('button', { name: 'Next' }).click();
    await content.getByRole('radio', { name: answer }).check();
    return { componentaccessid, content };
  }

  test(`content ${item} keeps all that it tells when its window closes`, async ({
    page,
    context,
  }) => {
    const { componentaccessid } = await play(page);
    const other = await context.newPage();
    await page.close({ runBeforeUnload: true });

    // From the session's end on, the server takes nothing: what is there has come before.
    await expect(async () => {
      expect(await tell(other, 'api/commit', { componentaccessid })).toBe('false');
    }).toPass();
    await tell(other, 'api/initialize', { componentaccessid });
    const valueOf = (element: string) =>
      tell(other, 'api/getvalue', { element, componentaccessid });
    expect(await valueOf('cmi.core.lesson_location')).toBe(String(place));
    expect(await valueOf('cmi.suspend_data')).toBe(choice);
  });

  test(`the result of content ${item} counts also after a look at another device`, async ({
    page,
  }) => {
    const { componentaccessid, content } = await play(page);
    await tell(page, 'common/currentitem', { itemid: 3101, componentaccessid });
    await tell(page, 'api/finish', { componentaccessid });
    await page.evaluate('(() => { const now = Date.now; Date.now = () => now() + 10_000; })()');
    await content.getByRole('button', { name: 'Finish' }).click();
    await expect(content.getByRole('button', { name: 'Finish' })).toBeHidden();

    // The course goes on, and registers its next item.
    await expect(async () => {
      await tell(page, 'common/currentitem', { itemid: item, componentaccessid });
      await tell(page, 'api/initialize', { componentaccessid });
      const element = 'cmi.core.score.raw';
      expect(await tell(page, 'api/getvalue', { element, componentaccessid })).toBe('50');
    }).toPass();
  });
}
