import type { CompanyActivity } from '../activity.ts';
import type { Session } from '../course-class.ts';
import { daysFromToday } from '../days.ts';
import { BRIGGATE, HAGA, HARBOURSIDE, WAREHOUSE } from '../places.ts';

/** What people learn together, at a place and a time. */
export const classroomCourses: CompanyActivity[] = [
  {
    type: 'ZORUZAZOZIRUDAV_COURSE',
    classid: 3001,
    picture: 'first-aid',
    title: ['First aid', 'Första hjälpen'],
    teaser: ['A day of practice with our nurse.', 'En dags övning med vår sjuksköterska.'],
    description: [
      `<p>You practise on each other and on a very patient doll: the recovery position, bandages, and what
        to do until the ambulance comes. Wear something in which you can kneel.</p>`,
      `<p>Ni övar på varandra och på en mycket tålmodig docka: stabilt sidoläge, förband och vad man gör
        tills ambulansen kommer. Ha kläder som du kan stå på knä i.</p>`,
    ],
    diploma: true,
    validDays: 730,
    tags: [12],
    facts: [
      { title: ['For', 'För'], content: ['Everybody', 'Alla'] },
      { title: ['Lunch', 'Lunch'], content: ['is on <b>us</b>', 'bjuder <b>vi</b> på'] },
    ],
    materials: ['/documents/first-aid-card.pdf'],
    classes: [
      {
        id: 3101,
        seats: 8,
        waitingPlaces: 2,
        materials: ['/documents/what-to-bring.txt'],
        sessions: [
          {
            id: 3201,
            title: ['First aid in the shop', 'Första hjälpen i butiken'],
            place: HARBOURSIDE,
            room: 'The loft',
            start: daysFromToday(12, '09:30'),
            end: daysFromToday(12, '16:00'),
            teachers: [117],
            programmes: ['/documents/first-aid-day.pdf'],
          },
        ],
      },
    ],
  },
  {
    type: 'ZORUZAZOZIRUDAV_COURSE',
    classid: 3002,
    picture: 'lifting',
    title: ['Drive a forklift', 'Kör truck'],
    teaser: ['Two days, and a licence for life.', 'Två dagar och ett körkort för livet.'],
    description: [
      '<p>One day of theory, one day between the shelves. The state pays a part of your wages.</p>',
      '<p>En dag med teori och en dag mellan hyllorna. Staten betalar en del av lönen.</p>',
    ],
    diploma: true,
    tags: [12, 14],
    classes: [
      {
        id: 3102,
        seats: 6,
        waitingPlaces: 0,
        grant: true,
        sessions: [
          {
            id: 3202,
            title: ['Theory and practice', 'Teori och praktik'],
            place: WAREHOUSE,
            start: daysFromToday(20, '08:00'),
            end: daysFromToday(21, '15:30'),
            teachers: [116, 125],
            questions: [
              {
                id: 1,
                title: ['Do you have a driving licence?', 'Har du körkort?'],
                mandatory: true,
                choices: [
                  ['Yes', 'Ja'],
                  ['No', 'Nej'],
                ],
              },
              {
                id: 2,
                title: ['What do you want for lunch?', 'Vad vill du ha till lunch?'],
                severalChoices: true,
                choices: [
                  ['Soup', 'Soppa'],
                  ['Sandwiches', 'Smörgåsar'],
                  ['Fruit', 'Frukt'],
                ],
              },
              {
                id: 3,
                title: ['Your size of safety shoes', 'Din storlek på skyddsskor'],
                mandatory: true,
              },
            ],
          },
        ],
      },
    ],
  },
  {
    type: 'ZORUZAZOZIRUDAV_COURSE',
    classid: 3003,
    picture: 'shoe-shelf',
    title: ['Windows that stop people', 'Skyltfönster som får folk att stanna'],
    teaser: ['Come with your whole shop, or with half.', 'Kom med hela butiken, eller halva.'],
    description: [
      '<p>Three hours, one window, no price tags. Whoever comes has passed "Welcome to Harlen".</p>',
      '<p>Tre timmar, ett fönster, inga prislappar. Den som kommer har klarat "Välkommen till Harlen".</p>',
    ],
    requires: [{ type: 'SEQUENCER', classid: 1001 }],
    tags: [13],
    classes: [
      {
        id: 3103,
        seats: 2,
        waitingPlaces: 1,
        forColleagues: true,
        sessions: [
          {
            id: 3203,
            title: ['The window', 'Skyltfönstret'],
            place: HARBOURSIDE,
            start: daysFromToday(16, '17:30'),
            end: daysFromToday(16, '20:30'),
            teachers: [117],
          },
        ],
      },
    ],
  },
  {
    type: 'ZORUZAZOZIRUDAV_COURSE',
    classid: 3004,
    picture: 'winter',
    title: ['Meet the new season', 'Möt den nya säsongen'],
    teaser: ['Hold every shoe before it arrives.', 'Håll i varje sko innan den kommer.'],
    diploma: true,
    tags: [13],
    facts: [{ title: ['For', 'För'], content: ['All who sell shoes', 'Alla som säljer skor'] }],
    materials: ['/documents/shoe-book.pdf'],
    classes: [
      {
        id: 3104,
        seats: 12,
        waitingPlaces: 4,
        sessions: [
          {
            id: 3204,
            title: ['See them', 'Se dem'],
            start: daysFromToday(9, '10:00'),
            end: daysFromToday(9, '11:00'),
            teachers: [117],
          },
          {
            id: 3205,
            title: ['Wear them', 'Ha dem på dig'],
            place: HARBOURSIDE,
            room: 'The loft',
            start: daysFromToday(15, '09:00'),
            end: daysFromToday(15, '12:00'),
            teachers: [117, 103],
            programmes: ['/documents/season-day.pdf', '/documents/what-to-bring.txt'],
          },
          {
            id: 3206,
            title: ['Sell them', 'Sälj dem'],
            place: HARBOURSIDE,
            start: daysFromToday(15, '13:00'),
            end: daysFromToday(15, '16:00'),
            teachers: [103],
          },
        ],
      },
      {
        id: 3105,
        seats: 12,
        waitingPlaces: 4,
        sessions: [
          {
            id: 3207,
            title: ['The new season', 'Den nya säsongen'],
            place: BRIGGATE,
            start: daysFromToday(23, '09:00'),
            end: daysFromToday(23, '16:00'),
            teachers: [113],
          },
        ],
      },
      {
        id: 3106,
        seats: 8,
        waitingPlaces: 0,
        closed: true,
        sessions: [
          {
            id: 3208,
            title: ['The new season', 'Den nya säsongen'],
            place: HAGA,
            start: daysFromToday(5, '09:00'),
            end: daysFromToday(5, '16:00'),
            teachers: [115],
            language: 'sv',
          },
        ],
      },
      {
        id: 3100,
        seats: 12,
        waitingPlaces: 0,
        sessions: [
          {
            id: 3200,
            title: ['The last season', 'Den förra säsongen'],
            place: HARBOURSIDE,
            start: daysFromToday(-170, '09:00'),
            end: daysFromToday(-170, '16:00'),
            teachers: [117],
          },
        ],
      },
    ],
  },
  {
    type: 'ZORUZAZOZIRUDAV_COURSE',
    classid: 3005,
    picture: 'keyholder',
    title: ['Run a shop', 'Led en butik'],
    teaser: [
      'Half a year with others who soon will.',
      'Ett halvår med andra som snart ska göra det.',
    ],
    diploma: true,
    classes: [
      {
        id: 3107,
        seats: 10,
        waitingPlaces: 0,
        closed: true,
        // On each day of the year, one of those over three days is in the same month.
        sessions: [
          {
            id: 3211,
            title: ['Run a shop: the start', 'Led en butik: starten'],
            place: BRIGGATE,
            start: daysFromToday(-4, '09:00'),
            end: daysFromToday(-2, '16:00'),
            teachers: [103],
          },
          {
            id: 3212,
            title: ['Run a shop: your team', 'Led en butik: ditt team'],
            place: HARBOURSIDE,
            room: 'The loft',
            start: daysFromToday(3, '09:00'),
            end: daysFromToday(5, '16:00'),
            teachers: [103, 117],
          },
          ...(
            [
              [7, 'the stockroom', 'lagret'],
              [18, 'figures', 'siffror'],
              [25, 'difficult talks', 'svåra samtal'],
              [39, 'the window', 'skyltfönstret'],
              [46, 'looking back', 'tillbakablick'],
            ] as const
          ).map(([day, english, swedish], index): Session => ({
            id: 3213 + index,
            title: [`Run a shop: ${english}`, `Led en butik: ${swedish}`],
            place: HARBOURSIDE,
            start: daysFromToday(day, '13:00'),
            end: daysFromToday(day, '16:30'),
            teachers: [103],
          })),
        ],
      },
    ],
  },
];
