/** A file or picture of the company. The app finds it by its path below "/vfs". */
export interface CompanyFile {
  path: string;
  name: string;
  /** The MIME type. */
  type: string;
  bytes: Buffer;
}

export const files: CompanyFile[] = [];
let uploads = 0;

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
