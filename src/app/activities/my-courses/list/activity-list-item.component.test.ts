/*
 * Checks what a list item tells the page when it is pressed, depending on the device and the
 * activity: to open it, to start it, or to start one language version. `create` fakes the device,
 * lays the test's changes over a basic course and records both outputs as short words in one list.
 */
import { TestBed } from '@angular/core/testing';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { provideStore } from '@ngrx/store';
import { button } from '@testing/page';
import { textsByKey } from '@testing/texts';
import type { Activity } from '../../data';
import { ActivityListItemComponent } from './activity-list-item.component';

async function create(device: 'phone' | 'tablet' | 'desktop', changes: Activity) {
  TestBed.configureTestingModule({
    providers: [textsByKey, provideStore({ frontEndEnv: () => ({ mediaQueryMatches: {} }) })],
  });
  const discovery = TestBed.inject(DeviceDiscoveryService);
  // A desktop is whatever is neither phone nor tablet. Both answers are in place before the
  // component is created, so it never sees the real device.
  vi.spyOn(discovery, 'deviceIsPhone').mockReturnValue(device === 'phone');
  vi.spyOn(discovery, 'deviceIsTablet').mockReturnValue(device === 'tablet');
  const fixture = TestBed.createComponent(ActivityListItemComponent);
  // The changes come last, so that they can replace the basics, as the row with EDUCATIONPLAN does
  // with the type.
  const activity = { type: 'SEQUENCER', classid: 5, instanceid: 9, title: 'Fire', ...changes };
  fixture.componentRef.setInput('activity', activity);
  const told: string[] = [];
  fixture.componentInstance.activityClicked.subscribe(() => told.push('open'));
  // A launch with the language version 3 is noted as 'start 3', one without as 'start'.
  fixture.componentInstance.activityLaunched.subscribe(({ i18nid }) =>
    told.push(i18nid ? `start ${i18nid}` : 'start'),
  );
  await fixture.whenStable();
  return { page: fixture.nativeElement as HTMLElement, told };
}

// On the desktop, `hideReadmore` decides between opening and starting, whatever the visibility
// type says. The last row differs from the next test in its type: an EDUCATIONPLAN starts on a
// tablet in spite of HIDE_MESSAGE, while a SEQUENCER doesn't.
it.each<['phone' | 'tablet' | 'desktop', Activity, string[]]>([
  ['desktop', { hideReadmore: false, visibilityType: 'HIDE_MESSAGE' }, ['open']],
  ['desktop', { hideReadmore: true, visibilityType: 'HIDE_NO_MESSAGE' }, ['start']],
  ['phone', { visibilityType: 'SHOW' }, ['start']],
  ['phone', { hideReadmore: false }, ['open']],
  ['tablet', { type: 'EDUCATIONPLAN', visibilityType: 'HIDE_MESSAGE' }, ['start']],
])('on a %s, a press on %j tells the page to %s', async (device, activity, expected) => {
  const { told } = await create(device, activity);
  (await button('Fire')).click();
  expect(told).toEqual(expected);
});

it('starts nothing on a device that cannot take it, and says so', async () => {
  const { page } = await create('tablet', {
    open: true,
    visibilityType: 'HIDE_MESSAGE',
    internationalizations: [{ iso: 'sv', instanceid: 3 }],
  });
  expect(page.textContent).toContain('courseNotAvailableMessage');
  // With no button left, neither the title nor the picture nor a flag can be pressed.
  expect(page.querySelector('button')).toBeNull();
});

it('starts from its picture and from its flags', async () => {
  const { told } = await create('desktop', {
    open: true,
    hideReadmore: false,
    internationalizations: [{ iso: 'sv', instanceid: 3 }],
  });
  (await button('start')).click();
  // The flag's button goes by the name of its language, so 'sv' is found as 'svenska'. The
  // `instanceid` of that version, 3, comes back as the `i18nid` of the launch.
  (await button('svenska')).click();
  expect(told).toEqual(['start', 'start 3']);
});
