export type { RoutingMessage } from '@app/core/events/course-events';
export { CourseMovesService } from './course-moves.service';
export type { CoursePlayer } from './course-player';
export { CourseScreenService } from './course-screen.service';
export type * from './course-skins';
export { CourseTroubleService } from './course-trouble.service';
export * from './sequence';
export { SequencerSkinService } from './sequencer-skin.service';
export { SequencerService } from './sequencer.service';
