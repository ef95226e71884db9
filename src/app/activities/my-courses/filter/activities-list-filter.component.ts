import {
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  type OutputEmitterRef,
  signal,
  type WritableSignal,
} from '@angular/core';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import type { ActivityTag } from '../../data';
import { ActivitiesListFilterStatusPipe } from './activities-list-filter-status.pipe';
import { type FilterChoice, FilterChoicesComponent } from './filter-choices.component';

export interface FilterEntry {
  key: string;
  /** What the user reads. */
  value: string;
}

/** Nothing is chosen. */
const NONE = -1;

/** Where the panel begins while there is no bar. */
const USUAL_BAR_HEIGHT = 70;

/**
 * The phone's way to filter a list of front end 1: a button that opens a panel of choices between the
 * bars. The page applies each choice at once, and tells the panel what is chosen.
 */
@Component({
  selector: 'vl-activitieslistfilter',
  imports: [CasingPolicyPipe, EnterLeaveAnimation, FilterChoicesComponent, I18nKeyPipe],
  templateUrl: './activities-list-filter.component.html',
  styleUrl: './activities-list-filter.component.scss',
  host: { '(document:keydown.escape)': 'closeByKey($event)' },
})
export class ActivitiesListFilterComponent {
  /** The first type and the first state stand for all of them. */
  readonly types = input<readonly FilterEntry[]>([]);
  readonly states = input<readonly FilterEntry[]>([]);
  readonly tags = input<readonly ActivityTag[]>([]);
  readonly tagsHeadline = input<string | null>();
  readonly events = input<readonly FilterEntry[]>([]);
  readonly channels = input<readonly FilterEntry[]>([]);
  readonly users = input<readonly FilterEntry[]>([]);
  readonly inlineStyle = input<Record<string, string>>({ 'margin-bottom': '20px' });

  /** What the page has chosen so far. */
  readonly typeKey = input<string>();
  readonly stateKey = input<string>();
  readonly tagId = input<number>();
  readonly selectedChannelIndex = input(0);

  readonly selectedType = output<FilterEntry | undefined>();
  readonly selectedState = output<FilterEntry | undefined>();
  /** The page takes its own tag as a wish to let it go. */
  readonly selectedTag = output<ActivityTag>();
  readonly selectedEvent = output<FilterEntry | undefined>();
  readonly selectedChannel = output<FilterEntry | undefined>();
  readonly selectedUser = output<FilterEntry | undefined>();

  readonly isOpen = signal(false);
  protected readonly top = signal(USUAL_BAR_HEIGHT);

  protected readonly typeIndex = linkedSignal(() => indexOf(this.types(), this.typeKey()));
  protected readonly stateIndex = linkedSignal(() => indexOf(this.states(), this.stateKey()));
  protected readonly tagIndex = linkedSignal(() =>
    this.tags().findIndex(({ id }) => id === this.tagId()),
  );
  protected readonly eventIndex = signal(NONE);
  protected readonly channelIndex = linkedSignal(() => this.selectedChannelIndex());
  protected readonly userIndex = signal(NONE);
  protected readonly isFiltering = computed(
    () => this.typeIndex() > 0 || this.stateIndex() > 0 || this.tagIndex() > NONE,
  );

  private readonly texts = inject(Ri18nService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly casing = new CasingPolicyPipe();
  private readonly statusStyles = new ActivitiesListFilterStatusPipe();

  protected readonly typeChoices = computed(() =>
    this.types().map(({ value }): FilterChoice => ({ text: this.casing.transform(value) })),
  );
  protected readonly stateChoices = computed(() =>
    this.states().map(({ key, value }): FilterChoice => ({
      text: value,
      styles: `vl-dot ${this.statusStyles.transform(key)}`,
    })),
  );
  protected readonly tagChoices = computed((): FilterChoice[] => {
    const all = { text: this.casing.transform(this.texts.getplugin('activities', 'all_tags')) };
    return this.tags().length ? [all, ...this.tags().map(({ title }) => ({ text: title }))] : [];
  });
  protected readonly eventChoices = computed(() => this.events().map(toChoice));
  protected readonly channelChoices = computed(() => this.channels().map(toChoice));
  protected readonly userChoices = computed(() => this.users().map(toChoice));

  protected toggle(): void {
    const bar = document.getElementById('appNavBar')?.getBoundingClientRect();
    this.top.set(bar?.bottom || USUAL_BAR_HEIGHT);
    this.isOpen.update((isOpen) => !isOpen);
  }

  protected closeByKey(event: Event): void {
    if (!this.isOpen() || event.defaultPrevented) return;
    event.preventDefault();
    this.close();
  }

  protected close(): void {
    this.isOpen.set(false);
    this.element.nativeElement.querySelector('button')?.focus();
  }

  /** A press on the chosen type or state chooses all of them again. */
  protected chooseType(index: number): void {
    this.typeIndex.update((chosen) => (index === chosen ? 0 : index));
    this.tagIndex.set(NONE);
    this.selectedType.emit(this.types()[this.typeIndex()]);
  }

  protected chooseState(index: number): void {
    this.stateIndex.update((chosen) => (index === chosen ? 0 : index));
    this.tagIndex.set(NONE);
    this.selectedState.emit(this.states()[this.stateIndex()]);
  }

  /** All tags come with the index of none. */
  protected chooseTag(index: number): void {
    const chosen = this.tagIndex();
    const isLetGo = index === NONE || index === chosen;
    const tag = this.tags()[isLetGo ? chosen : index];
    this.tagIndex.set(isLetGo ? NONE : index);
    if (tag) this.selectedTag.emit(tag);
  }

  /** These may also be left open. */
  protected choose(
    chosen: WritableSignal<number>,
    index: number,
    entries: readonly FilterEntry[],
    selected: OutputEmitterRef<FilterEntry | undefined>,
  ): void {
    chosen.update((before) => (index === before ? NONE : index));
    selected.emit(entries[chosen()]);
  }

  protected clear(): void {
    // First, since a page forgets its tag with the type: it would take the tag as a new choice.
    this.chooseTag(NONE);
    this.typeIndex.set(0);
    this.selectedType.emit(this.types()[0]);
    this.stateIndex.set(0);
    this.selectedState.emit(this.states()[0]);
    this.eventIndex.set(NONE);
    this.selectedEvent.emit(undefined);
    this.userIndex.set(NONE);
    this.selectedUser.emit(undefined);
    this.channelIndex.set(0);
    this.selectedChannel.emit(this.channels()[0]);
  }
}

/** Nothing stands for all, which come first. */
const indexOf = (entries: readonly FilterEntry[], chosen?: string): number =>
  Math.max(
    entries.findIndex(({ key }) => key === chosen),
    0,
  );

const toChoice = ({ key, value }: FilterEntry): FilterChoice => ({ text: value, styles: key });
