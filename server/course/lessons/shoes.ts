import type { Lessons } from '../lessons.ts';

/** What one has to know of shoes, and of what goes into them. */
export const shoeLessons: Lessons = {
  1011: [
    {
      title: ['Three pairs to know', 'Tre par att känna till'],
      text: [
        [
          'The ankle boot for town: light, lined with wool, with a thin sole.',
          'Kängan för stan: lätt, ullfodrad och med tunn sula.',
        ],
        [
          'The hiking boot: waterproof, with a deep profile that holds on snow.',
          'Vandringskängan: vattentät, med djupt mönster som greppar i snö.',
        ],
        [
          'The tall boot: measure the calf, too, before you climb the ladder.',
          'Den höga stöveln: mät vaden också innan du klättrar upp på stegen.',
        ],
      ],
    },
    {
      title: ['Salt, snow and wet feet', 'Salt, snö och blöta fötter'],
      text: [
        [
          'Wipe salt off the same day with a damp cloth. It dries leather out and leaves white edges.',
          'Torka bort salt samma dag med en fuktig trasa. Det torkar ut lädret och ger vita ränder.',
        ],
        [
          'Stuff wet boots with newspaper, and keep them away from radiators.',
          'Fyll blöta kängor med tidningspapper och håll dem borta från element.',
        ],
        [
          'Spray new boots before the first walk, not after it.',
          'Impregnera nya kängor före första promenaden, inte efter.',
        ],
      ],
    },
  ],
  1012: [
    {
      title: ['Does your bow lie across the shoe?', 'Ligger rosetten tvärs över skon?'],
      text: [
        [
          'Then it holds. If it points towards your toes, it is a granny knot, which comes undone.',
          'Då håller den. Pekar den mot tårna är det en käringknut, och den går upp.',
        ],
        [
          'The remedy: cross the laces the other way round at the start, and tie the bow as always.',
          'Lösningen: korsa snörena åt andra hållet i början och knyt rosetten som vanligt.',
        ],
        [
          'Tug at both loops. The bow stays where it is, and so does your customer’s shoe.',
          'Dra i båda öglorna. Rosetten ligger kvar, och det gör kundens sko också.',
        ],
      ],
    },
  ],
  1013: [
    {
      title: ['What a foot is made of', 'Vad en fot består av'],
      text: [
        [
          'Each foot has 26 bones. Both together have a quarter of all the bones in your body.',
          'Varje fot har 26 ben. Tillsammans har fötterna en fjärdedel av kroppens alla ben.',
        ],
        [
          'The arch is a spring: it gives way with every step, and pushes you on.',
          'Hålfoten är en fjäder: den ger efter i varje steg och skjuter dig framåt.',
        ],
        [
          'Feet swell during the day, so shoes that fit at nine may pinch at five.',
          'Fötter sväller under dagen, så skor som passar klockan nio kan klämma klockan fem.',
        ],
      ],
    },
    {
      title: ['Measure before you fetch', 'Mät innan du hämtar'],
      text: [
        [
          'Let the customer stand, and measure both feet. The longer one decides.',
          'Låt kunden stå och mät båda fötterna. Den längre bestämmer.',
        ],
        [
          'Leave a thumb’s width in front of the longest toe, which isn’t always the big one.',
          'Lämna en tumbredd framför den längsta tån, som inte alltid är stortån.',
        ],
        [
          'The heel should hardly slip, and the shoe should bend where the toes do.',
          'Hälen ska knappt glida, och skon ska böja sig där tårna gör det.',
        ],
      ],
    },
    {
      title: ['Why 42 isn’t 42', 'Varför 42 inte är 42'],
      text: [
        [
          'The number tells how long the last is on which the shoe was made, not how long the foot is.',
          'Siffran säger hur lång lästen är som skon gjordes på, inte hur lång foten är.',
        ],
        [
          'Each maker adds its own room for the toes, and width isn’t in the number at all.',
          'Varje tillverkare lägger till sitt eget utrymme för tårna, och bredden syns inte alls.',
        ],
        [
          'So bring two sizes. It saves you a walk, and the customer a wait.',
          'Ta därför med två storlekar. Det spar dig en tur och kunden en väntan.',
        ],
      ],
    },
  ],
  1014: [
    {
      title: ['Brush', 'Borsta'],
      text: [
        [
          'Take the laces out, and brush off the dirt before it scratches.',
          'Ta ur snörena och borsta bort smutsen innan den repar.',
        ],
        [
          'Wipe the rest off with a damp cloth, and let the shoe dry for a night.',
          'Torka bort resten med en fuktig trasa och låt skon torka över natten.',
        ],
      ],
    },
    {
      title: ['Wax', 'Vaxa'],
      text: [
        [
          'Take as much cream as a pea, and rub it in with small circles.',
          'Ta en klick kräm stor som en ärta och gnid in den i små cirklar.',
        ],
        [
          'Not sure about the colour? Take the colourless one, or try it on the tongue first.',
          'Osäker på färgen? Ta den färglösa, eller prova på plösen först.',
        ],
        [
          'Suede gets no cream at all: a brush and a spray are enough.',
          'Mocka ska inte ha någon kräm: en borste och en spray räcker.',
        ],
      ],
    },
    {
      title: ['Wait', 'Vänta'],
      text: [
        [
          'Give the cream ten minutes, and then polish with a soft cloth until it shines.',
          'Ge krämen tio minuter och putsa sedan med en mjuk trasa tills det glänser.',
        ],
        [
          'Leather needs a day of rest after each day of wear. That way it lasts much longer.',
          'Läder behöver en vilodag efter varje dag. Då håller skorna mycket längre.',
        ],
        [
          'A shoe tree of wood keeps the shape, and takes up what is still damp.',
          'Ett skoblock av trä håller formen och suger upp fukten som är kvar.',
        ],
      ],
    },
  ],
  1015: [
    {
      title: ['Look at the heel', 'Titta på klacken'],
      text: [
        [
          'Only the lowest layer is worn? Then you can replace it here, in ten minutes.',
          'Är bara det nedersta lagret slitet? Då kan du byta det här, på tio minuter.',
        ],
        [
          'If the heel itself is slanted or loose, the shoe goes to the workshop.',
          'Om själva klacken är sned eller lös får skon åka till verkstaden.',
        ],
      ],
    },
    {
      title: ['File, glue, press', 'Fila, limma, pressa'],
      text: [
        [
          'Pull the old layer off with pliers, and file the heel until it is flat.',
          'Dra av det gamla lagret med en tång och fila klacken plan.',
        ],
        [
          'Put a thin film of glue on both sides, and wait until it no longer sticks to your finger.',
          'Lägg ett tunt lager lim på båda sidor och vänta tills det inte längre fastnar på fingret.',
        ],
        [
          'Press hard, once. Then file the edge until nobody sees where the old heel ends.',
          'Pressa hårt, en gång. Fila sedan kanten tills ingen ser var den gamla klacken slutar.',
        ],
      ],
    },
    {
      title: ['Before you hand it back', 'Innan du lämnar tillbaka den'],
      text: [
        ['Let the glue rest until the next day.', 'Låt limmet vila till nästa dag.'],
        [
          'Stand both shoes on the table: they should be equally high, and not rock.',
          'Ställ båda skorna på bordet: de ska vara lika höga och inte vicka.',
        ],
      ],
    },
  ],
};
