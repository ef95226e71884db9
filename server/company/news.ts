/*
 * Holds the company's news and the areas it is sorted into, and remembers who has read an item or
 * made it a favourite. The items are fixed data whose dates are worked out from today when the
 * module loads. What people do with them is kept apart from them, in two sets that share one kind
 * of key, made of a person and an item. These sets live in memory and start empty, so marks are
 * gone after a restart. Reading also depends on age, while favourites depend on the set alone.
 */
import type { Wording } from '../core/texts.ts';
import { daysFromToday } from './days.ts';
import { newTill } from './editors-texts.ts';
import type { Person } from './person.ts';

/** Something that the company tells its people. */
export interface CompanyNews {
  /**
   * Identifies the item in the keys of `read` and `favourites`, so it has to be unique among the
   * news. Two items with the same number would share their marks, and an item that gets a new
   * number loses those it had.
   */
  classid: number;
  /** Like the teaser and the description, it may be HTML. */
  title: Wording;
  /**
   * English first, then Swedish, as in the other wordings here. Swapping the two would show the
   * wrong language without any type error.
   */
  teaser: Wording;
  /**
   * Usually written out in the item, but 8009 takes its text from `newTill`, so that one is edited
   * elsewhere.
   */
  description: Wording;
  /**
   * Decides two things: the item's place in `news`, which is kept in order by hand and not sorted
   * by code, and whether the item counts as read by its age alone.
   */
  published: Date;
  /**
   * Left out where no end is set. It has no influence on the functions below: an item past this
   * date stays in `news` and keeps its marks.
   */
  expires?: Date;
  /** The name of a drawing in `pictures/`. */
  picture: string;
  /** Of `newsAreas`. */
  areas: number[];
  /** The editors have put it forward. */
  featured?: true;
  /**
   * Either true or left out, like `featured` and `public`, so a missing value means no. The item
   * still carries its whole text, and can be marked like the others.
   */
  locked?: true;
  /** Anybody may read it, also without signing in: at #/publicnews and its id. */
  public?: true;
  /** People's ids. */
  author: number;
  /**
   * May be somebody other than the author: 8015 is written by 121 and names 103 here. Without it,
   * the item names no contact.
   */
  contact?: number;
  /** A second drawing, below the text. */
  image?: string;
  /** A video at Vimeo. */
  vimeoId?: number;
  /** Shared files, by class id. */
  files?: number[];
}

/**
 * Items refer to these by id in `areas`, and an id that isn't listed here would not be caught by
 * the types, which ask for just a number. The titles are HTML already, hence the `&amp;` in the
 * last one: escaping them again would show the entity itself.
 */
export const newsAreas: { id: number; title: Wording; picture: string }[] = [
  { id: 31, title: ['From the shops', 'Från butikerna'], picture: 'opening-hours' },
  { id: 32, title: ['New on the shelves', 'Nytt på hyllorna'], picture: 'shoe-shelf' },
  { id: 33, title: ['People', 'Medarbetare'], picture: 'community' },
  { id: 34, title: ['Safety &amp; health', 'Säkerhet &amp; hälsa'], picture: 'first-aid' },
];

