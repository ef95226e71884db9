import { Component, effect, inject, input, signal } from '@angular/core';
import { AppService } from '@app/core/session/app.service';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';

/** Leads to the user's front page, wherever the server has it. */
@Component({
  imports: [FailedListComponent, SpinnerComponent],
  template: `
    @if (hasFailed()) {
      <vl-failed-list (retry)="lead()" />
    } @else {
      <vl-spinner />
    }
  `,
})
export class FrontInitComponent {
  /** Another one each time that somebody comes here, even from this very screen. */
  readonly arrival = input.required<symbol>();

  protected readonly hasFailed = signal(false);

  private readonly app = inject(AppService);

  constructor() {
    effect(() => {
      this.arrival();
      void this.lead();
    });
  }

  protected async lead(): Promise<void> {
    this.hasFailed.set(false);
    this.hasFailed.set(!(await this.app.navigateToFront()));
  }
}
