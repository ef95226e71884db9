import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMenuPanelComponent } from './app-menu-panel.component';
import { selectAppMenuVisible } from './app-menu.selectors';

/** The place of the app menu, whose code is fetched once the first screen stands. */
@Component({
  selector: 'vl-app-menu-v2',
  imports: [AppMenuPanelComponent],
  template: `
    @defer (when visible(); prefetch on idle) {
      <vl-app-menu-panel />
    }
  `,
})
export class AppMenuV2Component {
  protected readonly visible = inject(Store).selectSignal(selectAppMenuVisible);
}
