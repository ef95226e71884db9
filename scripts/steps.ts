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
 * Runs the steps side by side and answers the names of those that failed. What a step prints appears
 * in one piece when it has ended, so that steps don't mix. A step on its own prints as it goes.
 */
export async function runSteps(steps: Steps): Promise<string[]> {
  const names = Object.keys(steps);
  const results = await Promise.all(
    Object.entries(steps).map(([name, command]) => runStep(name, command, names.length === 1)),
  );
  return names.filter((_, index) => !results[index]);
}

function runStep(name: string, command: string, alone: boolean): Promise<boolean> {
  const start = Date.now();
  const output = alone ? 'inherit' : 'pipe';
  const env = alone ? process.env : { ...process.env, NO_COLOR: '1' };
  const step = spawn(command, { shell: true, env, stdio: ['ignore', output, output] });
  let printed = '';
  for (const stream of [step.stdout, step.stderr]) {
    stream?.setEncoding('utf8').on('data', (text: string) => (printed += text));
  }
  return new Promise((resolve) => {
    step.on('close', (code) => {
      const seconds = ((Date.now() - start) / 1000).toFixed(1);
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
      if (printed.trim()) console.log(`\n${printed.trimEnd()}\n`);
      resolve(code === 0);
    });
  });
}
