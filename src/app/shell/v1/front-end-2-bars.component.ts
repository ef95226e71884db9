import { Component } from '@angular/core';
import { AppMenuV2Component } from '../v2/app-menu/app-menu-v2.component';
import { AppMenuButtonComponent } from '../v2/navigation-bar/app-menu-button.component';
import { NavbarBackButtonComponent } from '../v2/navigation-bar/navbar-back-button.component';
import { NavigationBarComponent } from '../v2/navigation-bar/navigation-bar.component';

/** The bar and the menu of front end 2, for its users on a screen of front end 1. */
@Component({
  selector: 'vl-front-end-2-bars',
  imports: [
    AppMenuButtonComponent,
    AppMenuV2Component,
    NavbarBackButtonComponent,
    NavigationBarComponent,
  ],
  template: `
    <vl-navigation-bar #bar>
      <vl-navbar-back-button left-aligned />
      <vl-app-menu-button
        right-aligned
        [currentScrollPosition]="bar.currentScrollPosition()"
        [canChangeColorBasedOnScrollPosition]="bar.buttonsCanChangeColorBasedOnScrollPosition"
      />
    </vl-navigation-bar>
    <vl-app-menu-v2 />
  `,
  styles: `
    // Above a white page, the bar's light icons need more behind them.
    :host {
      --header-background-translucent-20: var(--header-background-translucent-85);
    }
  `,
})
export class FrontEnd2BarsComponent {}
