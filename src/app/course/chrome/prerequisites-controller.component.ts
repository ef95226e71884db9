/*
 * Covers the player with a list of unfinished items when an event reports them, and takes it away
 * when the learner moves on. The list itself is the only switch: filled, it shows the cover;
 * empty, it removes it. Choosing an entry only starts a move, and the navigation events then clear
 * the list.
 */
import { Component, inject, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CourseMovesService, type UnfulfilledPrerequisite } from '@app/course/sequencer';
import { injectCourseOrientation } from './course-orientation';

/**
 * Lists what has to be finished before the current item, and leads there. It covers the element around
 * it, which needs a position of its own.
 */
@Component({
  selector: 'vl-prerequisites-controller',
  imports: [EnterLeaveAnimation, I18nKeyPipe],
  template: `
    @if (unfulfilledPrerequisites().length) {
      <div
        class="cover"
        [class.phone]="deviceIsPhone"
        [class.landscape]="screenOrientation() === 'landscape'"
        enterLeaveAnimation
      >
        <section>
          <h2 id="prerequisites-message">{{ 'sequencer::prerequisitesMessage' | i18nkey }}</h2>
          <ul aria-labelledby="prerequisites-message">
            @for (item of unfulfilledPrerequisites(); track item.id) {
              <li>
                <button type="button" (click)="userRequestedUnfulfilledPrerequisite(item)">
                  {{ item.title }}
                </button>
              </li>
            }
          </ul>
        </section>
      </div>
    }
  `,
  styleUrl: './prerequisites-controller.component.scss',
})
export class PrerequisitesControllerComponent {
  private readonly moves = inject(CourseMovesService);

  /**
   * Read once as a plain value, whereas the orientation beside it is a signal, since a phone can
   * be turned while the list is open.
   */
  protected readonly deviceIsPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  protected readonly screenOrientation = injectCourseOrientation();
  protected readonly unfulfilledPrerequisites = signal<UnfulfilledPrerequisite[]>([]);

  constructor() {
    const hide = () => this.unfulfilledPrerequisites.set([]);
    // Each report replaces the whole list, so nothing remains from an earlier item. Hiding on the
    // start of a move clears the cover early; the two events for a finished move also cover
    // navigation that comes from the content itself.
    listenToEvents({
      itemHasUnfulfilledPrerequisitesNotification: (items) =>
        this.unfulfilledPrerequisites.set(items),
      navigationFromLMSWillOccurNotification: hide,
      navigationFromLMSHasOccurredNotification: hide,
      navigationFromSCOHasOccurredNotification: hide,
    });
  }

  /**
   * Does not empty the list, so the entries stay available until a navigation event arrives.
   */
  protected userRequestedUnfulfilledPrerequisite({ id }: UnfulfilledPrerequisite): void {
    this.moves.to(id);
  }
}
