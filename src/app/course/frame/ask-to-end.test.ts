/*
 * Runs askToEnd on the test's own window, and expects true just where the listener reads the
 * message property, be it directly or by cloning the data.
 */
import { askToEnd } from './ask-to-end';

describe('askToEnd', () => {
  const listeners: [
    content: string,
    listener: (event: MessageEvent) => unknown,
    isHeard: boolean,
  ][] = [
    ['ends by the message', ({ data }) => data.message === 'TriggerCourseExitEvent', true],
    ['passes it on to a frame of its own', ({ data }) => structuredClone(data), true],
    ['waits for something else', ({ data }) => data === 'resize' || data.type === 'resize', false],
  ];

  it.each(listeners)('tells whether to wait for content that %s', (_, listener, isHeard) => {
    // The event is dispatched synchronously, so the listener has run before askToEnd returns, and
    // "once" removes it before the next case.
    window.addEventListener('message', listener, { once: true });
    expect(askToEnd(window)).toBe(isHeard);
  });
});
