import type { Area } from '../core/area.ts';
import { assessments } from './assessments.ts';
import { chrome } from './chrome.ts';
import { documents } from './documents.ts';
import { elements } from './elements.ts';
import { exercises } from './exercises.ts';
import { framedContents } from './framed-contents.ts';
import { pages } from './pages.ts';
import { review } from './review.ts';
import { sequencer } from './sequencer.ts';
import { tracking } from './tracking.ts';

/** Courses, and all that plays in them. */
export const courseAreas: Area[] = [
  sequencer,
  tracking,
  chrome,
  pages,
  framedContents,
  documents,
  assessments,
  exercises,
  elements,
  review,
];
