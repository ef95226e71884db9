import { daysFromToday } from '../company/days.ts';
import { QUIZ } from '../course/quiz.ts';
import type { Game } from './game.ts';

/** Little time, and few lives. */
export const shopQuiz: Game = {
  id: 72,
  item: QUIZ.shop,
  session: { id: 702, end: daysFromToday(3, '23:59') },
  title: ['Shop quiz', 'Butiksquiz'],
  description: [
    '<p>It is Saturday, and the queue reaches the door. You have <b>15 seconds</b> for each question.</p>',
    '<p>Det är lördag, och kön når dörren. Du har <b>15 sekunder</b> för varje fråga.</p>',
  ],
  picture: 'quiz-shop',
  feedback: {
    positive: ['The customer smiles.', 'Kunden ler.'],
    negative: ['The customer frowns.', 'Kunden rynkar pannan.'],
    noanswer: ['The customer has left.', 'Kunden har gått.'],
  },
  timeLimit: 15,
  levels: [
    { title: ['New at the till', 'Ny i kassan'], max: 2, lives: 2 },
    { title: ['Calm on a Saturday', 'Lugn en lördag'], max: 6, lives: 1 },
  ],
  questions: [
    {
      question: [
        'Somebody comes in while you unpack. What comes first?',
        'Någon kommer in medan du packar upp. Vad gör du först?',
      ],
      right: ['Look up and say hello', 'Tittar upp och hälsar'],
      wrong: [
        ['Finish the box', 'Packar klart lådan'],
        ['Wait for a question', 'Väntar på en fråga'],
      ],
      picture: 'welcome',
    },
    {
      question: [
        'A pair costs 49, and you get 60. How much do you give back?',
        'Ett par kostar 49, och du får 60. Hur mycket ger du tillbaka?',
      ],
      right: ['11', '11'],
      wrong: [
        ['9', '9'],
        ['19', '19'],
        ['21', '21'],
      ],
      picture: 'till',
    },
    {
      question: [
        'What are boots for 80 less a quarter?',
        'Vad kostar kängor för 80 minus en fjärdedel?',
      ],
      right: ['60', '60'],
      wrong: [
        ['55', '55'],
        ['20', '20'],
        ['64', '64'],
      ],
      picture: 'winter',
    },
    {
      question: ['Where do the heavy boxes go?', 'Var ställer du de tunga lådorna?'],
      right: ['Between knees and shoulders', 'Mellan knän och axlar'],
      wrong: [
        ['On the highest shelf', 'På den översta hyllan'],
        ['On the floor', 'På golvet'],
        ['Before the emergency exit', 'Framför nödutgången'],
      ],
      picture: 'lifting',
    },
    {
      question: ['Wet leather dries best …', 'Blött läder torkar bäst …'],
      right: ['slowly, with paper in it', 'långsamt, med papper i'],
      wrong: [
        ['on the radiator', 'på elementet'],
        ['under a hair dryer', 'under en hårtork'],
      ],
      picture: 'leather',
    },
    {
      question: [
        'Somebody asks where another customer lives. What do you say?',
        'Någon frågar var en annan kund bor. Vad säger du?',
      ],
      right: ['Nothing about others', 'Inget om andra'],
      wrong: [
        ['Only the street', 'Bara gatan'],
        ['Only the town', 'Bara orten'],
      ],
      picture: 'personal-data',
    },
    {
      question: [
        'The alarm rings. Where do you lead the customers?',
        'Larmet går. Vart leder du kunderna?',
      ],
      right: ['To the assembly point', 'Till återsamlingsplatsen'],
      wrong: [
        ['To the till', 'Till kassan'],
        ['To the lift', 'Till hissen'],
        ['To the fitting stools', 'Till provpallarna'],
      ],
      picture: 'fire-safety',
    },
    {
      question: [
        'Two pairs for 35 each, and laces for 4?',
        'Två par för 35 styck och snören för 4?',
      ],
      right: ['74', '74'],
      wrong: [
        ['39', '39'],
        ['70', '70'],
        ['78', '78'],
      ],
      picture: 'laces',
    },
    {
      question: [
        'A customer is angry, and half right. What do you do first?',
        'En kund är arg och har till hälften rätt. Vad gör du först?',
      ],
      right: ['Listen to the end', 'Lyssnar till slut'],
      wrong: [
        ['Explain the other half', 'Förklarar den andra hälften'],
        ['Fetch the manager', 'Hämtar chefen'],
      ],
      picture: 'help',
    },
    {
      question: ['Who leaves the shop last at night?', 'Vem lämnar butiken sist på kvällen?'],
      right: ['Whoever has the key', 'Den som har nyckeln'],
      wrong: [
        ['Whoever came last', 'Den som kom sist'],
        ['The last customer', 'Den sista kunden'],
      ],
      picture: 'keyholder',
    },
    {
      question: [
        'A bin is on fire. What do you grab?',
        'Det brinner i en papperskorg. Vad tar du?',
      ],
      right: ['The extinguisher', 'Brandsläckaren'],
      wrong: [
        ['The bin', 'Papperskorgen'],
        ['The takings', 'Dagskassan'],
      ],
      picture: 'fire-safety',
    },
  ],
};
