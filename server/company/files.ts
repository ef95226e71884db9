/*
 * Keeps the company's files in memory, with their content, and finds them by path. Small builders
 * make the ready entries while the module loads, and uploads are added to the same array later, so
 * one lookup serves both. Nothing here writes to disk: what was uploaded is gone when the process
 * ends.
 */
import { randomUUID } from 'node:crypto';
import { pdfOf, type PdfPage } from '../core/pdf.ts';
import { drawCover } from '../core/pictures.ts';
import { shoeBook } from './shoe-book.ts';

/** A file or picture of the company. The app finds it by its path below "/vfs". */
export interface CompanyFile {
  /**
   * Has to be unique, because the lookup stops at the first match and a second file with the same
   * path would never be found.
   */
  path: string;
  /**
   * May occur twice: two documents are called "The day.pdf", and only their paths tell them apart.
   */
  name: string;
  /** The MIME type. */
  type: string;
  bytes: Buffer;
  /** Of a document, to be printed one by one. */
  pages?: PdfPage[];
}

/**
 * The builders called here stand further down. That works because they are function declarations,
 * which are hoisted; as const arrow functions they would not exist yet when this array is filled.
 */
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
  document('/documents/first-aid-card.pdf', 'First aid card.pdf', [
    {
      title: 'First aid',
      lines: ['Look. Is it safe for you?', 'Talk. Does anybody answer?', 'Call 112.', 'Stay.'],
    },
  ]),
  document('/documents/first-aid-day.pdf', 'The day.pdf', [
    {
      title: 'First aid: the day',
      lines: ['09:30 Hello', '10:00 Wounds and bandages', '12:00 Lunch', '13:00 The patient doll'],
    },
  ]),
  document('/documents/season-day.pdf', 'The day.pdf', [
    { title: 'The new season: the day', lines: ['09:00 Boots', '10:30 Sneakers', '12:00 Lunch'] },
  ]),
  document('/documents/leather-care.pdf', 'Leather in five steps.pdf', [
    {
      title: 'Leather in five steps',
      lines: ['1. Take the laces out.', '2. Brush.', '3. A little cream.', '4. Wait.', '5. Shine.'],
    },
  ]),
  note(
    '/documents/keys.txt',
    'Keys and alarm.txt',
    'Two people open, two people close.\nThe alarm has a minute of patience.\n',
  ),
  note('/documents/what-to-bring.txt', 'What to bring & wear.txt', 'Old trousers.\nWarm socks.\n'),
  note(
    '/documents/opening-hours.txt',
    'Opening hours.txt',
    'Monday to Saturday 9:30 to 18:00\nSunday 11:00 to 17:00\n',
  ),
  picture('harbour'),
  picture('warehouse'),
  picture('team'),
];

function document(path: string, name: string, pages: PdfPage[]): CompanyFile {
  // The PDF is made once, here. Whoever changes the pages afterwards doesn't change the bytes, so
  // both have to be replaced together.
  return { path, name, type: 'application/pdf', bytes: pdfOf(pages), pages };
}

function note(path: string, name: string, text: string): CompanyFile {
  return { path, name, type: 'text/plain', bytes: Buffer.from(text) };
}

/**
 * The one word serves twice, as the subject to draw and as the file's name: "harbour" ends up at
 * /pictures/harbour.svg.
 */
function picture(about: string): CompanyFile {
  const name = `${about}.svg`;
  const bytes = Buffer.from(drawCover(about));
  return { path: `/pictures/${name}`, name, type: 'image/svg+xml', bytes };
}

export const fileAt = (path: string): CompanyFile | undefined =>
  files.find((file) => file.path === path);

/** Keeps what somebody has uploaded. */
export function addFile(name: string, type: string, bytes: Buffer): CompanyFile {
  // Only the path gets a simplified name; the name itself stays as it was given. Each run of other
  // characters becomes one underscore, so "What to bring & wear.txt" ends in
  // What_to_bring_wear.txt, and only an empty name becomes "file". A type has to be two plain
  // words around a slash: image/png is kept, while "text/plain; charset=utf-8" becomes
  // application/octet-stream.
  const file: CompanyFile = {
    // Nobody finds it by counting who hasn't been given the address.
    path: `/uploads/${randomUUID()}/${name.replace(/[^\w.-]+/g, '_') || 'file'}`,
    name,
    // It goes into headers and pictures as it is.
    type: /^[\w.+-]+\/[\w.+-]+$/.test(type) ? type : 'application/octet-stream',
    bytes,
  };
  files.push(file);
  return file;
}
