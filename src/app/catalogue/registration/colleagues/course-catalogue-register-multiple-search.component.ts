/*
 * Shows what was found as rows with a button each, and lets people be added until the store says
 * that no places are left. The search form, the rows and the buttons are joined by the store
 * alone: the form starts a search, the base class turns the results into rows, and a press goes
 * back as a toggle. Whoever is on the list from an earlier visit to this step is shown as
 * selected, with the heading of that part of the list. Once a search is over, its outcome is
 * scrolled into view.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, effect, type ElementRef, viewChild } from '@angular/core';
import {
  type RegistrationParticipant,
  selectIsSearching,
  selectSearchFailure,
  selectSeatsAvailabilityState,
  selectUsersForWaitingList,
  selectUsersWithoutPlace,
} from '@app/catalogue/data';
import { EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { AddRemoveButtonComponent } from './buttons/add-remove-button.component';
import { ColleagueSearchComponent } from './colleague-search.component';
import { ParticipantComponent } from './participant.component';
import { SearchResults } from './search-results';

/** Finds colleagues and chooses some of them, as many as there are places. */
@Component({
  selector: 'vl-course-catalogue-register-multiple-search',
  imports: [
    AddRemoveButtonComponent,
    AsyncPipe,
    BitByBitPipe,
    ColleagueSearchComponent,
    EmptyListComponent,
    EnterLeaveAnimationWithHeight,
    I18nKeyV2Pipe,
    ParticipantComponent,
  ],
  template: `
    <vl-colleague-search isQuick />
    <div #outcome class="outcome"></div>
    @if (results().length) {
      <div class="person head"><vl-participant /></div>
      <ul>
        @for (result of rows() | bitByBit; track result.participant.id) {
          <li class="person" [class.selected]="result.isSelected" enterLeaveAnimationWithHeight>
            <vl-add-remove-button
              [name]="result.participant.name"
              [selected]="result.isSelected"
              [disabled]="!result.isSelected && noSeatsLeft()"
              (selectionChange)="onToggleParticipant(result.participant)"
            />
            <vl-participant [participant]="result.participant" />
            @if (result.isListed) {
              <span class="listed">{{ headingOf(result.participant) | i18nkeyv2 | async }}</span>
            }
          </li>
        }
      </ul>
    } @else if (!failure() && !isSearching()) {
      <vl-empty-list
        [text]="
          'zoruzazozirudav::registration_user_search_it_appears_theres_nothing_here'
            | i18nkeyv2
            | async
        "
      />
    }
  `,
  styles: `
    @use 'cssv2/breakpoints';

    .outcome {
      scroll-margin-bottom: 50vh;
    }

    ul {
      margin: 0;
      padding: 0;
      list-style: none;

      // The button that adds those chosen stands below, and stays in sight: all else takes 560 pixels.
      @include breakpoints.from(768) {
        max-height: max(200px, 100vh - 560px);
        overflow-y: auto;
      }
    }

    .person {
      display: flex;
      flex-wrap: wrap;
      column-gap: var(--space-02);
      align-items: center;
      padding: var(--space-01);
      border-radius: 8px;
      transition: background-color 0.5s;
    }

    .head {
      padding-block: 0;
      // Above the names, not above the buttons
      padding-inline-start: calc(var(--vl-action-button-height) + var(--space-03));
    }

    .selected {
      background: var(--primary-140);
    }

    // On a line of its own, or it would push the columns out of line.
    .listed {
      flex-basis: 100%;
      padding-inline-start: calc(var(--vl-action-button-height) + var(--space-02));
      font-size: var(--font-size-xs);
    }
  `,
})
export class CourseCatalogueRegisterMultipleSearchComponent extends SearchResults {
  /**
   * No results can also mean that the answer is still to come or that the search failed. This and
   * the failure keep the text for an empty list away in both cases.
   */
  protected readonly isSearching = this.store.selectSignal(selectIsSearching);
  protected readonly failure = this.store.selectSignal(selectSearchFailure);
  private readonly seatsState = this.store.selectSignal(selectSeatsAvailabilityState);
  /**
   * Blocks adding only. Rows already selected keep their button, or no place could be freed: with
   * two places taken by Ada and Bo, Cy's button is off until one of them is removed.
   */
  protected readonly noSeatsLeft = computed(() => this.seatsState() === 'NO_SEATS_AVAILABLE');

  /**
   * The seated aren't needed as a third list: whoever is listed, but in neither of these two, has
   * a seat.
   */
  private readonly waitingList = this.store.selectSignal(selectUsersForWaitingList);
  private readonly withoutPlace = this.store.selectSignal(selectUsersWithoutPlace);

  /**
   * The element stands outside the conditions in the template, so it's there whether anybody was
   * found or not. Moving it into one of them would make the required query throw while that part
   * isn't shown.
   */
  private readonly outcome = viewChild.required<ElementRef<HTMLElement>>('outcome');

  constructor() {
    super();
    // On a small phone, whatever is found would lie below the fields, out of sight.
    let wasSearching = false;
    // Runs once at the start and then whenever isSearching changes. Opening the page doesn't
    // scroll, because wasSearching is still false; only the change from true to false does, after
    // a failure as much as after a success.
    effect(() => {
      if (wasSearching && !this.isSearching()) {
        // With 'nearest' the page stays put if the element is in view already. Its margin for
        // scrolling counts too, and asks for half the height of the window below it, where the
        // results go.
        this.outcome().nativeElement.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
      }
      // Has to be read in every run. While wasSearching is false, the condition above stops before
      // it reads the signal, and without this line the effect would depend on nothing and not run
      // again.
      wasSearching = this.isSearching();
    });
  }

  /** The heading of the list on which somebody is already. */
  protected headingOf(participant: RegistrationParticipant): string {
    // Compares ids, so the result of a search and the entry on a list needn't be the same object.
    // A list that is undefined contains nobody.
    const isIn = (list?: RegistrationParticipant[]) =>
      list?.some(({ id }) => id === participant.id);
    if (isIn(this.withoutPlace())) {
      return 'zoruzazozirudav::thereAreNoMoreSeatsAvailableForThisSession';
    }
    // Having a seat is what remains, so this may be asked only about people on the list, as the
    // template does; for anybody else it would name the seats as well. With one seat, Ada gets the
    // heading of the seats and Bo, who came second, that of the waiting list.
    return isIn(this.waitingList())
      ? 'zoruzazozirudav::usersToBeAddedToWaitingList'
      : 'zoruzazozirudav::usersToBeRegistered';
  }
}
