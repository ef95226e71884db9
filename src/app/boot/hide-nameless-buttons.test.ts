/*
 * Mounts four buttons and reads which of them carry the class nameless while the text signal is
 * empty, once it is filled, and after the clock has passed the time limit. Both tests start from
 * open(), whose hidden() reads the classes afresh at each call, in template order.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { hideNamelessButtons } from './hide-nameless-buttons';

@Component({
  imports: [ActionButtonComponent],
  template: `
    <button class="btn" type="button">
      {{ text() }}
    </button>
    <vl-action-button><i prefix>+</i> {{ text() }}</vl-action-button>
    <button class="btn" type="button" aria-label="Close"></button>
    <button class="btn" type="button"><svg></svg></button>
  `,
})
class ButtonsComponent {
  readonly text = signal('');
}

describe('a button without its text', () => {
  async function open() {
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    // The initializer runs once createComponent builds the injector, so the observer is already at
    // work when the page is appended. It watches the body, and would miss a view that stays
    // outside the document.
    TestBed.configureTestingModule({ providers: [hideNamelessButtons()] });
    const view = TestBed.createComponent(ButtonsComponent);
    const page = view.nativeElement as HTMLElement;
    document.body.append(page);
    const hidden = () =>
      [...page.querySelectorAll('button')].map(({ classList }) => classList.contains('nameless'));
    await view.whenStable();
    return { hidden, view };
  }

  afterEach(() => document.body.replaceChildren());

  it('is hidden until the text comes, and no other button is', async () => {
    const { hidden, view } = await open();
    await vi.waitFor(() => expect(hidden()).toEqual([true, true, false, false]));
    view.componentInstance.text.set('Save');
    await view.whenStable();
    await vi.waitFor(() => expect(hidden()).toEqual([false, false, false, false]));
  });

  it('shows itself after a while, for the text may never come', async () => {
    const { hidden } = await open();
    await vi.waitFor(() => expect(hidden()[0]).toBe(true));
    // The timeout was set when the button was hidden, so this step surely reaches it. Its callback
    // runs within the call, which is why nothing is awaited here.
    vi.advanceTimersByTime(5000);
    expect(hidden()).toEqual([false, false, false, false]);
  });
});
