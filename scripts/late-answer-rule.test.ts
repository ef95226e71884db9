/*
 * Puts each method body into a small class, lints it with the rule and compares the number of
 * reports. The code is only parsed and never run, so names such as `load` or `router` need no
 * definition.
 */
import { Linter } from 'eslint';
import typescript from 'typescript-eslint';
import { expect, test } from 'vitest';
import { lateAnswerRule } from './late-answer-rule.js';

/**
 * The rule knows turns and signals by the function that made the field, hence the two fields here.
 * A syntax error would count as a report as well, so every snippet has to parse.
 */
function faults(method: string, decorator = '@Service()'): number {
  const code = `${decorator} class One {
    private readonly nextCourse = injectTurns();
    private readonly course = signal(0);
    async start() { ${method} }
  }`;
  return new Linter().verify(code, {
    languageOptions: { parser: typescript.parser as Linter.Parser },
    plugins: { app: { rules: { 'late-answer': lateAnswerRule } } },
    rules: { 'app/late-answer': 'error' },
  }).length;
}

// In the branch that waits, one path is late and the other isn't, and one late path is enough to
// report the write after it. A comparison that returns clears all that follows, while one around a
// write clears only its own branch: in the last row `this.id = 1` is free and `this.id = 2`
// counts.
test.each([
  ['a field of a service', 'this.id = await load();', 1],
  ['its signal', 'const id = await load(); this.course.set(id);', 1],
  ['a way elsewhere', 'await load(); void this.router.navigate([]);', 1],
  ['also in a function within', 'await load(); setTimeout(() => this.history.goBack());', 1],
  ['behind a branch that waits', 'if (this.id) { await load(); } this.id = 1;', 1],
  ['before anybody waits', 'this.id = 1; await load();', 0],
  ['flags that are taken back', 'try { await load(); } finally { this.isBusy = false; }', 0],
  ['a turn', 'const current = this.nextCourse(); this.id = await current(load());', 0],
  ['a turn at once', 'this.id = await this.nextCourse()(load());', 0],
  ['another function', 'const current = (x) => x; this.id = await current(load());', 1],
  ['a comparison', 'const id = await load(); if (id !== this.wanted) return; this.id = id;', 0],
  ['no comparison of wishes', "const id = await load(); if (id !== '') this.id = id;", 1],
  ['only where it compares', 'await load(); if (user === this.user) this.id = 1; this.id = 2;', 1],
])('late answers: %s', (_, method, count) => {
  expect(faults(method)).toBe(count);
});

// An argument in the decorator means that this is no service of the whole app, so both late writes
// are free and only the navigation counts.
test('a component may write its own fields, but lead nobody elsewhere', () => {
  const method = 'this.id = await load(); this.course.set(2); this.router.navigateByUrl("/");';
  expect(faults(method, '@Component({})')).toBe(1);
});
