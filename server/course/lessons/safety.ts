import type { Lessons } from '../lessons.ts';

/** How to stay in one piece, and how to keep what others entrust to us. */
export const safetyLessons: Lessons = {
  1002: [
    {
      title: ['How fires begin', 'Så börjar bränder'],
      text: [
        [
          'Most begin small: a charger on a pile of boxes, or a heater behind a curtain.',
          'De flesta börjar smått: en laddare på en hög kartonger eller ett element bakom en gardin.',
        ],
        [
          'Before you go home, switch off whatever gets warm, and take out the cardboard.',
          'Stäng av allt som blir varmt innan du går hem, och bär ut kartongerna.',
        ],
        [
          'Keep the ways out free, even while you unpack a delivery.',
          'Håll utrymningsvägarna fria, även när du packar upp en leverans.',
        ],
      ],
    },
    {
      title: ['What puts out what', 'Vad som släcker vad'],
      text: [
        ['Wood, paper and clothes: water or foam.', 'Trä, papper och kläder: vatten eller skum.'],
        [
          'Tills, cables and chargers: carbon dioxide. Never water, it conducts electricity.',
          'Kassor, kablar och laddare: koldioxid. Aldrig vatten, det leder ström.',
        ],
        [
          'Try only while the fire is no bigger than a bin and the way out is behind you.',
          'Försök bara om elden är högst så stor som en papperskorg och du har utgången bakom dig.',
        ],
      ],
    },
    {
      title: ['Getting everybody out', 'Få ut alla'],
      text: [
        [
          'Speak loudly and calmly: “Please leave the shop now, this way.” Coats and bags stay.',
          'Tala högt och lugnt: ”Lämna butiken nu, den här vägen.” Kappor och väskor får stanna.',
        ],
        [
          'Look into the fitting rooms and toilets on your way, and close the doors behind you.',
          'Titta i provrum och på toaletter på vägen, och stäng dörrarna efter dig.',
        ],
        [
          'Call 112 from outside, and count your colleagues at the assembly point.',
          'Ring 112 utifrån och räkna dina kollegor vid återsamlingsplatsen.',
        ],
      ],
    },
  ],
  1004: [
    {
      title: ['Before you lift', 'Innan du lyfter'],
      text: [
        [
          'Tip the box a little. If that is hard already, fetch a trolley or a colleague.',
          'Luta lådan lite. Om det redan är tungt hämtar du en kärra eller en kollega.',
        ],
        [
          'Look where you are going to put it down, and clear the way.',
          'Se efter var du ska ställa den och röj vägen dit.',
        ],
      ],
    },
    {
      title: ['The lift', 'Lyftet'],
      text: [
        [
          'Stand close, with your feet as wide apart as your hips.',
          'Stå nära, med fötterna lika brett isär som höfterna.',
        ],
        [
          'Bend your knees, keep your back straight, and let your legs do the work.',
          'Böj knäna, håll ryggen rak och låt benen göra jobbet.',
        ],
        [
          'Hold the box against your body. To turn, move your feet and not your back.',
          'Håll lådan mot kroppen. Vänd dig med fötterna, inte med ryggen.',
        ],
      ],
    },
    {
      title: ['Try it now', 'Prova nu'],
      text: [
        [
          'Lift an empty box from the floor to a table, and back, five times.',
          'Lyft en tom låda från golvet till ett bord och tillbaka, fem gånger.',
        ],
        [
          'What is heavy belongs on shelves between your knees and your shoulders.',
          'Det som är tungt hör hemma på hyllor mellan knän och axlar.',
        ],
        [
          'If it hurts, stop, and tell your manager the same day.',
          'Sluta om det gör ont, och säg till din chef samma dag.',
        ],
      ],
    },
  ],
  1005: [
    {
      title: ['What personal data is', 'Vad personuppgifter är'],
      text: [
        [
          'Everything that leads to a person: a name, a number, a photo, a shoe size with an address.',
          'Allt som leder till en person: namn, nummer, foto, en skostorlek med adress.',
        ],
        [
          'That goes for notes on paper as well as for lists on a screen.',
          'Det gäller lappar av papper lika väl som listor på en skärm.',
        ],
      ],
    },
    {
      title: ['Keep, shred, say', 'Spara, förstöra, säga'],
      text: [
        [
          'Keep only what you need for the order, and only until it is collected.',
          'Spara bara det du behöver för beställningen, och bara tills den är hämtad.',
        ],
        [
          'Shred notes with names on them. The bin is not a safe place.',
          'Förstör lappar med namn i dokumentförstöraren. Papperskorgen är ingen säker plats.',
        ],
        [
          'Let customers show or type their number, so that the queue doesn’t hear it.',
          'Låt kunden visa eller knappa in sitt nummer, så att kön inte hör det.',
        ],
      ],
    },
    {
      title: ['When something goes wrong', 'När något går fel'],
      text: [
        [
          'A lost list or an e-mail to the wrong person: tell your manager at once.',
          'En borttappad lista eller ett mejl till fel person: säg till din chef genast.',
        ],
        [
          'The company may have to report it within 72 hours, so every hour counts.',
          'Företaget kan behöva anmäla det inom 72 timmar, så varje timme räknas.',
        ],
        [
          'Anybody may ask what we know about them. Pass the question on; don’t answer it yourself.',
          'Alla får fråga vad vi vet om dem. Skicka frågan vidare i stället för att svara själv.',
        ],
      ],
    },
  ],
  1016: [
    {
      title: ['Breathe', 'Andas'],
      text: [
        [
          'Breathe out for longer than you breathe in. That slows your pulse down.',
          'Andas ut längre än du andas in. Det får pulsen att gå ner.',
        ],
        [
          'Drop your shoulders, open your hands, and speak more slowly than the other person.',
          'Sänk axlarna, öppna händerna och tala långsammare än den andra.',
        ],
      ],
    },
    {
      title: ['Listen', 'Lyssna'],
      text: [
        [
          'Let them finish, and explain nothing yet.',
          'Låt personen tala klart, och förklara ingenting ännu.',
        ],
        [
          'Say what you have understood: “You came here twice, and the shoes still aren’t ready.”',
          'Säg vad du har förstått: ”Du har kommit hit två gånger, och skorna är fortfarande inte klara.”',
        ],
      ],
    },
    {
      title: ['Offer two ways out', 'Erbjud två utvägar'],
      text: [
        [
          '“I can order them for you, or look for a similar pair now.” Whoever chooses calms down.',
          '”Jag kan beställa dem, eller leta efter ett liknande par nu.” Den som får välja blir lugnare.',
        ],
        [
          'If somebody threatens you, step back and fetch a colleague. No sale is worth it.',
          'Backa och hämta en kollega om någon hotar dig. Inget köp är värt det.',
        ],
        [
          'Afterwards, take five minutes, and tell somebody about it.',
          'Ta fem minuter efteråt och berätta för någon.',
        ],
      ],
    },
  ],
};
