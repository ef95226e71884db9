import { daysFromToday } from '../company/days.ts';
import { QUIZ } from '../course/quiz.ts';
import type { Game } from './game.ts';

/** Three levels, on which one may be wrong as often as one likes. */
export const footQuiz: Game = {
  id: 71,
  item: QUIZ.feet,
  session: { id: 701, end: daysFromToday(24, '23:59') },
  title: ['Foot quiz', 'Fotquiz'],
  description: [
    '<p>Every shoe begins with a foot. How well do you know what your customers stand on?</p><p>Five questions a round, <b>30 seconds</b> for each.</p>',
    '<p>Varje sko börjar med en fot. Hur väl känner du det som dina kunder står på?</p><p>Fem frågor per omgång, <b>30 sekunder</b> för varje.</p>',
  ],
  picture: 'quiz-feet',
  feedback: {
    positive: ['That fits like a good shoe.', 'Det sitter som en bra sko.'],
    negative: ['Not quite. It will come again.', 'Inte riktigt. Frågan kommer igen.'],
    noanswer: ['Time has run away, on both feet.', 'Tiden sprang iväg, på båda fötterna.'],
  },
  timeLimit: 30,
  levels: [
    { title: ['Barefoot', 'Barfota'], max: 2 },
    { title: ['In socks', 'I strumplästen'], max: 5 },
    { title: ['In running shoes', 'I löparskor'], max: 8 },
  ],
  questions: [
    {
      question: ['How many bones does a foot have?', 'Hur många ben finns det i en fot?'],
      right: ['26', '26'],
      wrong: [
        ['5', '5'],
        ['12', '12'],
        ['104', '104'],
      ],
      picture: 'feet',
      feedback: {
        positive: [
          'Both feet together have a quarter of all our bones.',
          'Båda fötterna har en fjärdedel av alla våra ben.',
        ],
      },
    },
    {
      question: ['When are feet at their largest?', 'När är fötterna som störst?'],
      right: ['In the evening', 'På kvällen'],
      wrong: [
        ['When one gets up', 'När man stiger upp'],
        ['In winter', 'På vintern'],
        ['They never change', 'De ändrar sig aldrig'],
      ],
      picture: 'shoe-shelf',
    },
    {
      question: [
        "A customer's left foot is longer than the right one. Which of them decides the size?",
        'En kunds vänstra fot är längre än den högra. Vilken av dem avgör storleken?',
      ],
      right: ['The longer one', 'Den längre'],
      wrong: [
        ['The shorter one', 'Den kortare'],
        ['Always the right one', 'Alltid den högra'],
      ],
      picture: 'feet',
      feedback: {
        negative: [
          'An insole fills a shoe that is too long. Nothing helps one that is too short.',
          'En sula fyller ut en sko som är för lång. Inget hjälper en som är för kort.',
        ],
      },
    },
    {
      question: [
        'How much room do the toes need in front?',
        'Hur mycket plats behöver tårna framtill?',
      ],
      right: ["A thumb's width", 'En tumsbredd'],
      wrong: [
        ['None at all', 'Ingen alls'],
        ["A hand's width", 'En handsbredd'],
      ],
      picture: 'running-shoe',
    },
    {
      question: ['What is the arch of the foot good for?', 'Vad är hålfoten bra för?'],
      right: ['It cushions each step', 'Den dämpar varje steg'],
      wrong: [
        ['It keeps the toes warm', 'Den håller tårna varma'],
        ['It holds the laces', 'Den håller skosnörena'],
        ['It stops the shoe from squeaking', 'Den hindrar skon från att gnissla'],
      ],
      picture: 'feet',
    },
    {
      question: ['Where does a shoe have to bend?', 'Var måste en sko kunna böjas?'],
      right: ['Where the toes begin', 'Där tårna börjar'],
      wrong: [
        ['In the middle', 'På mitten'],
        ['At the heel', 'Vid hälen'],
        ['Nowhere', 'Ingenstans'],
      ],
      picture: 'running-shoe',
    },
    {
      question: [
        "How often should a small child's feet be measured?",
        'Hur ofta bör man mäta ett litet barns fötter?',
      ],
      right: ['Every three months', 'Var tredje månad'],
      wrong: [
        ['Once a year', 'En gång om året'],
        ['On every birthday with a 0', 'På varje jämn födelsedag'],
      ],
      picture: 'feet',
    },
    {
      question: [
        'A customer has narrow heels, and slips out of each running shoe. What do you try first?',
        'En kund har smala hälar och glider ur varje löparsko. Vad provar du först?',
      ],
      right: ['Lacing up to the last eyelet', 'Att snöra till det sista hålet'],
      wrong: [
        ['A size more', 'En storlek större'],
        ['Thicker soles', 'Tjockare sulor'],
        ['No laces', 'Inga skosnören'],
      ],
      picture: 'laces',
      timeLimit: 45,
    },
    {
      question: [
        'Which socks keep feet dry on a long walk?',
        'Vilka strumpor håller fötterna torra?',
      ],
      right: ['Thin wool', 'Tunn ull'],
      wrong: [
        ['Thick cotton', 'Tjock bomull'],
        ['Two pairs of cotton', 'Två par i bomull'],
      ],
      picture: 'winter',
    },
    {
      question: ['What is the instep?', 'Vad är vristen?'],
      right: ['The top of the foot', 'Fotens ovansida'],
      wrong: [
        ['The tip of the heel', 'Hälens spets'],
        ['The first step into a shop', 'Det första steget in i en butik'],
      ],
      picture: 'feet',
    },
    {
      question: [
        'The heels of an old pair are worn on the inside. What does that tell you?',
        'Hälarna på ett gammalt par är slitna på insidan. Vad säger det dig?',
      ],
      right: ['The feet roll inwards', 'Fötterna rullar inåt'],
      wrong: [
        ['The shoes were too long', 'Skorna var för långa'],
        ['The laces were too tight', 'Snörena satt för hårt'],
      ],
      picture: 'workshop',
    },
    {
      question: [
        'How long should new shoes rest between two days of work?',
        'Hur länge bör nya skor vila mellan två arbetsdagar?',
      ],
      right: ['A day', 'En dag'],
      wrong: [
        ['An hour', 'En timme'],
        ['They need no rest', 'De behöver ingen vila'],
      ],
      picture: 'leather',
    },
  ],
};
