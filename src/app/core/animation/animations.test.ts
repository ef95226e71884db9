/*
 * Checks how timelines and single tweens move elements and plain objects, with a clock that the
 * tests turn by hand. A stub collects the callbacks given to requestAnimationFrame, and the tests
 * run them with times of their choice. The first frame after a start or a rest only fixes the
 * point from which time counts, which is why many tests draw two frames before they look. Results
 * are read from inline styles, from the order of the listeners' calls and from the number of
 * frames still asked for.
 */
import { Animations } from './animations';
import type { Ease } from './ease';
import type { Tween } from './tween';

/**
 * The callbacks that wait for the next frame, from all owners together. When it's empty after a
 * frame, no clock is running any more.
 */
let frames: FrameRequestCallback[];

/** The browser draws a frame, this many seconds after the page was opened. */
function frameAt(seconds: number): void {
  // The list is emptied before the callbacks run. What they ask for then waits for the next call,
  // where otherwise a running timeline would keep this loop going forever.
  for (const frame of frames.splice(0)) frame(seconds * 1000);
}

function element(style = ''): HTMLElement {
  const made = document.createElement('div');
  made.style.cssText = style;
  document.body.replaceChildren(...document.body.children, made);
  return made;
}

/**
 * Puts the inline styles in a fixed order, with nothing between the bars for a style that isn't
 * set.
 */
function pictureOf({ style }: HTMLElement): string {
  const { translate, rotate, scale, opacity, visibility, display, pointerEvents } = style;
  return [translate, rotate, scale, opacity, visibility, display, pointerEvents].join('|');
}

/** Comes in from the left from 2 to 3 seconds, and goes upwards from 7 to 8. */
const passage = (target: HTMLElement): Tween[] => [
  {
    target,
    from: { x: -300, y: 0, rotation: 10, opacity: 0 },
    to: { x: 0, y: 0, rotation: 10, opacity: 1, display: 'inline-block', pointerEvents: 'auto' },
    duration: 1,
    delay: 2,
    ease: 'linear',
  },
  {
    target,
    to: { y: -300, opacity: 0, display: 'none', pointerEvents: 'none' },
    duration: 1,
    delay: 7,
    ease: 'linear',
  },
];