/** The latest first. */
export const news: CompanyNews[] = [
  {
    classid: 8015,
    title: ['The winter boots are here', 'Vinterkängorna är här'],
    teaser: [
      'Eleven new models, warm and dry. Here is how to sell them.',
      'Elva nya modeller, varma och torra. Så säljer du dem.',
    ],
    description: [
      `<p>From today the <b>winter boots</b> stand in all our shops. Try a pair on before you sell one: the lining does the talking.</p>
<ul><li>All of them are waterproof up to the ankle.</li><li>Sizes 36 to 48, half sizes from 38.</li><li>The wide fit is marked with a green dot.</li></ul>
<p>How leather is made to last is told by <a href="https://example.com/leather" target="_blank">our tannery</a>.</p>`,
      `<p>Från och med i dag står <b>vinterkängorna</b> i alla våra butiker. Prova ett par innan du säljer ett: fodret talar för sig självt.</p>
<ul><li>Alla är vattentäta upp till ankeln.</li><li>Storlek 36 till 48, halva storlekar från 38.</li><li>Den breda lästen har en grön prick.</li></ul>
<p>Hur läder görs hållbart berättar <a href="https://example.com/leather" target="_blank">vårt garveri</a>.</p>`,
    ],
    published: daysFromToday(-1),
    expires: daysFromToday(80),
    picture: 'winter',
    areas: [32, 31],
    featured: true,
    author: 121,
    contact: 103,
    image: 'leather',
    vimeoId: 76979871,
    files: [7004, 7002],
  },
  {
    classid: 8014,
    title: ['Longer opening hours before the holidays', 'Längre öppettider före helgerna'],
    teaser: ['All shops stay open until eight.', 'Alla butiker har öppet till klockan åtta.'],
    description: [
      '<p>Your manager plans the evening shifts with you this week. Evenings count one and a half times.</p>',
      '<p>Din chef planerar kvällspassen med dig den här veckan. Kvällar räknas en och en halv gång.</p>',
    ],
    published: daysFromToday(-2),
    expires: daysFromToday(30),
    picture: 'opening-hours',
    areas: [31],
    featured: true,
    author: 103,
    contact: 103,
    files: [7002],
  },
  {
    classid: 8013,
    title: ['Welcome, Tomas!', 'Välkommen, Tomas!'],
    teaser: [
      'Tomas Bergqvist has started at Briggate in Leeds.',
      'Tomas Bergqvist har börjat på Briggate i Leeds.',
    ],
    description: [
      '<p>He comes from a bicycle shop, runs marathons, and bakes. Say hello when you are in Leeds.</p>',
      '<p>Han kommer från en cykelbutik, springer maraton och bakar. Hälsa på honom när du är i Leeds.</p>',
    ],
    published: daysFromToday(-4),
    picture: 'welcome',
    areas: [33],
    author: 113,
  },
  {
    classid: 8012,
    title: ['Fire drill on Thursday', 'Brandövning på torsdag'],
    teaser: [
      'The alarm sounds at half past nine. Everybody meets at the assembly point.',
      'Larmet går halv tio. Alla samlas på återsamlingsplatsen.',
    ],
    description: [
      '<p>Leave what you have in your hands, take the customers with you, and close the doors behind you. The handbook says who counts heads.</p>',
      '<p>Lämna det du har i händerna, ta med kunderna och stäng dörrarna efter dig. I handboken står vem som räknar.</p>',
    ],
    published: daysFromToday(-6),
    picture: 'fire-safety',
    areas: [34],
    featured: true,
    author: 111,
    files: [7001],
  },
  {
    classid: 8011,
    title: ['What the new returns policy means', 'Vad de nya returreglerna innebär'],
    teaser: [
      'For shop managers first. It opens for everybody next week.',
      'Först för butikschefer. Nästa vecka öppnas den för alla.',
    ],
    description: [
      '<p>Customers get 60 days instead of 30, also without a receipt.</p>',
      '<p>Kunderna får 60 dagar i stället för 30, även utan kvitto.</p>',
    ],
    published: daysFromToday(-7),
    picture: 'returns',
    areas: [31],
    locked: true,
    author: 103,
  },
  {
    classid: 8010,
    title: ['The running club is looking for you', 'Löpargruppen söker dig'],
    teaser: [
      'Tuesdays after closing time, at any pace.',
      'Tisdagar efter stängning, i vilken takt som helst.',
    ],
    description: [
      '<p>We start at the Harbourside shop. Shoes can be borrowed, of course.</p>',
      '<p>Vi startar vid butiken på Harbourside. Skor går förstås att låna.</p>',
    ],
    published: daysFromToday(-9),
    picture: 'running-shoe',
    areas: [33, 34],
    author: 120,
    contact: 120,
  },
  {
    classid: 8009,
    title: ['A new till in Galway', 'En ny kassa i Galway'],
    teaser: ['Shop Street tries out paying by phone.', 'Shop Street testar betalning med mobilen.'],
    description: newTill,
    published: daysFromToday(-12),
    picture: 'till',
    areas: [31],
    author: 114,
  },
  {
    classid: 8008,
    title: ['Lift right, and keep your back', 'Lyft rätt och rädda ryggen'],
    teaser: [
      'Half of all sick days in the warehouse are about backs.',
      'Hälften av alla sjukdagar på lagret handlar om ryggar.',
    ],
    description: [
      '<p>Five minutes of the course on lifting help more than any belt. You find it among your courses.</p>',
      '<p>Fem minuter av lyftkursen hjälper mer än något bälte. Du hittar den bland dina kurser.</p>',
    ],
    published: daysFromToday(-15),
    picture: 'lifting',
    areas: [34],
    author: 116,
  },
  {
    classid: 8007,
    title: ['Laces that never come undone', 'Snören som aldrig går upp'],
    teaser: ['They lie beside the till. Show the knot.', 'De ligger bredvid kassan. Visa knuten.'],
    description: [
      '<p>Every tenth customer takes a pair when they have seen how it works.</p>',
      '<p>Var tionde kund tar ett par när de har sett hur det fungerar.</p>',
    ],
    published: daysFromToday(-18),
    picture: 'laces',
    areas: [32],
    author: 121,
  },
  {
    classid: 8006,
    title: ['Who opens up in the morning?', 'Vem öppnar på morgonen?'],
    teaser: ['New rules for keyholders.', 'Nya regler för nyckelansvariga.'],
    description: [
      '<p>From now on there are always two of you. The roster shows who.</p>',
      '<p>Från och med nu är ni alltid två. Schemat visar vilka.</p>',
    ],
    published: daysFromToday(-22),
    picture: 'keyholder',
    areas: [31, 34],
    author: 103,
  },
  {
    classid: 8005,
    title: ['The choir sings in the warehouse', 'Kören sjunger på lagret'],
    teaser: ['Friday at four, with cake.', 'Fredag klockan fyra, med tårta.'],
    description: [
      '<p>Everybody is welcome, also those who only come for the cake.</p>',
      '<p>Alla är välkomna, även de som bara kommer för tårtan.</p>',
    ],
    published: daysFromToday(-26),
    picture: 'speaking',
    areas: [33],
    author: 125,
  },
  {
    classid: 8004,
    title: ['How we look after your data', 'Så tar vi hand om dina uppgifter'],
    teaser: ['What we keep, for how long, and why.', 'Vad vi sparar, hur länge och varför.'],
    description: [
      '<p>Ask IT whenever you want to know what we have about you.</p>',
      '<p>Fråga IT när du vill veta vad vi har om dig.</p>',
    ],
    published: daysFromToday(-33),
    picture: 'personal-data',
    areas: [33],
    author: 112,
    contact: 112,
  },
  {
    classid: 8003,
    public: true,
    title: ['Leather from closer by', 'Läder från närmare håll'],
    teaser: [
      'Two of our tanneries are now less than a day away.',
      'Två av våra garverier ligger nu mindre än en dagsresa bort.',
    ],
    description: [
      '<p>That saves 40 lorries a year. The hides are the same, and so is the price.</p>',
      '<p>Det sparar 40 lastbilar om året. Hudarna är desamma, och priset också.</p>',
    ],
    published: daysFromToday(-40),
    picture: 'leather',
    areas: [32],
    author: 116,
  },
  {
    classid: 8002,
    title: ['Thank you for 900 answers', 'Tack för 900 svar'],
    teaser: ['This is what you told us in the survey.', 'Det här berättade ni i enkäten.'],
    description: [
      '<p>You like your colleagues, and you want the rosters earlier. So you get them: two weeks ahead.</p>',
      '<p>Ni gillar era kollegor och vill ha schemat tidigare. Det får ni: två veckor i förväg.</p>',
    ],
    published: daysFromToday(-48),
    picture: 'survey',
    areas: [33],
    author: 111,
  },
  {
    classid: 8001,
    title: ['Here is our news', 'Här är våra nyheter'],
    teaser: [
      'From now on you find everything in one place.',
      'Från och med nu hittar du allt på ett ställe.',
    ],
    description: [
      '<p>Mark what you want to find again as a favourite.</p>',
      '<p>Markera det du vill hitta igen som favorit.</p>',
    ],
    published: daysFromToday(-60),
    picture: 'news',
    areas: [31, 33],
    author: 110,
  },
];

