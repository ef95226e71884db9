/**
 * What every browser test stands on. Each test gets a demonstration server of its own, so whatever
 * it changes there is gone afterwards, and tests can run side by side.
 */
import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { test as base, devices, expect, type Page, type Request } from '@playwright/test';

export { expect };

export class DemonstrationServer {
  /** Port 0 stands for a free one, which it keeps when it is started again. */
  address = 'http://localhost:0/';
  #process: ChildProcess | undefined;
  readonly #empty: string;

  /** How it says "nothing": see the guide about `EMPTY`. */
  constructor(empty = '') {
    this.#empty = empty;
  }

  /** Resolves when the server answers. */
  async start(): Promise<void> {
    const server = spawn(process.execPath, ['server/main.ts'], {
      env: { ...process.env, PORT: new URL(this.address).port, EMPTY: this.#empty },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    this.#process = server;
    // It says where it listens once it does.
    const [greeting] = (await Promise.race([
      once(server.stdout, 'data'),
      once(server, 'exit').then(() => Promise.reject(new Error('The server did not start.'))),
    ])) as [Buffer];
    this.address = /http\S+/.exec(greeting.toString())![0];
  }

  async stop(): Promise<void> {
    const server = this.#process;
    this.#process = undefined;
    if (server?.kill()) await once(server, 'exit');
  }
}

/** The configuration runs tests that carry this tag also with the other ways to say "nothing". */
export interface ServerOptions {
  empty: string;
}

export const test = base.extend<ServerOptions & { server: DemonstrationServer }>({
  empty: [process.env['EMPTY'] ?? '', { option: true }],

  server: async ({ empty }, use) => {
    const server = new DemonstrationServer(empty);
    await server.start();
    await use(server);
    await server.stop();
  },

  baseURL: async ({ server }, use) => use(server.address),

  /** The notice about cookies would lie over the page. */
  storageState: async ({ server }, use) => {
    const localStorage = [{ name: 'COOKIEPOLICYPUBLIC', value: 'true' }];
    await use({ cookies: [], origins: [{ origin: new URL(server.address).origin, localStorage }] });
  },

  /** A test fails when a page of it threw an error that nothing caught. */
  context: async ({ context, storageState }, use) => {
    // WebKit's driver takes no storage along.
    if (typeof storageState === 'object' && storageState.origins.length) {
      await context.addInitScript(`try { localStorage['COOKIEPOLICYPUBLIC'] = true } catch {}`);
    }
    const errors: Error[] = [];
    context.on('weberror', (event) => errors.push(event.error()));
    await use(context);
    expect(errors, 'uncaught errors in the page').toEqual([]);
  },
});

/** For `test.use`: the app tells a phone by the name of its browser, and not by its narrow window. */
export const PHONE = {
  userAgent: devices['Pixel 7']!.userAgent,
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
};

/** Lets the same tests run on a phone and on a desktop. */
export function onPhoneAndDesktop(declare: (screen: 'phone' | 'desktop') => void): void {
  test.describe(() => {
    test.use(PHONE);
    declare('phone');
  });
  declare('desktop');
}

/** Signs in without the app: open a screen next. */
export async function signIn(page: Page, username: string, password = 'velmora'): Promise<void> {
  const form = { username, password };
  const answer = await page.request.post('/webservices/core/user/login', { form });
  expect(answer.ok(), `${username} signs in`).toBe(true);
}

/** Signs in through the sign-in page, and resolves when the app has started again and knows it. */
export async function signInByForm(page: Page, name: string, password = 'velmora'): Promise<void> {
  await page.goto('/ng/login.html');
  await fillInSignIn(page, name, password);
}

/** The same on a sign-in page that is open already. */
export async function fillInSignIn(page: Page, name: string, password = 'velmora'): Promise<void> {
  await page.locator('#loginusername').fill(name);
  await page.locator('#loginpassword').fill(password);
  const signedIn = page.waitForResponse(
    (response) => response.url().endsWith('/core/user/authenticated') && response.ok(),
  );
  await page.locator('#loginbutton').click();
  await signedIn;
}

/** Opens a screen by its address, as a link in a message does: with the app started anew. */
export async function openScreen(page: Page, route: string): Promise<void> {
  await page.goto('about:blank');
  await page.goto(`/ng/#/${route}`);
}

/** The app fetches what it tells of a missing network some seconds after its start. */
export async function untilNoticesAreThere(page: Page): Promise<void> {
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('may_have_worked')),
  );
  // The texts may come before the code.
  await untilIdle(page);
}

/** Resolves when the page has its answers and asks for no more, however often it was idle before. */
export async function untilIdle(page: Page): Promise<void> {
  let latest: Request | undefined;
  for (;;) {
    const requests = await page.requests();
    if (requests.at(-1) === latest) return;
    latest = requests.at(-1);
    await Promise.all(requests.map((request) => request.response()));
    // What has come may ask for more.
    await page.waitForTimeout(500);
  }
}

/** Shows one item of the course about the till, as its authors see it. */
export async function previewItem(page: Page, item: number): Promise<void> {
  await signIn(page, 'manager');
  await openScreen(page, `sequencer/component/preview/1003/${item}/1`);
}
