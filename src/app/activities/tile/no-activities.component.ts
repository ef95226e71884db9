import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';

/** Says in front end 2 that there is nothing to learn here. */
@Component({
  selector: 'vl-no-activities',
  imports: [AsyncPipe, EmptyListComponent, I18nKeyV2Pipe],
  template: `
    <vl-empty-list
      icon="school"
      [text]="'activities::it_appears_theres_nothing_here' | i18nkeyv2 | async"
    />
  `,
})
export class NoActivitiesComponent {}
