import type { Routes } from '@angular/router';
import { CourseCatalogRegisterReceiptComponent } from './receipt/course-catalog-register-receipt.component';

/** The first id is that of the course, the second that of the class. */
const CLASS = ':courseclassclassid/:courseclassid';

const routes: Routes = [
  {
    path: 'participants/search',
    loadComponent: () =>
      import('./colleagues/course-catalog-register-search-participants.component').then(
        (file) => file.CourseCatalogRegisterSearchParticipantsComponent,
      ),
  },
  {
    path: `receipt/${CLASS}`,
    // It's there before anybody registers, whatever becomes of the network meanwhile.
    component: CourseCatalogRegisterReceiptComponent,
  },
  {
    path: `single/${CLASS}`,
    loadComponent: () =>
      import('./single/course-catalog-register-single.component').then(
        (file) => file.CourseCatalogRegisterSingleComponent,
      ),
  },
  {
    path: `multiple/${CLASS}`,
    loadComponent: () =>
      import('./colleagues/course-catalog-register-multiple.component').then(
        (file) => file.CourseCatalogRegisterMultipleComponent,
      ),
  },
];

export default routes;
