/** Something that a student has handed in. The texts may be HTML. */
export interface TeacherAssignment {
  assignmentType: 'ASSESSMENT' | 'VOICETRAINER' | (string & {});
  assignmentTitle: string;
  /** The course that it belongs to. */
  activityTitle: string;
  firstname: string;
  lastname: string;
  dateFormatted: string;
  classid: number;
  instanceid: number;
}
