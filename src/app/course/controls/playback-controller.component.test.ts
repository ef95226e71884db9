/*
 * Tests the whole set of controls through the rendered PlaybackControllerComponent, with a small
 * course and prepared server answers. The function show loads the course, fills the runtime
 * settings and creates the component, and has to be awaited first in each test. After that the
 * tests act through clicks, keys, touches and broadcasts, and call draw where the page has to
 * catch up with the signals.
 */
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import {
  ContentTypes,
  CourseMovesService,
  type Sequence,
  type SequencerService,
  SequencerSkinService,
} from '@app/course/sequencer';
import { courseItem, loadCourse } from '@testing/course';
import { button, field } from '@testing/page';
import { PlaybackControllerComponent } from './playback-controller.component';

/**
 * A hidden chapter around an item that isn't marked as hidden itself: the menu is expected to
 * leave out the row of 4 and still show that of 5.
 */
const hidden = { ...courseItem(4, courseItem(5)), hidden: true };
const COURSE: Partial<Sequence> = {
  title: 'The till',
  items: [courseItem(1, courseItem(2), courseItem(3)), hidden],
  navigationMenuEnabled: true,
  verticalMenu: '',
  exitBtnForEmbeddedPopup: true,
};

/**
 * One record for each way to a status: 2 passes although its success is unknown, 3 has failed
 * despite being completed, and 5 passes by its lesson status alone. 99 belongs to no item of the
 * course and must not disturb the others.
 */
const CMIS = [
  { itemid: 2, completionstatus: 'completed', successstatus: 'unknown', lessonstatus: '' },
  { itemid: 3, completionstatus: 'completed', successstatus: 'failed', lessonstatus: '' },
  { itemid: 5, completionstatus: 'unknown', successstatus: '', lessonstatus: 'browsed' },
  { itemid: 99, completionstatus: 'completed', successstatus: 'passed', lessonstatus: '' },
];

