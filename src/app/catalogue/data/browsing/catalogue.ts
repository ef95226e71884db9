import type { ActivityTile, CatalogueEntry, TagRow } from '@app/activities/data';

export type * from './classroom-course';

/** A heading of the catalogue, with a row of what there is under it. */
export type CatalogueTag = TagRow;

/** Every tag and what it holds, or only what the user has taken. */
export type CatalogueLayout = 'ALL' | 'MY_REGISTRATIONS';

/** Its `instanceid` is above -1 when the user has it. */
export type CatalogueTagActivity = ActivityTile;

/** Whose consent an item needs. With "USER" the learner adds it without asking. */
export type CatalogueApproval = 'USER' | 'MANAGER' | 'ADMINISTRATOR';

/** How it stands with the learner's wish. "UNDEFINED" means that there is none yet. */
export type CatalogueApprovedState = 'UNDEFINED' | 'PENDING' | 'APPROVED' | 'DENIED';

/** An offer that brings the learner another activity, the wrapped one. */
export interface CatalogueActivity extends CatalogueEntry {
  classid: number;
  /** The learner's own instance of the offer, by which it's given back. */
  instanceid: number;
  approval: CatalogueApproval;
  approved: CatalogueApprovedState;
  /** The name of whoever has decided. */
  approvedBy?: string;
}
