/*
 * Sets the lint rules in layers: general ones for all TypeScript, then Angular's and the app's own
 * for the sources, and accessibility rules for templates. The inline template processor lets the
 * template rules also reach templates written inside components.
 */
import js from '@eslint/js';
import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import typescript from 'typescript-eslint';
import { importRules } from './scripts/import-rules.js';
import { lateAnswerRule } from './scripts/late-answer-rule.js';

/**
 * The ignored folders stand in an entry of their own, so they are left out for all the others.
 * With "smart", x == null is allowed, while x == 0 is an error.
 */
export default defineConfig(
  globalIgnores(['dist/', '.angular/', 'public/', 'test-results/', 'playwright-report/']),
  {
    files: ['**/*.ts'],
    extends: [js.configs.recommended, typescript.configs.recommended],
    rules: {
      eqeqeq: ['error', 'smart'],
      'no-empty-pattern': ['error', { allowObjectPatternsAsParameters: true }],
      '@typescript-eslint/no-unused-vars': ['error', { varsIgnorePattern: '^_', args: 'none' }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    plugins: { app: { rules: { imports: importRules, 'late-answer': lateAnswerRule } } },
    processor: angular.processInlineTemplates,
    rules: {
      'app/imports': 'error',
      'app/late-answer': 'error',
      // The names by which pages bind the shared components are older than these rules.
      '@angular-eslint/no-input-rename': 'off',
      '@angular-eslint/no-output-on-prefix': 'off',
    },
  },
  {
    files: ['src/app/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
  },
);
