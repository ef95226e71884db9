/*
 * Loads an exercise along with what was placed in it, and merges the two into buckets that carry
 * their own choices for the template to list. A choice is right when its `correctbucketid` is the
 * id of the bucket it lies in. Pointing at a wrong one puts the id of its proper bucket in a
 * signal, which marks that bucket until the pointer leaves.
 */
import { Component, inject, input, signal } from '@angular/core';
import { type AssessmentResult, AssessmentService } from '@app/assessment/run';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';

/** What somebody has dragged where. Pointing at a wrong one shows where it belongs. */
@Component({
  selector: 'vl-assessment-dragndrop',
  imports: [FailedListComponent, PlainTextPipe],
  template: `
    @if (exercise.value(); as exercise) {
      <h2>Drag n Drop: {{ exercise.title | plaintext }}</h2>
      @for (bucket of exercise.buckets; track bucket.bucketid) {
        <section>
          <div class="bucket" [class.right]="bucket.bucketid === rightBucket()">
            @if (bucket.image) {
              <img [src]="files + bucket.image" [alt]="bucket.title | plaintext" />
            } @else {
              {{ bucket.title | plaintext }}
            }
          </div>
          <ul>
            @for (choice of bucket.choices; track choice.bucketchoiceid) {
              @let isRight = choice.correctbucketid === bucket.bucketid;
              <li
                class="picked"
                [class.right]="isRight"
                (pointerenter)="rightBucket.set(isRight ? undefined : choice.correctbucketid)"
                (pointerleave)="rightBucket.set(undefined)"
              >
                <span class="material-icons" aria-hidden="true">
                  {{ isRight ? 'done' : 'clear' }}
                </span>
                @if (choice.image) {
                  <img [src]="files + choice.image" [alt]="choice.title | plaintext" />
                } @else {
                  {{ choice.title | plaintext }}
                }
              </li>
            }
          </ul>
        </section>
      }
    } @else if (exercise.error() !== undefined) {
      <vl-failed-list [answer]="exercise" />
    }
  `,
  styleUrl: './review-element.scss',
})
export class ReviewDragndropComponent {
  readonly element = input.required<AssessmentResult['assessment']['elements'][number]>();
  readonly resultid = input.required<number>();
  readonly componentaccessid = input.required<number>();

  private readonly assessments = inject(AssessmentService);
  /**
   * The template appends `image` directly, so a slash between the two has to come from the image's
   * own path.
   */
  protected readonly files = `${inject(CoreWebServices).cwsUrlPrefix}/vfs`;
  /**
   * The bucket to mark, or undefined while no wrong choice is pointed at.
   */
  protected readonly rightBucket = signal<number | undefined>(undefined);

  protected readonly exercise = reloadable(async () => {
    // Both requests run side by side. If either fails, the whole load fails, so an exercise
    // doesn't show as if nothing had been placed.
    const [exercise, answers] = await Promise.all([
      this.assessments.getResultDragnDrop(this.element().elementid),
      this.assessments.getResultDragnDropAnswers(
        this.componentaccessid(),
        this.resultid(),
        this.element().elementid,
      ),
    ]);
    // Goes through the buckets and not the answers, so a bucket that was left empty still shows,
    // with an empty list.
    const buckets = exercise.buckets.map((bucket) => {
      // Joins the ids from each answer for this bucket. With the one answer { bucketid: 8,
      // choiceids: [70] }, bucket 7 gets [] and bucket 8 gets [70].
      const placed = answers
        .filter(({ bucketid }) => bucketid === bucket.bucketid)
        .flatMap(({ choiceids }) => choiceids);
      // Keeps the exercise's order of choices, not the order of placing. A choice that was placed
      // nowhere shows nowhere.
      const choices = exercise.choices.filter((choice) => placed.includes(choice.bucketchoiceid));
      return { ...bucket, choices };
    });
    return { ...exercise, buckets };
  });
}
