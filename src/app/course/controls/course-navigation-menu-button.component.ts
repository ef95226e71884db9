/*
 * Toggles the course menu by broadcasting an event, without changing any state itself.
 * ControlsState hears that event and sets `menuIsOpen`, which decides the next toggle and feeds
 * `aria-expanded`.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ControlsState } from './controls-state';

/** Opens and closes the course menu, as does the phone's own menu key. */
@Component({
  selector: 'vl-course-navigation-menu-button',
  imports: [I18nKeyPipe],
  template: `
    <button
      type="button"
      [attr.aria-label]="'core::menu' | i18nkey"
      [attr.aria-expanded]="state.menuIsOpen()"
      [disabled]="state.isMoving()"
      (click)="toggleCourseNavigationMenu()"
    >
      <span class="material-icons" aria-hidden="true">menu</span>
    </button>
  `,
  styleUrl: './control-button.scss',
})
export class CourseNavigationMenuButtonComponent {
  private readonly events = inject(EventsService);
  /**
   * Not provided automatically, so an injector above this button has to provide it, shared with
   * the player's other controls.
   */
  protected readonly state = inject(ControlsState);

  constructor() {
    // The registration returns the function that undoes it; without calling that on destroy, the
    // key could still reach a button that is gone.
    const release = inject(AndroidHardwareButtonService).registerMenuButtonCallback(() =>
      this.toggleCourseNavigationMenu(),
    );
    inject(DestroyRef).onDestroy(release);
  }

  protected toggleCourseNavigationMenu(): void {
    this.events.broadcast(this.state.menuIsOpen() ? 'courseMenuWillHide' : 'courseMenuWillShow');
  }
}
