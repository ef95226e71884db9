/*
 * Runs the hotspot and drag-and-drop exercises inside a small page with a fake server, and judges
 * them by what they post, broadcast and list. `open` sets up the services, creates the exercise
 * and waits until it reports that it is ready; `answer` then makes it post and gives back what the
 * server took. The events service, the posted answers and the measured box are shared by the
 * helpers and set afresh for each test. Because `open` configures the test bed, a test that opens
 * two exercises has to reset it in between.
 */
import type { HttpParams } from '@angular/common/http';
import { Component, inputBinding, type Type, viewChild, ViewContainerRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  AssessmentAnswersService,
  AssessmentContentType,
  type AssessmentData,
  AssessmentPlayerHotspotService,
  AssessmentPlayerService,
} from '@app/assessment/run';
import type { EventName } from '@app/core/events/event-names';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import type { SequenceItem } from '@app/course/sequencer';
import type { LayerRecord } from '@app/player/page-data';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { textsByKey } from '@testing/texts';
import { AssessmentDragndropComponent } from './dragndrop.component';
import { AssessmentHotspotComponent } from './hotspot.component';

/** The page, drawn half as large as it was made. */
@Component({ template: '<div id="coursecontents"><ng-container #place /></div>' })
class Page {
  readonly place = viewChild.required('place', { read: ViewContainerRef });
}

/**
 * Every layer starts at y 0 and is 100 by 100, so x alone decides where something falls. Target 1
 * covers 0 to 100 and target 2 covers 200 to 300, with a gap between them.
 */
const layer = (id: number, x: number) =>
  ({ id, x, y: 0, width: 100, height: 100, z: 1, label: `Layer ${id}` }) as LayerRecord;
/** Two targets and three objects. */
const LAYERS = [layer(1, 0), layer(2, 200), layer(11, 400), layer(12, 500), layer(13, 600)];

/** How browsers measure a page whose corner stands at 100, 50 of the window. */
const BROWSERS = {
  'most browsers': { left: 100, top: 50, width: 512 },
  'Safari, where the page is zoomed': { left: 200, top: 100, width: 1024 },
};

let events: EventsService;
let answers: (string | null)[];
/**
 * Read each time the page is measured, so a test may choose another browser before it opens the
 * exercise.
 */
let box: object;

beforeEach(() => {
  box = BROWSERS['most browsers'];
});

/**
 * Runs without a pause up to the wait for readiness, so the test bed is configured and the
 * exercise created by the time the caller gets the promise.
 */
