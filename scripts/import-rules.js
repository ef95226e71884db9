/**
 * The rules about imports inside the app:
 *
 * - They go downwards: boot, features, shell, ui, core, and inside the core in the order below. An
 *   `import()` may go upwards: that is how the core opens a dialog without carrying it in the first
 *   download.
 * - A feature (a folder below an area) shows others its index.ts and its files of actions, and
 *   nothing else. Files of actions take only types from the app's code.
 * - Apart from actions and types, features don't need each other in circles.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';

const CORE = [
  'bridge',
  'events',
  'device',
  'server',
  'navigation',
  'texts',
  'files',
  'animation',
  'view',
  'session',
  'requests',
  'lifecycle',
].map((subject) => `core/${subject}`);
const LAYERS = [...CORE, 'ui', 'shell', 'features', 'boot'];

/**
 * Where a path below src/app stands: its layer, its feature's folder ("social/news") and the rest.
 * Nothing for a path outside of the layers.
 * @param {string} path
 * @returns {{ layer: string, feature?: string, inner?: string } | undefined}
 */
function placeOf(path) {
  const [area, folder, ...rest] = path.replace(/\.ts$/, '').split('/');
  if (!area || area === '..') return undefined;
  if (area === 'core') return { layer: `core/${folder}` };
  if (area === 'ui' || area === 'shell' || area === 'boot') return { layer: area };
  return { layer: 'features', feature: `${area}/${folder}`, inner: rest.join('/') };
}

/** @param {string} path */
const isActions = (path) => /\.actions(\.ts)?$/.test(path);

/**
 * What is wrong with an import, or nothing. Both paths are relative to src/app.
 * @param {string} file
 * @param {string} target
 * @param {{ isLazy: boolean, isType: boolean, needs: (from: string, to: string) => boolean }} kind
 */
function fault(file, target, { isLazy, isType, needs }) {
  const from = placeOf(file);
  const to = placeOf(target);
  if (!from || !to) return undefined;
  if (isActions(file) && !isType) return 'Files of actions import only types from the app.';
  if (from.layer === 'boot') return undefined;
  if (!isLazy && LAYERS.indexOf(to.layer) > LAYERS.indexOf(from.layer)) {
    return `Imports go downwards (${LAYERS.toReversed().join(', ')}): ${from.layer} can't import from ${to.layer}.`;
  }
  if (!to.feature || to.feature === from.feature || isActions(target)) return undefined;
  if (to.inner && to.inner !== 'index') {
    return `Another feature is used through its index.ts or its actions only: import from '@app/${to.feature}'.`;
  }
  if (from.feature && !isLazy && !isType && needs(to.feature, from.feature)) {
    return `Features don't need each other in circles: ${to.feature} needs ${from.feature} already.`;
  }
  return undefined;
}

/**
 * The path below src/app that an import of the app's own code leads to.
 * @param {string} file
 * @param {string} address
 */
function targetOf(file, address) {
  if (address.startsWith('@app/')) return address.slice('@app/'.length);
  return address.startsWith('.') ? join(dirname(file), address).split(sep).join('/') : undefined;
}

const STATIC_IMPORT = /^(?:import|export)\s(?!type\s)([^;']*)'([^']+)'/gm;
const ONLY_TYPES = /^\{(\s*type\s[^,}]+,?)+\s*\}\s*from\s*$/;

/**
 * Which features each feature imports code from, read once in each run.
 * @param {string} app
 * @returns {Map<string, Set<string>>}
 */
function readNeeds(app) {
  /** @type {Map<string, Set<string>>} */
  const needs = new Map();
  const files = readdirSync(app, { recursive: true, encoding: 'utf8' });
  for (const path of files.filter((one) => /(?<!\.test)\.ts$/.test(one))) {
    const file = path.split(sep).join('/');
    const feature = placeOf(file)?.feature;
    if (!feature) continue;
    const needed = needs.get(feature) ?? new Set();
    needs.set(feature, needed);
    for (const [, names = '', address = ''] of readFileSync(join(app, path), 'utf8').matchAll(
      STATIC_IMPORT,
    )) {
      const target = targetOf(file, address);
      const other = target && !isActions(target) && placeOf(target)?.feature;
      if (other && other !== feature && !ONLY_TYPES.test(names)) needed.add(other);
    }
  }
  return needs;
}

/** @type {Map<string, Map<string, Set<string>>>} */
const needsOfApps = new Map();

/**
 * Whether a feature needs another one, be it by way of others.
 * @param {string} app
 * @param {string} from
 * @param {string} to
 */
function doesNeed(app, from, to) {
  const needs = needsOfApps.get(app) ?? readNeeds(app);
  needsOfApps.set(app, needs);
  const reached = new Set([from]);
  for (const feature of reached) for (const next of needs.get(feature) ?? []) reached.add(next);
  return reached.has(to);
}

/** @type {import('eslint').Rule.RuleModule} */
export const importRules = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const app = join(context.cwd, 'src', 'app');
    const file = relative(app, context.filename).split(sep).join('/');
    /** @param {string} from @param {string} to */
    const needs = (from, to) => !/\.test\.ts$/.test(file) && doesNeed(app, from, to);

    /**
     * @param {import('estree').Node | null | undefined} source
     * @param {{ isLazy?: boolean, isType?: boolean }} kind
     */
    function check(source, { isLazy = false, isType = false }) {
      if (source?.type !== 'Literal' || typeof source.value !== 'string') return;
      const target = targetOf(file, source.value);
      const message = target && fault(file, target, { isLazy, isType, needs });
      if (message) context.report({ node: source, message });
    }

    /** @param {any} node The parser for TypeScript marks what is only a type. */
    const hasOnlyTypes = ({ importKind, exportKind, specifiers = [] }) =>
      importKind === 'type' ||
      exportKind === 'type' ||
      (specifiers.length > 0 &&
        specifiers.every(
          (/** @type {any} */ one) => one.importKind === 'type' || one.exportKind === 'type',
        ));

    return {
      ImportDeclaration: (node) => check(node.source, { isType: hasOnlyTypes(node) }),
      ExportNamedDeclaration: (node) => check(node.source, { isType: hasOnlyTypes(node) }),
      ExportAllDeclaration: (node) => check(node.source, { isType: hasOnlyTypes(node) }),
      ImportExpression: (node) => check(node.source, { isLazy: true }),
    };
  },
};
