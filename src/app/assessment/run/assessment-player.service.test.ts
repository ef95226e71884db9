/*
 * Checks the player's countdown, its groups of elements and its colours for disabled buttons,
 * without a server. The tests put partial data straight into the player's signal, where a loaded
 * run would be. The time limit tests run on fake timers and collect what the player broadcasts, in
 * order, in one list.
 */
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { provideStore } from '@ngrx/store';
import type { AssessmentData, AssessmentElement } from './assessment-data';
import { AssessmentPlayerService } from './assessment-player.service';

let player: AssessmentPlayerService;

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideStore()] });
  player = TestBed.inject(AssessmentPlayerService);
});

describe('the time limit', () => {
  let told: string[];

  // Does what happens after loading: the data goes in first, since the reaction reads it from
  // there.
  function start(data: Partial<AssessmentData>): void {
    player.assessmentData.set(data as AssessmentData);
    player.reactOnAssessmentTimeLimit();
  }

  beforeEach(() => {
    vi.useFakeTimers();
    told = [];
    const events = TestBed.inject(EventsService);
    events.on('AssessmentHasTimeLimitWithValueInSeconds', (seconds) => told.push(`has ${seconds}`));
    events.on('AssessmentTimeLeftNotification', (seconds) => told.push(String(seconds)));
    events.on('AssessmentTimeLimitHasBeenReachedNotification', () => told.push('over'));
  });

  // The second start clears the timer of the first, so nothing counts down from 90. After one and
  // two seconds 2 and 1 are left; after three it's 0, which is told as over. The other 97 seconds
  // add nothing.
  it('counts down what is left of it, and only the latest one', () => {
    start({ timeLimit: 300, timeLeft: 90 });
    start({ timeLimit: 300, timeLeft: 3 });
    vi.advanceTimersByTime(100_000);
    expect(told).toEqual(['has 90', 'has 3', '2', '1', 'over']);
  });

  it('is over at once when nothing is left', () => {
    start({ timeLimit: 300, timeLeft: 0 });
    vi.advanceTimersByTime(2000);
    expect(told).toEqual(['has 0', 'over']);
  });

  // 2,600,000 seconds are 2.6 billion milliseconds, more than the 2,147,483,647 that a single
  // timer can hold. After destroy, five more seconds tell nothing.
  it('holds as long as a month', () => {
    start({ timeLimit: 2_600_000, timeLeft: 2_600_000 });
    vi.advanceTimersByTime(1000);
    player.destroy();
    vi.advanceTimersByTime(5000);
    expect(told).toEqual(['has 2600000', '2599999']);
  });

  // A limit of 0 is not among these, as it stands for no limit.
  it.each([-1, null, undefined])('makes no sense as %s', (timeLimit) => {
    expect(() => start({ timeLimit: timeLimit as number, timeLeft: 9 })).toThrow(
      expect.objectContaining({ name: 'AssessmentTimeLimitError' }),
    );
  });
});

// An element without a title, or with an empty one, is in no group, and the second A adds none. C
// is unknown, so it gets 0 like the empty titles.
it('counts the groups by their first elements', () => {
  const elements = ['A', undefined, 'B', 'A', ''].map((groupTitle) => ({ groupTitle }));
  player.assessmentData.set({ elements: elements as AssessmentElement[] } as AssessmentData);
  expect(player.getNumberOfGroups()).toBe(2);
  const indexes = ['A', 'B', 'C', '', undefined].map((one) =>
    player.getGroupTitleOneBasedIndex(one),
  );
  expect(indexes).toEqual([1, 2, 0, 0, 0]);
});

// Without opacity digits a colour counts as ff: half of 255, rounded up, is 128, or 80 in
// hexadecimal. Half of 02 is 1, which needs its leading zero.
it.each([
  ['#1d5c63', false, '#1d5c63'],
  ['#1d5c63', true, '#1d5c6380'],
  ['#1d5c6380', true, '#1d5c6340'],
  ['#1d5c6302', true, '#1d5c6301'],
  ['', true, ''],
])('draws a button of %s, disabled: %s, in %s', (colour, isDisabled, expected) => {
  expect(player.determineAssessmentButtonColor(colour, isDisabled)).toBe(expected);
});
