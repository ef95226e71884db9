export { injectCourseExit } from './course-exit';
export { listenToCourseMessages } from './course-messages';
export { type CourseOrientation, injectCourseOrientation } from './course-orientation';
export { CoursePlaybackHelperService } from './course-playback-helper.service';
export { HorizontalTocSkinComponent } from './horizontal-toc-skin.component';
export { InlinePopupLayoverComponent } from './inline-popup-layover.component';
export { PrerequisitesControllerComponent } from './prerequisites-controller.component';
export { SequencerHorizontalTOCSkinService } from './sequencer-horizontal-toc-skin.service';
