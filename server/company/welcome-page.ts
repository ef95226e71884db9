import type { Wording } from '../core/texts.ts';

/** The first thing that people read on the dashboard. */
export const welcomePage: { title: Wording; body: Wording } = {
  title: ['Welcome to Harlen', 'Välkommen till Harlen'],
  body: [
    `<p>Good to have you here. <b>Everything that you need to learn</b> is on this page, and what you like
to learn is in <a href="#/v2/coursecatalog">the catalogue</a>.</p>
<ul><li>New here? Begin with “Welcome to Harlen”.</li><li>Back from a holiday? Read the news first.</li></ul>
<p>How our shoes are made is told by <a href="https://example.com/leather" target="_blank">our tannery</a>.</p>`,
    `<p>Vad bra att du är här. <b>Allt du behöver lära dig</b> finns på den här sidan, och det du har lust
att lära dig finns i <a href="#/v2/coursecatalog">katalogen</a>.</p>
<ul><li>Ny här? Börja med ”Välkommen till Harlen”.</li><li>Tillbaka från semestern? Läs nyheterna först.</li></ul>
<p>Hur våra skor görs berättar <a href="https://example.com/leather" target="_blank">vårt garveri</a>.</p>`,
  ],
};
