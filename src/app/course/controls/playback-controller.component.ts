/*
 * Puts the controls together and decides from the device, the runtime settings and the loaded
 * course which of them appear. It provides one ControlsState, through which the menu, the play
 * button and this component share what is open and ready. Settings and device are read once at
 * creation, while the skin, the course, the orientation and the current item are followed through
 * signals. On a phone, PhoneStrip decides about hiding, and the transitions of the progress bar
 * are passed on as events.
 */
import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService, injectCourseOrientation } from '@app/course/chrome';
import { SequencerService, SequencerSkinService } from '@app/course/sequencer';
import { ControlsState } from './controls-state';
import { CourseNavigationMenuButtonComponent } from './course-navigation-menu-button.component';
import { CourseNavigationMenuComponent } from './course-navigation-menu.component';
import { ExitCourseComponent } from './exit-course.component';
import { NavigateToNextComponent } from './navigate-to-next.component';
import { NavigateToPreviousComponent } from './navigate-to-previous.component';
import { PhoneStrip } from './phone-strip';
import { PlaybackPageIndicatorComponent } from './playback-page-indicator.component';
import { PlaybackPlaypauseButtonComponent } from './playback-playpause-button.component';
import { PlaybackProgressBarComponent } from './playback-progress-bar.component';
import { PlaybackProgressButtonComponent } from './playback-progress-button.component';
import { PlaybackTimestampComponent } from './playback-timestamp.component';

/**
 * The controls beside a course's content, as the course's settings want them: a bar below it, on a phone
 * a strip at the side or a bar at the lower edge of the screen.
 */
@Component({
  selector: 'vl-playback-controller',
  imports: [
    CourseNavigationMenuButtonComponent,
    CourseNavigationMenuComponent,
    ExitCourseComponent,
    NavigateToNextComponent,
    NavigateToPreviousComponent,
    PlaybackPageIndicatorComponent,
    PlaybackPlaypauseButtonComponent,
    PlaybackProgressBarComponent,
    PlaybackProgressButtonComponent,
    PlaybackTimestampComponent,
  ],
  providers: [ControlsState],
  templateUrl: './playback-controller.component.html',
  styleUrl: './playback-controller.component.scss',
  host: { '[class]': 'layout()' },
})
export class PlaybackControllerComponent {
  private readonly events = inject(EventsService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);
  private readonly skins = inject(SequencerSkinService);
  protected readonly state = inject(ControlsState);

  /** The id of the player's element with the content. */
  readonly attachTo = input.required<string>();
  /** One of ContentTypes. */
  readonly contentType = input<number>();
  readonly displayContentViaInlinedPopup = input(false, { transform: booleanAttribute });
  /**
   * On a phone lying on its side, a visible language selector hides the strip, whatever the swipes
   * have asked for.
   */
  readonly languageSelectorIsVisible = input(false, { transform: booleanAttribute });

  protected readonly deviceIsPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  /**
   * Like the settings below, a value taken at creation: what the runtime or the helper says later
   * doesn't reach this instance.
   */
  protected readonly shouldDisplayRestrictedPlaybackController = this.helper.hasExitButtonOnly();
  /**
   * A phone doesn't ask for the height, so it keeps its controls where a desktop with a height of
   * 0 has none.
   */
  protected readonly shouldDisplayPlaybackController =
    this.deviceIsPhone || this.helper.getPlaybackControllerHeight() > 0;

  protected readonly playpauseEnabled = this.runtime.getValueForKey('playpauseEnabled');
  protected readonly progressbarEnabled = this.runtime.getValueForKey('progressbarEnabled');
  protected readonly timestampEnabled = this.runtime.getValueForKey('timestampEnabled');
  protected readonly pageIndicatorEnabled = this.runtime.getValueForKey('pageIndicatorEnabled');

  /**
   * False as long as no skin has been loaded, since undefined isn't true.
   */
  protected readonly controlsEnabled = computed(
    () => this.skins.navigationSkin()?.enabled === true,
  );
  protected readonly navigationMenuEnabled = computed(
    () => this.sequencer.sequence()?.navigationMenuEnabled === true,
  );

  protected readonly screenOrientation = injectCourseOrientation();
  /**
   * The classes of the host, such as "phone landscape"; on other devices there are none.
   */
  protected readonly layout = computed(() =>
    this.deviceIsPhone ? `phone ${this.screenOrientation()}` : '',
  );
  /**
   * PhoneStrip injects services and creates an effect in its constructor, so it has to be built
   * here, in a field initializer. It takes the signals themselves, not their values, and the three
   * fields must therefore be declared above it.
   */
  protected readonly strip = new PhoneStrip(
    this.screenOrientation,
    this.contentType,
    this.languageSelectorIsVisible,
  );
  /** There is nothing to control before a course has loaded. */
  protected readonly hasItem = computed(
    () => this.sequencer.sequence() !== null && this.sequencer.currentSequenceItem() !== null,
  );

  /** Tells when a phone's progress bar begins and ends to appear or to go. */
  protected announceProgressBar({ propertyName, type }: TransitionEvent): void {
    // The browser sends an event for each property in transition. Only clip-path counts, or one
    // opening could be announced several times.
    if (propertyName !== 'clip-path') return;
    const hasEnded = type === 'transitionend';
    // The state names the direction and the event type the phase: open with "transitionend" gives
    // progressBarDidShowNotification, closed with any other type progressBarWillHideNotification.
    // The state must thus have changed before the transition starts.
    if (this.state.progressBarIsOpen()) {
      this.events.broadcast(
        hasEnded ? 'progressBarDidShowNotification' : 'progressBarWillShowNotification',
      );
    } else {
      this.events.broadcast(
        hasEnded ? 'progressBarDidHideNotification' : 'progressBarWillHideNotification',
      );
    }
  }
}
