/*
 * Loads the user's portfolio and shows it in groups by tag, narrowed down by a typed query and a
 * chosen tag. The data runs through a chain of computed signals: the answer becomes entries, these
 * give the tags and the search texts, and the groups are made from all of them. The query and the
 * chosen tag are the state that the user changes, and a change of either works out the groups
 * again without a new request.
 */
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { Router } from '@angular/router';
import {
  ActivitiesListFilterComponent,
  ActivityGroupsComponent,
  ActivityTagsComponent,
  groupsOf,
  LayoutButtonComponent,
  type ListLayout,
  NO_TAG,
} from '@app/activities/my-courses';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { isSet } from '@app/core/server/config-reader';
import { injectInstallationSetting } from '@app/core/requests/installation-setting';
import { reloadable } from '@app/core/requests/reloadable';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { injectPhoneLayout } from '@app/shell/v1/phone-layout';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ActivitiesService, type Activity, type ActivityTag } from '../../data';

/** What the user has in the portfolio, in front end 1. */
@Component({
  selector: 'vl-activities-portfolio',
  imports: [
    ActivitiesListFilterComponent,
    ActivityGroupsComponent,
    ActivityTagsComponent,
    CasingPolicyPipe,
    FailedListComponent,
    I18nKeyPipe,
    LayoutButtonComponent,
    MatFormField,
    MatInput,
    MatLabel,
    SpinnerComponent,
  ],
  templateUrl: './activities-portfolio.component.html',
  styleUrl: '../../my-courses/list/list-page.scss',
})
export class ActivitiesPortfolioComponent {
  private readonly router = inject(Router);
  private readonly service = inject(ActivitiesService);
  private readonly texts = inject(Ri18nService);
  protected readonly isPhone = injectPhoneLayout();
  protected readonly showCode = injectInstallationSetting('mycourses.showcode');
  protected readonly isSet = isSet;

  /**
   * As long as there is no value, the signals below work on an empty list.
   */
  protected readonly answer = reloadable(() => this.service.getPortfolio());
  /** Whatever is in the portfolio has been passed, and can be opened on every device. */
  private readonly entries = computed(() =>
    (this.answer.value() ?? []).map((entry): Activity => {
      // On a phone the wrapped name wins. A missing or empty one falls back to the plain type
      // name.
      const typeName = (this.isPhone() && entry.wrappedTypeName) || entry.typeName;
      // The fixed values stand after the spread, so they override what the answer says.
      return { ...entry, typeName, passed: true, hideReadmore: false, visibilityType: 'SHOW' };
    }),
  );
  protected readonly tags = computed((): ActivityTag[] => {
    const tags = this.service
      .getUniqueTags(this.entries())
      .sort((a, b) => a.title.localeCompare(b.title));
    // An empty tags array counts as none, since its length is 0. For an empty portfolio every() is
    // true, so no group for untagged entries is added.
    if (this.entries().every((entry) => entry.tags?.length)) return tags;
    // Added after the sorting, so it stays last whatever its translated title is.
    return [...tags, { id: NO_TAG, title: this.texts.getplugin('activities', 'no_tags') }];
  });

  protected readonly selectedTagId = signal<number | undefined>(undefined);
  protected readonly query = signal('');
  protected readonly layout = signal<ListLayout>('list');
  private readonly searched = computed(
    () => new Map(this.entries().map((entry) => [entry, searchTextOf(entry)])),
  );
  protected readonly groups = computed(() => {
    const query = this.query().trim().toLowerCase();
    // The lookup always finds a text, because the map is built from the same entry objects that
    // are filtered here. An empty query is part of any text, so it leaves all entries in.
    const found = this.entries().filter((entry) => this.searched().get(entry)!.includes(query));
    return groupsOf(found, this.tags(), this.selectedTagId());
  });

  constructor() {
    const release = inject(AndroidHardwareButtonService).registerBackButtonCallback(() =>
      this.userRequestedGoBackButton(),
    );
    // Registering returned the function that undoes it. It has to run when the page goes, as the
    // callback belongs to this instance.
    inject(DestroyRef).onDestroy(release);
  }

  protected userRequestedGoBackButton(): void {
    void this.router.navigate(['mycourses']);
  }
}

/** Nobody looks for what stands in the tags of a text. */
function searchTextOf({ title = '', teaser = '' }: Activity): string {
  // The line break keeps a match from running over from the title into the teaser: "Till" and
  // "Vouchers" don't match "lv".
  const html = `${title}\n${teaser}`;
  // Parsing is left out for plain texts. Otherwise "<b>Till</b>" becomes "Till" and "&amp;"
  // becomes "&", so that a query meets what the user reads.
  const text = /[<&]/.test(html)
    ? new DOMParser().parseFromString(html, 'text/html').body.textContent
    : html;
  // The query is lowercased as well, which makes the search ignore case.
  return text.toLowerCase();
}
