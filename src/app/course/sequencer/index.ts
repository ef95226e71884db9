export type * from './course-skins';
export { SequencerSkinService } from './sequencer-skin.service';
