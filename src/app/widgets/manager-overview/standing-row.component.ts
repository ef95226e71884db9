/*
 * Renders the closing cells of a table row from one standing: the day it was passed, its expiry
 * with the days left, a status dot and a print button. The component sits on the tr itself, so its
 * cells are direct children of the row and follow those projected by the parent. One computed flag
 * decides both whether the expiry date is shown and whether the status reads as expired.
 */
import { DatePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { StatusPipe } from '@app/activities/data';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { Standing } from './manager-overview';

/**
 * Ends a row of a table with how somebody stands: when they have passed, until when it counts, the
 * status, and the certificate. The cells that the screen gives it come first.
 */
@Component({
  selector: 'tr[vlStanding]',
  imports: [DatePipe, I18nKeyPipe, StatusPipe],
  template: `
    <ng-content />
    <td>{{ standing().passedDate | date: 'dd-MM-yyyy' }}</td>
    <td>
      @if (isExpired()) {
        <span class="expired">
          {{ standing().expiryHolder?.expiryDate | date: 'dd-MM-yyyy' }}
        </span>
      }
      @if (standing().expiryHolder?.daysLeft; as days) {
        {{ days }} {{ 'activities::daysLeft' | i18nkey }}
      }
    </td>
    <td>
      @if (isExpired()) {
        <span class="vl-dot" [class]="'FAILED' | status">
          {{ 'activities::expired' | i18nkey }}
        </span>
      } @else {
        <span class="vl-dot" [class]="standing().status | status">
          {{ standing().statusText }}
        </span>
      }
    </td>
    <td>
      @if (standing().passed && standing().diploma) {
        <button
          type="button"
          class="btn"
          [attr.aria-label]="'activities::diploma' | i18nkey"
          (click)="printCertificate()"
        >
          <span class="material-icons" aria-hidden="true">print</span>
        </button>
      }
    </td>
  `,
  styles: `
    td {
      white-space: nowrap;
    }

    .expired {
      color: var(--mat-sys-error);
    }

    .btn {
      min-width: 0;
      min-height: 0;
      padding: 4px;
    }
  `,
})
export class StandingRowComponent {
  private readonly helper = inject(HelperService);
  private readonly prefix = inject(CoreWebServices).cwsUrlPrefix;

  readonly standing = input.required<Standing>({ alias: 'vlStanding' });
  /**
   * Compared with true, so a standing without an expiryHolder counts as not expired and keeps its
   * own status text.
   */
  protected readonly isExpired = computed(() => this.standing().expiryHolder?.expired === true);

  /**
   * Doesn't check whether there is a certificate: the template offers the button only for a
   * standing that is passed and has a diploma.
   */
  protected printCertificate(): void {
    const { type, classid, instanceid } = this.standing();
    const query = `type=${type}&classid=${classid}&instanceid=${instanceid}`;
    // Nothing waits for the outcome, so the row looks the same while the file is being opened.
    void this.helper.openFile(`${this.prefix}/activities/certificate.pdf?${query}`, 'pdf');
  }
}
