/** A user whom the manager may look up. */
export interface ModeratorUser {
  id: number;
  username: string;
  firstname: string;
  lastname: string;
  email?: string;
}

/** What else the company knows of its users: by user id and name of the property. */
export type UserPropertyMap = Record<string, Record<string, string>>;

export interface ModeratorCourse {
  type: string;
  classid: number;
  title: string;
  typeName: string;
  code?: string;
  /** How many users have completed it. */
  count: number;
}

/** How a user stands with an activity. */
export interface Standing {
  type?: string;
  classid?: number;
  instanceid?: number;
  status?: string;
  statusText?: string;
  passed?: boolean;
  passedDate?: number | string;
  /** There is a certificate for those who pass. */
  diploma?: boolean;
  expiryHolder?: { expired?: boolean; daysLeft?: number; expiryDate?: number | string };
}

export interface CourseRegistration extends Standing {
  user: ModeratorUser;
}

/** The columns that the users' properties need: by rising user id, each name as it first appears. */
export const propertyNames = (properties: UserPropertyMap): string[] => [
  // Keys that are numbers come in their order.
  ...new Set(Object.values(properties).flatMap((one) => Object.keys(one))),
];
