/*
 * Passes messages on to the browser's console behind one shared switch, so that callers needn't
 * check the mode themselves.
 */
import { isDevMode, Service } from '@angular/core';

/**
 * The one way to write diagnostics. It writes only in development mode, and never throws.
 * @public
 */
@Service()
export class Log {
  /**
   * Read once, when the service is created. `typeof` comes first because it doesn't throw where no
   * console exists.
   */
  readonly enabled = typeof console !== 'undefined' && isDevMode();

  /**
   * Callers' arguments are evaluated even when nothing is written, so costly ones are worth a
   * check of `enabled`.
   */
  log(message: unknown, ...values: unknown[]): void {
    if (this.enabled) console.log(message, ...values);
  }

  info(message: unknown, ...values: unknown[]): void {
    if (this.enabled) console.info(message, ...values);
  }

  warn(message: unknown, ...values: unknown[]): void {
    if (this.enabled) console.warn(message, ...values);
  }

  error(message: unknown, ...values: unknown[]): void {
    if (this.enabled) console.error(message, ...values);
  }

  trace(): void {
    if (this.enabled) console.trace();
  }

  time(label: string): void {
    if (this.enabled) console.time(label);
  }

  /**
   * Needs the same label as the `time` call that started the timer.
   */
  timeEnd(label: string): void {
    if (this.enabled) console.timeEnd(label);
  }

  table(value: unknown): void {
    if (this.enabled) console.table(value);
  }

  assert(condition: boolean, message: string, ...values: unknown[]): void {
    if (this.enabled) console.assert(condition, message, values);
  }
}
