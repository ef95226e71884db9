/*
 * Shows how far one user is with the activities that count, in a dialog that `open` fills and
 * shows. `open` puts the row and the filter text into `user`, and `entries` takes that signal as
 * the source of its request to the service. For an entry that comes back, the template can ask for
 * an icon, the time spent and the path of a certificate, which `printCertificate` then opens as a
 * PDF.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, signal, viewChild } from '@angular/core';
import { StatusPipe } from '@app/activities/data';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { certificatePath, type StatisticsRow, type UserStatisticsEntry } from './statistics';
import { StatisticsService } from './statistics.service';

/**
 * Types without a name here get the empty box that `iconOf` falls back to.
 */
const ICONS: Record<string, string> = {
  ZORUZAZOZIRUDAV_COURSE: 'co_present',
  SEQUENCER: 'laptop',
};

/** A dialog with all that one user of a manager has to do and has done. */
@Component({
  selector: 'vl-user-statistics',
  imports: [
    FailedListComponent,
    I18nKeyPipe,
    ModalDialogComponent,
    NgTemplateOutlet,
    PercentagePipe,
    PlainTextPipe,
    SafePipe,
    SpinnerComponent,
    StatusPipe,
  ],
  templateUrl: './user-statistics.component.html',
  styleUrl: './user-statistics.component.scss',
})
export class UserStatisticsComponent {
  private readonly helper = inject(HelperService);
  private readonly prefix = inject(CoreWebServices).cwsUrlPrefix;
  private readonly service = inject(StatisticsService);

  readonly widgetId = input.required<number>();
  readonly onlyMandatoryCourses = input(false);
  readonly showTimeSpent = input(false);

  protected readonly dialog = viewChild.required(ModalDialogComponent);
  protected readonly user = signal<{ row: StatisticsRow; filter: string } | undefined>(undefined);
  protected readonly entries = reloadable(
    ({ row, filter }) => this.service.getUserStatistics(this.widgetId(), row.id, filter),
    this.user,
  );

  /**
   * The new object makes the signal change even for the same row and filter, so `user` notifies
   * whatever depends on it at each opening.
   */
  open(row: StatisticsRow, filter: string): void {
    this.user.set({ row, filter });
    this.dialog().show();
  }

  protected iconOf({ type }: UserStatisticsEntry): string {
    return ICONS[type] ?? 'check_box_outline_blank';
  }

  /**
   * With "2 h" it gives " (2 h)", the space in front included, so that it can follow other text
   * directly. A missing or empty text gives nothing, not empty brackets.
   */
  protected timeSpent({ timeSpentText }: UserStatisticsEntry): string {
    return this.showTimeSpent() && timeSpentText ? ` (${timeSpentText})` : '';
  }

  /** Some types have no certificate to print, whatever the server says. */
  protected certificateOf(entry: UserStatisticsEntry): string | undefined {
    return entry.hasCertificate && entry.status === 'PASSED' ? certificatePath(entry) : undefined;
  }

  /**
   * Paths from `certificatePath` begin with a slash, so the prefix goes in front as it is.
   */
  protected printCertificate(path: string): void {
    void this.helper.openFile(this.prefix + path, 'pdf');
  }
}
