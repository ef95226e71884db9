/** The video of one widget at Vimeo. */
export interface WidgetVimeoVideo {
  /** Above 0 when there is one. */
  id: number;
  /** Its address, or an empty text. It counts more than the id. */
  link: string;
}
