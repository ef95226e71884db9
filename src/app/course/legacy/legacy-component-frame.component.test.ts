/*
 * Mounts the course frame with a made-up route and follows one session through it: the address
 * that the route gives, the message that opens the session, and the end when the component is
 * destroyed. The real runtime and events services take part, so the last checks see what the rest
 * of the app would.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { provideStore } from '@ngrx/store';
import { LegacyComponentFrameComponent } from './legacy-component-frame.component';

describe('The frame of the course page', () => {
  it('lets nobody wait for a course that the learner has left', async () => {
    // `x` is no number: `Number.parseInt` gives NaN, and the component's `|| 0` turns that into
    // `instanceid=0`.
    const snapshot = { paramMap: convertToParamMap({ componentid: '3', componentaccessid: 'x' }) };
    TestBed.configureTestingModule({
      providers: [
        provideStore({ frontEndEnv: () => ({}) }),
        { provide: ActivatedRoute, useValue: { snapshot } },
      ],
    });
    const runtime = TestBed.inject(RuntimeService);
    const ends = vi.fn();
    TestBed.inject(EventsService).on('LegacySCORMDidTerminateNotification', ends);
    const fixture = TestBed.createComponent(LegacyComponentFrameComponent);
    await fixture.whenStable();
    const { src } = (fixture.nativeElement as HTMLElement).querySelector('iframe')!;
    expect(src).toContain('/sequencer/startcourse.jsf?classid=3&itemid=-1&instanceid=0&');

    // The spelling has to match the key under which the component listens.
    const data = { message: 'scormApiIntialized' };
    window.dispatchEvent(new MessageEvent('message', { data, origin: location.origin }));
    expect(runtime.isLegacyApiInUse()).toBe(true);
    fixture.destroy();
    expect(runtime.isLegacyApiInUse()).toBe(false);
    expect(ends).toHaveBeenCalledOnce();
  });
});
