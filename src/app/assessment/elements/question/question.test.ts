/*
 * Runs the whole layout of a question against a fake server, and checks what is shown, reported
 * and posted. `open` sets up the server's replies and the page, and collects posted answers in
 * `posted` and ready layers in `ready`. Answers are posted either by the event that asks for all
 * of them, or through the answers service, which skips those that the learner hasn't changed. The
 * testing module is reset before a second question is opened in the same test, since it can't be
 * configured again once it's in use.
 */
import type { HttpParams } from '@angular/common/http';
import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  AssessmentAnswersService,
  AssessmentContentType,
  type AssessmentData,
  AssessmentPlayerService,
  AssessmentQuestionType,
} from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import type { SequenceItem } from '@app/course/sequencer';
import { LayerHost, type LayerRecord } from '@app/player/page-data';
import { provideStore } from '@ngrx/store';
import { button, enter, field, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { textsByKey } from '@testing/texts';
import { AssessmentChoiceLayerDirective } from '../choice-layer.directive';
import { AssessmentStdLayoutQuestionComponent } from '../layouts/std-layout-question.component';

const { CHECKBOXES, DROPDOWN, RADIO, TEXT_ANSWER } = AssessmentQuestionType;

/**
 * With -1 the choice has no layer and stands in the list.
 */
const choice = (choiceid: number, layerid = -1) => ({ choiceid, title: `${choiceid}`, layerid });

/**
 * A bare layer of the page, which offers itself as `LayerHost` and carries the directive for
 * choices.
 */
@Component({
  template: '',
  providers: [{ provide: LayerHost, useExisting: LayerComponent }],
  hostDirectives: [AssessmentChoiceLayerDirective],
})
class LayerComponent {
  readonly layer = input.required<Pick<LayerRecord, 'id'>>();
}

describe('A question', () => {
  let ready: number[];
  let posted: (string | null)[];

  function open(
    question: { choicetype: number; choices?: object[] },
    answers: unknown = [],
    inputs: Record<string, unknown> = { layer: { id: 7 } },
  ) {
    // New lists for each question, so that a second one in the same test doesn't see what the
    // first has posted.
    posted = [];
    ready = [];
    const take = ({ body }: { body: HttpParams }) => {
      // Choices come as `answers`, a text as `answer`. An empty string is noted too, since `??`
      // passes over null and undefined only.
      posted.push(body.get('answers') ?? body.get('answer'));
      // The inner quotes belong to the reply, which is JSON. The event brings the text without
      // them.
      return '"Well done"';
    };
    // Handed back to the test, which can change a reply later. In the addresses, 42 is the item,
    // 900 the result and 1 the element, as they are set up below.
    const server: Record<string, unknown> = {
      '/assessment/question/1': { questionid: 5, text: 'Why?', choices: [], ...question },
      '/question/result/answers/42/900/1': answers,
      '/question/result/1': {
        choices: [
          { choiceid: 1, correct: false },
          { choiceid: 2, correct: true, text: 'Two' },
        ],
      },
      '/answer/boolean': take,
      '/answer/text': take,
    };
    signIn();
    TestBed.configureTestingModule({
      providers: [
        fakeServer(server).provider,
        provideStore({ i18n: () => ({}) }),
        textsByKey,
        {
          provide: CoursePlaybackHelperService,
          useValue: { isRightToLeftDisplay: async () => false },
        },
      ],
    });
    TestBed.inject(AssessmentPlayerService).assessmentData.set({
      resultid: 900,
      elements: [{ elementid: 1, contenttype: AssessmentContentType.TYPE_QUESTION }],
    } as AssessmentData);
    // Listens before the component exists, so that no report is missed.
    const events = TestBed.inject(EventsService);
    events.on('layerDirectiveDidInitializeNotification', (id) => ready.push(id));
    // What a test gives as inputs comes last and wins. Without a `layer` among them, the page has
    // none.
    const values = { currentSequenceItem: { id: 42 } as SequenceItem, ...inputs };
    const fixture = TestBed.createComponent(AssessmentStdLayoutQuestionComponent, {
      bindings: Object.entries(values).map(([name, value]) => inputBinding(name, () => value)),
    });
    // Listens before it asks, so the reply can't be missed. It also comes when nothing was posted,
    // which lets tests wait for that case.
    const post = async () => {
      const reply = new Promise((resolve) => {
        events.on('answerHasBeenPostedForElementNotification', resolve);
      });
      events.broadcast('questionsShouldPostAnswersNotification');
      return reply;
    };
    return { events, find: finderIn(fixture), fixture, post, server };
  }

  it('keeps the order in which choices were picked, from the saved ones on', async () => {
    const choices = [3, 5, 7].map((id) => choice(id));
    const { find, post } = open({ choicetype: CHECKBOXES, choices }, [
      { choiceid: 5 },
      { choiceid: 3 },
    ]);
    // Once there is an input, the saved answers are loaded as well.
    await find('input');
    // The picks start as 5, 3. Clicking 7 gives 5, 3, 7, the first click on 5 leaves 3, 7, and the
    // second puts it at the end.
    for (const name of ['7', '5', '5']) (await field(name)).click();
    await expect(post()).resolves.toBe('Well done');
    expect(posted).toEqual(['3,7,5']);
  });

  it('takes one choice only, or a text without the blanks at its end', async () => {
    const single = open({ choicetype: RADIO, choices: [choice(1), choice(2)] });
    await single.find('input');
    // Asked by the event, the question posts even though nothing is picked, which gives the empty
    // string below.
    await single.post();
    (await field('1')).click();
    (await field('2')).click();
    await single.post();
    expect(posted).toEqual(['', '2']);

    TestBed.resetTestingModule();
    // The first text that isn't empty is shown, so neither the blank one before it nor the other
    // one after it.
    const saved = [{ text: '' }, { text: 'before' }, { text: 'other' }];
    const text = open({ choicetype: TEXT_ANSWER }, saved);
    const area = await text.find<HTMLTextAreaElement>('textarea');
    expect(area.value).toBe('before');
    // The blank at the start and the two in the middle have to stay. Only the blank and the line
    // break at the end go.
    enter(area as unknown as HTMLInputElement, ' in  two \n');
    await text.post();
    expect(posted).toEqual([' in  two']);
  });

  it('is saved without being asked for only when the learner has changed the answer', async () => {
    const choices = [choice(1), choice(2)];
    const single = open({ choicetype: RADIO, choices }, [{ choiceid: 1 }]);
    await single.find('input');
    // Nothing has changed yet, so this posts nothing, and the single entry below comes from the
    // call after the click.
    await TestBed.inject(AssessmentAnswersService).post();
    (await field('2')).click();
    await TestBed.inject(AssessmentAnswersService).post();
    expect(posted).toEqual(['2']);

    TestBed.resetTestingModule();
    const text = open({ choicetype: TEXT_ANSWER }, [{ text: 'before' }]);
    const area = await text.find<HTMLInputElement>('textarea');
    await TestBed.inject(AssessmentAnswersService).post();
    enter(area, 'after');
    await TestBed.inject(AssessmentAnswersService).post();
    expect(posted).toEqual(['after']);
  });

  it('lets layers of the page stand for choices, also for saved ones', async () => {
    const { find, post } = open(
      { choicetype: CHECKBOXES, choices: [choice(1, 201), choice(2, 202), choice(3)] },
      [{ choiceid: 1 }],
    );
    // No choice has layer 203. It's there to show that other layers are left alone.
    const layers = [201, 202, 203].map((id) =>
      TestBed.createComponent(LayerComponent, {
        bindings: [inputBinding('layer', () => ({ id }))],
      }),
    );
    await find('input');
    const looks = () =>
      layers.map((layer) => {
        // The layers are made on their own, outside of the question's fixture, so each needs its
        // own change detection.
        layer.detectChanges();
        return (layer.nativeElement as HTMLElement).getAttribute('aria-checked');
      });
    // The saved choice is marked, the other one is not, and the third layer has no such attribute
    // at all.
    expect(looks()).toEqual(['true', 'false', null]);
    // The first click takes choice 1 back, the second picks choice 2, and the third does nothing,
    // so only 2 is posted.
    for (const layer of layers) (layer.nativeElement as HTMLElement).click();
    await find('input');
    expect(looks()).toEqual(['false', 'true', null]);
    await post();
    expect(posted).toEqual(['2']);
  });

  it('reports its layer once, when all of its parts are there', async () => {
    // One kind that has a part to draw it and one that has none: both must report the layer.
    for (const choicetype of [RADIO, DROPDOWN]) {
      const { fixture } = open({ choicetype, choices: [choice(1)] });
      await vi.waitFor(() => {
        fixture.detectChanges();
        // A second report would make the list [7, 7].
        expect(ready).toEqual([7]);
      });
      TestBed.resetTestingModule();
    }
  });

  it('never posts an answer that it could not read, and lets the learner try again', async () => {
    // The 500 in place of the answers makes that request fail, while the question itself can be
    // read.
    const { find, post, server } = open({ choicetype: RADIO, choices: [choice(1)] }, 500);
    await find('vl-failed-list');
    // The failed question still counts as ready, so the page can go on.
    expect(ready).toEqual([7]);
    await post();
    expect(posted).toEqual([]);
    // Has to be changed before the click, which sends the requests again.
    server['/question/result/answers/42/900/1'] = [{ choiceid: 1 }];
    (await button('Try again')).click();
    // The saved choice shows that the answers were loaded anew, and posting is possible again.
    expect((await find<HTMLInputElement>('input')).checked).toBe(true);
    await post();
    expect(posted).toEqual(['1']);
  });

  it('shows on the result page what was right, and takes no answers there', async () => {
    // These inputs replace the default layer. Index 0 is the only element, and choice 1 belongs to
    // a layer but must be listed here all the same.
    const { find, fixture, post } = open(
      { choicetype: RADIO, choices: [choice(1, 201), choice(2)] },
      [{ choiceid: 1 }],
      { elementIndex: 0, resultPage: true, showCorrectAnswers: true },
    );
    await find('.vl-assessment-resultpage-background-failed');
    const icons = (fixture.nativeElement as HTMLElement).querySelectorAll('.material-icons');
    // Choice 1 was picked and is wrong, choice 2 is the right one, and they stand in the
    // question's order.
    expect([...icons].map((icon) => icon.textContent.trim())).toEqual(['cancel', 'check_circle']);
    // The reply arrives, but the result page has sent nothing.
    await post();
    expect(posted).toEqual([]);
  });
});
