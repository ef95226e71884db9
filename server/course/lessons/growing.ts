import type { Lessons } from '../lessons.ts';

/** For those who want to do something new. */
export const growingLessons: Lessons = {
  // These two play at an outside provider.
  4001: [
    {
      title: ['Feedback that helps', 'Återkoppling som hjälper'],
      text: [
        ['Give it the same day, and in private.', 'Ge den samma dag och i enrum.'],
        [
          'Say what you saw and what came of it: “You greeted him by name, and he stayed.”',
          'Säg vad du såg och vad det ledde till: ”Du hälsade på honom vid namn, och han stannade.”',
        ],
        [
          'Ask whether you have seen it right, and agree on one thing to try.',
          'Fråga om du har sett rätt, och kom överens om en sak att prova.',
        ],
      ],
    },
  ],
  4002: [
    {
      title: ['Spreadsheets in an afternoon', 'Kalkylark på en eftermiddag'],
      text: [
        [
          'Each row is one thing, and each column one detail of it. Leave no empty rows between.',
          'Varje rad är en sak, och varje kolumn en uppgift om den. Lämna inga tomma rader emellan.',
        ],
        [
          '=SUM(B2:B9) adds up all from B2 to B9, also when you change a number later.',
          '=SUMMA(B2:B9) räknar ihop allt från B2 till B9, även när du ändrar en siffra senare.',
        ],
        [
          'Select the whole table before you sort it, or the names part from their numbers.',
          'Markera hela tabellen innan du sorterar den, annars skiljs namnen från sina siffror.',
        ],
      ],
    },
  ],
  1007: [
    {
      title: ['One thought', 'En tanke'],
      text: [
        [
          'What should people remember tomorrow? Say that first, and say it again at the end.',
          'Vad ska folk minnas i morgon? Säg det först, och säg det igen på slutet.',
        ],
        [
          'Tell it with one example that you have seen yourself.',
          'Berätta det med ett exempel som du själv har sett.',
        ],
      ],
    },
    {
      title: ['Slower than you think', 'Långsammare än du tror'],
      text: [
        [
          'Look at one person for a whole sentence, and at another one for the next.',
          'Se på en person en hel mening, och på en annan nästa.',
        ],
        [
          'A pause of three seconds feels endless to you, and just right to everybody else.',
          'En paus på tre sekunder känns evig för dig och lagom för alla andra.',
        ],
        [
          'Learn your first and your last sentence by heart, and nothing else.',
          'Lär dig första och sista meningen utantill, och inget annat.',
        ],
      ],
    },
    {
      title: ['Your first talk', 'Ditt första tal'],
      text: [
        [
          'Take one minute at the next morning meeting: a shoe that you like, and why.',
          'Ta en minut på nästa morgonmöte: en sko du tycker om, och varför.',
        ],
        [
          'Say it aloud at home once. Your heart may still beat faster, and nobody sees it.',
          'Säg det högt hemma en gång. Hjärtat får slå fortare ändå, och ingen ser det.',
        ],
      ],
    },
  ],
  1017: [
    {
      title: ['Your first Monday', 'Din första måndag'],
      text: [
        [
          'Ask everybody the same two questions: what works well, and what is in your way?',
          'Ställ samma två frågor till alla: vad fungerar bra, och vad är i vägen?',
        ],
        [
          'Change nothing for two weeks, except one small thing that annoys them all.',
          'Ändra inget på två veckor, utom en liten sak som retar alla.',
        ],
      ],
    },
    {
      title: ['Hand things over', 'Lämna över'],
      text: [
        [
          'Say what has to be done, by when, and why. Leave the how to them.',
          'Säg vad som ska göras, till när och varför. Låt dem bestämma hur.',
        ],
        [
          'Agree on a day to look at it together, and don’t look over their shoulder before.',
          'Bestäm en dag då ni ser på det tillsammans, och häng inte över axeln innan dess.',
        ],
        [
          'If it goes wrong, it is your mistake in public, and a lesson for two in private.',
          'Om det går fel är det ditt fel inför andra, och en lärdom för er två i enrum.',
        ],
      ],
    },
    {
      title: ['Praise and criticism', 'Beröm och kritik'],
      text: [
        [
          'Praise what somebody did, not what they are: “You saw the queue and opened the second till.”',
          'Beröm det någon gjorde: ”Du såg kön och öppnade den andra kassan.”',
        ],
        [
          'Criticise the same day, in private, and say what you would like to see next time.',
          'Kritisera samma dag, i enrum, och säg vad du vill se nästa gång.',
        ],
        [
          'Take half an hour for each person every other week, and keep to it.',
          'Ta en halvtimme med var och en varannan vecka, och håll fast vid det.',
        ],
      ],
    },
  ],
  1018: [
    {
      title: ['A shoe in forty words', 'En sko på fyrtio ord'],
      text: [
        [
          'Begin with what the shoe is good for: “For long days on stone floors.”',
          'Börja med vad skon är bra för: ”För långa dagar på stengolv.”',
        ],
        [
          'Then what nobody can see in the picture: weight, lining, how it fits.',
          'Sedan det som inte syns på bilden: vikt, foder, passform.',
        ],
        [
          'Leave out “unique” and “high quality”. Every shop says so.',
          'Stryk ”unik” och ”hög kvalitet”. Det säger alla butiker.',
        ],
      ],
    },
    {
      title: ['Words that are searched for', 'Ord som folk söker efter'],
      text: [
        [
          'People look for “brown ankle boots”, not for the name that the maker gave them.',
          'Folk söker efter ”bruna kängor”, inte efter namnet som tillverkaren gav dem.',
        ],
        [
          'Put kind, colour and material into the title.',
          'Skriv sort, färg och material i rubriken.',
        ],
        [
          'Describe the picture for those who can’t see it: “Brown boot with red laces.”',
          'Beskriv bilden för dem som inte ser den: ”Brun känga med röda snören.”',
        ],
      ],
    },
    {
      title: ['Before you publish', 'Innan du publicerar'],
      text: [
        [
          'Read it aloud. Where you run out of breath, there should be a full stop.',
          'Läs högt. Där luften tar slut ska det stå en punkt.',
        ],
        [
          'If a shoe runs small, say so. It saves a parcel in each direction.',
          'Skriv om en sko är liten i storleken. Det spar ett paket åt vardera hållet.',
        ],
      ],
    },
  ],
  1019: [
    {
      title: ['Before the fair', 'Före mässan'],
      text: [
        [
          'Look at what is left of the last season. It tells you more than any trend report.',
          'Se på vad som är kvar från förra säsongen. Det säger mer än någon trendrapport.',
        ],
        [
          'Set a budget for each kind of shoe, and keep a tenth for surprises.',
          'Sätt en budget för varje sorts sko och spara en tiondel till överraskningar.',
        ],
      ],
    },
    {
      title: ['Prices', 'Priser'],
      text: [
        [
          'Think from the shelf: what will the customer pay? Take off tax and margin, then negotiate.',
          'Räkna från hyllan: vad betalar kunden? Dra av moms och marginal, och förhandla sedan.',
        ],
        [
          'Ask for late payment or returns when the maker can’t lower the price.',
          'Be om senare betalning eller returrätt när tillverkaren inte kan sänka priset.',
        ],
      ],
    },
    {
      title: ['Quantities', 'Antal'],
      text: [
        [
          'Most feet are in the middle: order many of the middle sizes, and one or two of the ends.',
          'De flesta fötter är mittemellan: beställ många mellanstorlekar och ett par av ytterstorlekarna.',
        ],
        [
          'Rather order twice than too much. What is left in spring costs you half its price.',
          'Beställ hellre två gånger än för mycket. Det som blir över säljs till halva priset.',
        ],
      ],
    },
  ],
};
