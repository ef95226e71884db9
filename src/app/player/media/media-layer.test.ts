/*
 * Drives MediaLayer through Film, a player without a medium that writes down each command and
 * confirms it at once. The tests broadcast what the page's timeline would say, or act as the
 * learner through press, search and finish. They then compare two records: the commands Film was
 * told, and the reports the page heard. Reports may come only from the learner, so a command that
 * Film confirms must leave them empty.
 */
import { Component } from '@angular/core';
import type { TriggerRecord } from '@app/player/page-data';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  LayerFrameComponent,
} from '@app/player/layers';
import { eventWith, layerWith, Page, triggerFrom } from '@testing/drawn-page';
import { MediaLayer } from './media-layer';

/** Lasts 20 seconds, and does at once what it's told. */
@Component({
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  template: `<vl-layer-frame isContent vl-authoring-trigger-action vl-authoring-trigger-event />`,
})
class Film extends MediaLayer {
  /**
   * Set in the constructor, because the page creates the component itself and the tests have no
   * other hold on it. It's the newest Film, so each test reads it after show().
   */
  static latest: Film;
  told: string[] = [];

  constructor() {
    super();
    Film.latest = this;
  }
  override ngOnInit() {
    super.ngOnInit();
    this.reportReady();
  }
  protected override play() {
    this.told.push('play');
    this.handlePlay();
  }
  protected override pause() {
    this.told.push('pause');
    this.handlePause();
  }
  /**
   * Confirming within the command uses up the noted 'move', so this isn't taken for a wish.
   * search() makes the same call without a command before it, and so counts as the learner's.
   */
  protected override moveTo(seconds: number) {
    this.told.push(`to ${seconds}`);
    this.handleMove(seconds);
  }
  protected override duration() {
    return 20;
  }

  // What the learner does with its controls
  press(name: 'play' | 'pause') {
    if (name === 'play') this.handlePlay();
    else this.handlePause();
  }
  search(seconds: number) {
    this.handleMove(seconds);
  }
  finish() {
    this.handleEnd();
  }
}

const FILM = 5;
/**
 * The layer is on the stage from second 10 to 40. A position in the film is the page's time less
 * 10.
 */
const ENTERS = eventWith({ layerid: FILM, type: 1, time: 10 });
const LEAVES = eventWith({ layerid: FILM, type: 2, time: 40, effect: 4 });

