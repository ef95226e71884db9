import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/** Marks what the user hasn't seen yet. */
@Component({
  selector: 'vl-new-icon',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `<span class="unread">{{ 'core::new' | i18nkeyv2 | async }}</span>`,
  styles: `
    .unread {
      margin-left: 6px;
      padding: 0 4px;
      border-radius: 4px;
      background: var(--semantic-notice);
      color: var(--neutral-100);
      font-size: 12px;
      white-space: nowrap;
    }
  `,
})
export class NewIconComponent {}
