export * from './assessment-data';
export { AssessmentAnswersService, type ElementAnswer } from './assessment-answers.service';
export * from './assessment-errors';
export {
  AssessmentCommentMimeTypeToMatIconMapping,
  AssessmentPlayerCommentService,
} from './assessment-player-comment.service';
export { AssessmentPlayerDragndropService } from './assessment-player-dragndrop.service';
export { AssessmentPlayerHelperService } from './assessment-player-helper.service';
export { AssessmentPlayerHotspotService } from './assessment-player-hotspot.service';
export { AssessmentPlayerQuestionService } from './assessment-player-question.service';
export { AssessmentPlayerResultService, isPassed } from './assessment-player-result.service';
export { AssessmentPlayerStatusService } from './assessment-player-status.service';
export { AssessmentPlayerService } from './assessment-player.service';
export { AssessmentService } from './assessment.service';
export { readCommentAnswer } from './comment-answer';
export { CourseDirectionDirective } from './course-direction';
export { CourseTextPipe } from './course-text.pipe';
export { designerPage } from './designer-page';
export type * from './element-data';
export type * from './element-host';
export type * from './review-data';
export { unfinishedHandIns } from './unfinished-hand-ins';
