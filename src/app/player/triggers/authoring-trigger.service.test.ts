/*
 * Starts pages that have triggers, acts on them by click or key, and checks what reaches the
 * animation, the course moves and the event bus. `pageWith` builds a page of three layers, starts
 * it and puts a spy in place of `effectForEvent`. Its `effects` reads that spy and empties it, so
 * each look shows just what has come since the last one. Tests that need other layers build their
 * own `Page`, and `page.hear` collects what is broadcast from then on.
 */
import { TestBed } from '@angular/core/testing';
import type { RoutingMessage } from '@app/core/events/course-events';
import { CourseMovesService } from '@app/course/sequencer';
import { QuestionPlayer, type TriggerRecord } from '@app/player/page-data';
import { eventWith, layerWith, Page, triggerFrom } from '@testing/drawn-page';

const ROUTE: RoutingMessage = { commands: ['next'], extras: { skipLocationChange: true } };

describe('the triggers of a page', () => {
  // An assessment that is ready but stands at its first question: a step forward may be asked for,
  // a step back may not.
  const questions = { isReady: () => true, canNavigateToPreviousElement: () => false };

  async function pageWith(triggers: TriggerRecord[], events = [eventWith({ layerid: 2 })]) {
    const layers = [1, 2, 3].map((id) => layerWith({ id, htmltext: `Layer ${id}` }));
    const page = new Page({ layers, events, triggers });
    await page.begin();
    // Set after `begin`, so that effects of the page's own start aren't counted. The mock also
    // keeps the effects from running.
    const run = vi.spyOn(page.animation, 'effectForEvent').mockReturnValue();
    const effects = () =>
      run.mock.calls
        .splice(0)
        .map(([{ layerid, type, effect, time }]) => [layerid, type, effect, time]);
    return { page, effects, click: (id: number) => page.find(`#vl-element_${id}`).click() };
  }

  beforeEach(() => Page.configure({ provide: QuestionPlayer, useValue: questions }));

  it('show and hide layers in their own way, and not twice', async () => {
    const { click, effects } = await pageWith(
      [triggerFrom('1', 'SHOW_LAYER', '2,3'), triggerFrom('3', 'HIDE_LAYER', '2,3')],
      [
        eventWith({ layerid: 2, effect: 3, time: 7 }),
        eventWith({ layerid: 2, type: 2, effect: 4 }),
      ],
    );
    // The second click changes nothing: both layers hold SHOW_LAYER already, so
    // `applyStateToLayer` returns false. The event of layer 2 is set to time 7 but runs with time
    // 0, because a trigger starts it at once.
    click(1);
    click(1);
    // The third layer has no way in of its own.
    expect(effects()).toEqual([
      [2, 1, 3, 0],
      [3, 1, 1, 0],
    ]);
    // Hiding removes SHOW_LAYER from the states of both layers, which is why the click on layer 1
    // shows them a second time.
    click(3);
    click(1);
    expect(effects().map(([layer, type]) => [layer, type])).toEqual([
      [2, 2],
      [3, 2],
      [2, 1],
      [3, 1],
    ]);
  });

  it('are started by keys, too', async () => {
    const { page, effects } = await pageWith([triggerFrom('1', 'SHOW_LAYER', '2')]);
    const source = page.find('#vl-element_1');
    // `makeButton` turns Enter into a click on the layer, and that click sends the action. It has
    // also set the `tabIndex` of 0, without which the layer couldn't have the focus.
    source.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    expect([source.tabIndex, effects().length]).toEqual([0, 1]);
  });

  it('hide a layer again that the page has brought back', async () => {
    const enters = eventWith({ layerid: 2, effect: 3 });
    const { page, click, effects } = await pageWith(
      [triggerFrom('1', 'HIDE_LAYER', '2')],
      [enters, eventWith({ layerid: 2, type: 2, effect: 4 })],
    );
    click(1);
    click(1);
    expect(effects()).toHaveLength(1);
    // As the event is a way in, its start removes HIDE_LAYER from the states of layer 2. Without
    // that, the third click would be ignored like the second.
    page.events.broadcast('tweenDidStartNotification', enters);
    click(1);
    expect(effects()).toHaveLength(1);
  });

  it('follow a button also by its second picture, which covers the first', async () => {
    const pictures = { filename: 'a.png', overstatefilename: 'b.png' };
    const page = new Page({
      layers: [layerWith({ id: 1, type: 8, ...pictures }), layerWith({ id: 2 })],
      triggers: [triggerFrom('1', 'SHOW_LAYER', '2')],
    });
    await page.begin();
    page.find('#layer_1 button').dispatchEvent(new Event('mouseenter'));
    await page.settle();
    const shown = page.hear('SHOW_LAYER');
    // The listener is on the layer's element, not on a picture, so the click has to bubble up to
    // it from the second one.
    page.find('#layer_1 img + img').click();
    expect(shown).toHaveLength(1);
  });

  it.each([
    { targets: '', moves: 1, why: 'however many layers hear of it' },
    { targets: '2', moves: 1, why: 'by the layer that it names' },
    { targets: '77', moves: 0, why: 'not by a layer that is missing' },
  ])('lead to the next page: $why', async ({ targets, moves }) => {
    // Answers at once with a route, so that each move must lead to exactly one routing request.
    const next = vi
      .spyOn(TestBed.inject(CourseMovesService), 'next')
      .mockImplementation((show) => void show?.(ROUTE));
    // With no targets, each layer that hears the action may follow it, and the service remembers
    // the action to move just once. With "77", the list isn't empty but names none of the layers,
    // so nobody moves.
    const { page, click } = await pageWith([
      triggerFrom('1', 'NAVIGATION_NEXT_PAGE_IN_COURSE', targets),
    ]);
    const routes = page.hear('TriggerRoutingRequestNotification');
    // Layer 2 isn't the source of the trigger, so a click on it must send nothing.
    click(2);
    expect(next).not.toHaveBeenCalled();
    click(1);
    expect([next.mock.calls.length, routes.length]).toEqual([moves, moves]);
  });

  it('lead to another question once, and only where there is one', async () => {
    const { page, click } = await pageWith([
      triggerFrom('1', 'NAVIGATION_NEXT_QUESTION', ''),
      triggerFrom('2', 'NAVIGATION_PREVIOUS_QUESTION', ''),
    ]);
    const asked = page.hear(
      'userRequestedNextButtonNotification',
      'userRequestedPreviousButtonNotification',
    );
    click(1);
    // `canNavigateToPreviousElement` is false here, so the second click reaches the service but
    // asks for nothing.
    click(2);
    expect(asked).toEqual([['userRequestedNextButtonNotification']]);
  });

  it('stop with their page', async () => {
    const { page, effects } = await pageWith([triggerFrom('1', 'SHOW_LAYER', '2')]);
    page.leave();
    // Sent straight to the bus, as a click would test the source as well. Layer 2 would be shown
    // if it still listened.
    page.events.broadcast('SHOW_LAYER', { sourceLayerId: 1, targetLayerIds: [2] });
    expect(effects()).toEqual([]);
  });
});
