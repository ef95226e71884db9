/*
 * Plays a tap and the keyboard's notifications to the directive and reads how far the body was
 * moved. Each case goes through the whole course: tap in the form, keyboard up, keyboard down, and
 * then a tap outside the form.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { ValignOnKbdFocusDirective } from './valign-on-kbd-focus.directive';

@Component({
  imports: [ValignOnKbdFocusDirective],
  template: '<form valign-on-kbd-focus><input /></form><p></p>',
})
class PageComponent {}

describe('ValignOnKbdFocusDirective', () => {
  /** On a screen of 800 pixels whose keyboard takes 300. */
  function open(form: { top: number; height: number }) {
    // The bridge and the device have to be set up before the component, as the directive's
    // constructor decides once whether it does anything.
    usePhoneBridge();
    const device = TestBed.inject(DeviceDiscoveryService);
    vi.spyOn(device, 'deviceIsAndroid').mockReturnValue(true);
    vi.spyOn(device, 'reportedDeviceHeight').mockReturnValue(800);
    const page = TestBed.createComponent(PageComponent).nativeElement as HTMLElement;
    // The directive listens on the document, so clicks reach it only from elements that are in
    // there.
    document.body.append(page);
    const element = page.querySelector('form')!;
    element.getBoundingClientRect = () => new DOMRect(0, form.top, 300, form.height);
    return page;
  }

  // The keyboard leaves 500 pixels, with the centre at 250, and there is no navigation bar. The
  // first form has its middle at 550, so the page moves by 250 - 550 = -300. The second has it at
  // 100, above the centre, and stays. The third doesn't fit, so its top counts: 250 - 300 = -50.
  it.each([
    { what: 'a form in the lower half', form: { top: 500, height: 100 }, top: '-300px' },
    { what: 'a form in the upper half', form: { top: 50, height: 100 }, top: '' },
    { what: 'a form too tall for the space', form: { top: 300, height: 600 }, top: '-50px' },
  ])('moves the page for $what', ({ form, top }) => {
    const page = open(form);
    const events = TestBed.inject(EventsService);
    page.querySelector('input')!.click();
    events.broadcast('nativeKeyboardDidShowNotification', 300);
    expect(document.body.style.top).toBe(top);
    events.broadcast('nativeKeyboardDidHideNotification');
    expect(document.body.style.top).toBe('');

    // A tap elsewhere takes the focus from the form, so the next keyboard leaves the page alone.
    page.querySelector('p')!.click();
    events.broadcast('nativeKeyboardDidShowNotification', 300);
    expect(document.body.style.top).toBe('');
  });
});
