export * from './game-action';
export * from './game-data';
export { GameStage } from './game-stage';
export { GamificationAudioService } from './gamification-audio.service';
export { GamificationDataService } from './gamification-data.service';
export { GamificationDispatchService } from './gamification-dispatch.service';
export { GamificationService } from './gamification.service';
export { anyUpTo, StageMoves } from './stage-moves';
export { takeFocus } from './take-focus';
