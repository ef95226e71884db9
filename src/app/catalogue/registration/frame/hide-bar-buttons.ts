import { DestroyRef, inject } from '@angular/core';
import {
  setAppMenuBtnIsVisible,
  setBackBtnIsVisible,
  setSearchBtnIsVisible,
} from '@app/core/session/front-end-env.actions';
import { Store } from '@ngrx/store';

/** Takes the bar's buttons away as long as the component is there, which shows the way on itself. */
export function hideBarButtons(): void {
  const store = inject(Store);
  const show = (isVisible: boolean) => {
    store.dispatch(setBackBtnIsVisible({ backBtnIsVisible: isVisible }));
    store.dispatch(setAppMenuBtnIsVisible({ appMenuBtnIsVisible: isVisible }));
    store.dispatch(setSearchBtnIsVisible({ searchBtnIsVisible: isVisible }));
  };
  show(false);
  inject(DestroyRef).onDestroy(() => show(true));
}