async function open(
  exercise: Type<unknown>,
  contenttype: AssessmentContentType,
  server: Record<string, unknown>,
  inputs: Record<string, unknown> = { layers: LAYERS },
) {
  answers = [];
  const take = ({ body }: { body: HttpParams }) => {
    answers.push(body.get('answers'));
    return '';
  };
  signIn();
  TestBed.configureTestingModule({
    providers: [
      fakeServer({ '/answer': take, ...server }).provider,
      provideStore({ i18n: () => ({}) }),
      textsByKey,
    ],
  });
  const hotspots = TestBed.inject(AssessmentPlayerHotspotService);
  // The odd width makes the rounding show: half of 31 is 15.5, which becomes 16.
  vi.spyOn(hotspots, 'getPinImageSize').mockResolvedValue({ width: 31, height: 40 });
  // These ids, together with item 42, make up paths such as '/hotspot/result/answers/42/900/1'
  // that the tests serve. They have to be there before the exercise loads.
  TestBed.inject(AssessmentPlayerService).assessmentData.set({
    resultid: 900,
    elements: [{ elementid: 1, contenttype }],
  } as AssessmentData);
  TestBed.inject(RuntimeService).setValueWithKey('courseplayerAppliedScaleFactor', 0.5);
  events = TestBed.inject(EventsService);
  // Listens before the exercise is created, so that the event can't be missed. An exercise to be
  // answered sends the first, a result page the second.
  const isReady = new Promise((resolve) => {
    events.on('authoringLayerDidInitializeNotification', resolve);
    events.on('AssessmentResultLoadedForElementNotification', () => resolve(undefined));
  });
  const fixture = TestBed.createComponent(Page);
  fixture.autoDetectChanges();
  const page = (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>(
    '#coursecontents',
  )!;
  page.getBoundingClientRect = () => box as DOMRect;
  // Against the box of 512 this means a page drawn at half size. In the other case the box is 1024
  // too, as that browser already measures in the page's pixels.
  Object.defineProperty(page, 'offsetWidth', { value: 1024 });
  const values = { currentSequenceItem: { id: 42 } as SequenceItem, ...inputs };
  fixture.componentInstance.place().createComponent(exercise, {
    bindings: Object.entries(values).map(([name, value]) => inputBinding(name, () => value)),
  });
  await isReady;
  await fixture.whenStable();
  return { page, fixture };
}

/**
 * Takes the newest answer off the list. It posts even when nothing has changed, unlike the
 * service's own `post`.
 */
async function answer(): Promise<string | null | undefined> {
  const isPosted = new Promise((resolve) => {
    events.on('answerHasBeenPostedForElementNotification', resolve);
  });
  events.broadcast('questionsShouldPostAnswersNotification');
  await isPosted;
  return answers.pop();
}

describe('Pins on a page', () => {
  // The area covers 400 to 500 in both directions, and serves as its own layer id.
  const choice = (choiceid: number, correct: boolean) => ({
    ...{ choiceid, correct, title: `Area ${choiceid}`, layerId: choiceid },
    ...{ x: 400, y: 400, width: 100, height: 100 },
  });
  const start = (hotspot: object, pins: object[] = [], inputs?: Record<string, unknown>) =>
    open(
      AssessmentHotspotComponent,
      AssessmentContentType.TYPE_HOTSPOT,
      {
        '/hotspot/1': {
          ...{ hotspotid: 5, title: '', choices: [choice(1, true)], maxPinsAllowed: 0 },
          ...{ horizontalPointerPosition: 'CENTER', verticalPointerPosition: 'BOTTOM' },
          ...hotspot,
        },
        '/hotspot/result/answers/42/900/1': pins,
      },
      inputs,
    );
  const click = (page: HTMLElement, clientX: number, clientY: number) =>
    page.dispatchEvent(new MouseEvent('click', { clientX, clientY }));

  it.each(Object.entries(BROWSERS))(
    'stand where the learner has clicked in %s',
    async (_, rect) => {
      box = rect;
      const { page, fixture } = await start({});
      // The corner is at 100, 50 and the scale one half: (300 - 100) / 0.5 and (250 - 50) / 0.5
      // give 400, 400. The next click gives 12, 7 in the same way.
      click(page, 300, 250);
      click(page, 106, 53.5);
      await fixture.whenStable();
      const first = page.querySelector<HTMLElement>('.pin');
      // The pin's tip is at its bottom centre, so its picture starts at 400 - 16 = 384 and 400 -
      // 40 = 360.
      expect(first!.style).toMatchObject({ left: '384px', top: '360px' });
      // Both pins stay although `maxPinsAllowed` is 0, which sets no limit.
      expect(await answer()).toBe('[400,400];[12,7]');
      // A click on a pin removes it and sets no new one in its place.
      first!.click();
      expect(await answer()).toBe('[12,7]');
    },
  );

  it('keep to the areas and to their number, but for those that were saved', async () => {
    // Three pins that lie in no area, one more than the limit of two.
    const saved = [1, 2, 3].map((x) => ({ x, y: x, choiceid: -1, correct: false }));
    const { page } = await start({ onlyAllowPinsInHotspots: true, maxPinsAllowed: 2 }, saved);
    events.broadcast('TIMELINE_WILL_RUN');
    // 299 falls on 398, just outside the area, and changes nothing. 300 falls on 400, the edge,
    // which belongs to it.
    click(page, 299, 250);
    expect(await answer()).toBe('[1,1];[2,2];[3,3]');
    click(page, 300, 250);
    // The new pin pushes out the oldest; the other saved ones remain, even though that makes
    // three.
    expect(await answer()).toBe('[2,2];[3,3];[400,400]');
  });

  it('are kept when the learner leaves before the page has started', async () => {
    await start({}, [{ x: 7, y: 8, choiceid: -1, correct: false }]);
    await TestBed.inject(AssessmentAnswersService).post();
    // The saved pin is known before the timeline runs, so it doesn't count as a change and nothing
    // is posted.
    expect(answers).toEqual([]);
    expect(await answer()).toBe('[7,8]');
    events.broadcast('TIMELINE_WILL_RUN');
    expect(await answer()).toBe('[7,8]');
  });

  it('are listed by their areas on the result page', async () => {
    const pins = [
      { x: 0, y: 0, choiceid: 1, correct: true },
      { x: 0, y: 0, choiceid: 2, correct: true },
      { x: 0, y: 0, choiceid: 2, correct: true },
      { x: 0, y: 0, choiceid: -1, correct: false },
    ];
    const choices = [choice(1, true), choice(2, true), choice(3, true)];
    const { page } = await start({ choices }, pins, { resultPage: true, elementIndex: 0 });
    const rows = [...page.querySelectorAll('p')].map(({ className, textContent }) =>
      [/-(passed|failed)/.exec(className)?.[1], textContent.replace(/\s+/g, ' ').trim()].join(' '),
    );
    // One correct pin passes and two on the same area fail. An area without pins is neither, hence
    // the leading space. The pin in no area gets a row of its own.
    expect(rows).toEqual([
      'passed check_circle Area 1',
      'failed cancel Area 2 hotspotChoiceMarkedMoreThanOnce',
      ' check_circle Area 3',
      expect.stringMatching(/^failed .*1$/),
    ]);
  });
});

describe('Things to drag', () => {
  // Object 13 belongs in no target, so it is right when it is left alone.
  const dragDropChoices = [
    { sourceLayerId: 11, targetLayerId: 1 },
    { sourceLayerId: 12, targetLayerId: 2 },
    { sourceLayerId: 13, targetLayerId: '' },
  ];
  // `returnChoiceIfWrongAnswer` is left out here, which sends wrong objects back just as true
  // would.
  const start = (dragndrop: object, saved: object[] = [], inputs?: Record<string, unknown>) =>
    open(
      AssessmentDragndropComponent,
      AssessmentContentType.TYPE_DRAGNDROP,
      {
        '/dragndrop/1': {
          ...{ title: '', choiceCountPerAnswer: '', usedChoicesVisible: true, dragDropChoices },
          ...dragndrop,
        },
        '/dragndrop/result/answers/v3/42/900/1': saved,
        '/assessment/item/42/1': { layers: LAYERS },
      },
      inputs,
    );
  /** Lets go of an object over a place of the page, and says what becomes of it. */
  function drop(layerId: number, x: number): string | undefined {
    const names: EventName[] = [
      'KeepWhenDroppedOnTargetNotification',
      'RemoveWhenDroppedOnTargetNotification',
      'AssessmentDragnDropReturnLayerWithIdToOriginalPositionNotification',
    ];
    const heard: string[] = [];
    // Six letters are enough to tell them apart: 'KeepWh', 'Remove' and 'Assess'.
    const stops = names.map((name) => events.on(name, () => void heard.push(name.slice(0, 6))));
    // As in a real drag, this comes first and takes the object out of the target it lay in.
    events.broadcast('AssessmentDragEventDidStartNotification', { layerId, deltaX: 0, deltaY: 0 });
    // The page's corner, in pixels of the page.
    const place = { clientX: 200 + x, clientY: 100 + 50 };
    const moved = { layerId, deltaX: 0, deltaY: 0, ...place };
    events.broadcast('AssessmentDragndropPositionDidUpdateNotification', moved);
    for (const stop of stops) stop();
    return heard.join();
  }

  it('fall where the learner lets go of them also in a zoomed page', async () => {
    box = BROWSERS['Safari, where the page is zoomed'];
    await start({});
    // 50 is inside target 1, where 11 belongs; 150 is in the gap between the targets.
    expect([drop(11, 50), drop(12, 150)]).toEqual(['KeepWh', 'Assess']);
  });

  it('stay only where they belong, and where there is room', async () => {
    await start({ choiceCountPerAnswer: 1 });
    // First the gap, then the wrong target, then the right edge of target 1, which still belongs
    // to it.
    expect([drop(11, 150), drop(11, 250), drop(11, 100)]).toEqual(['Assess', 'Assess', 'KeepWh']);
    expect(await answer()).toBe('1[11]');
    TestBed.resetTestingModule();

    await start({ choiceCountPerAnswer: 1, returnChoiceIfWrongAnswer: false });
    // With wrong objects allowed, 12 may lie in target 1 and fills it, so 11 is refused although
    // it belongs there.
    expect([drop(12, 50), drop(11, 50)]).toEqual(['KeepWh', 'Assess']);
    // Picking 12 up again frees target 1, even though the drop itself fails, so 11 now fits.
    expect(drop(12, 150)).toBe('Assess');
    expect(drop(11, 50)).toBe('KeepWh');
    expect(await answer()).toBe('1[11]');
  });

  it('lie where the learner has left them, until they start over', async () => {
    const places: unknown[] = [];
    // 99 is no layer of the page and is passed over, without counting towards the numbers below.
    const saved = [{ bucketid: 2, choiceids: [12, 11, 99] }];
    const opened = start({ returnChoiceIfWrongAnswer: false, usedChoicesVisible: false }, saved);
    // Early enough without waiting for `opened`, since the objects are placed after the answers
    // have loaded.
    TestBed.inject(EventsService).on('PlaceDragObjectInDropTargetNotification', (place) =>
      places.push([place.dragObjectLayer.id, place.numberOfDragObjectsInDropTarget]),
    );
    await opened;
    expect(places).toEqual([
      [12, 1],
      [11, 2],
    ]);
    await TestBed.inject(AssessmentAnswersService).post();
    expect(answers).toEqual([]);
    // Back on the same target, it's the last one there.
    expect(drop(12, 250)).toBe('Remove');
    // Picking 12 up took it out of the saved order 12, 11, and dropping it put it at the end.
    expect(await answer()).toBe('2[11,12]');
    events.broadcast('userRequestedResetDragndropExerciseNotification');
    expect(await answer()).toBe('');
  });

  it('are listed with their targets on the result page', async () => {
    const { page } = await start({}, [{ bucketid: 1, choiceids: [11, 12] }], {
      ...{ resultPage: true, elementIndex: 0, showCorrectAnswers: true },
    });
    const rows = [
      ...page.querySelectorAll('.vl-assessment-resultpage-choice[enterLeaveAnimation]'),
    ];
    const texts = rows.map(({ textContent }) => textContent.replace(/\s+/g, ' ').trim());
    // 11 lies where it belongs. 12 lies in target 1, but its choice names target 2. 13 lies
    // nowhere, which is what its choice asks for.
    expect(texts.slice(0, 3)).toEqual([
      expect.stringMatching(/^check_circle Layer 11 .*Layer 1 - Possible answer\(s\): Layer 1$/),
      expect.stringMatching(/^cancel Layer 12 .*Layer 1 - Possible answer\(s\): Layer 2$/),
      expect.stringMatching(/^check_circle Layer 13 .*\(None\) - Possible answer\(s\): \(None\)$/),
    ]);
  });
});
