/** What administrators have written to welcome people. */
export interface WelcomePageContent {
  title: string;
  /** HTML. */
  body: string;
}
