import { Service, signal, type Type } from '@angular/core';

/**
 * The frame of front end 2. The sign-in page does without it: it arrives together with the first
 * screen that it frames.
 */
@Service()
export class FrontEnd2Frame {
  readonly component = signal<Type<unknown> | undefined>(undefined);

  async load(): Promise<true> {
    const { FrontendV2Component } = await import('@app/shell/v2/frontend-v2.component');
    this.component.set(FrontendV2Component);
    return true;
  }
}
