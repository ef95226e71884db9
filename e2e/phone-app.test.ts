/*
 * Plays the phone app in a browser: requests to its fixed address are sent on to the test's
 * server, and an object on `window` takes the place of the plugins. Each test opens the app that
 * way, signs in by the form, and cuts the network or presses Android's back button. When the app
 * is left, the page writes a line to the console, which the test waits for.
 */
import type { Page } from '@playwright/test';
import { type DemonstrationServer, expect, PHONE, test } from './support.ts';

/** Where the phone app looks for its server. */
const PLATFORM = 'http://localhost:8080/';
const LEFT = 'The app was left';

test.use(PHONE);

/** Stands in for the plugins that the phone app gives to its page. */
function playPhone(left: string): void {
  // The script runs again after a reload, and then starts with an empty map.
  const secrets = new Map<string, string>();
  const phoneBridge = {
    app: { leave: () => console.log(left) },
    secureStorage: {
      get: async (key: string) => secrets.get(key) ?? null,
      set: async (key: string, value: string) => void secrets.set(key, value),
      remove: async (key: string) => void secrets.delete(key),
    },
    screenOrientation: { setOrientation: async () => undefined },
  };
  Object.assign(window, { phoneBridge });
}

async function openApp(page: Page, { address }: DemonstrationServer): Promise<void> {
  // Set up before the first visit, or that one would go to the fixed address itself. The trailing
  // slash is part of what is replaced, so `address` has to end in one, too.
  await page.route(`${PLATFORM}**`, (route) =>
    route.continue({ url: route.request().url().replace(PLATFORM, address) }),
  );
  // The function is sent to the page as text and can't see this file's constants, so the message
  // goes along as an argument.
  await page.addInitScript(playPhone, LEFT);
  await page.goto(`${PLATFORM}ng/`);
}

async function signIn(page: Page, name: string): Promise<void> {
  await page.getByRole('textbox', { name: 'User name' }).fill(name);
  await page.getByRole('textbox', { name: 'Password' }).fill('velmora');
  await page.getByRole('button', { name: 'Sign in' }).click();
}

/**
 * Cordova announces the button through an event of this name on `document`, which can be sent
 * without a phone.
 */
const pressBack = (page: Page) =>
  page.evaluate(() => void document.dispatchEvent(new Event('backbutton')));

/** The files of the app are on the phone. */
const NEEDS_NETWORK = /webservices|core-ng|tokenlogin/;

test('the app starts without a network, says so, and goes on by itself', async ({
  page,
  server,
}) => {
  await openApp(page, server);
  await signIn(page, 'learner');
  const home = page.getByRole('heading', { name: 'Good start' });
  await expect(home).toBeVisible();
  // The route added last is asked first, so this one wins over that of `openApp`; taking it away
  // below gives the requests back to it.
  await page.route(NEEDS_NETWORK, (route) => route.abort('internetdisconnected'));
  await page.reload();
  await expect(page.getByText('The server has not answered yet.')).toBeVisible();

  await page.unroute(NEEDS_NETWORK);
  await expect(home).toBeVisible();
});

test("Android's back button leads from a file and a course to the home screen, and out of the app", async ({
  page,
  server,
}) => {
  // The document is much to draw for a busy machine.
  test.slow();
  await openApp(page, server);
  await signIn(page, 'learner');
  const home = page.getByRole('heading', { name: 'Good start' });
  await expect(home).toBeVisible();

  await page.getByRole('link', { name: 'Files' }).click();
  await page.getByRole('button', { name: 'Safety When something happens' }).click();
  await page.getByRole('button', { name: 'First aid, on a card' }).click();
  await expect(page.locator('.textLayer').getByText('Call 112.')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('heading', { name: 'Safety' })).toBeVisible();
  await page.getByRole('button', { name: 'Menu' }).click();
  const menu = page.getByRole('dialog', { name: 'Menu' });
  await expect(menu).toBeVisible();
  // An open menu takes the press for itself; only the next one leaves the folder.
  await pressBack(page);
  await expect(menu).toBeHidden();
  await pressBack(page);
  await expect(page.getByRole('heading', { name: 'Files', exact: true })).toBeVisible();
  await pressBack(page);
  await expect(home).toBeVisible();

  await page.getByRole('link', { name: 'The till, step by step' }).first().click();
  // The home screen has such a button, too.
  await expect(home).toBeHidden();
  await page.getByRole('button', { name: 'Start', exact: true }).click();
  await page.getByRole('button', { name: 'English' }).click();
  await expect(page.getByText('Welcome to the till')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('heading', { name: 'The till, step by step' })).toBeVisible();
  await pressBack(page);
  await expect(home).toBeVisible();

  // Listened for before the press, since the message could otherwise pass unheard.
  const isLeft = page.waitForEvent('console', (message) => message.text() === LEFT);
  await pressBack(page);
  await isLeft;
});

test("Android's back button takes one step back before the sign-in, too", async ({
  page,
  server,
}) => {
  await openApp(page, server);
  const dialog = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Help' }).click();
  await expect(dialog).toBeVisible();
  await pressBack(page);
  await expect(dialog).toBeHidden();

  await signIn(page, 'twofactor');
  await expect(page.getByLabel('Confirmation key')).toBeVisible();
  await pressBack(page);
  // The step back returns to the form with its entries, not to an empty one.
  await expect(page.getByRole('textbox', { name: 'Password' })).toHaveValue('velmora');

  await page.getByRole('link', { name: 'Register' }).click();
  await page.getByRole('button', { name: 'United Kingdom' }).click();
  await page.getByLabel('First name').fill('Bo');
  await page.getByRole('button', { name: 'I accept the terms of use' }).click();
  await expect(dialog).toBeVisible();
  await pressBack(page);
  await expect(dialog).toBeHidden();
  await pressBack(page);
  // With something typed, the press asks instead of leaving, and this answer must keep the form as
  // it was.
  await dialog.getByRole('button', { name: 'Stay' }).click();
  await expect(page.getByLabel('First name')).toHaveValue('Bo');
});
