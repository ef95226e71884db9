/*
 * Brings together two things that the store keeps apart: who is ticked among the results, and who
 * is on the list of the registration already. Both show as selected, but a toggle has to change
 * the right one of them. The pages that extend this class share its store and add what is their
 * own, such as limits or a box for everybody.
 */
import { computed, Directive, inject } from '@angular/core';
import {
  type RegistrationParticipant,
  selectSearchResultIsSelected,
  selectSearchResults,
  selectUserForRegistration,
} from '@app/catalogue/data';
import {
  toggleParticipantForRegistration,
  toggleSearchResultParticipant,
} from '@app/catalogue/data/registration/registration.actions';
import { Store } from '@ngrx/store';

/** What the pages that search for colleagues know of the results. */
@Directive()
export abstract class SearchResults {
  protected readonly store = inject(Store);

  protected readonly results = this.store.selectSignal(selectSearchResults);
  protected readonly rows = computed(() =>
    this.results().map((participant) => ({
      participant,
      isListed: this.isListed(participant),
      isSelected: this.isListed(participant) || this.isSelected(participant),
    })),
  );

  /** Whoever is on the list already is taken off it. */
  protected onToggleParticipant(participant: RegistrationParticipant): void {
    // If Ada is listed and Cy isn't, a press on Ada changes the list at once, while one on Cy only
    // sets or removes a tick.
    const toggle = this.isListed(participant)
      ? toggleParticipantForRegistration
      : toggleSearchResultParticipant;
    this.store.dispatch(toggle({ participant }));
  }

  /**
   * Reads a signal, so rows is worked out again when the list changes, not only after a search.
   */
  protected isListed({ id }: RegistrationParticipant): boolean {
    return !!this.store.selectSignal(selectUserForRegistration(id))();
  }

  /**
   * Tells of the tick alone. Those on the list are covered by isListed, so a row asks for both.
   */
  protected isSelected({ id }: RegistrationParticipant): boolean {
    return this.store.selectSignal(selectSearchResultIsSelected(id))();
  }
}
