export { GamificationChallengeParticipantsComponent } from './challenge-participants.component';
export { GamificationChallengesContainerComponent } from './challenges-container.component';
export { GamificationChallengeParticipantsListComponent } from './participants-list.component';
