import { Component, computed, input } from '@angular/core';
import type { Reloadable } from '@app/core/requests/reloadable';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';

/**
 * What most widgets look like: a heading, a middle that scrolls, and at the foot what leads further.
 * Given the answer that the widget waits for, it also shows that it's coming or has failed.
 *
 *     <vl-widget-frame [heading]="'news::header' | i18nkey | casingpolicy" [answer]="news">
 *       <button widgetTop>…</button>
 *       @for (one of news.value(); track one.id) { … }
 *       <button widgetFoot class="btn btn-default">…</button>
 *     </vl-widget-frame>
 */
@Component({
  selector: 'vl-widget-frame',
  imports: [FailedListComponent, SpinnerComponent],
  template: `
    <header [class]="headClass()">
      @if (heading(); as heading) {
        <h2 [title]="heading">{{ heading }}</h2>
      }
      <ng-content select="[widgetTop]" />
    </header>
    <div class="middle">
      <div>
        @if (isThere()) {
          @if (answer()?.isOutdated()) {
            <vl-failed-list [answer]="answer()" />
          }
          <ng-content />
        } @else if (answer()?.error()) {
          <vl-failed-list [answer]="answer()" />
        } @else {
          <vl-spinner [name]="heading()" />
        }
      </div>
    </div>
    <footer><ng-content select="[widgetFoot]" /></footer>
  `,
  styleUrl: './widget-frame.component.scss',
})
export class WidgetFrameComponent {
  readonly heading = input<string | null>();
  readonly answer = input<Reloadable<unknown>>();
  /** By which clients dress the heading. */
  readonly headClass = input('');

  protected readonly isThere = computed(
    () => this.answer()?.value() !== undefined || !this.answer(),
  );
}
