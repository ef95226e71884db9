import { ErrorHandler } from '@angular/core';

/** An answer has come when nobody wanted it any more. That's no failure. */
export class Overtaken extends Error {
  override readonly name = 'Overtaken';
}

/** Leaves out of the console what was only overtaken. */
export class FailureHandler extends ErrorHandler {
  override handleError(error: unknown): void {
    if (!(error instanceof Overtaken)) super.handleError(error);
  }
}
