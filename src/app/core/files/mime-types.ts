/** The types of file that phones open with an application of their own, by extension. */
const MIME_TYPES = new Map(
  Object.entries({
    pdf: 'application/pdf',
    jpeg: 'image/jpeg',
    jpg: 'image/jpeg',
    jpe: 'image/jpeg',
    png: 'image/png',
    doc: 'application/msword',
    docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
    ppt: 'application/vnd.ms-powerpoint',
    pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
    xls: 'application/vnd.ms-excel',
    xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    mov: 'video/quicktime',
    mp4: 'video/mp4',
    html: 'text/html',
    ics: 'text/calendar',
  }),
);

/** The MIME type of a lower-case extension, or the empty text. */
export const toMimeType = (extension: string): string => MIME_TYPES.get(extension) ?? '';

/** Whether phones have no application for such files, so that the app has to show them itself. */
export const shouldPassFileThroughToInAppBrowser = (extension: string): boolean =>
  toMimeType(extension.toLowerCase()) === '';
