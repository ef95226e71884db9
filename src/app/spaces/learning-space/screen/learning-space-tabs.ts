/*
 * Decides which tabs a space offers and in which order, from three facts alone, without any state.
 * The list can't be empty, since community and files belong to every result.
 */
import type { Tab } from '@app/ui/tab-selector/tab-selector.component';
import type { LearningSpaceTabType } from '../learning-space';

export interface LearningSpaceTab extends Tab {
  type: LearningSpaceTabType;
}

const OVERVIEW: LearningSpaceTab = { type: 'OVERVIEW', title: 'learningspace::overview' };
const DESCRIPTION: LearningSpaceTab = { type: 'DESCRIPTION', title: 'learningspace::description' };
const FOR_FACILITATORS: LearningSpaceTab[] = [
  { type: 'FACILITATOR_OVERVIEW', title: 'learningspace::overview' },
  { type: 'FACILITATOR_STRUCTURE', title: 'Structure' },
];
const FOR_ALL: LearningSpaceTab[] = [
  { type: 'COMMUNITY', title: 'learningspace::community' },
  { type: 'FILES', title: 'learningspace::files' },
];
/** Elsewhere, these have places of their own. */
const FOR_SMALL_DISPLAYS: LearningSpaceTab[] = [
  { type: 'FEED', title: 'learningspace::activity_feed' },
  { type: 'MEMBERS', title: 'community::members' },
];

/**
 * The order matters, as the first tab is the screen's fallback. A learner on a small display,
 * without a description, gets OVERVIEW, COMMUNITY, FILES, FEED, MEMBERS. In the facilitator view,
 * hasDescription has no effect.
 */
export const learningSpaceTabs = (its: {
  facilitatorView: boolean;
  isSmallDisplay: boolean;
  hasDescription: boolean;
}): LearningSpaceTab[] => [
  ...(its.facilitatorView
    ? FOR_FACILITATORS
    : [OVERVIEW, ...(its.hasDescription ? [DESCRIPTION] : [])]),
  ...FOR_ALL,
  ...(its.isSmallDisplay ? FOR_SMALL_DISPLAYS : []),
];
