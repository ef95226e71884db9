/*
 * Builds the pages of one long PDF by crossing three lists: 5 kinds × 6 materials × 10 colours =
 * 300 pages. The order within the lists is the order of the pages.
 */
import type { PdfPage } from '../core/pdf.ts';

const KINDS = {
  Boots: 'Air them overnight, and put a shoe tree in.',
  Loafers: 'They stretch: sell them snug.',
  Sandals: 'Clean the footbed with a damp cloth.',
  Sneakers: 'Never in the dryer, whatever the customer heard.',
  Slippers: 'Shake them out, and wash them by hand.',
};
const MATERIALS = {
  leather: 'Brush it, and feed it with a little cream every month.',
  suede: 'Keep it dry, and brush it in one direction.',
  canvas: 'A soft brush and lukewarm water will do.',
  wool: 'Let it rest for a day between two days of wear.',
  rubber: 'Wipe it clean. It needs nothing else.',
  cork: 'Keep it away from radiators.',
};
const COLOURS = [
  ...['black', 'brown', 'sand', 'white', 'grey'],
  ...['navy', 'red', 'green', 'yellow', 'burgundy'],
];

/** A long document to read: a chapter for each kind, a section for each material, a page for each shoe. */
export const shoeBook: PdfPage[] = Object.entries(KINDS).flatMap(([kind, careOfKind], chapter) =>
  Object.entries(MATERIALS).flatMap(([material, careOfMaterial], section) =>
    COLOURS.map((colour, index): PdfPage => {
      // The 6 is the count of MATERIALS written out, so it has to change with that list, as does
      // the 300 below. Sand loafers of canvas: (1 * 6 + 2) * 10 + 2 + 1 = 83.
      const number = (chapter * 6 + section) * COLOURS.length + index + 1;
      // Black boots of leather open a chapter, black boots of suede a section, and brown ones
      // neither.
      const begins = index > 0 ? undefined : section > 0 ? 'section' : 'chapter';
      return {
        title: begins ? `${kind} of ${material}` : `${kind} of ${material}, ${colour}`,
        lines: [
          `Number ${number} in our range of 300. Colour: ${colour}.`,
          '',
          careOfKind,
          careOfMaterial,
        ],
        begins,
      };
    }),
  ),
);
