const LINE_HEIGHT = 20;

/** A plain PDF document: each page has a title and lines below it, which nothing breaks. */
export function pdfOf(pages: { title: string; lines: string[] }[]): Buffer {
  const firstPage = 5;
  const kids = pages.map((_, index) => `${firstPage + index * 2} 0 R`);
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${kids.join(' ')}] >>`,
    font('Helvetica-Bold'),
    font('Helvetica'),
    ...pages.flatMap(({ title, lines }, index) => {
      const rows = lines.map((line) => `(${escaped(line)}) Tj T*`);
      const text = `BT /Title 24 Tf 72 750 Td (${escaped(title)}) Tj
/Text 12 Tf ${LINE_HEIGHT} TL 0 ${-2 * LINE_HEIGHT} Td ${rows.join('\n')} ET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${firstPage + index * 2 + 1} 0 R
/Resources << /Font << /Title 3 0 R /Text 4 0 R >> >> >>`,
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ];
    }),
  ];

  let document = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = document.length;
    document += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = document.length;
  const size = objects.length + 1;
  document += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  document += `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(document, 'latin1');
}

const escaped = (text: string): string => text.replace(/[\\()]/g, '\\$&');
