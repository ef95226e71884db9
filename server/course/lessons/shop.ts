import type { Lessons } from '../lessons.ts';

/** What happens in a shop from the first day on. */
export const shopLessons: Lessons = {
  1001: [
    {
      title: ['Where we come from', 'Var vi kommer ifrån'],
      text: [
        [
          'In 1954 Harlen was one shoe shop by the harbour, with a bench for repairs at the back.',
          '1954 var Harlen en skobutik vid hamnen, med en bänk för lagningar längst in.',
        ],
        [
          'Today we are four shops, a warehouse in Avonmouth and a web shop.',
          'I dag är vi fyra butiker, ett lager i Avonmouth och en webbutik.',
        ],
        [
          'The bench is still there. Ask for it when you are in Bristol.',
          'Bänken finns kvar. Fråga efter den när du är i Bristol.',
        ],
      ],
    },
    {
      title: ['What we promise', 'Vad vi lovar'],
      text: [
        [
          'We measure both feet before we fetch a shoe.',
          'Vi mäter båda fötterna innan vi hämtar en sko.',
        ],
        [
          'We say so when a pair doesn’t fit, even if it is the last one.',
          'Vi säger till när ett par inte passar, även om det är det sista.',
        ],
        [
          'Customers may bring shoes back for 60 days, also without a receipt.',
          'Kunder får lämna tillbaka skor i 60 dagar, även utan kvitto.',
        ],
      ],
    },
    {
      title: ['When you are stuck', 'När du kör fast'],
      text: [
        [
          'Ask your manager first. Nobody expects you to know it all.',
          'Fråga din chef först. Ingen väntar sig att du kan allt.',
        ],
        [
          'Under “Contact” you find who helps with tills, deliveries and courses.',
          'Under ”Kontakt” ser du vem som hjälper till med kassor, leveranser och kurser.',
        ],
        [
          'In “Community” colleagues from all shops answer, often within the hour.',
          'I ”Diskussioner” svarar kollegor från alla butiker, ofta inom en timme.',
        ],
      ],
    },
  ],
  1006: [
    {
      chapter: ['Mornings', 'Morgon'],
      title: ['Open', 'Öppna'],
      text: [
        [
          'Two people open. One goes in, and the other waits outside until all is well.',
          'Två personer öppnar. En går in, och den andra väntar utanför tills allt är lugnt.',
        ],
        [
          'You have one minute to switch the alarm off. Then lights, till and music.',
          'Du har en minut på dig att stänga av larmet. Sedan ljus, kassa och musik.',
        ],
        [
          'Unlock the emergency exit before the first customer comes in.',
          'Lås upp nödutgången innan den första kunden kommer in.',
        ],
      ],
    },
    {
      chapter: ['Evenings', 'Kväll'],
      title: ['Close', 'Stäng'],
      text: [
        [
          'Walk through all rooms, from the back to the door. Look into the fitting rooms, too.',
          'Gå genom alla rum, inifrån och ut. Titta i provrummen också.',
        ],
        [
          'Count the till behind a locked door, and leave its drawer open and empty.',
          'Räkna kassan bakom låst dörr och lämna lådan öppen och tom.',
        ],
        [
          'Chargers out, windows shut, alarm on, and pull at the door once more.',
          'Dra ur laddare, stäng fönster, slå på larmet och känn på dörren en gång till.',
        ],
      ],
    },
    {
      chapter: ['Always', 'Alltid'],
      title: ['The key', 'Nyckeln'],
      text: [
        [
          'It never has a label with our name or address on it.',
          'Den har aldrig en etikett med vårt namn eller vår adress.',
        ],
        [
          'Don’t lend it, not even to a colleague who is only fetching something.',
          'Låna inte ut den, inte ens till en kollega som bara ska hämta något.',
        ],
        [
          'If it is lost, call your manager right away, also at night.',
          'Ring din chef direkt om den är borta, även på natten.',
        ],
      ],
    },
  ],
  1008: [
    {
      title: ['Begin with the customers', 'Börja med kunderna'],
      text: [
        [
          'Look at last year’s sales for the same week: when was the shop full?',
          'Se på försäljningen samma vecka i fjol: när var butiken full?',
        ],
        [
          'Fill those hours first, with at least one person who knows the till well.',
          'Bemanna de timmarna först, med minst en person som kan kassan väl.',
        ],
      ],
    },
    {
      title: ['Then the people', 'Sedan medarbetarna'],
      text: [
        [
          'Leave eleven hours between two shifts, so that nobody closes late and opens early.',
          'Lämna elva timmar mellan två pass, så att ingen stänger sent och öppnar tidigt.',
        ],
        [
          'Share out evenings and Saturdays evenly, and write down who had the last ones.',
          'Fördela kvällar och lördagar rättvist, och skriv upp vem som hade de senaste.',
        ],
        [
          'Plan the breaks, too. What isn’t in the roster doesn’t happen.',
          'Planera in rasterna också. Det som inte står i schemat blir inte av.',
        ],
      ],
    },
    {
      title: ['Two weeks ahead', 'Två veckor i förväg'],
      text: [
        [
          'Publish the roster two weeks before it begins, and change it only after asking.',
          'Lägg ut schemat två veckor innan det börjar, och ändra bara efter att ha frågat.',
        ],
        [
          'When two people swap shifts, they tell you first, and you enter it.',
          'När två byter pass säger de till dig först, och du för in det.',
        ],
      ],
    },
  ],
  1010: [
    {
      title: ['What the law says', 'Vad lagen säger'],
      text: [
        [
          'Faulty goods: the customer can ask for a repair, another pair or money back.',
          'Fel på varan: kunden kan kräva lagning, ett annat par eller pengarna tillbaka.',
        ],
        [
          'That is also true for reduced shoes, unless they were sold with that very fault.',
          'Det gäller även nedsatta skor, om de inte såldes med just det felet.',
        ],
        [
          'Bought online: 14 days to change one’s mind. Bought in a shop: no such right.',
          'Köpt på nätet: 14 dagars ångerrätt. Köpt i butik: ingen ångerrätt.',
        ],
      ],
    },
    {
      title: ['What we promise', 'Vad vi lovar'],
      text: [
        [
          'Our shops do more than they must: 60 days for unworn shoes, also without a receipt.',
          'Våra butiker gör mer än de måste: 60 dagar för oanvända skor, även utan kvitto.',
        ],
        [
          'The money goes back in the way it came: card to card, cash to cash.',
          'Pengarna går tillbaka som de kom: kort till kort, kontanter till kontanter.',
        ],
        [
          'If you aren’t sure, decide for the customer, and ask your manager afterwards.',
          'Är du osäker, avgör till kundens fördel och fråga din chef efteråt.',
        ],
      ],
    },
    {
      title: ['When the queue reaches the door', 'När kön når dörren'],
      text: [
        [
          'Greet the next person, too: “I’ll be with you in a moment.” Waiting feels shorter then.',
          'Hälsa på nästa också: ”Jag är strax hos dig.” Då känns väntan kortare.',
        ],
        [
          '“I’m sorry that happened” is no admission. It is a good beginning.',
          '”Vad tråkigt att det blev så” är inget erkännande. Det är en bra början.',
        ],
        [
          'Say what you can do before you say what you can’t.',
          'Säg vad du kan göra innan du säger vad du inte kan.',
        ],
      ],
    },
  ],
};
