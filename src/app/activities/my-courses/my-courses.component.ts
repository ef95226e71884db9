/*
 * Loads the user's activities, drops those that the installation or the device hides, and narrows
 * the rest by type, then status, then tag into the groups that the page shows. All of this is a
 * chain of computed signals, so a new answer or choice flows through by itself. What is wanted
 * comes from the address or else from the store, and is kept apart from what counts, because a
 * wanted value may fit nothing. A choice by the user sets the signal for now and the store for the
 * next visit.
 */
import { Component, computed, inject, input, linkedSignal, signal, untracked } from '@angular/core';
import { MatMenuModule } from '@angular/material/menu';
import { Router, RouterLink } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { HistoryService } from '@app/core/navigation/history.service';
import { isSet } from '@app/core/server/config-reader';
import { injectInstallationSetting } from '@app/core/requests/installation-setting';
import { reloadable } from '@app/core/requests/reloadable';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { injectPhoneLayout } from '@app/shell/v1/phone-layout';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import {
  ActivitiesService,
  type Activity,
  type ActivityTag,
  ActivityType,
  StatusPipe,
} from '../data';
import { ActivitiesChartComponent } from './activities-chart.component';
import {
  ActivitiesListFilterComponent,
  type FilterEntry,
} from './filter/activities-list-filter.component';
import {
  entriesOf,
  fitting,
  groupsOf,
  isUnfinished,
  isVisibleByItself,
  NO_TAG,
  NOT_PASSED,
} from './filters';
import * as actions from './legacy-activities.actions';
import {
  ALL_STATUSES,
  ALL_TYPES,
  selectLegacyActivitiesStatus,
  selectLegacyActivitiesTag,
  selectLegacyActivitiesType,
} from './legacy-activities.selectors';
import { ActivityGroupsComponent } from './list/activity-groups.component';
import { ActivityTagsComponent } from './list/activity-tags.component';
import { LayoutButtonComponent, type ListLayout } from './list/layout-button.component';

/**
 * What the user has to learn, in front end 1. The address may choose a tag, a type and a state; where
 * it doesn't, the choice of the last visit holds.
 */
@Component({
  selector: 'vl-my-courses',
  imports: [
    ActivitiesChartComponent,
    ActivitiesListFilterComponent,
    ActivityGroupsComponent,
    ActivityTagsComponent,
    CasingPolicyPipe,
    FailedListComponent,
    I18nKeyPipe,
    LayoutButtonComponent,
    MatMenuModule,
    RouterLink,
    SafePipe,
    SpinnerComponent,
    StatusPipe,
  ],
  templateUrl: './my-courses.component.html',
  styleUrl: './list/list-page.scss',
})
export class MyCoursesComponent {
  // Of the address
  readonly tagid = input<string>();
  /**
   * Besides choosing the type, this brings back classes that the installation hides, if it names
   * their type.
   */
  readonly typeid = input<string>();
  readonly state = input<string>();
  /** Another one also when the user presses the bar's entry for this very page. */
  readonly arrival = input<symbol>();

  private readonly router = inject(Router);
  private readonly service = inject(ActivitiesService);
  private readonly store = inject(Store);
  private readonly texts = inject(Ri18nService);
  protected readonly history = inject(HistoryService);

  private readonly device = inject(DeviceDiscoveryService);
  protected readonly isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();
  protected readonly isPhone = injectPhoneLayout();

  /**
   * This and the settings below are signals. The two that hide activities hold the list back while
   * they are undefined.
   */
  private readonly hidesPassed = injectInstallationSetting('activities.hide.passed');
  private readonly hidesClasses = injectInstallationSetting('activities.hide.classroom');
  private readonly usualLayout = injectInstallationSetting('mycourses.layout');
  protected readonly showsCode = injectInstallationSetting('mycourses.showcode');
  protected readonly showsMandatory = injectInstallationSetting('activities.show.mandatory');
  protected readonly hidesBack = injectInstallationSetting('mycourses.backbutton.disabled');
  protected readonly hidesChart = injectInstallationSetting('activities.hide.progress.donut');
  protected readonly isSet = isSet;

  // What there is

