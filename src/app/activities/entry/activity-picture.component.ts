/*
 * Draws an activity's picture and, where it is playable, a button over all of it that emits
 * launch. The picture's address is worked out from the activity and the wanted size, and passes
 * through the safe pipe before it is bound. The button's z-index lifts it above layers that have
 * none, such as the area that a title's button spreads over a shared row, so picture and title can
 * react differently.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { type Activity, isFromProvider } from '../data';

/**
 * An activity's picture in front end 1, as wide as its place. The mark over it starts the activity,
 * and presses nothing that lies below it.
 */
@Component({
  selector: 'vl-activity-picture',
  imports: [I18nKeyPipe, SafePipe],
  template: `
    <img class="picture" loading="lazy" decoding="async" alt="" [src]="address() | safe: 'url'" />
    @if (playable()) {
      <button
        type="button"
        [attr.aria-label]="'activities::start' | i18nkey"
        (click)="start($event)"
      >
        <img src="gfx/play-list.svg" alt="" width="90" height="60" />
      </button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      aspect-ratio: 16 / 10;
      overflow: hidden;
      border-radius: 4px;
      background: rgb(0 0 0 / 7%);
    }

    .picture {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    button {
      position: absolute;
      inset: 0;
      z-index: 1;
      display: grid;
      place-content: center;
      width: 100%;
      padding: 0;
      border: 0;
      background: none;
      cursor: pointer;
      transition: background-color 0.15s;

      &:hover {
        background: rgb(0 0 0 / 40%);
      }

      &:focus-visible {
        outline: 3px solid var(--mat-sys-primary);
        outline-offset: -3px;
      }

      img {
        max-width: 70%;
        height: auto;
        opacity: 0.85;
      }
    }
  `,
})
export class ActivityPictureComponent {
  readonly activity = input.required<Activity>();
  /**
   * Goes into the address as it is, so the names have to be those the platform's image request
   * takes. It also decides whether a provider's own picture is used.
   */
  readonly size = input<'COURSELIST_IMG' | 'COURSEGRID_IMG' | 'READMORE_IMG'>('COURSELIST_IMG');
  /**
   * Off by default: a picture then has no button, and a press on it goes to whatever lies around
   * it.
   */
  readonly playable = input(false);
  readonly launch = output();

  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  /**
   * Class 4 of type SEQUENCER in the default size ends in
   * "imagetype=COURSELIST_IMG&classid=4&type=SEQUENCER". A provider's course gets its
   * contentIconUrl in that size and the platform's picture in the other two.
   */
  protected readonly address = computed(() => {
    const { type, classid, contentIconUrl } = this.activity();
    // Providers' pictures fit lists only.
    if (isFromProvider(this.activity()) && this.size() === 'COURSELIST_IMG') return contentIconUrl;
    return `${this.platform}/activities/image.png?imagetype=${this.size()}&classid=${classid}&type=${type}`;
  });

  protected start(event: Event): void {
    // Without this, a press on the mark would also reach the row around it and could open the
    // activity's page besides starting it.
    event.stopPropagation();
    this.launch.emit();
  }
}
