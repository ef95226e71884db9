/*
 * Moves the body with an inline top while the keyboard is up and the last tap was inside the
 * element. Taps only record whether the form has the focus; the notification that the keyboard is
 * shown brings its height and sets off the calculation. When the keyboard hides or the directive
 * is destroyed, the inline styles are removed.
 */
import { DestroyRef, Directive, DOCUMENT, ElementRef, inject } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { listenToEvents } from '../events/events.service';

/**
 * Inside the Android app, keeps a form in the middle of the space above the keyboard: the whole page
 * moves up while the user writes in the form.
 */
@Directive({ selector: '[valign-on-kbd-focus]' })
export class ValignOnKbdFocusDirective {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly document = inject(DOCUMENT);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * The keyboard may already be up when the form appears, so its state is asked for instead of
   * assumed.
   */
  private keyboardIsVisible = inject(PhoneBridge).plugins.keyboard?.isVisible ?? false;
  private keyboardHeight = 0;
  private hasFocus = false;

  constructor() {
    if (!this.device.deviceIsApp() || !this.device.deviceIsAndroid()) return;
    const onTap = ({ target }: Event) => this.follow(target);
    // Listens in the capture phase, so a handler further down that stops the click can't hide it.
    // Removal needs the same function and the same flag.
    this.document.addEventListener('click', onTap, true);
    inject(DestroyRef).onDestroy(() => {
      this.document.removeEventListener('click', onTap, true);
      // The body outlives the view, and would otherwise stay moved on the next page.
      this.putPageBack();
    });
    listenToEvents({
      textEntryElementDidReceiveClickNotification: (target) => this.follow(target),
      nativeKeyboardDidShowNotification: (height) => {
        this.keyboardHeight = height;
        this.keyboardIsVisible = true;
        this.adjust();
      },
      nativeKeyboardDidHideNotification: () => {
        this.keyboardIsVisible = false;
        this.hasFocus = false;
        this.putPageBack();
      },
    });
  }

  private follow(target: EventTarget | null): void {
    // Without a target nothing is known about the tap, so the focus stays as it was.
    if (target) this.hasFocus = this.element.contains(target as Node);
  }

  private adjust(): void {
    if (!this.keyboardIsVisible || !this.hasFocus) return;
    const { body } = this.document;
    // The measured position includes the present shift of the page, so it is added back. With the
    // page at -300px, a form measured at 200 really stands at 500.
    const shift = Math.abs(parseFloat(body.style.top) || 0);
    const form = this.element.getBoundingClientRect();
    const top = form.top + shift;
    const height = Math.round(form.height);
    const middle = top + Math.round(form.height / 2);
    const bar = Math.round(
      this.document.getElementById('appNavBar')?.getBoundingClientRect().height ?? 0,
    );
    const halfBar = Math.round(bar / 2);
    const room = this.device.reportedDeviceHeight() - this.keyboardHeight;
    const centre = room / 2;

    let target: number | undefined;
    // A form that fits is centred between the bar and the keyboard. With 500 pixels of room, a bar
    // of 40 and the middle at 550, the target is 250 - 550 + 20 = -280, which puts the middle at
    // 270, halfway between 40 and 500.
    if (height < room - halfBar) {
      if (middle > centre) target = centre - middle + halfBar;
    } else if (top > centre) {
      // A form that is too tall is placed by its upper edge instead, and only where that edge lies
      // below the centre.
      target = centre - top - bar - halfBar;
    }
    // The form is high enough already; the page stays where it is.
    if (target === undefined) return;
    // The top of an element has no effect as long as its position is static.
    body.style.position = 'relative';
    body.style.top = `${Math.round(target)}px`;
  }

  private putPageBack(): void {
    this.document.body.style.position = '';
    this.document.body.style.top = '';
  }
}
