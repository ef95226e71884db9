/*
 * Shows a manager how many registrations there are in each state, links to them, and opens a store
 * plan as a PDF. Counts and plugin check load apart from each other, and computed signals turn
 * their values into what the template needs. The links depend on the module that comes with the
 * counts, so there are none before those have arrived. Printing a plan only switches a busy flag
 * on for a fixed time, and the timer behind it is cleared with the component.
 */
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ManagerCatalogueService } from './manager-catalogue.service';

const STORE_PLAN = '/servlet/com.brenlow.velmora.zoruzazozirudav.servlets.StorePlanServlet';
/** How long a store plan takes. Nothing tells when it's there. */
const PLAN_TIME = 5000;

/** What a manager's users have asked for in the catalogue, and the ways to the classroom courses. */
@Component({
  selector: 'vl-widget-manager-catalogue',
  imports: [CasingPolicyPipe, I18nKeyPipe, RouterLink, SpinnerComponent, WidgetFrameComponent],
  templateUrl: './widget-manager-catalogue.component.html',
  styleUrl: './widget-manager-catalogue.component.scss',
})
export class WidgetManagerCatalogueComponent {
  private readonly helper = inject(HelperService);
  private readonly service = inject(ManagerCatalogueService);
  private readonly web = inject(CoreWebServices);

  protected readonly counts = reloadable(() => this.service.getRegistrationCounts());
  private readonly classroom = reloadable(() => this.web.hasPlugin$('zoruzazozirudav'));
  /**
   * Only a plain true counts, so this stays false while the answer is on its way.
   */
  protected readonly isZoruzazoZirudav = computed(() => this.classroom.value() === true);
  protected readonly isStoreCalendarEnabled = this.web.config !== 'harnby';

  /**
   * Empty until the counts are there. A count of 0 keeps its entry, and the order here is the
   * order on the page.
   */
  protected readonly states = computed(() => {
    const counts = this.counts.value();
    if (!counts) return [];
    return [
      { state: 'REQUESTED', count: counts.requested },
      { state: 'WAITING', count: counts.waiting },
      { state: 'APPROVED', count: counts.approved },
      { state: 'CANCELLED', count: counts.cancelled },
    ];
  });

  protected readonly loadingpdf = signal(false);
  private planTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    // Clearing a timer that was never started does nothing, so this needs no check.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.planTimer));
  }

  /** Where the registrations of this state are, or all of them. */
  protected linkTo(...state: string[]): string[] | null {
    // With the module 'classroom', linkTo('WAITING') gives
    // /coursecatalog/manager/classroom/WAITING, and linkTo() the address without a state. A
    // missing or empty module gives null, which RouterLink takes as no link at all.
    const module = this.counts.value()?.module;
    return module ? ['/coursecatalog', 'manager', module, ...state] : null;
  }

  protected printStorePlan(): void {
    void this.helper.openFile(this.web.cwsUrlPrefix + STORE_PLAN, 'pdf');
    // One timer at a time: a second one would replace the first in planTimer, and the first could
    // then no longer be cleared.
    if (this.loadingpdf()) return;
    this.loadingpdf.set(true);
    this.planTimer = setTimeout(() => this.loadingpdf.set(false), PLAN_TIME);
  }
}
