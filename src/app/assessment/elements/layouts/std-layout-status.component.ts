import { Component } from '@angular/core';
import { ElementPart } from '../element-part';
import { AssessmentStatusComponent } from '../status.component';
import {
  AssessmentPosttextComponent,
  AssessmentPretextComponent,
} from '../texts/element-texts.components';
import { AssessmentGroupInfoComponent } from '../texts/group-lines.components';
import { ElementLayout } from './element-layout';

/** The overview of all answers, with its texts. */
@Component({
  selector: 'vl-assessment-std-layout-status',
  imports: [
    AssessmentGroupInfoComponent,
    AssessmentPosttextComponent,
    AssessmentPretextComponent,
    AssessmentStatusComponent,
  ],
  providers: [{ provide: ElementPart, useExisting: AssessmentStdLayoutStatusComponent }],
  template: `
    <vl-assessment-group-info #part />
    <vl-assessment-pretext #part />
    <vl-assessment-status #part />
    <vl-assessment-posttext #part />
  `,
  host: { class: 'vl-assessment-fills-layer' },
})
export class AssessmentStdLayoutStatusComponent extends ElementLayout {}