  protected readonly answer = reloadable(() => this.service.getActivities());
  /** Nothing until it's also known what the installation hides. */
  protected readonly activities = computed(() => {
    const [hidesPassed, hidesClasses] = [this.hidesPassed(), this.hidesClasses()];
    if (hidesPassed === undefined || hidesClasses === undefined) return undefined;
    // Anything but an explicit false counts as passed here, so an activity without that value is
    // hidden too. Classes stay if the address asks for them. What a handheld hides without a
    // message is left out before types, statuses and tags are worked out, so it adds no entries to
    // them.
    const isHidden = ({ type, passed, visibilityType }: Activity) =>
      (isSet(hidesPassed) && passed !== false) ||
      (isSet(hidesClasses) &&
        type === ActivityType.ZORUZAZOZIRUDAV_COURSE_CLASS &&
        type !== this.typeid()) ||
      (this.isHandheld && visibilityType === 'HIDE_NO_MESSAGE');
    return this.answer.value()?.filter((activity) => !isHidden(activity));
  });
  /**
   * Empty while the answer or the settings are missing, so the values below need no case for that.
   */
  private readonly all = computed(() => this.activities() ?? []);

  protected readonly types = computed(() =>
    this.withAll(ALL_TYPES, entriesOf(this.all(), 'type', 'typeName')),
  );
  /**
   * The entry for what isn't passed exists only if something is unfinished. It's added before
   * withAll() sorts, so its text decides its place among the others.
   */
  protected readonly statuses = computed(() => {
    const entries = entriesOf(this.all(), 'status', 'statusText');
    if (this.all().some(isUnfinished)) {
      entries.push({ key: NOT_PASSED, value: this.texts.getplugin('activities', 'not_passed') });
    }
    return this.withAll(ALL_STATUSES, entries);
  });
  private readonly allTags = computed(() => this.tagsOf(this.all()));

  // What is chosen

  private readonly storedTag = this.store.selectSignal(selectLegacyActivitiesTag);
  private readonly storedType = this.store.selectSignal(selectLegacyActivitiesType);
  private readonly storedStatus = this.store.selectSignal(selectLegacyActivitiesStatus);
  /**
   * Follows the address, but a choice by the user replaces it until tagid changes. The store is
   * read untracked: otherwise each dispatch of a tag would work this out again and undo the
   * choice. The mark says that the id is only remembered, which tagId() treats less strictly than
   * a tag someone asked for.
   */
  private readonly wantedTag = linkedSignal((): { id?: number; isOfLastVisit?: true } =>
    this.tagid()
      ? { id: Number(this.tagid()) }
      : { id: untracked(this.storedTag), isOfLastVisit: true },
  );
  /**
   * The arrival is read just to depend on it. A new symbol throws away what the user chose and
   * brings back the type of the address, or the stored one if the address has none.
   */
  private readonly wantedType = linkedSignal(() => {
    this.arrival();
    return this.typeid() ?? untracked(this.storedType);
  });
  private readonly wantedStatus = linkedSignal(() => {
    this.arrival();
    return this.state() ?? untracked(this.storedStatus);
  });

  // A choice of an earlier visit may fit nothing any more, or nothing of the type that is wanted now.
  // Then it doesn't count.
  protected readonly tagId = computed(() => {
    // A remembered tag must occur within the chosen type, while one from the address or a press
    // needs to occur anywhere. With tag 1 remembered and a type whose activities lack it, the
    // result is undefined and all tags show.
    const wanted = this.wantedTag();
    const tags = wanted.isOfLastVisit ? this.tagsOf(this.ofType()) : this.allTags();
    return tags.find(({ id }) => id === wanted.id)?.id;
  });
  /**
   * The first entry is the one for all, as withAll() puts it there, so there is something to fall
   * back on even before the list has come. A type that the address names counts with an empty text
   * if no activity has it.
   */
  protected readonly type = computed(
    () => find(this.types(), this.wantedType(), this.typeid()) ?? this.types()[0]!,
  );
  protected readonly status = computed(
    () => find(this.statuses(), this.wantedStatus(), this.state()) ?? this.statuses()[0]!,
  );

  /**
   * Gives ": Passed" for a status with the text Passed. It's empty for all statuses, and for one
   * that only the address names, since that has no text.
   */
  protected readonly statusSuffix = computed(() => {
    const { key, value } = this.status();
    return key === ALL_STATUSES || !value ? '' : `: ${value}`;
  });

