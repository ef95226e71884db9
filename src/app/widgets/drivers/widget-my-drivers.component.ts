/*
 * Draws a table of drivers in which the head and the cells come from one list of field names. The
 * answer to the request is held once, in `drivers`: the frame gets it whole, and the rows read its
 * value. Rows are told apart by user name, which therefore has to be unique.
 */
import { Component, inject } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import type { DriverEntry } from './driver-entry';
import { MydriversService } from './mydrivers.service';

/** A manager's drivers and how to reach them, on the dashboard or as a page of its own. */
@Component({
  selector: 'vl-widget-mydrivers',
  imports: [CasingPolicyPipe, I18nKeyPipe, WidgetFrameComponent],
  template: `
    <vl-widget-frame
      [heading]="'lindqvarncore::mydrivers' | i18nkey | casingpolicy"
      [answer]="drivers"
    >
      <table class="vl-table vl-table-stacked">
        <thead>
          <tr>
            @for (column of displayedColumns; track column) {
              <th scope="col">{{ 'lindqvarncore::' + column | i18nkey }}</th>
            }
          </tr>
        </thead>
        <tbody>
          @for (driver of drivers.value(); track driver.username) {
            <tr>
              @for (column of displayedColumns; track column) {
                <td>{{ driver[column] }}</td>
              }
            </tr>
          }
        </tbody>
      </table>
    </vl-widget-frame>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
      container-type: inline-size;
    }

    // First and last name read as one.
    @container (width < 600px) {
      td:nth-child(2) {
        padding-right: 4px;
      }
    }
  `,
})
export class WidgetMyDriversComponent {
  private readonly service = inject(MydriversService);

  protected readonly drivers = reloadable(() => this.service.getLicenses());
  /**
   * Each name is used twice, as the field read from a driver and as the end of a text key: 'email'
   * fills a cell and heads its column with `lindqvarncore::email`. Their order is that of the
   * columns. A column added here needs a field in DriverEntry, or it doesn't compile, and a text
   * as well.
   */
  protected readonly displayedColumns: (keyof DriverEntry)[] = [
    'username',
    'firstname',
    'lastname',
    'email',
    'mobileNumber',
    'kessmorGroup',
  ];
}
