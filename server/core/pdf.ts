/** The page's size, what is drawn on it, and where its text begins, in points. */
const SHEET = { size: '595 842', drawing: '', start: '72 750', titleSize: 24, textSize: 12 };
/** On its side, with a frame and large letters. */
const DIPLOMA: typeof SHEET = {
  size: '842 595',
  drawing: 'q 0.64 0.13 0.13 RG 12 w 24 24 794 547 re S 0.9 0.46 0.2 RG 2 w 42 42 758 511 re S Q\n',
  start: '100 430',
  titleSize: 64,
  textSize: 24,
};

export interface PdfPage {
  title: string;
  /**
   * An upright page has room for 36 lines: the first stands at a height of 710 points and each
   * further one 20 lower, so the 37th would fall below the edge. A diploma has room for 9, from
   * 350 down in steps of 40.
   */
  lines: string[];
  /** The document's own table of contents lists the page: a chapter, or a section of the one before it. */
  begins?: 'chapter' | 'section';
  isDiploma?: boolean;
}

/** A plain PDF document: each page has a title and lines below it, which nothing breaks. */
export function pdfOf(pages: PdfPage[]): Buffer {
  // An object's number is its place in `objects`: 1 is the catalogue, 2 the list of pages, 3 and 4
  // the fonts. Then come two for each page, the page and its content, and last the table of
  // contents. Three pages get 5, 7 and 9, and the table starts at 11. Another object before the
  // pages has to raise `firstPage`.
  const firstPage = 5;
  const pageAt = (index: number) => `${firstPage + index * 2} 0 R`;
  const kids = pages.map((_, index) => pageAt(index));
  const outline = outlineOf(pages, firstPage + pages.length * 2, pageAt);
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  const objects = [
    `<< /Type /Catalog /Pages 2 0 R ${outline.length ? `/Outlines ${firstPage + pages.length * 2} 0 R` : ''} >>`,
    `<< /Type /Pages /Count ${pages.length} /Kids [${kids.join(' ')}] >>`,
    font('Helvetica-Bold'),
    font('Helvetica'),
    ...pages.flatMap(({ title, lines, isDiploma }, index) => {
      const { size, drawing, start, titleSize, textSize } = isDiploma ? DIPLOMA : SHEET;
      const lineHeight = (textSize * 5) / 3;
      const rows = lines.map((line) => `(${escaped(line)}) Tj T*`);
      const text = `${drawing}BT /Title ${titleSize} Tf ${start} Td (${escaped(title)}) Tj
/Text ${textSize} Tf ${lineHeight} TL 0 ${-2 * lineHeight} Td ${rows.join('\n')} ET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${size}] /Contents ${firstPage + index * 2 + 1} 0 R
/Resources << /Font << /Title 3 0 R /Text 4 0 R >> >> >>`,
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ];
    }),
    ...outline,
  ];

  // Latin-1 writes one byte per character, so the length of a string serves as its length in
  // bytes, here and for `/Length`. Texts have to stay within Latin-1, and nothing may be put in
  // before a place that is already noted.
  let document = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = document.length;
    document += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // Each entry has to be exactly 20 bytes long, with the space before the line break, because
    // readers work out where an entry stands from its number.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = document.length;
  const size = objects.length + 1;
  document += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  document += `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(document, 'latin1');
}

/** The objects of the table of contents; `first` is the number of the first of them. */
function outlineOf(pages: PdfPage[], first: number, pageAt: (index: number) => string): string[] {
  const entries = pages
    .map((page, index) => ({ ...page, index }))
    .filter(({ begins }) => begins)
    .map((page, position) => ({ ...page, id: first + 1 + position }));
  if (!entries.length) return [];
  const chapters = entries.filter(({ begins }) => begins === 'chapter');
  const chapterOf = (index: number) => chapters.findLast((chapter) => chapter.index < index);
  const childrenOf = (id: number) =>
    id === first
      ? chapters
      : entries.filter(({ begins, index }) => begins === 'section' && chapterOf(index)?.id === id);
  const span = (id: number) => {
    const children = childrenOf(id);
    const [from, to] = [children[0], children.at(-1)];
    return from && to ? `/First ${from.id} 0 R /Last ${to.id} 0 R /Count ${children.length}` : '';
  };
  return [
    `<< /Type /Outlines ${span(first)} >>`,
    ...entries.map(({ title, begins, index, id }) => {
      // A section needs a chapter on an earlier page. Without one, `chapterOf` finds nothing and
      // this throws.
      const parent = begins === 'chapter' ? first : chapterOf(index)!.id;
      const siblings = childrenOf(parent).map((sibling) => sibling.id);
      // Before the first and after the last sibling the index finds nothing, so that link is left
      // out.
      const [before, after] = [-1, 1].map((step) => siblings[siblings.indexOf(id) + step]);
      return `<< /Title (${escaped(title)}) /Parent ${parent} 0 R /Dest [${pageAt(index)} /Fit]
${before ? `/Prev ${before} 0 R` : ''} ${after ? `/Next ${after} 0 R` : ''} ${span(id)} >>`;
    }),
  ];
}

const escaped = (text: string): string => text.replace(/[\\()]/g, '\\$&');
