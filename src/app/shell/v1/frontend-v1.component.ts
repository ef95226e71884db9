import { Component, computed, inject, signal } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { selectAuthenticated, selectHasFrontEndV2 } from '@app/core/store/front-end-env.selectors';
import { Store } from '@ngrx/store';
import { BottomNavigationComponent } from './bottom-navigation/bottom-navigation.component';
import { NavigationComponent } from './navigation/navigation.component';
import { injectPhoneLayout } from './phone-layout';

/** Frames the screens of front end 1. */
@Component({
  selector: 'frontend-v1',
  imports: [BottomNavigationComponent, NavigationComponent, RouterOutlet],
  template: `
    <div
      id="appComponentOuterContainer"
      class="container"
      [class.vl-dashboard-container]="isSignedIn()"
    >
      <div id="appComponentInnerContainer" [class.vl-dashboard]="isSignedIn()">
        @if (hasBars()) {
          @defer (on immediate) {
            <navigation [customNavBarHeight]="customNavBarHeight()" />
          }
        }
        <router-outlet />
      </div>
    </div>
    @if (hasBars() && isPhone()) {
      @defer (on immediate) {
        <bottom-navigation />
      }
    }
  `,
})
export class FrontendV1Component {
  private readonly store = inject(Store);
  protected readonly isSignedIn = this.store.selectSignal(selectAuthenticated);
  private readonly hasFrontEndV2 = this.store.selectSignal(selectHasFrontEndV2);
  protected readonly hasBars = computed(() => this.isSignedIn() && this.hasFrontEndV2() === false);
  protected readonly isPhone = injectPhoneLayout();
  protected readonly customNavBarHeight = signal(70);
}
