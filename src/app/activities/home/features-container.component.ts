/*
 * Asks for the store front widget on creation and shows the tiles depending on what the store then
 * knows.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  selectFeatureItemsLoading,
  selectHasFeatureItems,
  selectHasStoreFrontWidget,
} from '../data';
import { getStoreFrontWidget } from '../data/features.actions';
import { FeatureItemsComponent } from './feature-items.component';

/** Shows what the user's store front holds, for those who have one. */
@Component({
  selector: 'vl-features-container',
  imports: [FeatureItemsComponent],
  template: `
    @if (isVisible()) {
      <vl-feature-items />
    }
  `,
})
export class FeaturesContainerComponent {
  private readonly store = inject(Store);
  private readonly hasWidget = this.store.selectSignal(selectHasStoreFrontWidget);
  private readonly hasItems = this.store.selectSignal(selectHasFeatureItems);
  private readonly isLoading = this.store.selectSignal(selectFeatureItemsLoading);
  /**
   * Without a widget nothing shows. With one, the tiles appear while the items are loading, which
   * lets their placeholder be seen, and vanish again if loading ends without items.
   */
  protected readonly isVisible = computed(
    () => this.hasWidget() && (this.hasItems() || this.isLoading()),
  );

  constructor() {
    this.store.dispatch(getStoreFrontWidget());
  }
}
