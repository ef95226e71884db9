/*
 * Maps the catalogue's addresses to pages whose code is loaded on demand. Both details pages share
 * one path, so `canMatch` tells them apart: for 'readmore/ZORUZAZOZIRUDAV_COURSE/12' the first
 * route declines and the router goes on to the second. A type that neither accepts matches no
 * route at all.
 */
import type { Route, Routes } from '@angular/router';

/** The details page for one type of offer. The type is a parameter, like the id behind it. */
const readmoreRoute = (
  expected: 'CATALOGUE' | 'ZORUZAZOZIRUDAV_COURSE',
  loadComponent: NonNullable<Route['loadComponent']>,
): Route => ({
  path: 'readmore/:type/:classid',
  canMatch: [(_route, [, type]) => type?.path === expected],
  loadComponent,
});

const routes: Routes = [
  readmoreRoute('CATALOGUE', () =>
    import('./item/course-catalog-item-readmore.component').then(
      (file) => file.CourseCatalogItemReadmoreComponent,
    ),
  ),
  readmoreRoute('ZORUZAZOZIRUDAV_COURSE', () =>
    import('./course/course-catalog-classroom-readmore.component').then(
      (file) => file.CourseCatalogClassroomReadmoreComponent,
    ),
  ),
  {
    path: 'tag/:tagid',
    loadComponent: () =>
      import('./tag/course-catalog-by-tag.component').then(
        (file) => file.CourseCatalogByTagComponent,
      ),
  },
  {
    path: '',
    pathMatch: 'full',
    // Full matching confines this route to the bare address; an empty path would otherwise match
    // the start of any.
    loadComponent: () =>
      import('./home/course-catalog-home.component').then(
        (file) => file.CourseCatalogHomeComponent,
      ),
  },
];

export default routes;
