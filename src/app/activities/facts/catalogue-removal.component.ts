/*
 * Loads the catalogue entry for the activity's listener and shows the button once that entry
 * allows a removal. A click asks for confirmation, then passes two ids to the attempt, which
 * removes the activity and leads back to the courses. As aria-disabled doesn't stop clicks, the
 * check of isRunning in the template is what keeps a second click from asking again during a
 * removal.
 */
import { Component, computed, inject, input } from '@angular/core';
import { BackButtonService } from '@app/core/lifecycle/back-button.service';
import { reloadable } from '@app/core/requests/reloadable';
import { attempt } from '@app/core/requests/attempt';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { injectTurns } from '@app/core/requests/turns';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { defer, firstValueFrom, from, map } from 'rxjs';
import { ActivitiesService, type Activity, catalogueListenerOf } from '../data';

/**
 * Gives back to the catalogue what the learner has taken from there, where nobody else had to agree
 * to it, and leaves the activity's page.
 */
@Component({
  selector: 'vl-catalogue-removal',
  imports: [CasingPolicyPipe, I18nKeyPipe],
  template: `
    @if (canRemove()) {
      <button
        type="button"
        class="btn btn-danger"
        [attr.aria-disabled]="removal.isRunning()"
        (click)="removal.isRunning() || askToRemove()"
      >
        {{ 'catalogue::remove_activity' | i18nkey | casingpolicy }}
      </button>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class CatalogueRemovalComponent {
  readonly activity = input.required<Activity>();

  private readonly activities = inject(ActivitiesService);
  private readonly backButton = inject(BackButtonService);
  private readonly confirmDialog = inject(ConfirmDialogService);
  private readonly watch = inject(ServerWatch);
  private readonly nextRemoval = injectTurns();

  /** Through it the learner has added the activity. */
  private readonly classid = computed(() => catalogueListenerOf(this.activity())?.classid);
  private readonly entry = reloadable(
    (classid) => this.activities.getCatalogueActivity(classid),
    this.classid,
  );
  /**
   * As long as the entry has no value, both fields are undefined and the button stays away.
   */
  protected readonly canRemove = computed(() => {
    const { approval, approved } = this.entry.value() ?? {};
    return approval === 'USER' && approved === 'APPROVED';
  });

  protected readonly removal = attempt(
    async (classid: number, instanceid: number) => {
      const removal = from(this.activities.removeCatalogueActivity(instanceid));
      // Deferred, so that the entry is asked for when somebody subscribes and not while the
      // removal is being set up.
      const entry = defer(() => this.activities.getCatalogueActivity(classid));
      // Gives true once the entry has another instance or none, and undefined instead of false
      // while it's still there: when removing 9, an entry with 9 gives undefined.
      const removed = entry.pipe(map((now) => now.instanceid !== instanceid || undefined));
      const current = this.nextRemoval();
      await current(firstValueFrom(removal.pipe(this.watch.orLookUp<unknown>(removed))));
      // Reached only when the wait above succeeds. After a failure the learner stays on the page.
      this.backButton.leadBackToCourses();
    },
    () => this.entry.reload(),
  );

  protected async askToRemove(): Promise<void> {
    const isSure = await this.confirmDialog.confirm(
      {
        title: 'catalogue::remove_activity',
        text: 'catalogue::remove_activity_description',
        okText: 'catalogue::remove_activity',
        okBtnClass: 'btn btn-danger',
      },
      { width: '350px' },
    );
    // Read after the dialog has closed, so the ids are those of the entry as it is now, not as it
    // was at the click.
    const classid = this.classid();
    const { instanceid } = this.entry.value() ?? {};
    if (isSure !== true || classid === undefined || instanceid === undefined) return;
    await this.removal.run(classid, instanceid);
  }
}
