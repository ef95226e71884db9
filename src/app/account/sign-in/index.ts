export { FadingCardComponent, type CardState } from './fading-card.component';
export { MessageRowComponent } from './message-row.component';
export { injectScreenTexts, patiently, withoutPlaceholders, type Texts } from './screen-texts';
export { postSecurityCheck } from './security-check';
