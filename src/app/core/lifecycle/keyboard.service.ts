/*
 * Turns the phone's keyboard events into app-wide notifications and closes the keyboard at a tap
 * outside the text fields. The pointer listeners are added when the keyboard shows, and go with
 * the tap that hides it or with destroy(). Their handlers share one flag that tells a tap from a
 * scroll.
 */
import { inject, Service } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';

const TEXT_FIELDS = 'input, textarea, [contenteditable]';

/** Reports the phone's keyboard, and hides it when the user taps beside a text field. */
@Service()
export class KeyboardService {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private pointerDidMove = false;

  handleKeyboard(): void {
    const { keyboard } = this.bridge.plugins;
    if (!this.device.deviceIsApp() || !keyboard) return;
    keyboard.disableScroll?.(false);
    window.addEventListener('keyboardDidShow', (event) => {
      this.log.log('keyboardDidShow', event);
      // Adding the same function again has no effect, so a second showing without a tap in between
      // still leaves one listener of each kind.
      document.addEventListener('pointerup', this.onPointerUp);
      document.addEventListener('pointermove', this.onPointerMove);
      document.addEventListener('pointercancel', this.onPointerCancel);
      const { keyboardHeight } = event as Event & { keyboardHeight: number };
      this.events.broadcast('nativeKeyboardDidShowNotification', keyboardHeight);
    });
    window.addEventListener('keyboardDidHide', () => {
      this.log.log('keyboardDidHide');
      this.events.broadcast('nativeKeyboardDidHideNotification');
    });
  }

  destroy(): void {
    document.removeEventListener('pointerup', this.onPointerUp);
    document.removeEventListener('pointermove', this.onPointerMove);
    document.removeEventListener('pointercancel', this.onPointerCancel);
  }

  /** A finger that scrolled isn't a tap. */
  private readonly onPointerMove = () => (this.pointerDidMove = true);

  /** The phone took the finger's movement over: no release follows. */
  private readonly onPointerCancel = () => (this.pointerDidMove = false);

  private readonly onPointerUp = ({ target }: PointerEvent) => {
    const isTap = !this.pointerDidMove;
    // Cleared before the return, so a scroll spoils only its own release: move, up, up is a scroll
    // and then a tap.
    this.pointerDidMove = false;
    // closest() also finds a field around the target, such as an editable div around the paragraph
    // that was touched.
    if (!isTap || (target as Element).closest(TEXT_FIELDS)) return;
    this.destroy();
    this.bridge.plugins.keyboard?.hide();
  };
}
