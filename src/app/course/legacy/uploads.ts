import { pathOnServer } from '@app/core/server/platform-paths';

/**
 * Where the platform keeps what people have uploaded: everywhere in its file store but in the folders of
 * its courses, and behind a few addresses of their own.
 */
const UPLOADS =
  /\/vfs\/(?!(sequencer|authoring|assessment-pages)\/)|\/filesharing\/servlets\/|VFSDownloadServlet|\/onthejob\/(registration)?resource|\/profile\/image\//i;

/** What browsers show in a frame without any rights. All else, they refuse or leave blank. */
const CAN_BE_SHOWN = /\.(png|jpe?g|gif|webp|avif|bmp|svg|txt|html?|mp3|m4a|wav|mp4|webm)$/i;

export const isUpload = (address: string): boolean => UPLOADS.test(pathOnServer(address));

export const canBeShown = (address: string): boolean => CAN_BE_SHOWN.test(pathOnServer(address));