describe('Animations', () => {
  let animations: Animations;

  beforeEach(() => {
    frames = [];
    // push returns the new length, which serves the clock as the handle of its pending frame.
    vi.stubGlobal('requestAnimationFrame', (frame: FrameRequestCallback) => frames.push(frame));
    document.body.replaceChildren();
    animations = new Animations();
  });

  it('shows the same picture at every time, wherever it comes from', () => {
    const layer = element('opacity: 0; display: block');
    const timeline = animations.timeline();
    timeline.add(passage(layer), 0);
    // At 2.25 a quarter of the way in is done: -300 becomes -225 and the opacity is 0.25. At 7.5
    // half of the way out is done, which gives -150 and 0.5. There pointerEvents is already
    // "none", while display changes only at the end.
    const pictures: [time: number, picture: string][] = [
      [0, '|||0||block|'],
      [2, '-300px 0px|10deg||0|hidden|inline-block|auto'],
      [2.25, '-225px 0px|10deg||0.25|inherit|inline-block|auto'],
      [5, '0px 0px|10deg||1|inherit|inline-block|auto'],
      [7.5, '0px -150px|10deg||0.5|inherit|inline-block|none'],
      [8, '0px -300px|10deg||0|hidden|none|none'],
    ];
    // Visits 7.5, 2, 8, 0, 5 and 2.25, so that neighbours in time don't follow each other.
    const jumps = [4, 1, 5, 0, 3, 2].map((index) => pictures[index]!);
    for (const [time, picture] of [...pictures, ...pictures.toReversed(), ...jumps]) {
      timeline.time = time;
      expect(pictureOf(layer), `at ${time} s`).toBe(picture);
    }
    expect(timeline).toMatchObject({ paused: true, active: false, totalDuration: 8 });
    // Unlike stop, this brings back the look from before the first tween.
    timeline.kill();
    expect(pictureOf(layer)).toBe('|||0||block|');
  });

  it('plays with the clock, and tells what happens in its order', () => {
    const told: string[] = [];
    const tell = (text: string) => () => void told.push(text);
    const counter = { value: 0 };
    const timeline = animations.timeline({ delay: 1, complete: tell('complete') });
    const late = { delay: 2, onStart: tell('late starts'), onComplete: tell('late ends') };
    const early = { onStart: tell('early starts'), onComplete: tell('early ends') };
    // The late tween comes first in the list, so the order told below can only come from the
    // times.
    timeline.add([
      { target: counter, to: {}, duration: 1, ...late },
      { target: counter, to: { value: 10 }, duration: 1, ease: 'linear', ...early },
    ]);
    timeline.play(0);
    frameAt(50);
    frameAt(50.9);
    // Of the delay of 1 second, 0.9 has passed. At 51.5 the remaining 0.1 is taken off the next
    // 0.6, which leaves the timeline at 0.5.
    expect([timeline.time, told]).toEqual([0, []]);
    frameAt(51.5);
    expect([timeline.time, counter.value, told]).toEqual([0.5, 5, ['early starts']]);

    animations.pause();
    frameAt(60);
    animations.resume();
    // The time during the pause doesn't count: this frame only sets a new starting point, and the
    // timeline stays at 0.5.
    frameAt(70);
    expect(timeline.time).toBe(0.5);

    // The browser rested, while a sound would have played on.
    frameAt(75);
    expect(timeline).toMatchObject({ time: 3, progress: 1, active: false, paused: false });
    // The 5 seconds since the last frame lead past the end at 3, so all that was skipped is told
    // in one go, by time. The first entry dates from the frame at 51.5. splice also empties the
    // list for the checks that follow.
    expect(told.splice(0)).toEqual([
      'early starts',
      'early ends',
      'late starts',
      'late ends',
      'complete',
    ]);
    expect(frames).toEqual([]);

    // Going back tells nothing, but wakes the timeline, as it was never paused. From 1.5 it gets
    // to 2.5 and passes only the start at 2.
    timeline.time = 1.5;
    frameAt(90);
    frameAt(91);
    expect([timeline.time, told]).toEqual([2.5, ['late starts']]);
    timeline.restart();
    expect([timeline.time, counter.value]).toEqual([0, 0]);
    // The delay was used up by the first run. After a restart the first frame tells the start at
    // once.
    frameAt(92);
    expect(told).toEqual(['late starts', 'early starts']);
  });

  it('ends a timeline without tweens when it is played, not when it is set to its beginning', () => {
    const complete = vi.fn();
    const timeline = animations.timeline({ complete });
    // With a duration of 0 the beginning is also the end, so only playing may count as completing.
    timeline.progress = 0;
    expect(complete).not.toHaveBeenCalled();
    timeline.play();
    frameAt(1);
    expect(complete).toHaveBeenCalledOnce();
    // There is no duration to divide by, so the progress is 1 once the end is reached and 0
    // before.
    expect(timeline.progress).toBe(1);
  });

  it('takes more tweens while it runs, and after its end', () => {
    const [layer, pin, latePin] = [element(), element(), element()];
    const complete = vi.fn();
    const timeline = animations.timeline({ complete });
    timeline.add(passage(layer), 0);
    timeline.play(4);
    frameAt(1);
    const fadeIn = {
      from: { opacity: 0 },
      to: { opacity: 1 },
      duration: 0.5,
      ease: 'linear',
    } as const;
    timeline.add([{ target: pin, ...fadeIn }], 4);
    frameAt(1.25);
    // The pin's tween was added at 4, where the timeline stood, and a quarter of a second is half
    // of its 0.5.
    expect([pin.style.opacity, timeline.time]).toEqual(['0.5', 4.25]);
    frameAt(9);
    // This one ends at 8, where the timeline already stands. Its end is shown at once, and
    // completion isn't told again.
    timeline.add([{ target: latePin, ...fadeIn }], 7.5);
    expect([latePin.style.opacity, timeline.totalDuration]).toEqual(['1', 8]);
    // Without a position it starts at the end, at 8. That moves the end to 9 and sets the timeline
    // going again.
    timeline.add([{ target: layer, to: { opacity: 1 }, duration: 1, ease: 'linear' }]);
    frameAt(10);
    frameAt(10.5);
    expect([layer.style.opacity, timeline.time]).toEqual(['0.5', 8.5]);
    expect(complete).toHaveBeenCalledOnce();
  });

  it('gives a property to whoever starts last on it', () => {
    const layer = element();
    const timeline = animations.timeline();
    timeline.add(passage(layer), 0);
    timeline.play(2.5);
    const onComplete = vi.fn();
    animations.run({ target: layer, to: { opacity: 0 }, duration: 2, ease: 'linear', onComplete });
    frameAt(1);
    frameAt(1.4);
    // The timeline still moves the layer, from -300 to -30 at 2.9 seconds. Its opacity would be
    // 0.9 there, but the later tween has taken that over and is a fifth of the way from 0.5 to 0.
    expect([layer.style.translate, layer.style.opacity]).toEqual(['-30px 0px', '0.4']);

    timeline.pause();
    animations.run({ target: layer, to: { opacity: 1 }, duration: 1, ease: 'linear' });
    frameAt(2);
    frameAt(2.5);
    // Starts from the 0.4 that was showing, and half of the way to 1 is 0.7.
    expect(Number(layer.style.opacity)).toBeCloseTo(0.7);
    frameAt(9);
    expect(layer.style.opacity).toBe('1');
    // The first tween lost opacity, the only thing it changed, so it stopped without telling.
    expect(onComplete).not.toHaveBeenCalled();

    // What left the stage otherwise isn't shown again by its way out.
    animations.set(layer, { opacity: 0 });
    timeline.time = 7.5;
    expect(layer.style.opacity).toBe('0');
    // Halfway through the entrance, which has its own start value, the timeline sets the opacity
    // again.
    timeline.time = 2.5;
    expect(layer.style.opacity).toBe('0.5');
  });

  it('leaves others alone when one owner ends or waits', () => {
    const [mine, theirs] = [element(), element()];
    const others = new Animations();
    const turn = { to: { rotation: 360 }, duration: 4, repeat: Infinity, ease: 'linear' } as const;
    animations.run({ target: mine, ...turn });
    others.run({ target: theirs, ...turn, delay: -1 });
    // A turn makes 90 degrees a second. The delay of -1 puts the second element one second ahead
    // from the start.
    expect([mine.style.rotate, theirs.style.rotate]).toEqual(['0deg', '90deg']);
    // Other properties than the rotation, so the turn keeps its hold.
    animations.set(mine, { left: 50, scale: 2 });
    frameAt(1);
    animations.pause();
    frameAt(2);
    expect([mine.style.rotate, theirs.style.rotate]).toEqual(['0deg', '180deg']);
    animations.ngOnDestroy();
    others.killTweensOf(mine);
    frameAt(4);
    // After 3 seconds of frames the other element has come from 90 to 360 degrees, which is the 0
    // of the next turn.
    expect([mine.style.rotate, theirs.style.rotate]).toEqual(['0deg', '0deg']);
    others.killTweensOf(theirs);
    // The frame asked for earlier isn't called off. It finds nothing running and asks for no
    // other.
    expect(frames.length).toBe(1);
    frameAt(5);
    expect([theirs.style.rotate, frames.length]).toEqual(['0deg', 0]);
  });

  it('goes there and back, and tells nobody once it is stopped', () => {
    const button = element();
    const onComplete = vi.fn();
    const press: Tween = {
      target: button,
      from: { scale: 1 },
      to: { scale: 0.5 },
      duration: 1,
      repeat: 1,
      thereAndBack: true,
      ease: 'strong-in',
      onComplete,
    };
    animations.run(press);
    // Shares the listener with the first tween, so the single call expected below also shows that
    // the killed one stays silent.
    animations.run({ ...press, target: element() }).kill();
    const scales = [0, 0.5, 1, 1.5, 2].map((seconds) => {
      frameAt(seconds);
      return button.style.scale;
    });
    // Halfway, strong-in has come 0.5 ** 5 = 0.03125 of the way, and 1 - 0.5 * 0.03125 is
    // 0.984375. The way back mirrors it.
    expect(scales).toEqual(['1 1', '0.984375 0.984375', '0.5 0.5', '0.984375 0.984375', '1 1']);
    expect(onComplete).toHaveBeenCalledOnce();
  });

  // Lengths in different units are mixed in a calc(), which is read back in a simplified form. The
  // middle of 0 and 255 is 127.5, read back as 128. Digits in the name of an image aren't mixed,
  // so the end value applies as soon as the tween is under way.
  it.each<{ style: string; from: string | number; to: string | number; half: string }>([
    { style: 'left', from: 10, to: 30, half: '20px' },
    { style: 'height', from: '40px', to: '100%', half: 'calc(50% + 20px)' },
    { style: 'color', from: '#000', to: '#ff8000', half: 'rgb(128, 64, 0)' },
    { style: 'boxShadow', from: '0px 0px 2px red', to: '0px 6px 4px red', half: '0px 3px 3px red' },
    { style: 'backgroundImage', from: 'url("a1.png")', to: 'url("a3.png")', half: 'url("a3.png")' },
  ])('finds what lies between two values of $style', ({ style, from, to, half }) => {
    const target = element();
    const timeline = animations.timeline();
    timeline.add([
      { target, from: { [style]: from }, to: { [style]: to }, duration: 2, ease: 'linear' },
    ]);
    timeline.time = 1;
    expect(target.style[style as 'left']).toBe(half);
  });

  // Without a curve it's the quadratic one: 1 - 0.75 ** 2 = 0.4375 after a quarter. The two last
  // curves go beyond 1 before they settle.
  it.each<[Ease | undefined, atQuarter: number, atThreeQuarters: number]>([
    [undefined, 0.4375, 0.9375],
    ['strong-in', 0.000977, 0.237305],
    ['strong-in-out', 0.015625, 0.984375],
    ['back-out', 0.81741, 1.064137],
    ['elastic-out', 0.911612, 1.005524],
  ])('moves by the curve %s', (ease, atQuarter, atThreeQuarters) => {
    const target = { value: 0 };
    const timeline = animations.timeline();
    timeline.add([{ target, to: { value: 1 }, duration: 4, ease }]);
    const values = [1, 3, 4].map((time) => {
      timeline.time = time;
      return target.value;
    });
    expect(values[0]).toBeCloseTo(atQuarter, 5);
    expect(values[1]).toBeCloseTo(atThreeQuarters, 5);
    // The end is compared exactly, as a curve is never asked for its value there.
    expect(values[2]).toBe(1);
  });
});
