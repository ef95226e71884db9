import { Component, inject, input, type OnInit } from '@angular/core';
import { AssessmentContentType, AssessmentPlayerService } from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { type LayerRecord, reportReady } from '@app/player/page-data';
import { AssessmentStdLayoutCommentComponent } from './std-layout-comment.component';
import { AssessmentStdLayoutQuestionComponent } from './std-layout-question.component';
import { AssessmentStdLayoutStatusComponent } from './std-layout-status.component';

const { TYPE_COMMENT, TYPE_QUESTION, TYPE_STATUS } = AssessmentContentType;

/** The whole current element in one layer. Exercises have no such layout. */
@Component({
  selector: 'vl-assessment-std-layout',
  imports: [
    AssessmentStdLayoutCommentComponent,
    AssessmentStdLayoutQuestionComponent,
    AssessmentStdLayoutStatusComponent,
  ],
  template: `
    @switch (type) {
      @case (types.TYPE_QUESTION) {
        <vl-assessment-std-layout-question [layer]="layer()" />
      }
      @case (types.TYPE_COMMENT) {
        <vl-assessment-std-layout-comment [layer]="layer()" />
      }
      @case (types.TYPE_STATUS) {
        <vl-assessment-std-layout-status [layer]="layer()" />
      }
    }
  `,
  host: { class: 'vl-assessment-fills-layer' },
})
export class AssessmentStdLayoutComponent implements OnInit {
  private readonly eventBus = inject(EventsService);

  readonly layer = input.required<LayerRecord>();
  protected readonly types = AssessmentContentType;
  protected readonly type =
    inject(AssessmentPlayerService).getCurrentAssessmentElement()?.contenttype;

  ngOnInit(): void {
    const isShown = ([TYPE_COMMENT, TYPE_QUESTION, TYPE_STATUS] as unknown[]).includes(this.type);
    if (!isShown) reportReady(this.eventBus, this.layer());
  }
}