/** What is older counts as read. */
const READ_BY_ALL = daysFromToday(-14);
/**
 * Holds just what people have marked themselves. Items that are old enough count as read without
 * an entry here, so its size doesn't tell how much somebody has read.
 */
const read = new Set<string>();
/**
 * A set of its own, so that making something a favourite doesn't mark it as read, nor the other
 * way round.
 */
const favourites = new Set<string>();
/**
 * A string, because a Set compares objects by identity but strings by their content. Person 101
 * and item 8015 give "101 8015". The space keeps the two numbers apart: without it, different
 * pairs could run together into the same key.
 */
const keyOf = (person: Person, { classid }: CompanyNews): string => `${person.id} ${classid}`;

/**
 * True by age or by mark. With the limit at 14 days ago, 8009 from 12 days ago is unread until the
 * person marks it, while 8008 from 15 days ago is read for everybody, new people included. The
 * limit is worked out once, when the module loads, and doesn't move on while the program runs.
 */
export const hasRead = (person: Person, item: CompanyNews): boolean =>
  item.published < READ_BY_ALL || read.has(keyOf(person, item));

/**
 * Can be repeated without harm, as a set keeps a key once. There is no way back to unread here,
 * and for an item older than the limit the mark changes nothing in what `hasRead` says.
 */
export const markAsRead = (person: Person, item: CompanyNews): void => {
  read.add(keyOf(person, item));
};

/**
 * Unlike `hasRead`, this has no limit of age: an old item is a favourite only if the person has
 * made it one.
 */
export const isFavourite = (person: Person, item: CompanyNews): boolean =>
  favourites.has(keyOf(person, item));

/**
 * Turns the mark round instead of setting it, so the outcome depends on what was there before.
 * Calling it twice for one click leaves everything as it was.
 */
export function toggleFavourite(person: Person, item: CompanyNews): void {
  const key = keyOf(person, item);
  // `delete` tells whether the key was there. If it was, the mark is now gone and nothing is
  // added; if it wasn't, nothing has been removed and the key goes in. Testing with `has` after
  // the deletion would always add it again.
  if (!favourites.delete(key)) favourites.add(key);
}
