import { pdfOf, type PdfPage } from '../core/pdf.ts';
import { drawCover } from '../core/pictures.ts';
import { shoeBook } from './shoe-book.ts';

/** A file or picture of the company. The app finds it by its path below "/vfs". */
export interface CompanyFile {
  path: string;
  name: string;
  /** The MIME type. */
  type: string;
  bytes: Buffer;
  /** Of a document, to be printed one by one. */
  pages?: PdfPage[];
}

export const files: CompanyFile[] = [
  document('/documents/handbook.pdf', 'Handbook.pdf', [
    {
      title: 'Harlen: a handbook for everybody',
      lines: [
        'This is a demonstration. The company and its people are made up.',
        '',
        'Be on time, be kind, and ask when you are not sure.',
        'Your manager plans your shifts two weeks ahead.',
      ],
    },
    {
      title: 'When something happens',
      lines: ['Get yourself and others out first.', 'Then call 112, and your manager.'],
    },
  ]),
  document('/documents/shoe-book.pdf', 'Shoe by shoe.pdf', shoeBook),
  {
    path: '/documents/opening-hours.txt',
    name: 'Opening hours.txt',
    type: 'text/plain',
    bytes: Buffer.from('Monday to Saturday 9:30 to 18:00\nSunday 11:00 to 17:00\n'),
  },
  picture('harbour'),
  picture('warehouse'),
  picture('team'),
];
let uploads = 0;

function document(path: string, name: string, pages: PdfPage[]): CompanyFile {
  return { path, name, type: 'application/pdf', bytes: pdfOf(pages), pages };
}

function picture(about: string): CompanyFile {
  const name = `${about}.svg`;
  const bytes = Buffer.from(drawCover(about));
  return { path: `/pictures/${name}`, name, type: 'image/svg+xml', bytes };
}

export const fileAt = (path: string): CompanyFile | undefined =>
  files.find((file) => file.path === path);

/** Keeps what somebody has uploaded. */
export function addFile(name: string, type: string, bytes: Buffer): CompanyFile {
  uploads += 1;
  const file: CompanyFile = {
    path: `/uploads/${uploads}/${name.replace(/[^\w.-]+/g, '_') || 'file'}`,
    name,
    // It goes into headers and pictures as it is.
    type: /^[\w.+-]+\/[\w.+-]+$/.test(type) ? type : 'application/octet-stream',
    bytes,
  };
  files.push(file);
  return file;
}
