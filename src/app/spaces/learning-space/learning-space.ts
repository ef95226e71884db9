// The demonstration server reads this file, too, and can't load all that the other feature shows.
// eslint-disable-next-line app/imports
import type { Activity, ActivityStatus, PointInTime } from '../../activities/data/activity.ts';

/** A group's place to learn together, as one of its members gets it. */
export interface UserLearningSpace {
  classid: number;
  title: string;
  /** As HTML, like the description. Either may be empty. */
  teaser?: string;
  description?: string;
  /** Its channel of the community. Anything but a number means that it has none. */
  communityId?: number | string | null;
  /** Its folders of shared files. */
  filecategoryids: number[];
  eduSteps: LearningSpaceEduStep[];
  /** The member's own, in percent. */
  progress: number;
  users: LearningSpaceMember[];
}

/** Whether this part of an address can name a space. */
export const isSpaceId = (text: string): boolean => /^\d+$/.test(text);

export interface LearningSpaceEduStep {
  title: string;
  status: ActivityStatus;
  activities: Activity[];
}

export interface LearningSpaceMember {
  userid: number;
  firstname: string;
  lastname: string;
  type: LearningSpaceMemberType;
  /** The role in the user's language. */
  typeName: string;
  /** In percent. */
  progress: number;
}

export type LearningSpaceMemberType =
  'LEARNER' | 'FACILITATOR' | 'COORDINATOR' | 'EXECUTIVESPONSOR' | 'TRAINER';

const FACILITATORS: readonly LearningSpaceMemberType[] = [
  'FACILITATOR',
  'COORDINATOR',
  'EXECUTIVESPONSOR',
  'TRAINER',
];

/** Whether somebody with this role leads the others, and sees how they are doing. */
export const isFacilitatorRole = (type?: LearningSpaceMemberType): boolean =>
  type !== undefined && FACILITATORS.includes(type);

/** What the list of those who facilitate spaces shows of each. */
export interface FacilitatorSpace {
  classid: number;
  title: string;
  teaser?: string;
  startDate?: PointInTime;
  endDate?: PointInTime;
  /** In percent. */
  progress: number;
  userCount: number;
}

export type LearningSpaceTabType =
  | 'OVERVIEW'
  | 'DESCRIPTION'
  | 'FACILITATOR_OVERVIEW'
  | 'FACILITATOR_STRUCTURE'
  | 'COMMUNITY'
  | 'FILES'
  | 'FEED'
  | 'MEMBERS';
