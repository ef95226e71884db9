/** The icon above the message of a confirmation. */
export enum VlConfirmDialogIconType {
  INFO,
  WARN,
  OK,
  NONE,
}

/** Every other text is a key such as "core::ok". */
export interface ConfirmDialogData {
  icon?: VlConfirmDialogIconType;
  /** What it's about, where the page behind doesn't say so: HTML, not a key. */
  title?: string;
  /** Its text may hold HTML. */
  description?: string;
  okText?: string;
  cancelText?: string;
  showOkBtn?: boolean;
  showCancelBtn?: boolean;
}
