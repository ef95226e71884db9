/*
 * Turns a layer of an assessment into the component that belongs to its type. The type is looked
 * up in a table, and the component found there is created inside the layer's frame, with the layer
 * as its input. The keys of the same table are exported as the types for which views are
 * registered, so one entry makes a type both known and drawn. Whether a layer is displayed can
 * also depend on the player's grouping.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, input, type Type } from '@angular/core';
import { AssessmentPlayerService } from '@app/assessment/run';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  LayerFrameComponent,
} from '@app/player/layers';
import { ContentPlaybackLayerTypeEnum as LayerType, type LayerRecord } from '@app/player/page-data';
import { AssessmentDragndropResetButtonComponent } from './buttons/dragndrop-reset-button.component';
import { AssessmentNextButtonComponent } from './buttons/next-button.component';
import { AssessmentPrevButtonComponent } from './buttons/prev-button.component';
import { AssessmentStatusButtonComponent } from './buttons/status-button.component';
import { AssessmentCommentComponent } from './comment/comment.component';
import { AssessmentStdLayoutComponent } from './layouts/std-layout.component';
import { AssessmentQuestionChoicesComponent } from './question/question-choices.component';
import { AssessmentTextChoicesComponent } from './question/text-choices.component';
import { AssessmentStatusComponent } from './status.component';
import {
  AssessmentDragndropDescriptionComponent,
  AssessmentDragndropTitleComponent,
  AssessmentHotspotTitleComponent,
  AssessmentPosttextComponent,
  AssessmentPretextComponent,
  AssessmentTextComponent,
} from './texts/element-texts.components';
import {
  AssessmentGroupInfoComponent,
  AssessmentGroupQuestionNumberComponent,
} from './texts/group-lines.components';
import { AssessmentQuestionNumberComponent } from './texts/question-number.component';
import { AssessmentTimerComponent } from './texts/timer.component';

/** What the layers of assessments show. Each reports its layer ready. */
const CONTENTS: Record<number, Type<unknown>> = {
  [LayerType.TYPE_ASSESSMENT_STD_LAYOUT]: AssessmentStdLayoutComponent,
  [LayerType.TYPE_ASSESSMENT_PREV_BTN]: AssessmentPrevButtonComponent,
  [LayerType.TYPE_ASSESSMENT_NEXT_BTN]: AssessmentNextButtonComponent,
  [LayerType.TYPE_ASSESSMENT_TEXT_LAYER]: AssessmentTextComponent,
  [LayerType.TYPE_ASSESSMENT_POSTTEXT_LAYER]: AssessmentPosttextComponent,
  [LayerType.TYPE_ASSESSMENT_COMMENT_LAYER]: AssessmentCommentComponent,
  [LayerType.TYPE_ASSESSMENT_QUESTION_CHOICES_LAYER]: AssessmentQuestionChoicesComponent,
  [LayerType.TYPE_ASSESSMENT_QUESTION_TEXT_ANSWER_LAYER]: AssessmentTextChoicesComponent,
  [LayerType.TYPE_ASSESSMENT_PRETEXT_LAYER]: AssessmentPretextComponent,
  [LayerType.TYPE_ASSESSMENT_TIMER_LAYER]: AssessmentTimerComponent,
  [LayerType.TYPE_ASSESSMENT_DRAGNDROP_RESET_BTN]: AssessmentDragndropResetButtonComponent,
  [LayerType.TYPE_ASSESSMENT_DRAGNDROP_TITLE_LAYER]: AssessmentDragndropTitleComponent,
  [LayerType.TYPE_ASSESSMENT_DRAGNDROP_DESCRIPTION_LAYER]: AssessmentDragndropDescriptionComponent,
  [LayerType.TYPE_ASSESSMENT_STATUS_LAYER]: AssessmentStatusComponent,
  [LayerType.TYPE_ASSESSMENT_STATUS_BTN]: AssessmentStatusButtonComponent,
  [LayerType.TYPE_ASSESSMENT_HOTSPOT_TITLE_LAYER]: AssessmentHotspotTitleComponent,
  [LayerType.TYPE_ASSESSMENT_QUESTION_NUMBER]: AssessmentQuestionNumberComponent,
  [LayerType.TYPE_ASSESSMENT_GROUP_INFO_LAYER]: AssessmentGroupInfoComponent,
  [LayerType.TYPE_ASSESSMENT_GROUP_QUESTION_NUMBER_LAYER]: AssessmentGroupQuestionNumberComponent,
};

/**
 * These types have entries in the table like the others. Without grouping they are hidden by
 * `display` alone, so their contents are still created and can report their layers ready; taking
 * them out of the table would end that.
 */
const GROUP_LINES: number[] = [
  LayerType.TYPE_ASSESSMENT_GROUP_INFO_LAYER,
  LayerType.TYPE_ASSESSMENT_GROUP_QUESTION_NUMBER_LAYER,
];

/** A layer of an assessment. The page's triggers show and hide it like any other. */
@Component({
  selector: 'vl-assessment-layer',
  imports: [
    AuthoringTriggerActionDirective,
    AuthoringTriggerEventDirective,
    LayerFrameComponent,
    NgComponentOutlet,
  ],
  template: `
    <vl-layer-frame
      isContent
      vl-authoring-trigger-action
      vl-authoring-trigger-event
      [style.display]="isShown() ? 'block' : 'none'"
    >
      <ng-container *ngComponentOutlet="content(); inputs: { layer: layer() }" />
    </vl-layer-frame>
  `,
})
export class AssessmentLayerComponent {
  /**
   * Handed on under this very name, so a component in the table needs an input called `layer`.
   */
  readonly layer = input.required<LayerRecord>();
  /**
   * Asked once, when the layer is created; a later change of the setting doesn't reach this
   * instance.
   */
  private readonly hasGroups = inject(AssessmentPlayerService).isEnableGroupingInPlayer();

  /**
   * With null, for a type that has no entry, the outlet creates nothing and the frame stays empty.
   * A new layer of the same type keeps the component and just updates its input, while another
   * type replaces the component.
   */
  protected readonly content = computed(() => CONTENTS[this.layer().type] ?? null);
  /**
   * Without groups, a timer layer is shown and a group info layer isn't; with groups, both are.
   */
  protected readonly isShown = computed(
    () => this.hasGroups || !GROUP_LINES.includes(this.layer().type),
  );
}

/**
 * Object keys are strings even where they were written as numbers, so they are turned back. The
 * layer views take these types as the keys of their own map.
 */
export const assessmentLayerTypes = Object.keys(CONTENTS).map(Number);