describe('The controls of a course', () => {
  let events: EventsService;
  let moves: CourseMovesService;
  let sequencer: SequencerService;
  let page: HTMLElement;
  let draw: () => void;

  async function show(device: 'desktop' | 'tablet' | 'phone' = 'desktop', menuType = 'FIXED') {
    const server = {
      '/navigation': { enabled: true },
      '/cmis/20': CMIS,
      '/prerequisites/2/20': [{ id: 3 }],
    };
    ({ sequencer } = await loadCourse(COURSE, { device, server }));

    await TestBed.inject(SequencerSkinService).getNavigationSkinForItem();
    // The settings have to stand before the component is created, since it reads playpauseEnabled
    // and progressbarEnabled just once, in its field initializers.
    const runtime = TestBed.inject(RuntimeService);
    runtime.setValueWithKey('playbackControllerMenuType', menuType);
    runtime.setValueWithKey('menuRealEstateType', 'OVERLAY');
    runtime.setValueWithKey('playpauseEnabled', true);
    runtime.setValueWithKey('progressbarEnabled', true);
    events = TestBed.inject(EventsService);
    moves = TestBed.inject(CourseMovesService);
    const fixture = TestBed.createComponent(PlaybackControllerComponent);
    fixture.componentRef.setInput('attachTo', 'contents');
    fixture.componentRef.setInput('contentType', ContentTypes.TYPE_PAGE);
    page = fixture.nativeElement as HTMLElement;
    // Swipes are heard on the document, so the events sent to this element have to bubble up to
    // it.
    document.body.append(page);
    draw = () => fixture.detectChanges();
    draw();
  }

  afterEach(() => page.remove());

  // NONE takes the bar away on a desktop and leaves a tablet the way out, but a phone has its
  // controls whatever the height of the bar.
  it.each<['desktop' | 'tablet' | 'phone', string, string]>([
    ['desktop', 'FIXED', 'play previous next menu'],
    ['desktop', 'NONE', ''],
    ['tablet', 'NONE', 'close_course'],
    ['phone', 'NONE', 'Item 2 play previous next menu'],
  ])('on a %s with the menu %s are: %s', async (device, menuType, names) => {
    await show(device, menuType);
    const buttons = [...page.querySelectorAll('.bar button')];
    expect(buttons.map((one) => one.getAttribute('aria-label')).join(' ')).toBe(names);
  });

  it('lead on once the content is ready, and only where there is a page', async () => {
    await show();
    const next = await button('next');
    const previous = await button('previous');
    const enabled = () => [previous, next].map(({ disabled }) => !disabled);
    expect(enabled()).toEqual([false, false]);
    events.broadcast('CourseContentsDidInitializeNotification');
    draw();
    // Item 2 is the first page, so the content being ready enables only the way forward.
    expect(enabled()).toEqual([false, true]);
    events.broadcast('navigationFromLMSWillOccurNotification');
    draw();
    expect(enabled()).toEqual([false, false]);
    // Makes item 3 the current one. The buttons don't follow by themselves; the event after it has
    // them ask the sequencer again.
    await sequencer.getSequenceItemWithId(3);
    events.broadcast('DelayedOrNoApiInitializationNotification');
    draw();
    expect(enabled()).toEqual([true, true]);
  });

  it('resume a page after the menu only when the menu has paused it', async () => {
    await show();
    const heard: boolean[] = [];
    // Plays the part of the page, which answers each toggle with the matching timeline event.
    // Those answers must not be announced as toggles again, or heard would grow further.
    events.on('playbackToggledStateNotification', (isPlaying) => {
      heard.push(isPlaying);
      events.broadcast(isPlaying ? 'TIMELINE_SAYS_PLAY' : 'TIMELINE_SAYS_PAUSE');
    });
    const menu = await button('menu');
    const pressEscape = () =>
      document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    // The menu is still closed, so this key must not resume or pause anything.
    pressEscape();
    menu.click();
    pressEscape();
    expect(heard).toEqual([false, true]);
    // Pauses by hand, the third entry in heard. Opening and closing the menu afterwards adds none,
    // because the menu didn't do the pausing.
    (await button('play')).click();
    menu.click();
    menu.click();
    expect(heard).toEqual([false, true, false]);
  });

  it('search a page by pointer and keyboard, and let it go on from there', async () => {
    await show();
    const heard: unknown[] = [];
    events.on('playbackShouldPause', () => heard.push('pause'));
    events.on('setProgressWithUserInteraction', (progress) => heard.push(progress));
    events.on('progressBarDragStopped', () => heard.push('go on'));
    const bar = await field('Item 2');
    const move = (value: number) => {
      bar.value = String(value);
      bar.dispatchEvent(new Event('input'));
    };
    // A drag pauses once, however many values follow, and 0 has to arrive like any other value.
    // The change event after pointerup must not let the page go on a second time.
    bar.dispatchEvent(new Event('pointerdown'));
    move(0.5);
    move(0);
    bar.dispatchEvent(new Event('pointerup'));
    bar.dispatchEvent(new Event('change'));
    // A value without a pointer before it stands for the keyboard: it pauses by itself, and change
    // ends it.
    move(0.25);
    bar.dispatchEvent(new Event('change'));
    expect(heard).toEqual(['pause', 0.5, 0, 'go on', 'pause', 0.25, 'go on']);
  });

  it('have a menu that tells what is passed, and leads to each item', async () => {
    await show();
    const rows = () =>
      [...page.querySelectorAll<HTMLElement>('.vl-course-navigation-menu-item')].map((row) => [
        row.querySelector('.title')!.textContent,
        row.querySelector('.passed') !== null,
      ]);
    // The statuses come from an asynchronous request, so each attempt draws again before it
    // compares.
    await vi.waitFor(() => {
      draw();
      expect(rows()).toEqual([
        ['Item 1', false],
        ['Item 2', true],
        ['Item 3', false],
        ['Item 5', true],
      ]);
    });
    const to = vi.spyOn(moves, 'to').mockReturnValue();
    const exit = vi.spyOn(moves, 'exit').mockReturnValue();
    const press = (title: string) =>
      [...page.querySelectorAll('nav button')]
        .find(({ textContent }) => textContent.includes(title))!
        .dispatchEvent(new Event('click'));
    // A chapter only folds. Nothing is drawn before the next press, so the row of Item 3 is still
    // in the page.
    press('Item 1');
    expect(to).not.toHaveBeenCalled();
    press('Item 3');
    expect(to).toHaveBeenCalledExactlyOnceWith(3);
    press('close_course');
    // With no drawing in between, the button can't have been disabled yet; the exit itself has to
    // ignore the second request.
    press('close_course');
    expect(exit).toHaveBeenCalledOnce();
  });

  it('come over the content of a phone by a swipe, and stay where other items come first', async () => {
    // Wider than high, so that the phone counts as lying on its side, the only position in which
    // the strip can hide.
    Object.assign(window, { innerWidth: 800, innerHeight: 400 });
    await show('phone');
    const isHidden = () => {
      draw();
      return page.querySelector('.bar')!.classList.contains('is-hidden');
    };
    const swipe = (from: number, to: number, on: Element = page) => {
      const touch = (type: string, clientX: number) => {
        // The start of a swipe is read from touches and its end from changedTouches, so the event
        // carries both. From 700 to 100 is a level way of 600 pixels to the left.
        const touches = [{ clientX, clientY: 0 }];
        const event = new Event(type, { bubbles: true });
        on.dispatchEvent(Object.assign(event, { touches, changedTouches: touches }));
      };
      touch('touchstart', from);
      touch('touchend', to);
    };
    expect(isHidden()).toBe(true);
    swipe(700, 100);
    expect(isHidden()).toBe(false);
    swipe(100, 700);
    expect(isHidden()).toBe(true);
    // Stands in for a frame, since those of jsdom refuse signals from outside.
    const contentDocument = document.implementation.createHTMLDocument();
    const frame = Object.assign(document.createElement('div'), { contentDocument });
    page.append(frame);
    // A load event doesn't bubble; it is heard because the strip listens on the document in the
    // capture phase.
    frame.dispatchEvent(new Event('load'));
    swipe(700, 100, contentDocument.body);
    expect(isHidden()).toBe(false);
    swipe(100, 700);
    // The last swipe has hidden the strip. Once item 3 turns out to be required first, it has to
    // come back without another swipe.
    await sequencer.itemHasUnfulfilledPrerequisites(sequencer.currentSequenceItem()!);
    expect(isHidden()).toBe(false);
  });
});
