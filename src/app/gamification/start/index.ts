export { GamificationStartScreenContainerPhoneComponent } from './start-screen-container-phone.component';
