/**
 * The two rules about imports inside the app:
 *
 * - They go downwards: features, shell, ui, core. Only core/boot, which puts the app together,
 *   stands above them all. An `import()` may go upwards: that is how the core opens a dialog
 *   without carrying it in the first download.
 * - A feature (a folder below an area) shows others its index.ts and nothing else.
 */
import { dirname, join, relative, sep } from 'node:path';

const LAYERS = ['core', 'ui', 'shell', 'features', 'core/boot'];

/**
 * Where a path below src/app stands: its layer, its feature's folder ("social/news") and the rest.
 * Nothing for a path outside of the layers.
 * @param {string} path
 * @returns {{ layer: string, feature?: string, inner?: string } | undefined}
 */
function placeOf(path) {
  const [area, folder, ...rest] = path.replace(/\.ts$/, '').split('/');
  if (!area || area === '..') return undefined;
  if (area === 'core') return { layer: folder === 'boot' ? 'core/boot' : 'core' };
  if (area === 'ui' || area === 'shell') return { layer: area };
  return { layer: 'features', feature: `${area}/${folder}`, inner: rest.join('/') };
}

/**
 * What is wrong with an import, or nothing. Both paths are relative to src/app.
 * @param {string} file
 * @param {string} target
 * @param {boolean} lazy
 */
function fault(file, target, lazy) {
  const from = placeOf(file);
  const to = placeOf(target);
  if (!from || !to || from.layer === 'core/boot') return undefined;
  if (!lazy && LAYERS.indexOf(to.layer) > LAYERS.indexOf(from.layer)) {
    return `Imports go downwards (features, shell, ui, core), and only core/boot may import from everywhere: ${from.layer} can't import from ${to.layer}.`;
  }
  if (to.feature && to.feature !== from.feature && to.inner && to.inner !== 'index') {
    return `Another feature is used through its index.ts only: import from '@app/${to.feature}'.`;
  }
  return undefined;
}

/** @type {import('eslint').Rule.RuleModule} */
export const importRules = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const app = join(context.cwd, 'src', 'app');
    const file = relative(app, context.filename).split(sep).join('/');

    /** @param {import('estree').Node | null | undefined} source @param {boolean} lazy */
    function check(source, lazy) {
      if (source?.type !== 'Literal' || typeof source.value !== 'string') return;
      let target;
      if (source.value.startsWith('@app/')) target = source.value.slice('@app/'.length);
      else if (source.value.startsWith('.')) target = join(dirname(file), source.value);
      else return;
      const message = fault(file, target.split(sep).join('/'), lazy);
      if (message) context.report({ node: source, message });
    }

    return {
      ImportDeclaration: (node) => check(node.source, false),
      ExportNamedDeclaration: (node) => check(node.source, false),
      ExportAllDeclaration: (node) => check(node.source, false),
      ImportExpression: (node) => check(node.source, true),
    };
  },
};
