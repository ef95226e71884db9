/**
 * Installs what this machine lacks: the npm packages and, when called with "browser", the Chromium
 * of the browser tests. It runs before anything else is installed, so it needs only Node 18 and npm.
 */
import { execSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { findChromium } from './chromium.mjs';

/** @param {string} command */
const run = (command) => {
  execSync(command, {
    stdio: 'inherit',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
};

/** @param {string} path @returns {Record<string, { version?: string, optional?: boolean }>} */
const packagesIn = (path) => JSON.parse(readFileSync(path, 'utf8')).packages;

/** Whether each package is there in the version that the lock file names. */
function packagesAreCurrent() {
  if (!existsSync('node_modules/.package-lock.json')) return false;
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(([path, { version, optional }]) => {
    const found = installed[path];
    return !path || (found ? found.version === version : optional);
  });
}

function installPackages() {
  console.log('Installing the npm packages ...');
  // The tools ask for a newer Node than npm may run on. They get it: it's one of the packages.
  const options = '--include=dev --no-audit --no-fund --loglevel=error';
  if (existsSync('node_modules')) run(`npm install --no-save ${options}`);
  else run(`npm ci ${options}`);
}

function installChromium() {
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium for the browser tests ...');
    run('apt-get update >/dev/null');
    run('apt-get install -y --no-install-recommends chromium fonts-liberation >/dev/null');
  }
  if (!findChromium()) {
    console.error(
      'The browser tests need Chromium or Chrome. Install it so that "chromium" or "google-chrome" ' +
        'is on the PATH, or set CHROMIUM_PATH to its program file.',
    );
    process.exit(1);
  }
}

if (!packagesAreCurrent()) installPackages();
if (process.argv.includes('browser') && !findChromium()) installChromium();
