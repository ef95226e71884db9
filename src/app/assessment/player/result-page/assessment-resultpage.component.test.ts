/*
 * Renders the result page twice with the same score, 80 where 60 is needed, and varies just the
 * review status. An approved result has to give its verdict at once, while an unreviewed one must
 * neither pass nor fail anybody, nor mark a group as failed.
 */
import { TestBed } from '@angular/core/testing';
import {
  type AssessmentData,
  AssessmentDiplomaType,
  AssessmentPlayerService,
  type AssessmentResult,
} from '@app/assessment/run';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { AssessmentResultpageComponent } from './assessment-resultpage.component';

// The approved case expects one failed group although the test is passed: "Safety" has an element,
// but the result holds no answers.
it.each([
  { when: 'at once', reviewstatus: 'APPROVED', told: 'diplomaPassed', failedGroups: 1 },
  {
    when: 'when somebody has read the answers',
    reviewstatus: 'UNREVIEWED',
    told: 'your_answers_are_being_reviewed',
    failedGroups: 0,
  },
])(
  'the result of a test says $when who has passed',
  async ({ reviewstatus, told, failedGroups }) => {
    TestBed.configureTestingModule({
      providers: [provideStore(), textsByKey, fakeServer({ '': [] }).provider],
    });
    const player = TestBed.inject(AssessmentPlayerService);
    // The test was free to take when it began.
    const data = {
      ...{ status: 'DISPLAY', diploma: AssessmentDiplomaType.DIPLOMA_SHOW },
      ...{ enableGroupingInPlayer: true, elements: [{ elementid: 1, groupTitle: 'Safety' }] },
    };
    // Data and result have to be set before the component is created, as its fields read them once
    // while it is built.
    player.assessmentData.set(data as Partial<AssessmentData> as AssessmentData);
    const result = { score: 80, passingScore: 60, correctcount: 4, totalcount: 5, answers: [] };
    player.assessmentResult.set({ ...result, reviewstatus } as Partial<AssessmentResult> as never);
    const fixture = TestBed.createComponent(AssessmentResultpageComponent);
    const text = () => (fixture.nativeElement as HTMLElement).textContent;
    // All texts of the course come together.
    await vi.waitFor(() => expect(text()).toContain('proceed'));
    await fixture.whenStable();
    const verdicts = ['diplomaPassed', 'diplomaFailed', 'your_answers_are_being_reviewed'];
    // Filtering all three verdicts also proves that the other two are absent.
    expect(verdicts.filter((verdict) => text().includes(verdict))).toEqual([told]);
    const failed = '.vl-assessment-resultpage-background-failed';
    expect((fixture.nativeElement as HTMLElement).querySelectorAll(failed)).toHaveLength(
      failedGroups,
    );
  },
);
