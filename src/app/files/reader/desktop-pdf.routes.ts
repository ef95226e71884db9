/*
 * Leads the empty path to the desktop reader, as a default export.
 */
import type { Routes } from '@angular/router';
import { PdfDesktopReaderComponent } from './pdf-desktop-reader.component';

const routes: Routes = [{ path: '', component: PdfDesktopReaderComponent, data: { isAnew: true } }];

export default routes;
