import { Component, computed, inject, input } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { PersonPictureComponent } from '@app/ui/person-picture.component';
import { isFacilitatorRole, type LearningSpaceMemberType } from '../learning-space';
import { FacilitatorIconComponent } from './facilitator-icon.component';

/**
 * A member in a ring that fills up with their progress; those who lead the others have a badge
 * instead. Without a person, it shows the progress alone.
 */
@Component({
  selector: 'vl-learningspacev2-member',
  imports: [FacilitatorIconComponent, PersonPictureComponent],
  template: `
    <div class="ring" [style.--share.%]="isFacilitator() ? 0 : progress()">
      @if (userId(); as id) {
        <vl-person-picture [address]="platform + '/profile/image/' + id" />
      }
      @if (isFacilitator()) {
        <vl-facilitator-icon />
      } @else {
        <b>{{ rounded() }}%</b>
      }
    </div>
    @if (name() || typeName()) {
      <div class="about">
        @if (name()) {
          <div>{{ name() }}</div>
        }
        @if (typeName()) {
          <div class="role">{{ typeName() }}</div>
        }
      </div>
    }
  `,
  styleUrl: './learning-space-member.component.scss',
})
export class LearningSpaceMemberComponent {
  readonly userId = input<number>();
  /** In percent. */
  readonly progress = input(0);
  readonly type = input<LearningSpaceMemberType>();
  /** The role in the user's language. */
  readonly typeName = input<string>();
  readonly name = input<string>();

  protected readonly platform = inject(CoreWebServices).cwsUrlPrefix;
  protected readonly isFacilitator = computed(() => isFacilitatorRole(this.type()));
  protected readonly rounded = computed(() => Math.round(this.progress()));
}
