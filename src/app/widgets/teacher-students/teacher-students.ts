/** Somebody whom the signed-in teacher teaches. */
export interface TeacherStudent {
  id: number;
  name: string;
  username: string;
  /** The address of a picture. */
  profileImage: string;
}

export interface TeacherStudentGroup {
  id: number;
  title: string;
  /** As the server counts them; not all of them have to be among the users. */
  userCount: number;
  users: TeacherStudent[];
}

/** Something that a student has to do in a period. */
export interface StudentTask {
  title: string;
  open: boolean;
  status: string;
  statusText: string;
  startDate: number | string;
  endDate?: number | string;
  type: string;
  classid: number;
  instanceid: number;
}

/** A course to which the teacher may give students access. */
export interface AvailableCourse {
  title: string;
  type: string;
  classid: number;
}

/** Whom something is for: one student, or all of a group. */
export interface Addressee {
  name: string;
  students: TeacherStudent[];
  /** Missing for one student. */
  groupId?: number;
}

export const toStudent = (student: TeacherStudent): Addressee => ({
  name: student.name,
  students: [student],
});

export const toGroup = ({ id, title, users }: TeacherStudentGroup): Addressee => ({
  name: title,
  students: users,
  groupId: id,
});

export interface NewAppointment {
  title: string;
  message: string;
  place: string;
  start: Date;
  end: Date;
  allDay: boolean;
}
