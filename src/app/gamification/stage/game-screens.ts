import type { Type } from '@angular/core';
import {
  GamificationChallengeParticipantsComponent,
  GamificationChallengeParticipantsListComponent,
  GamificationChallengesContainerComponent,
} from '@app/gamification/challenges';
import {
  GamificationAnswerButtonPhoneComponent,
  GamificationBackgroundContainerPhoneComponent,
  GamificationChoiceContainerPhoneComponent,
  GamificationMediaContainerPhoneComponent,
  GamificationNextElementButtonPhoneComponent,
  GamificationQuestionPhoneComponent,
  GamificationRewardsContainerPhoneComponent,
} from '@app/gamification/questions';
import {
  GamificationCompletionMessageContainerPhoneComponent,
  GamificationFeedbackContainerPhoneComponent,
  GamificationHiscoreScreenContainerPhoneComponent,
  GamificationLevelUpContainerPhoneComponent,
  GamificationLevelWillResetContainerPhoneComponent,
  GamificationSnackbarComponent,
  GamificationStartScreenContainerPhoneComponent,
} from '@app/gamification/start';

/**
 * All screens of the quiz game, from the hindmost to the foremost. They stand on the stage together
 * from the start, hidden, and show and hide themselves as the game's events tell them to.
 */
export const GAME_SCREENS: Type<unknown>[] = [
  GamificationStartScreenContainerPhoneComponent,
  GamificationBackgroundContainerPhoneComponent,
  GamificationRewardsContainerPhoneComponent,
  GamificationQuestionPhoneComponent,
  GamificationChoiceContainerPhoneComponent,
  GamificationAnswerButtonPhoneComponent,
  GamificationNextElementButtonPhoneComponent,
  GamificationLevelUpContainerPhoneComponent,
  GamificationCompletionMessageContainerPhoneComponent,
  GamificationLevelWillResetContainerPhoneComponent,
  GamificationHiscoreScreenContainerPhoneComponent,
  GamificationMediaContainerPhoneComponent,
  GamificationChallengesContainerComponent,
  GamificationChallengeParticipantsComponent,
  GamificationChallengeParticipantsListComponent,
  GamificationFeedbackContainerPhoneComponent,
  GamificationSnackbarComponent,
];
