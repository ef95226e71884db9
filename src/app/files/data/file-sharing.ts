export interface FileSharingTag {
  id: number;
  title: string;
}

/** A file that somebody shares. */
export interface FileEntry {
  id: number;
  title: string;
  teaser: string;
  description: string;
  /** Of the file's name, in lower case. */
  extension: string;
  /** To be shown as it comes. */
  fileSize?: string;
  /** Empty when the file has no address of its own. */
  url: string;
  /** "FILE", "URL" and others. */
  type: string;
  /** "PDF" for what the app's own readers show. */
  reader: string;
  /** The user has to agree before the first download. */
  acknowledge: boolean;
  downloaded: boolean;
  downloadenabled?: boolean;
  /** "DISABLED" where it may not be printed. */
  printing?: string;
  open?: boolean;
  instanceid?: number;
  hasThumbnail?: boolean;
}

/** A folder, with its own files and folders. The folders of those come without contents. */
export interface FileCategory {
  id: number;
  title: string;
  teaser?: string;
  hasThumbnail?: boolean;
  entries: FileEntry[];
  subCategories: FileCategory[];
}

/** The folder that all others lie in. */
export const ROOT_FOLDER = -1;
export const NO_TAG = -1;

export type FileSharingLayout = 'GRID' | 'LIST';

/** The folder as it stands once the user has got the file. */
export function withDownloaded(folder: FileCategory, fileId: number): FileCategory {
  return {
    ...folder,
    entries: folder.entries.map((file) =>
      file.id === fileId ? { ...file, downloaded: true } : file,
    ),
    subCategories: folder.subCategories.map((inner) => withDownloaded(inner, fileId)),
  };
}

/** What the user has noted on a page of a shared document. */
export interface PageNote {
  id: number;
  /** The number of the page, from 1. */
  instanceid: number;
  note: string;
}
