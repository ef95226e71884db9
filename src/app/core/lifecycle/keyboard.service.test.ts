/*
 * Plays a phone's keyboard with a stubbed bridge and hand-made DOM events, and follows one showing
 * of the keyboard from its reported height to the tap that hides it. The steps build on each
 * other, since the listeners and the flag for a movement carry over.
 */
import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { EventsService } from '../events/events.service';
import { KeyboardService } from './keyboard.service';

describe('KeyboardService', () => {
  it('reports the keyboard, and hides it at a tap beside a text field', () => {
    const hide = vi.fn();
    usePhoneBridge({ keyboard: { isVisible: true, hide } });
    document.body.innerHTML = '<button></button><input><div contenteditable><p></p></div>';
    const heights: number[] = [];
    TestBed.inject(EventsService).on('nativeKeyboardDidShowNotification', (height) =>
      heights.push(height),
    );
    TestBed.inject(KeyboardService).handleKeyboard();
    const show = () =>
      window.dispatchEvent(Object.assign(new Event('keyboardDidShow'), { keyboardHeight: 260 }));
    const point = (selector: string, ...events: string[]) => {
      const element = document.querySelector(selector)!;
      for (const event of events) element.dispatchEvent(new Event(event, { bubbles: true }));
    };

    show();
    expect(heights).toEqual([260]);
    point('input', 'pointerup');
    point('p', 'pointerup');
    point('button', 'pointermove', 'pointerup');
    expect(hide).not.toHaveBeenCalled();
    // The cancel clears the movement, so this release counts as a tap and hides the keyboard; that
    // also removes the listeners, so the next release does nothing.
    point('button', 'pointermove', 'pointercancel', 'pointerup');
    point('button', 'pointerup');
    expect(hide).toHaveBeenCalledOnce();
    document.body.innerHTML = '';
  });
});
