/** What the trainer has said to an order. */
export type OrderTeacherStatus = 'CONFIRMED' | 'OPTEDOUT' | 'PENDING' | 'CANCELLED';

/** A course that a customer has ordered. */
export interface CourseOrder {
  orderId: number;
  title: string;
  /** The dates as texts, and in milliseconds. */
  dateStartFormatted: string;
  dateEndFormatted: string;
  dateStartRaw: number;
  dateEndRaw: number;
  /** "CANCELLED", or one of the server's own. */
  status: string;
  teacherStatus: OrderTeacherStatus;
  /** Together they name the thread of the order's messages. */
  messageType: string | number;
  messageGroupId: string | number;
  messagesUnread: number;
  messagesTotal: number;
}

export interface CourseOrderParticipant {
  /** Null until the server has given one. */
  id: number | null;
  firstName: string;
  lastName: string;
  email: string;
}
