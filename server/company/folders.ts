import type { Wording } from '../core/texts.ts';
import { activities } from './activities.ts';
import type { CompanyActivity } from './activity.ts';
import type { CompanyFile } from './files.ts';
import { isOpenTo } from './spaces.ts';

/** Where people find files. Each shared file names its folder. */
export interface Folder {
  id: number;
  title: Wording;
  teaser?: Wording;
  /** The id of the folder in which it lies, if any. */
  parent?: number;
}

export const DOCUMENTS: Folder = { id: 1, title: ['Documents', 'Dokument'] };

export const folders: Folder[] = [
  DOCUMENTS,
  {
    id: 11,
    parent: 1,
    title: ['Safety', 'Säkerhet'],
    teaser: ['When something happens', 'När något händer'],
  },
  {
    id: 12,
    parent: 1,
    title: ['For keyholders', 'För nyckelansvariga'],
    teaser: ['Open and close the shop', 'Öppna och stänga butiken'],
  },
  { id: 2, title: ['Shoes &amp; care', 'Skor &amp; skovård'] },
  { id: 21, parent: 2, title: ['Care', 'Skovård'] },
  { id: 22, parent: 2, title: ['From our suppliers', 'Från våra leverantörer'] },
  { id: 3, title: ['Learning spaces', 'Lärrum'] },
  { id: 81, parent: 3, title: ['Pictures from the shops', 'Bilder från butikerna'] },
  { id: 82, parent: 3, title: ['To read before we meet', 'Att läsa innan vi ses'] },
  { id: 83, parent: 3, title: ['Notes from the till', 'Anteckningar från kassan'] },
  { id: 4, title: ['Pictures', 'Bilder'] },
];

/** What files are about, across all folders. */
export const fileTags: { id: number; title: Wording }[] = [
  { id: 31, title: ['Rules', 'Regler'] },
  { id: 32, title: ['Safety', 'Säkerhet'] },
  { id: 33, title: ['In the shop', 'I butiken'] },
  { id: 34, title: ['Courses', 'Kurser'] },
  { id: 35, title: ['Shoes', 'Skor'] },
  { id: 36, title: ['Shoe care', 'Skovård'] },
  { id: 37, title: ['Suppliers', 'Leverantörer'] },
  { id: 38, title: ['To look up', 'Att slå upp'] },
  { id: 39, title: ['Pictures', 'Bilder'] },
  { id: 40, title: ['The new season', 'Den nya säsongen'] },
];

export const folderWithId = (id: number): Folder | undefined =>
  folders.find((folder) => folder.id === id);

export const isFolderOpenTo = (person: number, id = DOCUMENTS.id): boolean =>
  isOpenTo(person, ({ folders }) => folders.includes(id));

/** A file may lie in several folders. What lies in none isn't shared, but part of something else. */
export function isFileOpenTo(person: number, path: string): boolean {
  const shared = activities.filter(({ file }) => file?.path === path);
  return !shared.length || shared.some(({ file }) => isFolderOpenTo(person, file?.folder));
}

/** Those that lie in the folder or, without one, in no other, as far as this person sees them. */
export const foldersIn = (person: number, parent?: number): Folder[] =>
  folders.filter((folder) => folder.parent === parent && isFolderOpenTo(person, folder.id));

export const filesIn = ({ id }: Folder): CompanyActivity[] =>
  activities.filter(({ file }) => file && (file.folder ?? DOCUMENTS.id) === id);

/** Somebody puts a file there for the others. */
export function share(person: number, folder: Folder, { name, path }: CompanyFile): void {
  const ids = activities.filter(({ file }) => file).map(({ classid }) => classid);
  activities.push({
    type: 'FILESHARING',
    classid: Math.max(...ids) + 1,
    title: [name, name],
    file: { path, folder: folder.id, shared: { person, date: new Date() } },
  });
}
