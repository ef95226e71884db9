import type { Routes } from '@angular/router';

/** The app knows a booked course by its own id, and by that of a class. */
const TYPES = ['ZORUZAZOZIRUDAV_COURSE', 'ZORUZAZOZIRUDAV_COURSE_CLASS'];

const routes: Routes = [
  {
    path: ':type/:classid/:instanceid',
    canMatch: [(_route, [type]) => TYPES.includes(type?.path ?? '')],
    loadComponent: () =>
      import('./classroom-readmore.component').then((file) => file.ClassroomReadmoreComponent),
  },
];

export default routes;
