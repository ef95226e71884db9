import type { CompanyActivity } from '../activity.ts';
import { daysFromToday } from '../days.ts';
import { refunds } from '../editors-texts.ts';

/** What people take on their own, in the app. */
export const courses: CompanyActivity[] = [
  {
    type: 'SEQUENCER',
    classid: 1001,
    picture: 'welcome',
    title: ['Welcome to Harlen', 'Välkommen till Harlen'],
    teaser: ['Who we are, and how we work.', 'Vilka vi är och hur vi arbetar.'],
    description: [
      `<p>Harlen began in 1954 with one shoe shop by the harbour. Today we are four shops, a warehouse
        and a web shop. Three minutes, and you know your way around.</p>
        <ul><li>where we come from</li><li>what we promise our customers</li>
        <li>whom you ask when you are stuck</li></ul>`,
      `<p>Harlen började 1954 med en skobutik vid hamnen. I dag är vi fyra butiker, ett lager och en
        webbutik. Om tre minuter hittar du bland oss.</p>
        <ul><li>var vi kommer ifrån</li><li>vad vi lovar våra kunder</li>
        <li>vem du frågar när du kör fast</li></ul>`,
    ],
    code: 'HR-001',
    minutes: 3,
    mandatory: true,
    diploma: true,
    surveys: [{ type: 'SURVEY', classid: 5001 }],
    tags: [11],
  },
  {
    type: 'SEQUENCER',
    classid: 1002,
    inCatalogue: true,
    picture: 'fire-safety',
    title: ['Fire safety', 'Brandskydd'],
    teaser: ['Prevent a fire, and get everybody out.', 'Förebygg bränder och få ut alla.'],
    description: [
      `<p>Most fires in shops begin small: a charger, a heater, a bin. You learn to see them coming, which
        extinguisher puts out what, and how to lead customers to the assembly point.</p>
        <p><b>You repeat this course every year.</b></p>`,
      `<p>De flesta bränder i butiker börjar smått: en laddare, ett element, en papperskorg. Du lär dig
        att se dem i tid, vilken släckare som släcker vad och hur du leder kunderna till
        återsamlingsplatsen.</p><p><b>Kursen upprepas varje år.</b></p>`,
    ],
    code: 'SAFE-010',
    minutes: 3,
    mandatory: true,
    diploma: true,
    validDays: 365,
    tags: [11, 12],
  },
  {
    type: 'SEQUENCER',
    classid: 1003,
    picture: 'till',
    title: ['The till, step by step', 'Kassan, steg för steg'],
    teaser: ['Sales, returns and vouchers.', 'Köp, returer och presentkort.'],
    description: [
      '<p>Try every key before a customer waits. Nothing that you ring up here costs anybody money.</p>',
      '<p>Prova varje knapp innan en kund väntar. Inget som du slår in här kostar någon pengar.</p>',
    ],
    code: 'SHOP-020',
    minutes: 15,
    diploma: true,
    languages: ['en', 'sv'],
    tags: [11, 13],
  },
  {
    type: 'SEQUENCER',
    classid: 1004,
    picture: 'lifting',
    title: ['Lift without hurting your back', 'Lyft utan att skada ryggen'],
    teaser: ['Three steps, and an exercise.', 'Tre steg och en övning.'],
    description: [
      '<p>Feet apart, back straight, box close. All you need is an empty box.</p>',
      '<p>Fötterna isär, rak rygg, lådan nära. Allt du behöver är en tom låda.</p>',
    ],
    code: 'SAFE-014',
    minutes: 5,
    validDays: 365,
    tags: [12],
  },
  {
    type: 'SEQUENCER',
    classid: 1005,
    picture: 'personal-data',
    title: ['Personal data in everyday work', 'Personuppgifter i vardagen'],
    teaser: [
      'What to keep, what to shred, and what never to say aloud.',
      'Vad du sparar, vad du förstör och vad du aldrig säger högt.',
    ],
    description: [
      '<p>An address on a note is personal data, too. This course comes in two languages.</p>',
      '<p>En adress på en lapp är också en personuppgift. Kursen finns på två språk.</p>',
    ],
    code: 'LAW-003',
    minutes: 3,
    mandatory: true,
    languages: ['en', 'sv'],
    tags: [12],
  },
  {
    type: 'SEQUENCER',
    classid: 1006,
    inCatalogue: true,
    picture: 'keyholder',
    title: ['Open and close the shop', 'Öppna och stäng butiken'],
    teaser: [
      'For those who carry a key. Pass "Fire safety" first.',
      'För dig som har nyckel. Klara "Brandskydd" först.',
    ],
    description: [
      '<p>Alarm, lights, till, doors: the round that nobody may walk half.</p>',
      '<p>Larm, ljus, kassa, dörrar: rundan som ingen får gå till hälften.</p>',
    ],
    code: 'SHOP-031',
    minutes: 3,
    requires: [{ type: 'SEQUENCER', classid: 1002 }],
    tags: [13],
  },
  {
    type: 'SEQUENCER',
    classid: 1007,
    picture: 'speaking',
    title: ['Speak so that people listen', 'Tala så att folk lyssnar'],
    teaser: ['Short talks for shy people.', 'Korta tal för blyga.'],
    description: [
      '<p>It ends with your first talk, which takes a minute. You may give the course back whenever you like.</p>',
      '<p>Den slutar med ditt första tal, som tar en minut. Du kan lämna tillbaka kursen när du vill.</p>',
    ],
    code: 'GROW-007',
    minutes: 3,
    creditPoints: 2,
    tags: [14],
  },
  {
    type: 'SEQUENCER',
    classid: 1008,
    picture: 'roster',
    title: ['Plan shifts in the roster', 'Planera pass i schemat'],
    teaser: ['Best at a large screen.', 'Bäst på en stor skärm.'],
    description: [
      '<p>Keep the roster open beside it. Both together need a large screen.</p>',
      '<p>Ha schemat öppet bredvid. Tillsammans kräver de en stor skärm.</p>',
    ],
    code: 'SHOP-044',
    minutes: 3,
    visibilityType: 'HIDE_MESSAGE',
    tags: [14],
  },
  {
    type: 'SEQUENCER',
    classid: 1009,
    picture: 'running-shoe',
    title: ['Running shoes: the test', 'Löparskor: provet'],
    teaser: ['Three customers, three pairs of feet.', 'Tre kunder, tre par fötter.'],
    description: [
      '<p>Your manager reads what you answer. You may try until it is enough.</p>',
      '<p>Din chef läser dina svar. Du får försöka tills det räcker.</p>',
    ],
    code: 'SHOP-052',
    minutes: 10,
    diploma: true,
    tags: [13],
  },
  {
    type: 'SEQUENCER',
    classid: 1010,
    picture: 'returns',
    title: [
      `Refunds, exchanges &amp; complaints: what <em>the law</em> says, what <em>we</em> promise, and how to
        stay friendly when the queue reaches the door`,
      `Återköp, byten &amp; klagomål: vad <em>lagen</em> säger, vad <em>vi</em> lovar och hur du förblir
        vänlig när kön når dörren`,
    ],
    teaser: [
      `What customers may ask for, what they get from us <b>anyway</b>, and the sentences that have helped
        others when nothing else did.`,
      `Vad kunder kan kräva, vad de får av oss <b>ändå</b>, och meningarna som har hjälpt andra när inget
        annat gjorde det.`,
    ],
    description: refunds,
    code: 'SHOP-027',
    minutes: 3,
    availableUntil: daysFromToday(45),
    tags: [13],
  },
  {
    type: 'SEQUENCER',
    classid: 1011,
    picture: 'winter',
    title: ['The winter collection', 'Vinterkollektionen'],
    teaser: ["Last year's boots, and how to care for them.", 'Fjolårets kängor och hur de sköts.'],
    minutes: 2,
    tags: [15],
  },
  {
    type: 'SEQUENCER',
    classid: 1012,
    picture: 'laces',
    title: ['One minute: tie a shoe that stays tied', 'En minut: knyt en sko som förblir knuten'],
    teaser: ['Starts at once.', 'Börjar direkt.'],
    minutes: 1,
    startsAtOnce: true,
  },
  {
    type: 'SEQUENCER',
    classid: 1013,
    picture: 'feet',
    title: ['How feet work', 'Så fungerar fötter'],
    teaser: [
      'Arches, heels, and why size 42 is not size 42.',
      'Hålfot, häl och varför 42 inte är 42.',
    ],
    minutes: 3,
    tags: [13],
  },
  {
    type: 'SEQUENCER',
    classid: 1014,
    picture: 'leather',
    title: ['Leather, and how to care for it', 'Läder och hur det sköts'],
    teaser: ['Brush, wax, wait.', 'Borsta, vaxa, vänta.'],
    minutes: 3,
    tags: [13],
  },

  {
    type: 'SEQUENCER',
    classid: 1020,
    picture: 'quiz',
    title: ['The big shoe quiz', 'Det stora skoquizet'],
    teaser: ['Play alone, or against your colleagues.', 'Spela ensam eller mot dina kollegor.'],
    description: [
      '<p>Short rounds of five questions. Collect points, reach the next level, and challenge whoever is ahead of you.</p>',
      '<p>Korta omgångar med fem frågor. Samla poäng, nå nästa nivå och utmana den som ligger före dig.</p>',
    ],
    minutes: 10,
    tags: [13],
  },

  // Nobody has these without having taken them from the catalogue.
  {
    type: 'SEQUENCER',
    classid: 1015,
    picture: 'workshop',
    title: ['Mend a heel', 'Laga en klack'],
    teaser: ['With what every shop has in its drawer.', 'Med det som finns i varje butiks låda.'],
    description: [
      '<p>Ten minutes at the bench save a customer a pair of shoes. You need a file, glue and patience.</p>',
      '<p>Tio minuter vid bänken räddar ett par skor. Du behöver en fil, lim och tålamod.</p>',
    ],
    minutes: 3,
    tags: [13, 14],
  },
  {
    type: 'SEQUENCER',
    classid: 1016,
    picture: 'help',
    title: ['Stay calm when others are not', 'Håll dig lugn när andra inte är det'],
    teaser: ['Breathe, listen, offer two ways out.', 'Andas, lyssna, erbjud två utvägar.'],
    minutes: 3,
    tags: [12, 14],
  },
  {
    type: 'SEQUENCER',
    classid: 1017,
    picture: 'community',
    title: ['Lead your first team', 'Led ditt första team'],
    teaser: ['Monday morning, and all look at you.', 'Måndag morgon, och alla tittar på dig.'],
    description: [
      '<p>For those who are about to lead others. Your manager agrees to it first.</p>',
      '<p>För dig som snart ska leda andra. Din chef behöver säga ja först.</p>',
    ],
    minutes: 3,
    creditPoints: 5,
    tags: [14],
  },
  {
    type: 'SEQUENCER',
    classid: 1018,
    picture: 'news',
    title: ['Write for our web shop', 'Skriv för vår webbutik'],
    teaser: ['A shoe in forty words.', 'En sko på fyrtio ord.'],
    minutes: 3,
    tags: [14],
  },
  {
    type: 'SEQUENCER',
    classid: 1019,
    picture: 'shoe-shelf',
    title: ['Buy for the next season', 'Köp in till nästa säsong'],
    teaser: [
      'For our buyers: fairs, prices, quantities.',
      'För våra inköpare: mässor, priser, antal.',
    ],
    minutes: 3,
    tags: [14],
  },
];
