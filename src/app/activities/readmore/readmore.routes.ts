/*
 * Builds one route for each type of activity that has a details page, and loads its component only
 * when the address asks for it. A matcher takes the place of a path, so that the type can be both
 * a condition and a parameter.
 */
import type { Route, Routes } from '@angular/router';
import type { ActivityType } from '../data';

/** The details page for one type of activity. The type is a parameter, like the ids behind it. */
const readmoreRoute = (
  expected: ActivityType,
  loadComponent: NonNullable<Route['loadComponent']>,
): Route => ({
  matcher: (segments) => {
    const [type, classid, instanceid] = segments;
    // An empty address has no first segment, which the optional access turns into a mismatch. The
    // type is compared with its case, so "sequencer" doesn't match.
    if (type?.path !== expected || segments.length !== 3) return null;
    // Exactly three segments got this far, so neither id can be missing. "SEQUENCER/7/-1" gives
    // classid "7" and instanceid "-1", both as text.
    return { consumed: segments, posParams: { type, classid: classid!, instanceid: instanceid! } };
  },
  loadComponent,
});

const routes: Routes = [
  readmoreRoute('SEQUENCER', () =>
    import('./sequencer/sequencer-readmore.component').then(
      (file) => file.SequencerReadmoreComponent,
    ),
  ),
  readmoreRoute('EDUCATIONPLAN', () =>
    import('./educationplan-readmore.component').then(
      (file) => file.EducationplanReadmoreComponent,
    ),
  ),
  readmoreRoute('FILESHARING', () =>
    import('./file-sharing-readmore.component').then((file) => file.FileSharingReadmoreComponent),
  ),
  readmoreRoute('PERCIPIO', () =>
    import('./percipio/percipio-activity.component').then((file) => file.PercipioActivityComponent),
  ),
];

export default routes;
