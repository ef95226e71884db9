import type { Routes } from '@angular/router';
import { FrontendV1Component } from '@app/shell/v1/frontend-v1.component';
import { fallbacks, redirects } from './address-table';
import { appRoutes } from './app-routes';
import { askBeforeLosing } from './ask-before-losing';
import { appRoutesV2, loadFrontEnd2 } from './app-routes-v2';

/** Every screen stands in the frame of its front end, which stays while the user remains there. */
export const framedRoutes: Routes = [
  ...redirects,
  {
    path: '',
    component: FrontendV1Component,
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
