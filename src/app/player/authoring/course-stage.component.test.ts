/*
 * Checks that the stage is measured anew when the frame's bars have slid away. The test sets the
 * window's size and the page's position by hand, and shares one `StageScaling` with the component
 * through the `TestBed` providers.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { CourseStageComponent } from './course-stage.component';
import { pagePlayerProviders } from './page-player-providers';
import { StageScaling } from './stage-scaling';

describe('CourseStageComponent', () => {
  it('fits a page into the room of the bars that have slid away', () => {
    Object.assign(window, { innerWidth: 1024, innerHeight: 580 });
    TestBed.configureTestingModule({
      providers: [provideStore(), provideRouter([]), fakeServer({}).provider, pagePlayerProviders],
    });
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsTablet').mockReturnValue(true);
    const { nativeElement } = TestBed.createComponent(CourseStageComponent);
    const scaling = TestBed.inject(StageScaling);
    const page = nativeElement as HTMLElement;
    page.getBoundingClientRect = () => ({ top: 290, width: 1024 }) as DOMRect;
    scaling.measure(page);
    // From 290 down to 580, half of the window's height is left, which halves the page.
    expect(scaling.scaleFactor()).toBe(0.5);
    page.getBoundingClientRect = () => ({ top: 0, width: 1024 }) as DOMRect;
    // It has to bubble, because the component listens on the document. Nobody calls `measure`
    // here, so the new factor comes from this event.
    document.body.dispatchEvent(new Event('transitionend', { bubbles: true }));
    expect(scaling.scaleFactor()).toBe(1);
  });
});
