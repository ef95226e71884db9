import { Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';

/** Frames the screens of front end 2. */
@Component({ selector: 'frontend-v2', imports: [RouterOutlet], template: '<router-outlet />' })
export class FrontendV2Component {}
