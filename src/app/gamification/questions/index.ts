export { GamificationAnswerButtonPhoneComponent } from './answer-button-phone.component';
export { GamificationBackgroundContainerPhoneComponent } from './background-container-phone.component';
export { GamificationChoiceContainerPhoneComponent } from './choice-container-phone.component';
export { GamificationMediaContainerPhoneComponent } from './media-container-phone.component';
export { GamificationNextElementButtonPhoneComponent } from './next-element-button-phone.component';
export { GamificationQuestionPhoneComponent } from './question-phone.component';
export { GamificationRewardsContainerPhoneComponent } from './rewards-container-phone.component';