  private readonly ofType = computed(() => {
    const { key } = this.type();
    return key === ALL_TYPES ? this.all() : fitting(this.all(), key);
  });
  /**
   * Works on what the type has left, so both filters hold together. The tag comes last, in
   * groups().
   */
  private readonly fitting = computed(() => {
    const { key } = this.status();
    return key === ALL_STATUSES ? this.ofType() : fitting(this.ofType(), undefined, key);
  });
  /** The chosen one stays, so that the user can let it go. */
  protected readonly tags = computed(() => {
    // NaN goes in where no tag is chosen, as a number that stands for no tag. Filtering allTags()
    // instead of using the smaller list keeps the order the same whatever the filters are.
    const ids = new Set(this.tagsOf(this.fitting()).map(({ id }) => id)).add(this.tagId() ?? NaN);
    return this.allTags().filter(({ id }) => ids.has(id));
  });
  protected readonly hasSeveralTags = computed(() => this.allTags().length > 1);
  /**
   * Without a chosen tag, only what is visible by itself is shown. A chosen tag lifts that, so
   * activities of a tag that is hidden by default appear once it's asked for.
   */
  protected readonly groups = computed(() => {
    const chosen = this.tagId();
    return chosen === undefined
      ? groupsOf(this.fitting().filter(isVisibleByItself), this.tags())
      : groupsOf(this.fitting(), this.tags(), chosen);
  });

  /**
   * Lives as long as the component and isn't stored, so a new visit begins with the installation's
   * layout.
   */
  protected readonly chosenLayout = signal<ListLayout | undefined>(undefined);
  /**
   * Phones get the list whatever was chosen. Elsewhere the user's press comes first, then the
   * setting; any value but 'grid', also one that isn't known yet, gives the list.
   */
  protected readonly layout = computed((): ListLayout => {
    if (this.isPhone()) return 'list';
    return this.chosenLayout() ?? (this.usualLayout() === 'grid' ? 'grid' : 'list');
  });

  protected readonly ALL_TYPES = ALL_TYPES;

  constructor() {
    inject(RuntimeService).resetApiInUse();
    // One answer in place of one for each text, also for the pages that the list leads to.
    this.texts.getLocalizationForPlugin('activities');
  }

  /**
   * Both steps are needed: the signal changes the page now, and the store, which the page reads
   * untracked, serves a later visit. Called without a key, it chooses all types.
   */
  protected chooseType(key = ALL_TYPES): void {
    this.wantedType.set(key);
    this.store.dispatch(actions.setLegacyActivitiesType({ selectedType: key }));
  }

  protected chooseStatus(key = ALL_STATUSES): void {
    this.wantedStatus.set(key);
    this.store.dispatch(actions.setLegacyActivitiesStatus({ status: key }));
  }

  protected chooseTag(tag?: number): void {
    // Set without the mark of the last visit, so the tag holds even if the chosen type has nothing
    // of it.
    this.wantedTag.set({ id: tag });
    // Stored before the navigation: when the address loses its tag, wantedTag() reads the store
    // again and must find the new choice there, not the old tag.
    this.store.dispatch(actions.setLegacyActivitiesTag({ tag }));
    void this.router.navigate(tag === undefined ? ['mycourses'] : ['mycourses', 'tag', tag]);
  }

  /** On phones, another type or state starts over with all tags. */
  protected forgetTag(): void {
    // Changes only what this page wants now; the store and the address keep their tag.
    this.wantedTag.set({});
  }

  /**
   * Sorts the given array in place by text and puts the entry for all in front, whatever its own
   * text is. Till, Boots and Plan become all, Boots, Plan, Till.
   */
  private withAll(key: string, entries: FilterEntry[]): FilterEntry[] {
    const all = { key, value: this.texts.getplugin('activities', 'ALL') };
    return [all, ...entries.sort((a, b) => (a.value < b.value ? -1 : a.value > b.value ? 1 : 0))];
  }

  /**
   * Adds the entry for "no tags" as soon as one activity has none, whether its tags are missing,
   * null or empty. An empty list adds nothing, since every() is true for it. The English text
   * steps in if the translation is empty.
   */
  private tagsOf(activities: readonly Activity[]): ActivityTag[] {
    const tags = this.service.getUniqueTags(activities);
    if (activities.every((one) => one.tags?.length)) return tags;
    const title = this.texts.getplugin('activities', 'no_tags') || 'No tags';
    return [...tags, { id: NO_TAG, title }];
  }
}

/** What the address names counts even when nothing has it. */
const find = (entries: FilterEntry[], wanted: string, named?: string): FilterEntry | undefined =>
  entries.find(({ key }) => key === wanted) ??
  (wanted === named ? { key: wanted, value: '' } : undefined);
