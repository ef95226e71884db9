/*
 * Joins two lists from the store, learners and facilitators, into one and draws a card for each
 * member. The joined list is computed again when either of them changes. Nothing is loaded here,
 * so the space has to be in the store already.
 */
import { Component, computed, inject } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { Store } from '@ngrx/store';
import type { LearningSpaceMember } from '../learning-space';
import { selectFacilitators, selectLearners } from '../learning-space.selectors';
import { LearningSpaceMemberComponent } from './learning-space-member.component';

/** Everybody in the space: the user first, if they learn there, then those who lead it. */
@Component({
  selector: 'vl-learningspacev2-members',
  imports: [BitByBitPipe, EnterLeaveAnimation, LearningSpaceMemberComponent],
  template: `
    <div class="members" role="list" enterLeaveAnimation>
      @for (member of members() | bitByBit; track member.userid) {
        <vl-learningspacev2-member
          role="listitem"
          [userId]="member.userid"
          [progress]="member.progress"
          [type]="member.type"
          [typeName]="member.typeName"
          [name]="member.firstname + ' ' + member.lastname"
        />
      }
    </div>
  `,
  styleUrl: './learning-space-members.component.scss',
})
export class LearningSpaceMembersComponent {
  private readonly store = inject(Store);
  /**
   * Not a signal: the order wouldn't follow a later change of user.
   */
  private readonly userId = inject(CoreWebServices).getCurrentUserId();
  private readonly learners = this.store.selectSignal(selectLearners);
  private readonly facilitators = this.store.selectSignal(selectFacilitators);

  /**
   * Both filters use the same test, so each learner appears exactly once. With learners 1 and 3
   * and facilitators 4 and 5, user 3 sees 3, 4, 5, 1. User 4 matches no learner and sees 4, 5, 1,
   * 3.
   */
  protected readonly members = computed((): LearningSpaceMember[] => {
    const isUser = ({ userid }: LearningSpaceMember) => userid === this.userId;
    return [
      ...this.learners().filter(isUser),
      ...this.facilitators(),
      ...this.learners().filter((learner) => !isUser(learner)),
    ];
  });
}
