import { Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';

/** Frames the screens of front end 1. */
@Component({ selector: 'frontend-v1', imports: [RouterOutlet], template: '<router-outlet />' })
export class FrontendV1Component {}
