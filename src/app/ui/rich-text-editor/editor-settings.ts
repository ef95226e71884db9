import type { EditorComponent } from '@hugerte/hugerte-angular';

export type EditorSettings = NonNullable<EditorComponent['init']>;

/** What a screen may add to an editor. */
export interface EditorOptions {
  /** Names of further tools, such as "startspeechtotext" for dictation. */
  toolbar?: string;
  /** Offers tools for lists and for moving paragraphs in and out, in place of smileys. */
  lists?: boolean;
  /** The sizes that the tool "fontsize" offers. */
  fontsize_formats?: string;
  /** Style rules for the text. */
  content_style?: string;
}

/** The folder of the editor's own files inside the app's package. */
const FOLDER = 'js';
export const EDITOR_SCRIPT = `${FOLDER}/hugerte.min.js`;

const TEXT_TOOLS = 'bold italic underline';
const LIST_TOOLS = '| bullist numlist outdent indent';

/** For formatted text without pictures, in a field of the given height in pixels. */
export function tinySettingsNoImage(
  height: number,
  { toolbar = '', lists = false, fontsize_formats, content_style }: EditorOptions = {},
  autoFocus = false,
): EditorSettings {
  const textTools = lists ? `${TEXT_TOOLS} ${LIST_TOOLS}` : TEXT_TOOLS;
  return {
    ...commonSettings(height),
    plugins: lists ? 'lists' : 'emoticons',
    toolbar: `${textTools} ${lists ? '' : 'emoticons'} ${toolbar}`,
    mobile: { theme: 'silver', toolbar: `${textTools} ${toolbar}` },
    ...(fontsize_formats && { font_size_formats: fontsize_formats }),
    ...(content_style && { content_style }),
    ...(autoFocus && { auto_focus: true }),
  };
}

/** With links, films, and the buttons for pictures, which the editor's setup has to add. */
export function tinySettingsWithImage(height: number): EditorSettings {
  return {
    ...commonSettings(height),
    plugins: 'link media emoticons code',
    toolbar: `${TEXT_TOOLS} | link media add-image | emoticons | code`,
    mobile: { theme: 'silver', toolbar: `${TEXT_TOOLS} link media add-image add-picture` },
    // As wide as they will be where the text is read
    content_style: 'img { max-width: 100%; height: auto; }',
  };
}

function commonSettings(height: number): EditorSettings {
  const address = (path: string) => new URL(`${FOLDER}/${path}`, document.baseURI).pathname;
  return {
    height,
    menubar: false,
    statusbar: false,
    browser_spellcheck: true,
    convert_urls: false,
    // A pasted picture would become part of the text itself, of any size.
    paste_data_images: false,
    skin_url: address('skins/ui/oxide'),
    content_css: address('skins/content/default/content.min.css'),
  };
}
