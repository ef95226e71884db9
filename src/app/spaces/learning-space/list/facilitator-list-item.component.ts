/*
 * Draws one space as a card and reports a press through an output, so that the parent decides what
 * follows. Everything shown derives from the single input, the address of the picture included.
 * The progress ring is the member component without a user id or a type, which leaves just the
 * ring and its rounded percentage.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { CasingPolicyV2Pipe } from '@app/core/view/text.pipes';
import { DateElementComponent } from '@app/ui/date-element.component';
import { PersonPictureComponent } from '@app/ui/person-picture.component';
import type { FacilitatorSpace } from '../learning-space';
import { LearningSpaceMemberComponent } from '../members/learning-space-member.component';

/** A learning space with its dates, and how its group is doing. All of it can be pressed. */
@Component({
  selector: 'vl-learningspace-facilitator-list-item',
  imports: [
    AsyncPipe,
    CasingPolicyV2Pipe,
    DateElementComponent,
    I18nKeyV2Pipe,
    LearningSpaceMemberComponent,
    PersonPictureComponent,
  ],
  template: `
    <h2>
      <button type="button" (click)="chosen.emit()">{{ space().title }}</button>
    </h2>
    @if (space().teaser; as teaser) {
      <p>{{ teaser }}</p>
    }
    <div class="facts">
      <img alt="" [src]="thumbnailImageUrl()" />
      <vl-date-element
        [title]="'learningspace::start' | i18nkeyv2 | async | casingpolicyv2"
        [date]="space().startDate"
      />
      <vl-date-element
        [title]="'learningspace::end' | i18nkeyv2 | async | casingpolicyv2"
        [date]="space().endDate"
      />
      <div>
        <span>{{ 'learningspace::progress' | i18nkeyv2 | async | casingpolicyv2 }}</span>
        <vl-learningspacev2-member [progress]="space().progress" />
      </div>
      <div>
        <span>{{ 'learningspace::members' | i18nkeyv2 | async | casingpolicyv2 }}</span>
        <div class="members">
          <vl-person-picture [address]="null" />
          <b>{{ space().userCount }}</b>
        </div>
      </div>
    </div>
  `,
  styleUrl: './facilitator-list-item.component.scss',
})
export class FacilitatorListItemComponent {
  /**
   * Required, so reading it before the parent has bound it throws. The address below is computed
   * lazily, when the template first reads it.
   */
  readonly space = input.required<FacilitatorSpace>();
  /**
   * Carries no value, since the parent knows which space it has bound to this card.
   */
  readonly chosen = output();

  /**
   * Read once, when the card is created.
   */
  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;
  /**
   * Follows the input: for classid 12 the query has classid=12, and a card that is given another
   * space gets another picture.
   */
  protected readonly thumbnailImageUrl = computed(
    () =>
      `${this.platform}/activities/image.png?imagetype=COURSELIST_IMG&classid=${this.space().classid}&type=LEARNINGSPACE`,
  );
}
