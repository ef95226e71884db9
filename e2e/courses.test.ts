/*
 * Checks that a course keeps its place and its data when it is left, taken over by another window,
 * cut off from the server or given up while it loads. Most steps go through the same path: open
 * the address of the course, answer the dialog that names the page to go on with, and wait for
 * that page. The last two tests step in between the browser and the server with page.route, which
 * has to be set up before the course is opened.
 */
import type { Page } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

/** A short course, which both people have begun. */
const COURSE = 'sequencer/component/1002/0/%255B%255D';
const [FIRST, SECOND, THIRD] = [
  'How fires begin',
  'What puts out what',
  'Getting everybody out',
] as const;

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const shows = (page: Page, title: string) =>
  expect(page.locator('#coursecontents').getByText(title)).toBeVisible({ timeout: 60_000 });

/**
 * The title is checked twice: in the dialog, which shows what was saved, and in the contents,
 * which show where 'Go on' really leads.
 */
async function resume(page: Page, title: string): Promise<void> {
  await openScreen(page, COURSE);
  await expect(page.getByRole('dialog')).toContainText(title);
  await press(page, 'Go on');
  await shows(page, title);
}

test('a course goes on where the learner was, however they left it', async ({ page }) => {
  // It starts the app four times.
  test.slow();
  await signIn(page, 'learner');
  await openScreen(page, 'v2/activities');
  // The demonstration data leaves the learner on the second page; the third is reached here, and
  // the next resume has to find it.
  await resume(page, SECOND);
  await press(page, 'Next');
  await shows(page, THIRD);
  await page.goBack();

  await resume(page, THIRD);
  // Another window takes the course, which is saved and closed in this one first.
  const other = await page.context().newPage();
  // The same context means the same session, so this is the same person in a second window.
  await resume(other, THIRD);
  await expect(page.getByRole('dialog')).toContainText('another window');
  await expect(page.locator('#coursecontents')).toHaveCount(0);
});

test('a course survives the loss of every kind of request', async ({ page }) => {
  // Each loss is a dialog to answer.
  test.slow();
  await signIn(page, 'classic');
  // Holds each kind of request that has failed once. Digits are cut out of the path, so
  // componentaccess/1002/0 and componentaccess/1003/0 count as one kind. The first of a kind is
  // aborted and later ones go through, so repeating a request is enough to get on.
  const lost: string[] = [];
  await page.route(/webservices\/(sequencer|authoring)/, async (route) => {
    const kind = new URL(route.request().url()).pathname.replace(/\d+/g, '');
    if (lost.includes(kind)) return route.continue();
    lost.push(kind);
    return route.abort();
  });
  // Any step may meet a dialog, and the next loss may put its own in that one's place meanwhile.
  const goOn = page
    .getByRole('dialog')
    .getByRole('button', { name: /^(Try again|Keep trying|OK)$/ })
    .first();
  // Repeats the step for up to a minute and answers a waiting dialog before each attempt. A click
  // that fails because the dialog has just been replaced is ignored, as the next round looks
  // again.
  const despiteLosses = (step: () => Promise<unknown>) =>
    expect(async () => {
      if (await goOn.isVisible()) await goOn.click({ timeout: 2_000 }).catch(() => undefined);
      await step();
    }).toPass({ timeout: 60_000 });
  const press = (name: string) =>
    despiteLosses(async () => {
      // The trial click checks that the button can be pressed without pressing it. If a dialog
      // covers it, this fails within a second and the next round deals with the dialog.
      const button = page.getByRole('button', { name, exact: true });
      // A press that was only slow would be repeated, and leave a page out.
      await button.click({ timeout: 1_000, trial: true });
      await button.click({ timeout: 10_000 });
    });
  const contents = page.locator('#coursecontents');
  const shows = (title: string) =>
    despiteLosses(() => expect(contents.getByText(title)).toBeVisible({ timeout: 1_000 }));

  await openScreen(page, COURSE);
  await press('Start from the beginning');
  await shows(FIRST);
  await press('Next');
  await shows(SECOND);
  await press('Menu');
  await press('Close course');
  await despiteLosses(() => expect(contents).toHaveCount(0, { timeout: 1_000 }));
  // Proves that the requests were really lost, and first in this order. It polls, as the last one
  // may still be under way when the contents are gone.
  await expect.poll(() => lost.join()).toMatch(/currentitem.*initialize.*terminate.*exiturl/);
});

test('a course that was given up on a slow line does not take the place of the next one', async ({
  page,
}) => {
  await signIn(page, 'learner');
  // The promise runs its function at once, so answer is set before anything can call it; the
  // compiler can't see that, hence the exclamation mark.
  let answer!: () => void;
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/sequencer\/componentaccess\/1003\//, async (route) => {
    await isAnswered;
    await route.continue().catch(() => undefined);
  });
  await openScreen(page, 'v2/activities/readmore/SEQUENCER/1003/-1');
  const start = page.getByRole('button', { name: 'Start', exact: true });
  await start.click();
  // The spinner shows that the course is still waiting for its access, so going back really leaves
  // it halfway.
  await expect(page.locator('vl-sequencer vl-spinner')).toBeVisible();
  await page.goBack();

  const registrations: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/currentitem')) registrations.push(request.postData() ?? '');
  });
  await openScreen(page, COURSE);
  await expect(page.getByRole('dialog')).toContainText(SECOND);
  // The first course gets its access now, while the second one is asking where to go on: the worst
  // time for a late answer.
  answer();
  await press(page, 'Go on');
  await shows(page, SECOND);
  await press(page, 'Next');
  await shows(page, THIRD);
  // Each registration names the access it is for. If the abandoned course still registered, there
  // would be two; none at all fails as well.
  const accesses = new Set(
    registrations.map((one) => new URLSearchParams(one).get('componentaccessid')),
  );
  expect(accesses.size).toBe(1);
});
