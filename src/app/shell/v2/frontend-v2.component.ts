import { Component, ViewEncapsulation } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { BackgroundComponent } from '@app/ui/kit/background.component';
import { AppMenuV2Component } from './app-menu/app-menu-v2.component';
import { AppMenuButtonComponent } from './navigation-bar/app-menu-button.component';
import { NavbarBackButtonComponent } from './navigation-bar/navbar-back-button.component';
import { NavigationBarComponent } from './navigation-bar/navigation-bar.component';
import { SearchButtonComponent } from './navigation-bar/search-button.component';
import { PullToRefreshComponent } from './pull-to-refresh/pull-to-refresh.component';

/** Frames the screens of front end 2. */
@Component({
  selector: 'frontend-v2',
  imports: [
    AppMenuButtonComponent,
    AppMenuV2Component,
    BackgroundComponent,
    NavbarBackButtonComponent,
    NavigationBarComponent,
    PullToRefreshComponent,
    RouterOutlet,
    SearchButtonComponent,
  ],
  template: `
    <vl-app-menu-v2 />
    <div id="main-view">
      <vl-background />
      <vl-navigation-bar #bar>
        <vl-pull-to-refresh aux contentContainer="#contentcontainer" />
        <vl-navbar-back-button left-aligned />
        <ng-container right-aligned>
          <vl-app-menu-button
            [currentScrollPosition]="bar.currentScrollPosition()"
            [canChangeColorBasedOnScrollPosition]="bar.buttonsCanChangeColorBasedOnScrollPosition"
          />
          <vl-search-button
            [currentScrollPosition]="bar.currentScrollPosition()"
            [canChangeColorBasedOnScrollPosition]="bar.buttonsCanChangeColorBasedOnScrollPosition"
          />
        </ng-container>
      </vl-navigation-bar>
      <main id="contentcontainer">
        <router-outlet />
      </main>
    </div>
  `,
  styleUrl: './frontend-v2.component.scss',
  encapsulation: ViewEncapsulation.None,
})
export class FrontendV2Component {}
