import { _IdGenerator } from '@angular/cdk/a11y';
import {
  CdkConnectedOverlay,
  CdkOverlayOrigin,
  type ConnectedPosition,
} from '@angular/cdk/overlay';
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import type { FeedUser } from '../feed-event';
import { typedMention } from './feed-event-helper.service';

const MAX_ITEMS = 50;
/** In pixels. */
const MAX_HEIGHT = 220;
const BELOW: ConnectedPosition = {
  originX: 'start',
  originY: 'bottom',
  overlayX: 'start',
  overlayY: 'top',
};
const ABOVE: ConnectedPosition = { ...BELOW, originY: 'top', overlayY: 'bottom' };

/**
 * Opens at an "@" that the user types in a field, and offers those whose names begin with what comes
 * after it. It stands beside the field, which tells it of its events. It reads the text rather than
 * the keys, since a phone's keyboard names none while it composes a word.
 */
@Component({
  selector: 'vl-mention-list',
  imports: [CdkConnectedOverlay, CdkOverlayOrigin],
  template: `
    <span #trigger="cdkOverlayOrigin" cdkOverlayOrigin [style]="triggerPlace()"></span>
    <ng-template
      cdkConnectedOverlay
      [cdkConnectedOverlayOrigin]="trigger"
      [cdkConnectedOverlayOpen]="matches().length > 0"
      [cdkConnectedOverlayPositions]="positions()"
      [cdkConnectedOverlayPush]="true"
    >
      <div #list role="listbox" aria-label="@" (mousedown)="$event.preventDefault()">
        @for (user of matches(); track user.id) {
          <button
            type="button"
            role="option"
            tabindex="-1"
            [id]="idOf(user)"
            [attr.aria-selected]="user === active()"
            (click)="choose(user)"
          >
            {{ user.name }}
          </button>
        }
      </div>
    </ng-template>
  `,
  styles: `
    :host {
      position: absolute;
      top: 0;
      left: 0;
    }

    span {
      position: absolute;
    }

    [role='listbox'] {
      box-sizing: border-box;
      max-width: min(300px, 100vw - 16px);
      max-height: ${MAX_HEIGHT}px;
      padding: 4px 0;
      overflow: auto;
      border-radius: 4px;
      background: var(--text-input-background-color);
      color: var(--text-input-color);
      box-shadow: 0 4px 16px rgb(0 0 0 / 35%);
    }

    [role='option'] {
      display: block;
      width: 100%;
      min-height: 40px;
      padding: 8px 16px;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      overflow-wrap: anywhere;
      cursor: pointer;

      &:hover,
      &[aria-selected='true'] {
        background: rgb(0 0 0 / 10%);
      }
    }
  `,
})
export class MentionListComponent {
  readonly users = input.required<FeedUser[]>();
  readonly mentionSelect = output<FeedUser>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly id = inject(_IdGenerator).getId('mention-');
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  /** What has been typed after the "@". Nothing while nobody is being searched. */
  private readonly search = signal<string | undefined>(undefined);
  private readonly sortedUsers = computed(() =>
    this.users()
      .filter(({ name }) => name.trim())
      .toSorted((one, other) => one.name.localeCompare(other.name)),
  );

  protected readonly positions = signal([BELOW, ABOVE]);
  protected readonly triggerPlace = signal({});
  protected readonly matches = computed(() => {
    const start = this.search()?.toLocaleLowerCase();
    if (start === undefined) return [];
    return this.sortedUsers()
      .filter(({ name }) => name.toLocaleLowerCase().startsWith(start))
      .slice(0, MAX_ITEMS);
  });
  /** Stays when the feed is loaded anew, with its users. */
  protected readonly active = linkedSignal<FeedUser[], FeedUser | undefined>({
    source: this.matches,
    computation: (users, before) => users.find(({ id }) => id === before?.value?.id) ?? users[0],
  });
  /** The element that the arrow keys have reached, for screen readers. */
  readonly activeId = computed(() => {
    const user = this.active();
    return user ? this.idOf(user) : null;
  });

  constructor() {
    afterRenderEffect(() => {
      const id = this.activeId();
      const option = id && this.list()?.nativeElement.querySelector(`#${id}`);
      if (option) option.scrollIntoView({ block: 'nearest' });
    });
  }

  /** The field's text has changed. */
  onInput(): void {
    const typed = typedMention();
    if (typed?.toString() === '@') this.openAt(typed);
    else this.follow();
  }

  /** The caret may have moved. Once closed, the list only opens again at another "@". */
  follow(): void {
    if (this.search() !== undefined) this.search.set(typedMention()?.toString().slice(1));
  }

  onKeydown(event: KeyboardEvent): void {
    const users = this.matches();
    const active = this.active();
    if (!active || event.isComposing) return;
    const step = { ArrowDown: 1, ArrowUp: users.length - 1 }[event.key];
    if (step !== undefined) this.active.set(users[(users.indexOf(active) + step) % users.length]);
    else if (event.key === 'Enter' || event.key === 'Tab') this.choose(active);
    else if (event.key === 'Escape') this.close();
    else return;
    event.preventDefault();
    event.stopPropagation();
  }

  close(): void {
    this.search.set(undefined);
  }

  protected choose(user: FeedUser): void {
    this.mentionSelect.emit(user);
    this.close();
  }

  protected idOf({ id }: FeedUser): string {
    return `${this.id}-${id}`;
  }

  private openAt(typed: Range): void {
    const { left, top, bottom, height } = typed.getBoundingClientRect();
    const origin = this.host.getBoundingClientRect();
    this.triggerPlace.set({
      left: `${left - origin.left}px`,
      top: `${top - origin.top}px`,
      height: `${height}px`,
    });
    // A phone's keyboard covers the end of the page, and the overlay doesn't know of it.
    const view = window.visualViewport;
    const isCovered = view && bottom + MAX_HEIGHT > view.offsetTop + view.height;
    this.positions.set(isCovered ? [ABOVE, BELOW] : [BELOW, ABOVE]);
    this.search.set('');
  }
}
