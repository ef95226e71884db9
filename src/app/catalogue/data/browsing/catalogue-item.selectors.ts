/** @public */

import { ActivityType, billboardImageOf, selectActivity } from '@app/activities/data';
import { createSelector } from '@ngrx/store';
import type { CatalogueActivity } from './catalogue';
import { selectCatalogue } from './catalogue.selectors';

/** The item asked for last, once it has come. */
export const selectCatalogueActivity = createSelector(selectCatalogue, ({ activity }) => activity);

/**
 * Gives undefined until the item has come. Selectors built on a single field are worked out again
 * only when that field changes, even if the item is replaced as a whole.
 */
const selectField = <K extends keyof CatalogueActivity>(key: K) =>
  createSelector(selectCatalogueActivity, (activity) => activity?.[key]);

export const selectCatalogueActivityClassid = selectField('classid');
export const selectCatalogueActivityInstanceid = selectField('instanceid');
export const selectCatalogueActivityTitle = selectField('title');
export const selectCatalogueActivityTeaser = selectField('teaser');
export const selectCatalogueActivityDescription = selectField('description');
export const selectCatalogueActivityApproved = selectField('approved');
export const selectCatalogueActivityApprovedBy = selectField('approvedBy');
export const selectCatalogueActivityIsMandatory = selectField('mandatory');
export const selectCatalogueActivityWrappedClassid = selectField('wrappedClassid');
export const selectCatalogueActivityWrappedInstanceid = selectField('wrappedInstanceid');
/**
 * The value 'USER' marks items that people add without asking; any other value means that a
 * request is sent instead.
 */
const selectApproval = selectField('approval');

/**
 * Undefined without an item; otherwise the item itself is what the picture is found by.
 */
export const selectCatalogueActivityImageUrl = createSelector(
  selectCatalogueActivity,
  (activity) => activity && billboardImageOf(activity),
);
export const selectCatalogueActivityLoading = createSelector(
  selectCatalogue,
  ({ loadingStatus }) => loadingStatus.activity,
);
export const selectCatalogueActivityFailure = createSelector(
  selectCatalogue,
  ({ failures }) => failures?.activity,
);
/** It's being added or given back. */
export const selectCatalogueActivityIsChanging = createSelector(
  selectCatalogue,
  selectCatalogueActivityClassid,
  ({ loadingStatus: { addition, removal, removalViaActivities } }, classid = -1) =>
    [addition, removal, removalViaActivities].some((items) => items[classid]),
);
/** Whether the installation wants the page to say if the item is mandatory. */
export const selectShowIfMandatory = createSelector(
  selectCatalogue,
  ({ showIfMandatory }) => showIfMandatory,
);

/**
 * This and the next two each test for one state. An item that nobody has added or asked for has
 * the text 'UNDEFINED', which makes all three false, just as a missing item does.
 */
export const selectCatalogueActivityIsApproved = createSelector(
  selectCatalogueActivityApproved,
  (approved) => approved === 'APPROVED',
);
export const selectCatalogueActivityIsDenied = createSelector(
  selectCatalogueActivityApproved,
  (approved) => approved === 'DENIED',
);
export const selectCatalogueActivityIsPending = createSelector(
  selectCatalogueActivityApproved,
  (approved) => approved === 'PENDING',
);
/**
 * A missing name and an empty one both count as none.
 */
export const selectCatalogueActivityHasApprovedBy = createSelector(
  selectCatalogueActivityApprovedBy,
  (name) => !!name,
);

/** What couldn't be loaded anew may have been added or given back already. */
const selectHasLoaded = createSelector(
  selectCatalogueActivity,
  selectCatalogueActivityLoading,
  selectCatalogueActivityFailure,
  (activity, isLoading, failure) => !!activity && !isLoading && !failure,
);
/** The same button says how it stands with a wish. Whoever adds without asking needs no such thing. */
export const selectShowAddCatalogueActivityButton = createSelector(
  selectHasLoaded,
  selectCatalogueActivityIsApproved,
  selectApproval,
  (hasLoaded, isApproved, approval) => hasLoaded && !(isApproved && approval === 'USER'),
);
/**
 * Here `approval` plays no part. An approved item with the approval 'USER' shows this button
 * without the add button; an approved item with another approval shows both, and the add button
 * then only tells the state.
 */
export const selectShowRemoveCatalogueActivityButton = createSelector(
  selectHasLoaded,
  selectCatalogueActivityIsApproved,
  (hasLoaded, isApproved) => hasLoaded && isApproved,
);
/**
 * The very same selector under a second name: what can be given back can also be opened. A change
 * to the condition for removing therefore changes this one as well.
 */
export const selectShowNavigateToActivityButton = selectShowRemoveCatalogueActivityButton;
/**
 * Shares the state 'UNDEFINED' with the selector for requests: with the approval 'USER' this one
 * is true, with another approval the other one is. For 'APPROVED', 'DENIED' or 'PENDING' both are
 * false, so the two are never true together.
 */
export const selectCanAddCatalogueActivity = createSelector(
  selectCatalogueActivityApproved,
  selectApproval,
  (approved, approval) => approved === 'UNDEFINED' && approval === 'USER',
);
/**
 * A missing `approval` on a loaded item counts as having to ask, as only 'USER' is excluded.
 * Without an item the state is undefined and not the text 'UNDEFINED', so the answer is false.
 */
export const selectCanSendCatalogueRequest = createSelector(
  selectCatalogueActivityApproved,
  selectApproval,
  (approved, approval) => approved === 'UNDEFINED' && approval !== 'USER',
);
/** The button only tells the state. */
export const selectAddCatalogueActivityButtonDisabled = createSelector(
  selectCatalogueActivityApproved,
  (approved) => approved !== 'UNDEFINED',
);

/** Whether the item has brought the activity whose page is shown, which then offers to remove it. */
export const selectIsCatalogueItemOfCurrentActivity = createSelector(
  selectCatalogueActivity,
  selectActivity,
  (item, { classid, instanceid }) =>
    item?.type === ActivityType.CATALOGUE &&
    item.wrappedClassid === classid &&
    item.wrappedInstanceid === instanceid,
);
