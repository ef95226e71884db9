/*
 * Holds the wordings a learner meets around a test: the question before handing in, the notices
 * while answers are sent or reviewed, and the page with the result. Each entry is a pair, English
 * first and Swedish second, and nothing but that position tells the languages apart. It is plain
 * data, grouped under the one key assessment.
 */
import type { Texts } from '../../core/texts.ts';

/**
 * Some wordings lean on another: "After that" in assessmentCannotChangeAfterHandIn only makes
 * sense behind assessmentAboutToHandIn, and the two notices about answers in review differ just by
 * "latest", so reword them together.
 */
export const assessmentTexts: Texts = {
  assessment: {
    assessmentAboutToHandIn: ['You are about to hand in.', 'Du är på väg att lämna in.'],
    assessmentCannotChangeAfterHandIn: [
      'After that, you can’t change your answers.',
      'Efter det kan du inte ändra dina svar.',
    ],
    assessmentDoYouWishToHandIn: ['Do you want to hand in now?', 'Vill du lämna in nu?'],
    pleasewait: ['Please wait', 'Vänta lite'],
    thismaytakeawhile: ['Your answers are being handed in.', 'Dina svar lämnas in.'],
    noMoreAttempts: [
      'You have taken this test as often as you may.',
      'Du har gjort provet så många gånger som du får.',
    ],
    assessmentInReview: [
      'Your latest answers are being reviewed.',
      'Dina senaste svar granskas just nu.',
    ],
    assessmentYouWIllBeDirectedToNextPage: [
      'The course goes on with the next page.',
      'Kursen fortsätter med nästa sida.',
    ],
    assessmentLastResultWillBeDisplayed: [
      'You will see your latest result.',
      'Du får se ditt senaste resultat.',
    ],
    assessmentTimeLimitReachedHeadline: ['Time is up', 'Tiden är ute'],
    assessmentTimeLimitReached: [
      'What you have answered will be handed in.',
      'Det som du har svarat lämnas in.',
    ],
    assessmentPlayerResultPageResultFor: ['Result for', 'Resultat för'],
    diplomaYourScore: ['Your score:', 'Ditt resultat:'],
    diplomaPassingScore: ['Score to pass:', 'För godkänt:'],
    timeSpent: ['Time spent', 'Använd tid'],
    diplomaPassed: ['You have passed!', 'Du är godkänd!'],
    diplomaFailed: ['You have not passed this time', 'Du blev inte godkänd den här gången'],
    proceed: ['Go on', 'Fortsätt'],
    correct: ['correct', 'rätt'],
    ungrouped: ['Other questions', 'Övriga frågor'],
    your_answers_are_being_reviewed: [
      'Your answers are being reviewed.',
      'Dina svar granskas just nu.',
    ],
  },
};
