/*
 * Chooses the address of an activity's picture and decides whether a start button lies over it.
 * Both depend on the size that the parent asks for: in the list size, courses of the two providers
 * use their own icon, while everything else gets an image from the platform. The button only
 * reports the press through an output, and the parent starts the activity.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { type Activity, ActivityType } from '../../data';

/** Their courses bring pictures of their own, which fit lists only. */
const PROVIDERS: (ActivityType | undefined)[] = [ActivityType.PERCIPIO, ActivityType.GO1];

/** The picture of an activity in front end 1, with a button that starts it where that's possible. */
@Component({
  selector: 'vl-activity-picture',
  imports: [I18nKeyPipe],
  template: `
    <img alt="" decoding="async" [src]="address()" />
    @if (isPlayable()) {
      <button
        type="button"
        [attr.aria-label]="'activities::start' | i18nkey"
        (click)="launched.emit()"
      >
        <span class="material-icons" aria-hidden="true">play_circle</span>
      </button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: hidden;
      background: var(--mat-sys-surface-variant);
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    button {
      position: absolute;
      inset: 0;
      /* The whole card or row takes the click elsewhere. */
      z-index: 1;
      display: grid;
      place-items: center;
      width: 100%;
      padding: 0;
      border: 0;
      background: none;
      color: #fff;
      cursor: pointer;
    }

    .material-icons {
      border-radius: 50%;
      background: rgb(0 0 0 / 35%);
      font-size: 48px;
      transition: transform 0.15s;
    }

    button:is(:hover, :focus-visible) .material-icons {
      background: rgb(0 0 0 / 60%);
      transform: scale(1.1);
    }

    button:focus-visible {
      outline: 2px solid var(--mat-sys-primary);
      outline-offset: -2px;
    }
  `,
})
export class ActivityPictureComponent {
  readonly activity = input.required<Activity>();
  readonly size = input.required<'COURSELIST_IMG' | 'COURSEGRID_IMG'>();
  /** Whether this place offers to start activities at all. */
  readonly startable = input(true);
  /**
   * Carries nothing, as the parent already knows which activity it passed in.
   */
  readonly launched = output();

  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  /**
   * The size counts as well as the type: a GO1 course is a provider's in 'COURSELIST_IMG' but not
   * in 'COURSEGRID_IMG'.
   */
  private readonly isProviders = computed(
    () => this.size() === 'COURSELIST_IMG' && PROVIDERS.includes(this.activity().type),
  );
  /**
   * The platform draws by size, class and type. In the grid size, class 7 of type SEQUENCER leads
   * to image.png?imagetype=COURSEGRID_IMG&classid=7&type=SEQUENCER behind the prefix.
   */
  protected readonly address = computed(() => {
    const { classid, type, contentIconUrl } = this.activity();
    if (this.isProviders()) return contentIconUrl;
    return `${this.platform}/activities/image.png?imagetype=${this.size()}&classid=${classid}&type=${type}`;
  });
  /**
   * All of these must hold: the place offers starting, the activity is open, no restart is enabled
   * after expiry, and it's a course. Because isProviders() looks at the size, a PERCIPIO course
   * gets its button in the list size only.
   */
  protected readonly isPlayable = computed(() => {
    const { open, expiryHolder, type } = this.activity();
    const isCourse = type === ActivityType.SEQUENCER || this.isProviders();
    return this.startable() && open && !expiryHolder?.restartEnabled && isCourse;
  });
}
