import { spawn } from 'node:child_process';

/** A name for people and the command line behind it. */
export type Steps = Record<string, string>;

/** What everybody's code has to pass before it lands. `ngc` also checks the templates' types. */
export const CHECKS: Steps = {
  lint: 'eslint . --max-warnings 0 --cache --cache-strategy content --cache-location node_modules/.cache/eslint/',
  format: 'prettier . --check --log-level warn --cache',
  'types of the app': 'ngc -p tsconfig.test.json --noEmit',
  'types of the tools and server': 'tsc -p tsconfig.node.json',
};

/**
 * Runs the steps side by side and answers whether all went well. What a step prints appears in one
 * piece when it has ended, so that steps don't mix.
 */
export async function runSteps(steps: Steps): Promise<boolean> {
  const results = await Promise.all(Object.entries(steps).map(runStep));
  return results.every(Boolean);
}

function runStep([name, command]: [string, string]): Promise<boolean> {
  const start = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding('utf8').on('data', (text: string) => (output += text));
    }
    child.on('close', (code) => {
      const seconds = ((Date.now() - start) / 1000).toFixed(1);
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
      if (output.trim()) console.log(`\n${output.trimEnd()}\n`);
      resolve(code === 0);
    });
  });
}
