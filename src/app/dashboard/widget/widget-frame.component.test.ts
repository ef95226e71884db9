import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { reloadable } from '@app/core/requests/reloadable';
import { provideStore } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { WidgetFrameComponent } from './widget-frame.component';

let threads: () => Promise<string>;

@Component({
  imports: [WidgetFrameComponent],
  template: `
    <vl-widget-frame heading="Threads" [answer]="answer" (phoneHeight)="height.set($event)">
      {{ answer.value() }}
    </vl-widget-frame>
  `,
})
class ThreadsWidget {
  readonly answer = reloadable(() => threads());
  readonly height = signal(0);
}

/** Finds every element as high as such elements are here. */
class QuickObserver {
  constructor(private readonly tell: () => void) {}
  observe = () => queueMicrotask(this.tell);
  disconnect = () => undefined;
}
const HEIGHTS: Record<string, number> = { HEADER: 52, DIV: 420, FOOTER: 60 };

describe('the frame of a widget', () => {
  it('says that its answer has failed, and tells phones no more than the highest height', async () => {
    vi.stubGlobal('ResizeObserver', QuickObserver);
    vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockImplementation(function (
      this: HTMLElement,
    ) {
      return this.querySelector('vl-spinner') ? 80 : (HEIGHTS[this.tagName] ?? 0);
    });
    TestBed.configureTestingModule({
      providers: [fakeServer({}).provider, textsByKey, provideStore({ i18n: () => ({}) })],
    });
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsPhone').mockReturnValue(true);
    TestBed.inject(RuntimeService).setValueWithKey('FrontPageDashboardPhoneMaxHeight', 400);
    let refuse: (reason: Error) => void = () => undefined;
    threads = () => new Promise((_, reject) => (refuse = reject));

    const fixture = TestBed.createComponent(ThreadsWidget);
    fixture.autoDetectChanges();
    document.body.append(fixture.nativeElement as HTMLElement);
    await finderIn(fixture)('vl-spinner');
    expect(fixture.componentInstance.height()).toBe(0);

    refuse(new Error('No threads'));
    const retry = await finderIn(fixture)('vl-failed-list button');
    await vi.waitFor(() => expect(fixture.componentInstance.height()).toBe(400));
    threads = () => Promise.resolve('Hello there');
    retry.click();
    await vi.waitFor(() => expect(document.body.textContent).toContain('Hello there'));
  });
});
