/**
 * Finishes a build: compiles the style sheets that the app swaps while it runs (both front ends,
 * one for each skin), adds the palettes, stamps the host page's links to the sheets with the build's
 * hash, and lets browsers fetch the first screens early.
 */
import { createHash } from 'node:crypto';
import { glob, mkdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { compile } from 'sass';
import { prepareEarlyCode } from './early-code.ts';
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

/** The theme's variables that the components in use read. It has some for every component there is. */
const themeVariables = new Set<string>();
for await (const file of glob(join(dist, '*.js'))) {
  for (const [name] of (await readFile(file, 'utf8')).matchAll(/mat-sys-[\w-]+/g)) {
    themeVariables.add(name);
  }
}

const hash = createHash('sha256');
for (const sheet of SHEETS) {
  const compiled = compile(join('src', `${sheet}.scss`), {
    style: 'compressed',
    loadPaths: ['src', 'node_modules'],
  });
  const css = compiled.css.replace(/--(mat-sys-[\w-]+):[^;}]+;?/g, (declaration, name: string) =>
    themeVariables.has(name) ? declaration : '',
  );
  const target = join(dist, `${sheet}.css`);
  await mkdir(dirname(target), { recursive: true });
  await writeFile(target, css);
  hash.update(css);
}

for (const [name, content] of paletteFiles()) await writeFile(join(dist, name), content);

const hostPage = join(dist, 'index.html');
const html = (await readFile(hostPage, 'utf8')).replace(
  '</body>',
  `${await prepareEarlyCode()}</body>`,
);
hash.update(html);
await writeFile(hostPage, html.replaceAll('BUILD_HASH', hash.digest('hex').slice(0, 12)));
