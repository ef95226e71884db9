export { ChangeLanguageInNavBarComponent } from './change-language-in-navbar/change-language-in-navbar.component';
export { LegacyProfileService } from './legacy-profile.service';
export type * from './profile';
