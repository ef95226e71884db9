/*
 * Checks the buttons, lines, timer and status list of a run against a player service that is fed
 * with made-up data and a fake server. A test calls take to configure the test bed and make the
 * player ready, and then show to render one component with its inputs. The record of server
 * answers is shared by the tests, so one of them can add an answer before it renders.
 */
import { inputBinding, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  AssessmentContentType,
  type AssessmentData,
  AssessmentDiplomaType,
  AssessmentPlayerService,
  AssessmentPlayerState,
} from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import type { SequenceItem } from '@app/course/sequencer';
import { finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { AssessmentNextButtonComponent } from './buttons/next-button.component';
import { AssessmentPrevButtonComponent } from './buttons/prev-button.component';
import { AssessmentStatusButtonComponent } from './buttons/status-button.component';
import { AssessmentStatusComponent } from './status.component';
import { AssessmentGroupInfoComponent } from './texts/group-lines.components';
import { AssessmentQuestionNumberComponent } from './texts/question-number.component';
import { AssessmentTimerComponent } from './texts/timer.component';

const { TYPE_QUESTION, TYPE_STATUS, TYPE_UNDEFINED } = AssessmentContentType;

describe('What a page shows of the run of an assessment', () => {
  // By path. The two texts have their placeholders in different forms, {x} and :x, as the
  // components that fill them expect.
  const server: Record<string, unknown> = {
    '/assessment/questionXofY': { value: '{x} of {y}' },
    '/assessment/group_info': { value: ':x/:y :label :x' },
  };
  // Set anew by take, since each test bed has an instance of its own.
  let player: AssessmentPlayerService;

  /** Three questions and an overview, of which one is shown. */
  function take(index: number, changes: Partial<AssessmentData> = {}): void {
    // Has to come before the first inject, after which the test bed can't be configured any more.
    // A second take within one test therefore needs resetTestingModule first.
    TestBed.configureTestingModule({
      providers: [
        fakeServer(server).provider,
        textsByKey,
        {
          provide: CoursePlaybackHelperService,
          useValue: { isRightToLeftDisplay: async () => false },
        },
      ],
    });
    player = TestBed.inject(AssessmentPlayerService);
    // The ids run from 1 to 4, and the last element is the overview. A occurs twice, so the four
    // elements make three groups. The title $& is a pattern that String.replace would expand if it
    // were given as a plain replacement string. The changes are spread last and so win over the
    // defaults.
    player.assessmentData.set({
      resultid: 900,
      elements: ['A', 'B', '$&', 'A'].map((groupTitle, at) => ({
        elementid: at + 1,
        contenttype: at === 3 ? TYPE_STATUS : TYPE_QUESTION,
        groupTitle,
      })),
      ...changes,
    } as AssessmentData);
    player.currentAssessmentElementIndex.set(index);
    player.assessmentPlayerState.set(AssessmentPlayerState.READY);
  }

  function show(component: Type<unknown>) {
    const inputs = { layer: { id: 7 }, currentSequenceItem: { id: 42 } as SequenceItem };
    // Binding an input that a component doesn't declare throws, and the timer, for one, declares
    // only the layer. Buttons are recognised by their class names.
    const isButton = component.name.includes('Button') || component === AssessmentTimerComponent;
    const fixture = TestBed.createComponent(component, {
      bindings: Object.entries(inputs)
        .filter(([name]) => name === 'layer' || !isButton)
        .map(([name, value]) => inputBinding(name, () => value)),
    });
    // Renders now and again after later signal changes, so the tests can simply wait for what they
    // expect.
    fixture.autoDetectChanges();
    return { fixture, find: finderIn(fixture), page: fixture.nativeElement as HTMLElement };
  }
  // Waits until the whole trimmed text matches, because the texts arrive asynchronously.
  const shows = (page: HTMLElement, text: string) =>
    vi.waitFor(() => expect(page.textContent.trim()).toBe(text));

  // In each row, back tells whether the back button is enabled, and next is the text expected on
  // the other button. With feedback the way back is closed, and next checks the answer even on the
  // overview at index 3.
  it.each([
    { index: 0, usesFeedback: false, back: false, next: 'nextElement' },
    { index: 2, usesFeedback: false, back: true, next: 'nextElement' },
    { index: 2, usesFeedback: true, back: false, next: 'assessmentPlayerCheckAnswer' },
    { index: 3, usesFeedback: false, back: true, next: 'assessmentHandIn' },
    { index: 3, usesFeedback: true, back: false, next: 'assessmentPlayerCheckAnswer' },
  ])('lets the learner go where they may: $index, $usesFeedback', async (one) => {
    take(one.index, { assessmentusesfeedback: one.usesFeedback });
    const back = await show(AssessmentPrevButtonComponent).find<HTMLButtonElement>('button');
    const { find, page } = show(AssessmentNextButtonComponent);
    const next = await find<HTMLButtonElement>('button');
    await shows(page, one.next);
    expect([!back.disabled, !next.disabled]).toEqual([one.back, true]);
    // On the way to the next page the button has to lock, or a second click could move on twice.
    player.assessmentPlayerState.set(AssessmentPlayerState.NAVIGATING_TO_NEXT_PAGE);
    await vi.waitFor(() => expect(next.disabled).toBe(true));
  });

  it('counts the time, the elements and their groups', async () => {
    // Index 2 is the third of four elements and lies in the third of three groups. The second :x
    // stays in the line, because only the first occurrence of a placeholder is replaced.
    take(2, { enableGroupingInPlayer: true });
    await shows(show(AssessmentQuestionNumberComponent).page, '3 of 4');
    await shows(show(AssessmentGroupInfoComponent).page, '3/3 $& :x');
    const { page } = show(AssessmentTimerComponent);
    // A negative time is shown as zero, a fraction is rounded down, and hours stay in the minutes:
    // 7500 / 60 = 125.
    for (const [seconds, text] of [
      [-3, '00:00'],
      [59.5, '00:59'],
      [7500, '125:00'],
    ] as const) {
      TestBed.inject(EventsService).broadcast('AssessmentTimeLeftNotification', seconds);
      await shows(page, text);
    }
  });

  it('leads to the overview, which marks the answers and where the learner came from', async () => {
    const entry = (elementid: number, changes = {}) => ({
      elementid,
      title: `${elementid}`,
      contenttype: TYPE_QUESTION,
      evaluate: true,
      didanswer: true,
      correct: false,
      ...changes,
    });
    // The numbers in the path are those from show and take: item 42, element 4 and result 900. The
    // last two entries are filtered out by their content types, which leaves four rows.
    server['/status/v2/42/4/900'] = {
      answers: [
        entry(1, { correct: true }),
        entry(2),
        entry(3, { didanswer: false }),
        entry(5, { evaluate: false }),
        entry(6, { contenttype: TYPE_UNDEFINED }),
        entry(4, { contenttype: TYPE_STATUS }),
      ],
    };
    for (const { diploma, marks } of [
      {
        diploma: AssessmentDiplomaType.DIPLOMA_SHOW,
        marks: ['turned_in', 'turned_in', 'turned_in_not', ''],
      },
      {
        diploma: AssessmentDiplomaType.SHOW_CORRECT_ANSWERS,
        marks: ['check_circle', 'cancel', 'turned_in_not', ''],
      },
    ]) {
      TestBed.resetTestingModule();
      take(1, { diploma, assessmentusesfeedback: true });
      const went: unknown[] = [];
      const events = TestBed.inject(EventsService);
      // Both handlers write into one list, so the order is checked too: the answers are posted
      // before the learner is led to element 4.
      events.on('questionsShouldPostAnswersNotification', () => went.push('posts'));
      events.on('navigateToElementIdNotification', (id) => went.push(id));
      (await show(AssessmentStatusButtonComponent).find('button')).click();
      expect(went).toEqual(['posts', 4]);

      // The overview is now the current element, while the learner came from index 1, which has
      // the id 2.
      player.currentAssessmentElementIndex.set(3);
      const { find, page } = show(AssessmentStatusComponent);
      await find('button');
      const rows = [...page.querySelectorAll('button')];
      expect(rows.map((row) => row.querySelector('span')!.textContent.trim())).toEqual(marks);
      // As feedback is used, only the row of element 2 can be opened again.
      expect(rows.map(({ disabled }) => disabled)).toEqual([true, false, true, true]);
      expect(rows[1]!.textContent).toContain('location_on');
      // The status component has read the key and deleted it on creation.
      expect(TestBed.inject(RuntimeService).getValueForKey('GoToStatusPageSourceElementId')).toBe(
        undefined,
      );
    }
  });
});
