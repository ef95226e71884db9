/** What a page's triggers ask of an assessment before they move to another question. */
export abstract class QuestionPlayer {
  abstract isReady(): boolean;
  abstract canNavigateToPreviousElement(): boolean;
}
