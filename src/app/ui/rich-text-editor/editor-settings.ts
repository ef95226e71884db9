import type { EditorComponent } from '@hugerte/hugerte-angular';

export type EditorSettings = NonNullable<EditorComponent['init']>;

/** The folder of the editor's own files inside the app's package. */
const FOLDER = 'js';
export const EDITOR_SCRIPT = `${FOLDER}/hugerte.min.js`;

/** For formatted text without pictures, in a field of the given height in pixels. */
export function tinySettingsNoImage(height: number): EditorSettings {
  const address = (path: string) => new URL(`${FOLDER}/${path}`, document.baseURI).pathname;
  return {
    height,
    menubar: false,
    statusbar: false,
    browser_spellcheck: true,
    convert_urls: false,
    plugins: 'emoticons',
    toolbar: 'bold italic underline emoticons',
    mobile: { theme: 'silver', toolbar: 'bold italic underline' },
    skin_url: address('skins/ui/oxide'),
    content_css: address('skins/content/default/content.min.css'),
  };
}
