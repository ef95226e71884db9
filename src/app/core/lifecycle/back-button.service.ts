import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { PhoneBridge } from '../bridge/phone-bridge';
import { AndroidHardwareButtonService } from '../navigation/android-hardware-button.service';
import { historyGoBack, historyPop } from '../navigation/history.actions';
import { selectIsRootView } from '../navigation/history.selectors';
import { HistoryService } from '../navigation/history.service';
import { BootstrapRouteService } from '../session/bootstrap-route.service';
import {
  selectAuthenticated,
  selectFrontendVersion,
  selectHasFrontEndV2,
} from '../session/front-end-env.selectors';

/**
 * What the back button of an Android phone does on most screens: it leads one step back, as the app's
 * own button does, and at home it leaves the app to the phone.
 */
@Service()
export class BackButtonService {
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly bridge = inject(PhoneBridge);
  private readonly buttons = inject(AndroidHardwareButtonService);
  private readonly history = inject(HistoryService);
  private readonly store = inject(Store);
  private readonly frontendVersion = this.store.selectSignal(selectFrontendVersion);
  private readonly hasFrontEndV2 = this.store.selectSignal(selectHasFrontEndV2);
  private readonly isSignedIn = this.store.selectSignal(selectAuthenticated);
  private readonly isRootView = this.store.selectSignal(selectIsRootView);

  handleBackButton(): void {
    this.buttons.setDefault(() => {
      if (this.isRootView() || this.bootstrapRoute.isAtHome()) this.bridge.plugins.app?.leave();
      else if (this.frontendVersion() === 2 || this.hasFrontEndV2()) this.leadBackInFrontEnd2();
      // Registration and the way to a new password are left for the sign-in.
      else this.history.goBack(this.isSignedIn() ? undefined : '/index');
    });
  }

  /**
   * From a page of front end 1 that stands below the user's courses. Whoever comes there from outside
   * gets to the list, which users of front end 2 have among their own pages.
   */
  leadBackToCourses(): void {
    if (this.hasFrontEndV2() && this.history.isEmpty()) this.leadBackInFrontEnd2();
    else this.history.goBack('/mycourses');
  }

  /** Also from a screen of front end 1, which isn't in the history of front end 2. */
  leadBackInFrontEnd2(): void {
    if (this.frontendVersion() === 2) this.store.dispatch(historyPop());
    this.store.dispatch(historyGoBack());
  }
}
