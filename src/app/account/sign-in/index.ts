export {
  injectScreenTexts,
  withoutPlaceholders,
  type ScreenTexts,
  type Texts,
} from './screen-texts';
export { postSecurityCheck } from './security-check';
