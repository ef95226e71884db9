import type { Area } from '../core/area.ts';

/** What managers read when they review somebody's answers. */
export const review: Area = {
  routes: [],
  texts: {
    core: {
      cantReloadPage: [
        'This page can’t be loaded again. Please open it from the list once more.',
        'Sidan kan inte läsas in igen. Öppna den från listan en gång till.',
      ],
    },
    activities: {
      approve: ['Approve', 'Godkänn'],
      reject: ['Reject', 'Underkänn'],
      close: ['Close', 'Stäng'],
    },
    assessment: {
      question: ['Question', 'Fråga'],
      answers: ['Answers', 'Svar'],
      comment: ['Comment', 'Kommentar'],
      answer: ['Answer', 'Svar'],
      missinganswer: ['There is no answer.', 'Svar saknas.'],
      approvetext: ['Do you want to approve this result?', 'Vill du godkänna resultatet?'],
      rejecttext: [
        'Do you want to reject this result? The test has to be taken again.',
        'Vill du underkänna resultatet? Provet måste göras om.',
      ],
    },
    educationplan: {
      review: ['Review', 'Granskning'],
      typename: ['Education plan', 'Utbildningsplan'],
      step: ['Step', 'Steg'],
      activity: ['Activity', 'Aktivitet'],
      result: ['Result', 'Resultat'],
      user: ['Person', 'Person'],
      approve: ['Approve', 'Godkänn'],
      reject: ['Reject', 'Underkänn'],
    },
  },
};
