/*
 * Puts together long HTML texts from small helpers, each of which wraps a string in markup with
 * its styles inline. The strings go in as they are, without escaping, so an argument may itself
 * hold links or the result of another helper, and a literal "<" or "&" has to be written as HTML.
 * Texts of type Wording hold the English version first and the Swedish one second, with the same
 * tables, films and photos in both, so a changed figure or picture has to be changed twice.
 * Everything is built once, while the module loads, so the helpers have to stand above the texts
 * that call them.
 */
import type { Wording } from '../core/texts.ts';

/*
 * Texts as editors put them together: with photos that are wider than a phone, films and tables, and with
 * the letters and colours that their word processor had.
 */

const pasted = (text: string): string =>
  `<p class="MsoNormal" style="margin:8pt 0cm;font-size:11pt;font-family:Calibri,sans-serif;color:black">${text}</p>`;

/**
 * The font's name has a space and so needs quotes of its own. They are single ones because the
 * style attribute is in double quotes: a double quote here would end the attribute and lose the
 * colour after it.
 */
const heading = (text: string): string =>
  `<h2 style="margin-top:12pt;font-family:'Calibri Light',sans-serif;color:#2f5496">${text}</h2>`;

/**
 * Gives an inline span and no paragraph, so that it can stand in the middle of a sentence: it is
 * called inside the argument of pasted, which then wraps the whole in its <p>. The plain
 * background is what makes browsers show yellow, as they skip properties that they don't know,
 * such as the one beginning with mso.
 */
const marked = (text: string): string =>
  `<span style="background:yellow;mso-highlight:yellow">${text}</span>`;

/**
 * The first array becomes the head and all others the rows. Without any array, head falls back to
 * an empty list, which gives one row without cells instead of an error. Nothing evens out the
 * lengths, so each array needs the same number of strings. That is why the sales table begins with
 * an empty string: it fills the corner, so that "Monday" stands above "61" and not above "Sales".
 * The width is a string because it may be pixels, as in 720, or a share of the space around it, as
 * in 100%.
 */
const table = ([head = [], ...rows]: string[][], width = '720'): string => {
  // The style is put straight behind "<tr", so it has to bring its own leading space, as the
  // head's does; with the empty default the tag is a plain <tr>. The cells are joined with an
  // empty string because an array put into a template as it is would get commas between its items.
  // Cells of the head are <td> too, so only the row's background sets it apart.
  const row = (cells: string[], style = '') =>
    `<tr${style}>${cells.map((cell) => `<td valign="top" style="padding:4pt">${cell}</td>`).join('')}</tr>`;
  // The rows are mapped through an arrow function because map also hands over the index, which row
  // would otherwise take for its style. The head comes first and each row gets a line of its own:
  // the table of refunds, with five arrays, gives one shaded row and four plain ones.
  return `<table class="MsoTableGrid" border="1" cellspacing="0" width="${width}" style="border-collapse:collapse">
${[row(head, ' style="background:#d9e2f3"'), ...rows.map((cells) => row(cells))].join('\n')}</table>`;
};

/** The picture of a course. */
const photo = (course: number, alt: string): string =>
  `<p><img src="/activities/image.png?classid=${course}" width="1200" height="748" alt="${alt}"></p>`;

/**
 * One film for all the texts, in both languages, so a new path or size is changed only here. It
 * brings its own <p> and therefore stands between calls of pasted, never inside one: HTML doesn't
 * allow a paragraph within a paragraph, and browsers would close the outer one early. Without the
 * controls attribute nobody could start the film, as it doesn't play by itself.
 */
const SCANNING =
  '<p><video src="/vfs/authoring/till/scanning.webm" width="640" height="360" controls></video></p>';

/**
 * Begins with "#", so a click changes only the fragment of the address and doesn't load another
 * page. The number 1003 is the class id that photo also gets for the picture of a till, so the two
 * have to change together. It is put into an href in double quotes and so mustn't contain any.
 */
const TILL_COURSE = '#/v2/activities/readmore/SEQUENCER/1003/-1';

/** For the course about them. */
export const refunds: Wording = [
  `<p>Keep this beside the till:</p>
${table([
  ['They bring back …', 'The law gives them', 'We give them'],
  ['unworn shoes from a shop', 'nothing', 'their money, for 60 days'],
  ['unworn shoes from the web', 'their money, for 14 days', 'their money, for 60 days'],
  ['faulty shoes', 'a repair, another pair or their money', 'whichever of these they choose'],
  ['worn shoes without a fault', 'nothing', 'good advice, and a repair if it helps'],
])}
${heading('When they want another pair')}
${pasted(`Scan the old pair as a return, and then the new one. The till ${marked('works out the difference')}. It takes no longer than this:`)}
${SCANNING}
${heading('When a repair is enough')}
${pasted(`Often it’s only the heel. A course about that is in <a href="#/v2/coursecatalog">the catalogue</a>. All about the law is told by <a href="https://example.com/consumers" target="_blank">the consumer office</a>.`)}
${photo(1015, 'A shoe on the workbench')}`,
  `<p>Ha den här bredvid kassan:</p>
${table([
  ['De lämnar tillbaka …', 'Lagen ger dem', 'Vi ger dem'],
  ['oanvända skor från en butik', 'inget', 'pengarna, i 60 dagar'],
  ['oanvända skor från webben', 'pengarna, i 14 dagar', 'pengarna, i 60 dagar'],
  ['skor med fel', 'lagning, ett annat par eller pengarna', 'det av dem som de väljer'],
  ['använda skor utan fel', 'inget', 'goda råd, och en lagning om den hjälper'],
])}
${heading('När de vill ha ett annat par')}
${pasted(`Skanna det gamla paret som retur och sedan det nya. Kassan ${marked('räknar ut skillnaden')}. Det tar inte längre tid än så här:`)}
${SCANNING}
${heading('När en lagning räcker')}
${pasted(`Ofta är det bara klacken. En kurs om det finns i <a href="#/v2/coursecatalog">katalogen</a>. Allt om lagen berättar <a href="https://example.com/consumers" target="_blank">konsumentbyrån</a>.`)}
${photo(1015, 'En sko på arbetsbänken')}`,
];

