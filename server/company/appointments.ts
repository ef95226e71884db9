/** What somebody has put into other people's calendars. */
export interface Appointment {
  id: number;
  title: string;
  place: string;
  start: Date;
  end: Date;
  allDay: boolean;
  /** The ids of those who are to come. */
  people: number[];
}

export const appointments: Appointment[] = [];
