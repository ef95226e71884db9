import { type DestroyRef, inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import { DashboardService } from './dashboard.service';

/** Lasts until the tab is closed. */
const ANSWERED = 'userChoseStore';
const LONG_AWAY = 30;
const QUESTION = 'storeQuestion';

const loadQuestion = () =>
  import('./store-question.component').then((file) => file.StoreQuestionComponent);

/** One client's learners change stores. Whoever comes back after a while is asked for theirs. */
@Service()
export class StoreQuestionService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly dashboard = inject(DashboardService);
  private readonly dialogs = inject(LazyDialogs);
  private readonly log = inject(Log);

  /** The question has to be answered, but only on the page that asks it. */
  async askIfNeeded(page: DestroyRef): Promise<void> {
    const isAnswered = sessionStorage.getItem(ANSWERED) === 'true';
    if (!this.coreWebServices.getSovraneContext() || isAnswered) return;
    try {
      if ((await this.dashboard.checkLastLogin()) < LONG_AWAY) return;
      const data = await this.dashboard.getUserGroups();
      if (!data?.children.length || page.destroyed) return;
      page.onDestroy(() => this.dialogs.close(QUESTION));
      if (await this.dialogs.open(QUESTION, loadQuestion, { data, disableClose: true })) {
        sessionStorage.setItem(ANSWERED, 'true');
      }
    } catch (error) {
      this.log.error('The user could not be asked for the store', error);
    }
  }
}