/** The news about Galway. */
export const newTill: Wording = [
  `<p>If it goes well, every shop gets one in spring.</p>
${heading('The first week')}
${table([
  ['', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
  ['Sales', '61', '58', '66', '70', '83', '124'],
  ['Paid by phone', '6', '9', '14', '17', '25', '46'],
])}
${pasted(`On Saturday, ${marked('more than every third customer')} paid by phone. The queue never reached the door.`)}
${pasted('Are you in Galway? Come in and try it. We like to show it.')}
${photo(1017, 'Three colleagues, talking')}
${heading('The scanner is new, too')}
${pasted('Draw one thing after the other past it. There is no button to press.')}
${SCANNING}
${pasted(`All else is as you have learnt it in <a href="${TILL_COURSE}">the course about the till</a>. How the money gets from the phone to us is told by <a href="https://example.com/pay-by-phone">our bank</a>.`)}`,
  `<p>Går det bra får alla butiker en till våren.</p>
${heading('Den första veckan')}
${table([
  ['', 'Måndag', 'Tisdag', 'Onsdag', 'Torsdag', 'Fredag', 'Lördag'],
  ['Köp', '61', '58', '66', '70', '83', '124'],
  ['Betalda med mobilen', '6', '9', '14', '17', '25', '46'],
])}
${pasted(`I lördags betalade ${marked('mer än var tredje kund')} med mobilen. Kön nådde aldrig dörren.`)}
${pasted('Är du i Galway? Kom in och prova. Vi visar den gärna.')}
${photo(1017, 'Tre kollegor som pratar')}
${heading('Skannern är också ny')}
${pasted('Dra en sak i taget förbi den. Det finns ingen knapp att trycka på.')}
${SCANNING}
${pasted(`Allt annat är som du har lärt dig i <a href="${TILL_COURSE}">kursen om kassan</a>. Hur pengarna kommer från mobilen till oss berättar <a href="https://example.com/pay-by-phone">vår bank</a>.`)}`,
];

/** What a developer answers about its beeps. */
export const newScanner = `<p>One. The second beep says that the label is old. We are printing new ones this week.</p>
${table([
  ['You hear', 'It means', 'You do'],
  ['one beep', 'The box is counted.', 'Go on.'],
  ['two beeps', 'The box is counted, and its label is old.', 'Go on. We send you a new label.'],
  ['a long beep', 'The box isn’t counted.', 'Type the number below the lines.'],
])}
${pasted(`It should go like this, ${marked('one box at a time')}:`)}
${SCANNING}
${pasted(`These still have old labels, all of them. Leave them where they are. What the scanner does at the till is in <a href="${TILL_COURSE}">the course about it</a>, and all its beeps are in <a href="https://example.com/scanner">the maker’s guide</a>.`)}
${photo(1019, 'A shelf full of shoes')}`;

/** For the contact page. */
export const beforeYouCall: Wording = [
  `${heading('When they answer')}
${table(
  [
    ['', 'Monday to Friday', 'Saturday', 'Sunday'],
    ['Courses and diplomas', '9:00 to 16:00', 'closed', 'closed'],
    ['Signing in, tills and phones', '8:00 to 20:00', '9:30 to 18:00', '11:00 to 17:00'],
    ['Deliveries', '7:00 to 16:00', '8:00 to 12:00', 'closed'],
  ],
  '100%',
)}
${heading('Is it the till?')}
${pasted(`Look whether it still scans, as in this film. If it does, ${marked('the label is to blame')}: type its number.`)}
${SCANNING}
${pasted('If it doesn’t, switch the till off, count to ten, and switch it on again. Before you call, look for its number: it stands inside the drawer.')}
${photo(1003, 'A till')}
${pasted('Others may have had the same trouble: ask in <a href="#/v2/community">the community</a>.')}`,
  `${heading('När de svarar')}
${table(
  [
    ['', 'Måndag till fredag', 'Lördag', 'Söndag'],
    ['Kurser och diplom', '9.00 till 16.00', 'stängt', 'stängt'],
    ['Inloggning, kassor och telefoner', '8.00 till 20.00', '9.30 till 18.00', '11.00 till 17.00'],
    ['Leveranser', '7.00 till 16.00', '8.00 till 12.00', 'stängt'],
  ],
  '100%',
)}
${heading('Är det kassan?')}
${pasted(`Se efter om den fortfarande skannar, som i filmen. Gör den det är det ${marked('etikettens fel')}: slå in numret.`)}
${SCANNING}
${pasted('Annars stänger du av kassan, räknar till tio och slår på den igen. Leta upp numret innan du ringer: det står inuti lådan.')}
${photo(1003, 'En kassa')}
${pasted('Andra kan ha haft samma problem: fråga i <a href="#/v2/community">diskussionerna</a>.')}`,
];
