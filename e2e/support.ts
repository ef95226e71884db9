/**
 * What every browser test stands on. Each test gets a demonstration server of its own, so whatever
 * it changes there is gone afterwards, and tests can run side by side.
 */
import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { createServer, type AddressInfo } from 'node:net';
import { test as base, expect, type Page } from '@playwright/test';

export { expect };

export class DemonstrationServer {
  readonly #port: number;
  #process: ChildProcess | undefined;

  constructor(port: number) {
    this.#port = port;
  }

  get address(): string {
    return `http://localhost:${this.#port}/`;
  }

  /** Resolves when the server answers. */
  async start(): Promise<void> {
    const server = spawn(process.execPath, ['server/main.ts'], {
      env: { ...process.env, PORT: String(this.#port) },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    this.#process = server;
    // It says where it listens once it does.
    await Promise.race([
      once(server.stdout, 'data'),
      once(server, 'exit').then(() => Promise.reject(new Error('The server did not start.'))),
    ]);
  }

  async stop(): Promise<void> {
    const server = this.#process;
    this.#process = undefined;
    if (server?.kill()) await once(server, 'exit');
  }
}

async function freePort(): Promise<number> {
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address() as AddressInfo;
  probe.close();
  await once(probe, 'close');
  return port;
}

export const test = base.extend<{ server: DemonstrationServer }>({
  server: async ({}, use) => {
    const server = new DemonstrationServer(await freePort());
    await server.start();
    await use(server);
    await server.stop();
  },

  baseURL: async ({ server }, use) => use(server.address),

  /** A test fails when a page of it threw an error that nothing caught. */
  context: async ({ context }, use) => {
    const errors: Error[] = [];
    context.on('weberror', (event) => errors.push(event.error()));
    await use(context);
    expect(errors, 'uncaught errors in the page').toEqual([]);
  },
});

/** Signs in through the sign-in page, and resolves when the app has started again and knows it. */
export async function signIn(page: Page, name: string, password = 'velmora'): Promise<void> {
  await page.goto('/ng/login.html');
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
