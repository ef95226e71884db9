import type { Type } from '@angular/core';
import { reflectComponentType } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { provideStore } from '@ngrx/store';
import { finderIn } from './page';
import { fakeServer } from './server';
import { textsByKey } from './texts';

interface Circumstances {
  isPhone?: boolean;
  /** What the widget is set to, by key. */
  settings?: Record<string, string>;
  /** Of the address. */
  params?: Record<string, string>;
}

/** Opens a widget of the dashboard, whose id is 7, with the server's answers by the ends of their paths. */
export function openWidget<T>(
  widget: Type<T>,
  answers: Record<string, unknown>,
  { isPhone = false, settings = {}, params = {} }: Circumstances = {},
) {
  for (const [key, value] of Object.entries(settings)) answers[`/property/7/${key}`] = value;
  const server = fakeServer(answers);
  const router = { state: { root: { params } } };
  TestBed.configureTestingModule({
    providers: [
      server.provider,
      textsByKey,
      provideRouter([]),
      provideStore({ i18n: () => ({}), router: () => router }),
    ],
  });
  vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsPhone').mockReturnValue(isPhone);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const fixture = TestBed.createComponent(widget);
  const inputs = reflectComponentType(widget)!.inputs.map(({ templateName }) => templateName);
  if (inputs.includes('widgetId')) fixture.componentRef.setInput('widgetId', 7);
  if (inputs.includes('widgetIndex')) fixture.componentRef.setInput('widgetIndex', 2);
  if (inputs.includes('widgetHeight')) fixture.componentRef.setInput('widgetHeight', 480);
  fixture.autoDetectChanges();
  const page = fixture.nativeElement as HTMLElement;
  document.body.replaceChildren(page);
  return {
    ...server,
    fixture,
    page,
    find: finderIn(fixture),
    /** The texts of all elements that fit the selector, without needless blanks. */
    texts: (selector: string) =>
      [...page.querySelectorAll(selector)].map(({ textContent }) =>
        textContent.replace(/\s+/g, ' ').trim(),
      ),
    /** Where the last press has led. */
    address: () => String(navigate.mock.lastCall?.[0]),
  };
}
