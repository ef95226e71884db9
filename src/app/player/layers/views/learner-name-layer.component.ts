import { Component, inject, type OnInit, signal } from '@angular/core';
import { Log } from '@app/core/events/log';
import { SCORMAPIWrapperService } from '@app/course/scorm';
import { LayerFrameComponent } from '../layer-frame.component';
import { LayerView } from '../layer-view';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from '../trigger.directives';

/** Greets the learner by name. */
@Component({
  selector: 'vl-authoring-learner',
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  template: `
    <vl-layer-frame isContent vl-authoring-trigger-action vl-authoring-trigger-event>
      <span>{{ name() }}</span>
    </vl-layer-frame>
  `,
  // Authors can't choose its size. On a phone, a page's own would be too small.
  styles: `
    span {
      font-size: max(1em, min(var(--fitting-letters), 11px / var(--stage-scale, 1)));
    }
  `,
})
export class LearnerNameLayerComponent extends LayerView implements OnInit {
  private readonly api = inject(SCORMAPIWrapperService);
  private readonly log = inject(Log);

  protected readonly name = signal('');

  ngOnInit(): void {
    this.reportReady();
    void this.readName();
  }

  /** The name follows a mark in braces, such as its language. */
  private async readName(): Promise<void> {
    try {
      const answer = await this.api.doGetValue('cmi.learner_name');
      this.name.set(answer.split('}')[1] ?? '');
    } catch (error) {
      this.log.error('The name of the learner could not be read', error);
    }
  }
}