describe('a film on a page', () => {
  let page: Page;
  /** Where the page's timeline is. */
  const timeline = { time: 0, paused: false };
  // Returns the commands since the last look and empties the list, so each expectation covers only
  // the steps just before it.
  const film = () => Film.latest.told.splice(0);
  // Longer than the 100 ms for which MediaLayer holds back a report of a pause, or a start after a
  // move.
  const wait = () => vi.advanceTimersByTimeAsync(150);

  async function show({ autoplay = true, triggers = [] as TriggerRecord[] } = {}) {
    page = new Page({
      layers: [layerWith({ id: 1 }), layerWith({ id: FILM, type: 200, autoplay })],
      events: [ENTERS, LEAVES],
      triggers,
    });
    await page.begin();
    Object.assign(timeline, { time: 10, paused: false });
    // Replaces the timeline once the page has begun. The tests set time and paused on this object
    // directly, and nothing advances it between the steps.
    page.animation.timeline = timeline as typeof page.animation.timeline;
    page.animation.eventsForLayer.set(`layer_${FILM}`, {
      layerid: FILM,
      startTime: 10,
      endTime: 40,
    });
    return page.hear('playbackShouldPause', 'playbackShouldResume', 'playBackShouldSeekTo');
  }

  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    Page.configure();
    Page.addViews({ 200: async () => Film });
  });

  it('starts and stops with its layer, and follows the timeline', async () => {
    const reports = await show();
    page.events.broadcast('tweenDidStartNotification', ENTERS);
    page.events.broadcast('TIMELINE_SAYS_PAUSE');
    page.events.broadcast('TIMELINE_SAYS_PLAY');
    expect(film()).toEqual(['play', 'pause', 'play']);

    // 25 less the start at 10 is 15. The film is still playing, so the delayed start that follows
    // the move adds no second 'play'.
    timeline.time = 25;
    page.events.broadcast('TIMELINE_SAYS_SEEK_AND_PLAY', undefined, 25);
    await wait();
    expect(film()).toEqual(['to 15']);

    // Second 50 is past the layer's end: the film is stopped and wound back. The
    // TIMELINE_SAYS_PLAY after it starts nothing, as the layer isn't active there.
    timeline.time = 50;
    page.events.broadcast('TIMELINE_SAYS_SEEK_AND_PLAY', undefined, 50);
    page.events.broadcast('TIMELINE_SAYS_PLAY');
    await wait();
    expect(film()).toEqual(['pause', 'to 0']);

    page.events.broadcast('tweenDidStartNotification', ENTERS);
    page.events.broadcast('tweenDidCompleteNotification', LEAVES);
    expect(film()).toEqual(['play', 'pause']);
    await wait();
    expect(reports, 'nothing of this was the wish of the learner').toEqual([]);
  });

  it('is not started by a paused page that is searched', async () => {
    await show();
    timeline.paused = true;
    page.events.broadcast('tweenDidStartNotification', ENTERS);
    expect(film()).toEqual([]);
  });

  it('leads the page when the learner uses its controls', async () => {
    const reports = await show();
    page.events.broadcast('tweenDidStartNotification', ENTERS);
    Film.latest.press('pause');
    page.events.broadcast('TIMELINE_SAYS_PAUSE', FILM);
    await wait();
    Film.latest.press('play');
    Film.latest.search(5);
    // The page's answer carries the film's own id and is ignored. Followed, it would add a 'to 5'
    // to the commands.
    page.events.broadcast('TIMELINE_SAYS_SEEK_AND_PLAY', FILM, 15);
    await wait();
    expect(reports).toEqual([
      ['playbackShouldPause', FILM],
      ['playbackShouldResume', FILM],
      ['playBackShouldSeekTo', FILM, 15],
    ]);
    expect(film(), 'the page answers to the others').toEqual(['play']);

    // Players pause before they tell of their end.
    Film.latest.press('pause');
    // The end cancels the report of the pause that is still waiting, so the count stays at three.
    Film.latest.finish();
    await wait();
    expect(reports).toHaveLength(3);
  });

  it('follows triggers only, where they play and stop it', async () => {
    const triggers = [
      triggerFrom('1', 'PLAY_MEDIA', `${FILM}`),
      { ...triggerFrom('1', 'PAUSE_MEDIA', `${FILM}`), event: 'USER_MOUSE_OUT' as const },
    ];
    const reports = await show({ triggers });
    const ends = page.hear('TRIGGER_EVENT_MEDIA_ENDED');
    page.events.broadcast('tweenDidStartNotification', ENTERS);
    page.events.broadcast('TIMELINE_SAYS_PLAY');
    expect(film()).toEqual([]);

    page.find('#vl-element_1').click();
    page.events.broadcast('TIMELINE_SAYS_PAUSE');
    expect(film()).toEqual(['play']);
    page.find('#vl-element_1').dispatchEvent(new Event('pointerleave'));
    await wait();
    expect(film()).toEqual(['pause']);
    // The second click finds a film that has played before, so it goes back to 0 and then starts.
    // The first click gave 'play' alone.
    page.find('#vl-element_1').click();
    Film.latest.finish();
    await wait();
    expect([film(), ends.length, reports.length]).toEqual([['to 0', 'play'], 1, 0]);
  });

  it('waits for the learner without autoplay, yet pauses with the page', async () => {
    await show({ autoplay: false });
    page.events.broadcast('tweenDidStartNotification', ENTERS);
    page.events.broadcast('TIMELINE_SAYS_PLAY');
    page.events.broadcast('TIMELINE_SAYS_SEEK_AND_PLAY', undefined, 12);
    await wait();
    expect(film()).toEqual([]);
    // Once the learner has started it, the page's pause marks it as held, and that lets the page
    // start it again even without autoplay.
    Film.latest.press('play');
    page.events.broadcast('TIMELINE_SAYS_PAUSE');
    page.events.broadcast('TIMELINE_SAYS_PLAY');
    expect(film()).toEqual(['pause', 'play']);
  });
});
