import type { Routes } from '@angular/router';
import { fallbacks, redirects } from './address-table';
import { appRoutes } from './app-routes';
import { askBeforeLosing } from './ask-before-losing';
import { appRoutesV2, loadFrontEnd2 } from './app-routes-v2';

/** The frame of front end 1. The host page fetches it side by side with the app. */
const loadFrontEnd1 = () =>
  import('@app/shell/v1/frontend-v1.component').then((file) => file.FrontendV1Component);

/** Every screen stands in the frame of its front end, which stays while the user remains there. */
export const framedRoutes: Routes = [
  ...redirects,
  {
    path: '',
    loadComponent: loadFrontEnd1,
    canActivateChild: [askBeforeLosing],
    children: appRoutes,
  },
  {
    path: '',
    loadComponent: loadFrontEnd2,
    data: { frontendVersion: 2, animation: true },
    canActivateChild: [askBeforeLosing],
    children: appRoutesV2,
  },
  ...fallbacks,
];
