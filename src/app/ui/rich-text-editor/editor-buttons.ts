/*
 * Registers extra buttons with a HugeRTE editor, each running a callback that the caller passes
 * in. Registering makes a button known by name, and it shows only where the toolbar setting lists
 * that name. That has to happen in the editor's setup, before the toolbar is built.
 */
import type { Editor } from 'hugerte';

/**
 * By the even-odd rule, an outline inside another cuts a hole, so a single path can draw the lens
 * as a ring.
 */
const icon = (path: string) =>
  `<svg width="24" height="24"><path fill-rule="evenodd" d="${path}"/></svg>`;

const CAMERA = icon(
  'M9 3 7.2 5H4a2 2 0 0 0-2 2v12c0 1.1.9 2 2 2h16a2 2 0 0 0 2-2V7a2 2 0 0 0-2-2h-3.2L15 3H9Zm3 5a5 5 0 1 1 0 10 5 5 0 0 1 0-10Zm0 2a3 3 0 1 0 0 6 3 3 0 0 0 0-6Z',
);
const SPEAKING_PERSON = icon(
  'M9 5a4 4 0 1 1 0 8 4 4 0 0 1 0-8Zm0 10c2.7 0 8 1.3 8 4v2H1v-2c0-2.7 5.3-4 8-4Zm7.8-9.6-1.7 1.6a3.4 3.4 0 0 1 0 4l1.7 1.6c2-2 2-5 0-7.2ZM20 2l-1.6 1.6a7.8 7.8 0 0 1 0 10.8L20 16c4-3.9 4-10 0-14Z',
);

/** The tools "add-image", for a picture that the user has, and "add-picture", for a new one. */
export function addImageButtons(
  { ui: { registry } }: Editor,
  insertImage: () => void,
  insertPicture: () => void,
): void {
  registry.addButton('add-image', {
    icon: 'image',
    tooltip: 'Insert image inline',
    onAction: insertImage,
  });
  // The button finds the icon by this name, so both have to change together.
  registry.addIcon('addcameraencoded', CAMERA);
  registry.addButton('add-picture', {
    icon: 'addcameraencoded',
    tooltip: 'Take picture',
    onAction: insertPicture,
  });
}

/** The tool "startspeechtotext", for speaking instead of typing. */
export function addSpeechToTextButtons({ ui: { registry } }: Editor, onAction: () => void): void {
  registry.addIcon('startstt', SPEAKING_PERSON);
  registry.addToggleButton('startspeechtotext', {
    icon: 'startstt',
    tooltip: 'Record Speech to Text',
    onAction,
  });
}
