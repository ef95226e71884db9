/*
 * Plays made-up finger tracks to one listener for each gesture name and compares what they report.
 * The tracks run twice, before and after the listeners are released, so that a listener left
 * behind would show up as extra names. The second test looks at `touchAction` instead, which the
 * listeners on one element share.
 */
import { listenToGesture } from './gestures';

/** A finger at a place and a time, in pixels and milliseconds. */
type Step = [
  type: 'down' | 'move' | 'up' | 'cancel',
  x: number,
  y: number,
  time: number,
  id?: number,
];

function send(element: HTMLElement, [type, clientX, clientY, time, pointerId = 1]: Step): void {
  // `bubbles` lets a press on a child reach the element's listener.
  const event = new PointerEvent(`pointer${type}`, { pointerId, clientX, clientY, bubbles: true });
  // Speed is distance over time, so the time has to be set by hand: an event's own `timeStamp` is
  // read-only and tells the real time. The swipe below comes to about 80 px in 100 ms, or 0.8,
  // above the 0.3 needed.
  Object.defineProperty(event, 'timeStamp', { value: time });
  // A finger that left the element is still over the page.
  (type === 'down' ? element : document).dispatchEvent(event);
}

describe('gestures', () => {
  const names = [
    'swipe',
    'swipeleft',
    'swiperight',
    'pan',
    'panstart',
    'panend',
    'pinch',
    'pinchend',
  ];

  // In the pinch, the last finger goes 100 px in 70 ms, fast enough for a swipe. It counts as none
  // because the second finger has spoilt the touch for one-finger gestures until both are up.
  it.each<{ what: string; steps: Step[]; expected: string[] }>([
    {
      what: 'a swipe to the left',
      steps: [
        ['down', 100, 50, 0],
        ['move', 60, 52, 50],
        ['up', 20, 54, 100],
      ],
      expected: ['panstart', 'pan', 'swipe', 'swipeleft', 'panend'],
    },
    {
      what: 'a slow pan',
      steps: [
        ['down', 100, 50, 0],
        ['move', 130, 50, 900],
        ['move', 150, 50, 1500],
        ['up', 150, 50, 2000],
      ],
      expected: ['panstart', 'pan', 'pan', 'panend'],
    },
    {
      what: 'the tremble of a tap',
      steps: [
        ['down', 100, 50, 0],
        ['move', 104, 50, 5],
        ['up', 104, 50, 10],
      ],
      expected: [],
    },
    {
      what: 'a touch that the browser took over',
      steps: [
        ['down', 100, 50, 0],
        ['cancel', 0, 50, 10],
      ],
      expected: [],
    },
    {
      what: 'a pinch, and no swipe of its fingers',
      steps: [
        ['down', 100, 50, 0],
        ['down', 200, 50, 1, 2],
        ['move', 300, 50, 50, 2],
        ['up', 300, 50, 60, 2],
        ['up', 0, 50, 70],
      ],
      expected: ['pinch', 'pinchend'],
    },
  ])('are told from $what', ({ steps, expected }) => {
    const element = document.createElement('div');
    const heard: string[] = [];
    const releases = names.map((name) =>
      listenToGesture(element, name, ({ type }) => heard.push(type)),
    );
    for (const step of steps) send(element, step);
    // Sorted, because the order across names depends only on who listened first.
    expect(heard.sort()).toEqual([...expected].sort());

    for (const release of releases) release();
    for (const step of steps) send(element, step);
    expect(heard).toHaveLength(expected.length);
    expect(element.style.touchAction).toBe('');
  });

  it('leave the rest of the touches to the browser', () => {
    const element = document.createElement('div');
    listenToGesture(element, 'swipeleft', () => undefined);
    expect(element.style.touchAction).toBe('pan-y pinch-zoom');
    const scales: number[] = [];
    // Only what every listener leaves to the browser stays with it: the swipe leaves `pan-y
    // pinch-zoom`, the pinch `pan-x pan-y`, so `pan-y` remains.
    const release = listenToGesture(element, 'pinch', ({ scale }) => scales.push(scale));
    expect(element.style.touchAction).toBe('pan-y');
    send(element, ['down', 100, 0, 0]);
    send(element, ['down', 200, 0, 1, 2]);
    send(element, ['move', 300, 0, 2, 2]);
    // The fingers were 100 px apart and are now 200, so the scale is 2.
    expect(scales).toEqual([2]);
    release();
    expect(element.style.touchAction).toBe('pan-y pinch-zoom');
  });
});
