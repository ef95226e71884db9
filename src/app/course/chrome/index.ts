export {
  CloseCourseButtonComponent,
  CloseCourseButtonV2Component,
  HorizontalTocSkinComponent,
  InlinePopupLayoverComponent,
  PrerequisitesControllerComponent,
} from './chrome.components';
export { type CourseMessageHandlers, listenToCourseMessages } from './course-messages';
export { CoursePlaybackHelperService } from './course-playback-helper.service';
export { SequencerHorizontalTOCSkinService } from './sequencer-horizontal-toc-skin.service';
