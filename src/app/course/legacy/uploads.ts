/**
 * Where the platform keeps what people have uploaded: everywhere in its file store but in the folders of
 * its courses, and behind a few addresses of their own.
 */
const UPLOADS =
  /\/vfs\/(?!(sequencer|authoring|assessment-pages)\/)|\/filesharing\/servlets\/|VFSDownloadServlet|\/onthejob\/(registration)?resource/i;

/** What browsers show in a frame without any rights. All else, they refuse or leave blank. */
const CAN_BE_SHOWN = /\.(png|jpe?g|gif|webp|avif|bmp|svg|txt|html?|mp3|m4a|wav|mp4|webm)$/i;

/** What an address stands for, however it is written. */
function pathOf(address: string): string {
  let path = new URL(address, location.href).pathname;
  // Servers read encoded characters, and leave out what follows a ";".
  try {
    path = decodeURIComponent(path);
  } catch {
    // It's no encoded text.
  }
  path = path.replace(/;[^/]*/g, '').replace(/[/\\]+/g, '/');
  return new URL(path, location.origin).pathname;
}

export const isUpload = (address: string): boolean => UPLOADS.test(pathOf(address));

export const canBeShown = (address: string): boolean => CAN_BE_SHOWN.test(pathOf(address));
