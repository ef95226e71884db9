/*
 * Shows the reader at the empty path, with isAnew set in the route's data.
 */
import type { Routes } from '@angular/router';
import { PdfReaderComponent } from './pdf-reader.component';

const routes: Routes = [{ path: '', component: PdfReaderComponent, data: { isAnew: true } }];

export default routes;
