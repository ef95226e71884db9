/*
 * Shows a spinner and at once has the sequencer service lead on to the exit screen, passing the
 * two ids from its own address to the next one.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { Router } from '@angular/router';
import { SequencerService } from '@app/course/sequencer';
import { SpinnerComponent } from '@app/ui/spinner.component';

/** Leads from a course to the screen that closes it, which has the same spinner. */
@Component({
  imports: [SpinnerComponent],
  template: '<vl-spinner />',
  styles: `
    vl-spinner {
      margin: 200px auto 0;
    }
  `,
})
export class SequencerRedirectToCoursePageComponent implements OnInit {
  /**
   * The ids stay text, since they only become segments of the next address.
   */
  readonly classid = input.required<string>();
  readonly instanceid = input.required<string>();

  private readonly router = inject(Router);
  private readonly sequencer = inject(SequencerService);

  /**
   * Required inputs can't be read in the constructor, as the router hasn't set them yet. Reading
   * them there would throw.
   */
  ngOnInit(): void {
    const exit = ['sequencer', 'componentexit', this.classid(), this.instanceid()];
    void this.sequencer.leaveFor(this.router, exit);
  }
}
