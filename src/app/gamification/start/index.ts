export { GamificationCompletionMessageContainerPhoneComponent } from './completion-message-container-phone.component';
export { GamificationFeedbackContainerPhoneComponent } from './feedback-container-phone.component';
export { GamificationHiscoreScreenContainerPhoneComponent } from './hiscore-screen-container-phone.component';
export { GamificationLevelUpContainerPhoneComponent } from './level-up-container-phone.component';
export { GamificationLevelWillResetContainerPhoneComponent } from './level-will-reset-container-phone.component';
export { GamificationSnackbarComponent } from './snackbar.component';
export { GamificationStartScreenContainerPhoneComponent } from './start-screen-container-phone.component';
