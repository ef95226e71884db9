/*
 * Drives RuntimeService through its public methods and checks what it stores, what its change
 * stream emits and which notifications it broadcasts. create() listens to the start and end
 * notifications and returns the service with the list that they fill in the order heard. The tests
 * then start content, end it in different ways and compare that list with what they expect.
 */
import { TestBed } from '@angular/core/testing';
import type { EventName } from './event-names';
import { EventsService } from './events.service';
import type { RuntimeChange } from './runtime-keys';
import { RuntimeService } from './runtime.service';

const ENDS: EventName[] = [
  'SCORMDidTerminateNotification',
  'SCORMDidTerminateWithAdlNavRequestNotification',
];

function create() {
  const heard: unknown[][] = [];
  const events = TestBed.inject(EventsService);
  for (const name of ['SCORMDidInitializeNotification', ...ENDS] as const) {
    events.on(name, (...payload: unknown[]) => heard.push([name, ...payload]));
  }
  return { runtime: TestBed.inject(RuntimeService), heard };
}

describe('RuntimeService', () => {
  it('tells of changes, and forgets keys by a part of their name silently', () => {
    const { runtime } = create();
    const changes: RuntimeChange[] = [];
    // Set before anybody subscribes, so it is missing from the changes below.
    runtime.setValueWithKey('preview', true);
    runtime.subscribe().subscribe((change) => changes.push(change));
    runtime.setValueWithKey('previewtoken', '1_2_3_4');
    runtime.deleteWithKey('previewtoken');
    runtime.setValueWithKey('previewadmin', true);
    // Matches both "preview" and "previewadmin". They leave the map without a change being
    // emitted, so the list ends with the setting of "previewadmin".
    runtime.deleteEntriesContainingString('view');
    expect(changes).toEqual([
      { key: 'previewtoken', value: '1_2_3_4' },
      { key: 'previewtoken' },
      { key: 'previewadmin', value: true },
    ]);
    expect(runtime.getValueForKey('preview')).toBeUndefined();
  });

  describe('knows whether course content is running', () => {
    // "exitAll" holds none of choice, continue and previous, so it ends like no request at all,
    // and the request isn't passed on.
    it.each([
      { request: undefined, heard: ['SCORMDidTerminateNotification'] },
      { request: 'exitAll', heard: ['SCORMDidTerminateNotification'] },
      {
        request: '{target=item-2}choice',
        heard: ['SCORMDidTerminateWithAdlNavRequestNotification', '{target=item-2}choice'],
      },
    ])('and tells of its end once: $request', ({ request, heard }) => {
      const { runtime, heard: all } = create();
      // An end without a start: the flag isn't set, so nothing is broadcast.
      runtime.scormApiTerminatedOrFinished(request);
      runtime.scormApiIntialized();
      runtime.scormApiIntialized();
      expect(runtime.isApiInUse()).toBe(true);
      runtime.scormApiTerminatedOrFinished(request);
      runtime.scormApiTerminatedOrFinished(request);
      expect(runtime.isApiInUse()).toBe(false);
      expect(all).toEqual([['SCORMDidInitializeNotification'], heard]);
    });

    it('but keeps the end of an assessment silent while its result page follows', () => {
      const { runtime, heard } = create();
      runtime.scormApiIntialized();
      runtime.setValueWithKey('ASSESSMENT_PLAYER_WILL_DISPLAY_RESULT_PAGE', true);
      runtime.scormApiTerminatedOrFinished();
      expect(runtime.isApiInUse()).toBe(false);
      expect(heard).toEqual([['SCORMDidInitializeNotification']]);
      // The first end has deleted the result page key, so this second run ends with a notification
      // again.
      runtime.scormApiIntialized();
      runtime.scormApiTerminatedOrFinished();
      expect(heard.at(-1)).toEqual(['SCORMDidTerminateNotification']);
    });

    it('and lets whoever waits go on once, whatever the content asks for or shows next', () => {
      const { runtime, heard } = create();
      // Expects two entries, start and end, since waiters are called after the broadcast.
      const goOn = vi.fn(() => expect(heard).toHaveLength(2));
      runtime.scormApiIntialized();
      const stop = runtime.onceContentEnds(() => expect.fail('no longer waits'));
      runtime.onceContentEnds(goOn);
      stop();
      runtime.setValueWithKey('ASSESSMENT_PLAYER_WILL_DISPLAY_RESULT_PAGE', true);
      // Somebody still waits, so the announced result page doesn't silence this end.
      runtime.scormApiTerminatedOrFinished('{target=item-2}choice');
      // Proceeds a second time, but the waiters were cleared before the first call.
      runtime.contentWithPrerequisitesDidFinish();
      expect(goOn).toHaveBeenCalledOnce();
    });
  });
});
