import type { Page } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

const TILL = 'The till, step by step';

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).click({ timeout: 30_000 });

async function launch(page: Page, username: string): Promise<void> {
  await openScreen(page, username === 'learner' ? 'v2/activities' : 'mycourses');
  if (username === 'learner') {
    await page.getByRole('link', { name: TILL }).first().click();
  } else {
    await page.getByRole('heading', { name: TILL }).getByRole('button').click();
  }
  await page
    .getByRole('button', { name: /^(start|continue|go on)/i })
    .first()
    .click();
  await page.getByRole('dialog').getByText('English').click();
}

/** The app tells phones and tablets by what their browsers call themselves. */
const mobile = (device: string) =>
  `Mozilla/5.0 (${device}; CPU OS 17_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.0 Mobile/15E148 Safari/604.1`;

for (const { screen, username, ...device } of [
  {
    screen: 'phone',
    username: 'classic',
    viewport: { width: 390, height: 844 },
    userAgent: mobile('iPhone'),
  },
  {
    screen: 'tablet',
    username: 'learner',
    viewport: { width: 820, height: 1180 },
    userAgent: mobile('iPad'),
  },
  { screen: 'desktop', username: 'learner', viewport: { width: 1280, height: 800 } },
]) {
  test.describe(() => {
    test.use(device);
    test(`on a ${screen}, a course leads from the activities through every kind of item`, async ({
      page,
    }) => {
      test.setTimeout(240_000);
      await page.addInitScript(
        "if (location.protocol !== 'about:') localStorage.COOKIEPOLICYPUBLIC = 'true'",
      );
      await signIn(page, username);
      const contents = page.locator('#coursecontents');
      const shows = (title: string) =>
        expect(contents.getByText(title).first()).toBeVisible({ timeout: 30_000 });
      // Contents run in a frame of their launcher. On a desktop, surveys and old tests need none.
      const outer = page.frameLocator('iframe');
      const lesson = outer.frameLocator('iframe');
      const old = screen === 'desktop' ? outer : lesson;

      const controls = page.locator('vl-playback-controller');
      const control = (name: string) =>
        controls.getByRole('button', { name, exact: true }).click({ timeout: 30_000 });
      const choose = async (title: string) => {
        await control('Menu');
        await controls.locator('.vl-course-navigation-menu-item', { hasText: title }).click();
      };

      await launch(page, username);
      // Only this person has been here before.
      if (username === 'classic') await press(page, 'Start from the beginning');
      await shows('Welcome to the till');
      await control('Next');
      await shows('A sale from start to end');
      await control('Previous');
      await shows('Welcome to the till');
      await choose('What is where');
      await shows('What is where');

      await control('Next');
      await lesson.getByRole('button', { name: 'Next' }).click({ timeout: 30_000 });
      await expect(lesson.getByText('Three steps')).toBeVisible();
      await page.goBack();
      await launch(page, username);
      await press(page, 'Go on');
      await expect(lesson.getByText('Three steps')).toBeVisible({ timeout: 30_000 });
      await lesson.getByRole('button', { name: 'Next' }).click();
      await lesson.getByLabel('Pay back to the card.').check();
      await lesson.getByLabel('The member’s number').check();
      await lesson.getByRole('button', { name: 'Finish' }).click();

      await expect(lesson.getByText('A voucher is money')).toBeVisible({ timeout: 30_000 });
      await lesson.getByRole('button', { name: 'Next' }).click();
      await lesson.getByLabel('The customer, in any way').check();
      await lesson.getByRole('button', { name: 'Finish' }).click();
      await old.getByLabel('Very useful').check({ timeout: 30_000 });
      await old.getByRole('button', { name: 'Finish' }).click();

      const element = (name: string) =>
        contents.getByRole('button', { name, exact: true }).click({ timeout: 30_000 });
      // Another dialog may show while the answers are handed in.
      const closeFeedback = () =>
        page.getByRole('dialog', { name: 'Well done!' }).getByRole('button').click();
      await contents.getByLabel('36').check({ timeout: 30_000 });
      await element('Check answer');
      await closeFeedback();
      for (const card of ['The date', 'The price', 'The tax']) {
        await page.getByRole('checkbox', { name: card }).click();
      }
      await element('Check answer');
      await closeFeedback();
      await page.getByRole('textbox', { name: 'Write your answer' }).fill('float');
      await element('Check answer');
      await closeFeedback();
      await expect(contents).toContainText('You have passed!', { timeout: 30_000 });
      await element('Go on');

      await old.getByLabel('17').check({ timeout: 30_000 });
      await old.getByRole('button', { name: 'Next' }).click();
      await old.getByLabel('40').check();
      await old.getByRole('button', { name: 'Finish' }).click();

      await contents.getByLabel('Ask for another way').check({ timeout: 30_000 });
      await element('Next');
      await contents.getByLabel('In the morning').check();
      await contents.getByLabel('In the evening').check();
      await element('Next');
      await page.getByRole('textbox', { name: 'Write your answer' }).fill('12');
      await element('Next');
      await expect(contents).toContainText('gets loud');
      await page.getByRole('textbox', { name: 'Write your answer' }).fill('I am sorry.');
      await element('Next');
      await contents.locator('#layer_303').click();
      await element('Next');
      await contents.locator('#layer_411').hover();
      for (const [thing, place] of [
        [411, 401],
        [412, 402],
        [413, 401],
      ]) {
        // What already lies there is no obstacle.
        await contents
          .locator(`#layer_${thing}`)
          .dragTo(contents.locator(`#layer_${place}`), { force: true });
      }
      await element('Next');
      await expect(contents).toContainText('Look through your answers');
      await element('Hand in');
      await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();

      await expect(contents).toContainText('6 / 6', { timeout: 30_000 });
      await expect(contents).toContainText('You have passed!');
      await element('Go on');
      await expect(page.locator('iframe#diplomacontents, #diplomacontents canvas')).toBeVisible({
        timeout: 30_000,
      });
      await control('Menu');
      await controls.getByRole('button', { name: 'Close course' }).click();
      await expect(
        page.getByText(username === 'learner' ? 'Passed' : 'Status: Passed'),
      ).toBeVisible({
        timeout: 30_000,
      });
    });
  });
}
