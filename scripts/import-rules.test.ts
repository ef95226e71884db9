/*
 * Lints one-line snippets as if they stood at a given path of an app, and compares the rule's
 * messages with what each row expects. The snippets exist only as strings, but the rule reads from
 * disk which features need each other, so a small app is written to a temporary folder first. One
 * table holds imports that must give exactly one message, the other those that must give none.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { Linter } from 'eslint';
import typescript from 'typescript-eslint';
import { expect, test } from 'vitest';
import { importRules } from './import-rules.js';

/**
 * Each pattern fits only one of the rule's messages, so a row also fails when its import is
 * reported for another reason.
 */
const DOWNWARDS = /^Imports go downwards/;
const INDEX_ONLY = /index\.ts or its actions only/;
const ONLY_TYPES = /only types/;
const CIRCLE = /in circles/;

/** An app in which the news need the forum. */
const cwd = mkdtempSync(join(tmpdir(), 'import-rules-'));
// These files must exist before the first lint, because the rule reads an app's needs once and
// keeps them. The forum's import is of a type only and adds no need, so the single edge is news to
// forum.
for (const [path, code] of Object.entries({
  'social/news/news.ts': `import { Forum } from '@app/social/forum';`,
  'social/forum/forum.ts': `import type { News } from '../news';`,
})) {
  const file = join(cwd, 'src/app', path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, code);
}

/**
 * The rule derives the app's folder from `cwd` and the layer from `filename`, so both must point
 * into the temporary folder.
 */
function faults(file: string, code: string): string[] {
  const linter = new Linter({ cwd });
  const config = {
    files: ['**/*.ts'],
    languageOptions: { parser: typescript.parser as Linter.Parser },
    plugins: { app: { rules: { imports: importRules } } },
    rules: { 'app/imports': 'error' as const },
  };
  return linter
    .verify(code, config, { filename: join(cwd, 'src/app', file) })
    .map(({ message }) => message);
}

// For example, `../session/login` in `core/texts` leads to `core/session`, at index 9 of the
// layers against 5 for texts, so it goes upwards. An `import()` may do that, yet it still has to
// use the other feature's index. In the last row `News` is imported as code beside a type, which
// closes the circle.
test.each([
  // upwards
  ['core/texts/texts.ts', `import '@app/ui/tile'`, DOWNWARDS],
  ['core/texts/texts.ts', `import '../session/login'`, DOWNWARDS],
  ['ui/tile/tile.ts', `export * from '@app/shell/v2/frame'`, DOWNWARDS],
  ['shell/v1/frame.ts', `export { News } from '@app/social/news'`, DOWNWARDS],
  ['social/news/news.ts', `import '@app/boot/boot'`, DOWNWARDS],
  // into another feature
  ['social/news/news.ts', `import '@app/account/profile/profile.effects'`, INDEX_ONLY],
  ['social/news/news-home/news-home.ts', `import '../../forum/forum.effects'`, INDEX_ONLY],
  ['core/lifecycle/password.ts', `import('@app/account/profile/password-dialog')`, INDEX_ONLY],
  ['social/news/news.actions.ts', `import { News } from './news'`, ONLY_TYPES],
  // around
  ['social/forum/forum.ts', `import { News, type Tag } from '@app/social/news'`, CIRCLE],
])('%s may not hold: %s', (file, code, message) => {
  expect(faults(file, code)).toEqual([expect.stringMatching(message)]);
});

test.each([
  ['boot/routes.ts', `import '@app/social/news/news.reducer'; import '@app/shell/v1/frame'`],
  ['core/lifecycle/password.ts', `import('@app/ui/confirm-dialog'); import '../session/login'`],
  ['social/news/news.ts', `import '@app/core/session/env'; import '@app/ui/tile/tile'`],
  ['social/news/news.ts', `import '@app/account/profile'; import '../forum/index'`],
  ['social/news/news-home/news-home.ts', `import '../news.actions'; import './news-card/card'`],
  ['social/news/news.actions.ts', `import type { News } from './news'`],
  ['social/forum/forum.ts', `import type { News } from '../news'; import '../news/news.actions'`],
  ['../main.ts', `import '@app/boot/boot'`],
])('%s may hold: %s', (file, code) => {
  // A snippet that doesn't parse would give a message too, so an empty list also shows that the
  // code was read.
  expect(faults(file, code)).toEqual([]);
});
