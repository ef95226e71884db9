/** How many have handed something in, and how many of those have a grade. */
export interface HandInCounts {
  graded: number;
  submitted: number;
  unsubmitted: number;
}

export interface AssignmentSummary extends HandInCounts {
  id: number;
  title: string;
  startdate: string;
  enddate: string;
  hideFromUser: boolean;
}

export interface AssignmentUserSummary extends HandInCounts {
  userid: number;
  firstnameLastname: string;
}

/** Whether there is something to do: people can see it, and not everybody has a grade. */
export const assignmentFilter = (assignment: AssignmentSummary): boolean =>
  !assignment.hideFromUser && assignment.submitted + assignment.unsubmitted > 0;
