/*
 * Compares the keys that the areas define with those quoted in the app's sources, and fails with a
 * list of the unknown ones.
 */
import { glob, readFile } from 'node:fs/promises';
import { expect, it } from 'vitest';
import { areas } from './areas.ts';

it('knows each text that the app names: a mistyped key would be read by the user', async () => {
  const known = new Set(
    areas.flatMap(({ texts = {} }) =>
      Object.entries(texts).flatMap(([plugin, table]) =>
        Object.keys(table).map((key) => `${plugin}::${key}`),
      ),
    ),
  );
  const named: string[] = [];
  for await (const file of glob('src/app/**/*.{html,ts}', { exclude: ['**/*.test.ts'] })) {
    const code = await readFile(file, 'utf8');
    named.push(...Array.from(code.matchAll(/['"`](\w+::[\w.]+)['"`]/g), ([, key]) => key!));
  }
  // Shows that the search found anything at all; with no files matched, the next check would pass
  // on an empty list.
  expect(named).toContain('core::back');
  expect(named.filter((key) => !known.has(key))).toEqual([]);
});
