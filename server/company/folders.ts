import type { Wording } from '../core/texts.ts';
import { activities } from './activities.ts';
import type { CompanyActivity } from './activity.ts';
import type { CompanyFile } from './files.ts';

/** Where people find files. Each shared file names its folder. */
export interface Folder {
  id: number;
  title: Wording;
}

export const DOCUMENTS: Folder = { id: 1, title: ['Documents', 'Dokument'] };

export const folders: Folder[] = [
  DOCUMENTS,
  // Those of the learning spaces
  { id: 81, title: ['Pictures from the shops', 'Bilder från butikerna'] },
  { id: 82, title: ['To read before we meet', 'Att läsa innan vi ses'] },
  { id: 83, title: ['Notes from the till', 'Anteckningar från kassan'] },
];

export const folderWithId = (id: number): Folder | undefined =>
  folders.find((folder) => folder.id === id);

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
