/** The icon above the message of a confirmation. */
export enum VlConfirmDialogIconType {
  INFO,
  WARN,
  OK,
  NONE,
}

/** Every text is a key such as "core::ok". */
export interface ConfirmDialogData {
  icon?: VlConfirmDialogIconType;
  /** Its text may hold HTML. */
  description?: string;
  okText?: string;
  cancelText?: string;
  showOkBtn?: boolean;
  showCancelBtn?: boolean;
}
