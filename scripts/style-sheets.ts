/**
 * Finishes a build: compiles the style sheets that the app swaps while it runs (both front ends,
 * one for each skin), adds the palettes, and stamps the host page's links to the sheets with the
 * build's hash.
 */
import { createHash } from 'node:crypto';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { compile } from 'sass';
import { paletteFiles } from './palettes.ts';

const SHEETS = [
  'css/animate',
  'css/icons',
  'css/main',
  'css/main.tovekamp',
  'cssv2/mainv2',
  'cssv2/mainv2.tovekamp',
];
const dist = 'dist';

const hash = createHash('sha256');
for (const sheet of SHEETS) {
  const { css } = compile(join('src', `${sheet}.scss`), {
    style: 'compressed',
    loadPaths: ['src', 'node_modules'],
  });
  const target = join(dist, `${sheet}.css`);
  await mkdir(dirname(target), { recursive: true });
  await writeFile(target, css);
  hash.update(css);
}

for (const [name, content] of paletteFiles()) await writeFile(join(dist, name), content);

const hostPage = join(dist, 'index.html');
const html = await readFile(hostPage, 'utf8');
hash.update(html);
await writeFile(hostPage, html.replaceAll('BUILD_HASH', hash.digest('hex').slice(0, 12)));
