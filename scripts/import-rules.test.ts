import { Linter } from 'eslint';
import { expect, test } from 'vitest';
import { importRules } from './import-rules.js';

const DOWNWARDS = /^Imports go downwards/;
const INDEX_ONLY = /index\.ts only/;

function faults(file: string, code: string): string[] {
  const linter = new Linter({ cwd: '/app' });
  const config = { plugins: { app: { rules: { imports: importRules } } } };
  return linter
    .verify(code, { ...config, rules: { 'app/imports': 'error' } }, `/app/src/app/${file}`)
    .map(({ message }) => message);
}

test.each([
  // upwards
  ['core/services/texts.js', `import '@app/ui/tile'`, DOWNWARDS],
  ['core/services/texts.js', `import '../../ui/tile'`, DOWNWARDS],
  ['ui/tile/tile.js', `export * from '@app/shell/v2/frame'`, DOWNWARDS],
  ['shell/v1/frame.js', `export { News } from '@app/social/news'`, DOWNWARDS],
  ['social/news/news.js', `import '@app/core/boot/boot'`, DOWNWARDS],
  // into another feature
  ['social/news/news.js', `import '@app/account/profile/profile.actions'`, INDEX_ONLY],
  ['social/news/news-home/news-home.js', `import '../../forum/forum.actions'`, INDEX_ONLY],
  ['core/lifecycle/password.js', `import('@app/account/profile/password-dialog')`, INDEX_ONLY],
])('%s may not hold: %s', (file, code, message) => {
  expect(faults(file, code)).toEqual([expect.stringMatching(message)]);
});

test.each([
  ['core/boot/routes.js', `import '@app/social/news/news.reducer'; import '@app/shell/v1/frame'`],
  ['core/lifecycle/password.js', `import('@app/ui/confirm-dialog')`],
  ['social/news/news.js', `import '@app/core/store/env'; import '@app/ui/tile/tile'`],
  ['social/news/news.js', `import '@app/account/profile'; import '../forum/index'`],
  ['social/news/news-home/news-home.js', `import '../news.actions'; import './news-card/card'`],
  ['../main.js', `import '@app/core/boot/boot'`],
])('%s may hold: %s', (file, code) => {
  expect(faults(file, code)).toEqual([]);
});
