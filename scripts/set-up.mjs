/**
 * Installs what this machine lacks: the npm packages and, when called with "browser", the Chromium
 * of the browser tests. With "server", it first looks whether the port is free. It runs before anything
 * else is installed, so it needs only Node 18 and npm.
 */
import { execSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { findChromium } from './chromium.mjs';

/** @param {string} command */
const run = (command) => {
  execSync(command, {
    stdio: 'inherit',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
};

/** @param {string} path @returns {any} */
function readJson(path) {
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : undefined;
}

/** Whether each package is there in the version that the lock file names. */
function packagesAreCurrent() {
  const { '': _app, ...packages } = readJson('package-lock.json').packages;
  return Object.entries(packages).every(([folder, { version, optional }]) => {
    const installed = readJson(`${folder}/package.json`);
    return installed ? installed.version === version : optional;
  });
}

/** The server itself would say so only after the whole build. */
async function checkPort() {
  const port = Number(process.env['PORT'] ?? 8080);
  const server = createServer().listen(port, '127.0.0.1');
  try {
    await once(server, 'listening');
    server.close();
  } catch (error) {
    if (/** @type {NodeJS.ErrnoException} */ (error).code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is taken. Set PORT to another one, for example PORT=${port + 1}.`);
    process.exit(1);
  }
}

function installPackages() {
  console.log('Installing the npm packages ...');
  const install = 'npm install --no-save --include=dev --no-audit --no-fund --loglevel=error';
  run(install);
  // npm skips some tools' binaries when the Node it runs on is too old for them. By now a newer one
  // is there, as one of the packages, and first on the PATH: with it npm adds the rest.
  if (parseInt(process.versions.node) < 22) run(install);
}

function installChromium() {
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium for the browser tests ...');
    run('apt-get update >/dev/null');
    run(
      'apt-get install -y --no-install-recommends chromium-headless-shell fonts-liberation >/dev/null',
    );
  }
  if (!findChromium()) {
    console.error(
      'The browser tests need Chromium or Chrome. Install it so that "chromium" or "google-chrome" ' +
        'is on the PATH, or set CHROMIUM_PATH to its program file.',
    );
    process.exit(1);
  }
}

if (process.argv.includes('server')) await checkPort();
if (!packagesAreCurrent()) installPackages();
if (process.argv.includes('browser') && !findChromium()) installChromium();
