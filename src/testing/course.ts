/*
 * Sets up a TestBed with a fake server, a small store and a chosen device, then loads one course
 * through SequencerService. The caller gets that sequencer, once the loading has ended, and the
 * requests of the fake server. TestBed has to be configured before the first inject, so loadCourse
 * can't follow an injection in the same test.
 */
import { TestBed } from '@angular/core/testing';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import {
  ContentTypes,
  type Sequence,
  type SequenceItem,
  SequencerService,
} from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { fakeServer } from './server';
import { textsByKey } from './texts';

/** A page of a course, or a chapter with these items. */
export const courseItem = (id: number, ...items: SequenceItem[]): SequenceItem => ({
  id,
  title: `Item ${id}`,
  type: items.length ? ContentTypes.TYPE_CHAPTER : ContentTypes.TYPE_PAGE,
  hidden: false,
  items,
  identifierref: `ref-${id}`,
  runtimeurl: '',
  contentid: id,
  language: 'en',
  country: 'gb',
  fallbacklanguage: 'en',
  fallbackcountry: 'gb',
});

interface Surroundings {
  device?: 'desktop' | 'tablet' | 'phone';
  hasFrontEndV2?: boolean;
  /** What else the server answers. */
  server?: Record<string, unknown>;
}

/** Loads a course on a device, for what stands beside its contents. Texts read as their keys. */
export async function loadCourse(
  course: Partial<Sequence>,
  { device = 'desktop', hasFrontEndV2 = false, server = {} }: Surroundings = {},
) {
  // The course comes after the extra answers, so an entry of theirs under exactly this address is
  // replaced.
  const { provider, requests } = fakeServer({
    ...server,
    '/component/10/20': { componentid: 10, componentaccessid: 20, ...course },
  });
  const frontEndEnv = () => ({ hasFrontEndV2 });
  TestBed.configureTestingModule({
    providers: [provideStore({ frontEndEnv }), provider, textsByKey],
  });
  // Faked before loadCourse asks for the sequencer, so that the loading already meets the chosen
  // device. For a desktop both questions get false.
  const discovery = TestBed.inject(DeviceDiscoveryService);
  vi.spyOn(discovery, 'deviceIsPhone').mockReturnValue(device === 'phone');
  vi.spyOn(discovery, 'deviceIsTablet').mockReturnValue(device === 'tablet');
  const sequencer = TestBed.inject(SequencerService);
  await sequencer.getSequence(10, 20, null);
  return { requests, sequencer };
}
