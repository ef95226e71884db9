/*
 * Draws the layers of a page in a small host component, so that tests can look at its elements and
 * listen to the app's events. The host itself provides the services for animation and triggers, so
 * each drawn page gets its own. Static set-up comes first, then a `Page` is built from records,
 * and `begin` or `settle` is awaited before elements are looked for. `ready` and `hear` both
 * listen on the events service of the test module.
 */
import { Component, input, type Provider } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { Animations } from '@app/core/animation/animations';
import type { AppEvents } from '@app/core/events/event-names';
import { EventsService } from '@app/core/events/events.service';
import { AuthoringLayerComponent, contentLayerViews } from '@app/player/layers';
import {
  AuthoringService,
  ContentPlaybackLayerTypeEnum as LayerType,
  type LayerEventRecord,
  type LayerRecord,
  type LayerViews,
  type PagePlaybackData,
  provideLayerViews,
  type TriggerRecord,
} from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';
import { AuthoringTriggerService } from '@app/player/triggers';
import { provideStore } from '@ngrx/store';
import { fakeServer } from './server';

type DrawnPage = Pick<PagePlaybackData, 'layers' | 'events' | 'triggers'>;

@Component({
  imports: [AuthoringLayerComponent],
  template: `
    @for (layer of page().layers; track layer) {
      <vl-authoring-layer
        [layer]="layer"
        [layers]="page().layers"
        [events]="page().events"
        [triggers]="page().triggers"
      />
    }
  `,
  providers: [
    Animations,
    AuthoringAnimationService,
    AuthoringService,
    AuthoringTriggerService,
    provideLayerViews(contentLayerViews),
  ],
})
class PageComponent {
  readonly page = input.required<DrawnPage>();
}

/** A layer of 100 by 50 pixels, at the top left. */
export const layerWith = (layer: Partial<LayerRecord> & { id: number }): LayerRecord => ({
  type: LayerType.TYPE_TEXT,
  x: 0,
  y: 0,
  z: 1,
  width: 100,
  height: 50,
  rotation: 0,
  ...layer,
});

/**
 * The given values are spread last, so they win: `eventWith({ layerid: 3, time: 2 })` has the time
 * 2 but keeps type 1 and effect 1.
 */
export const eventWith = (
  event: Partial<LayerEventRecord> & { layerid: number },
): LayerEventRecord => ({
  type: 1,
  time: 0,
  effect: 1,
  bindtolayerid: -1,
  bindeventid: -1,
  locale: '',
  ...event,
});

/** By a click on the source layers; the targets are ids, joined by ",". */
export const triggerFrom = (
  layerid: string,
  action: TriggerRecord['action'],
  targets: string,
): TriggerRecord => ({
  layerid,
  event: 'USER_CLICK',
  action,
  properties: [{ key: 'triggerlayerid', value: targets }],
});

/** Draws the layers of a page, without its timeline. Nothing moves by itself. */
export class Page {
  /**
   * Ids in the order in which the layers reported; undefined stands for a notification without a
   * record.
   */
  readonly ready: (number | undefined)[] = [];
  readonly events = TestBed.inject(EventsService);
  private readonly fixture: ComponentFixture<PageComponent>;

  constructor(page: Partial<DrawnPage>) {
    // Listens before the component exists, so that no layer can report unheard.
    this.events.on('authoringLayerDidInitializeNotification', (registered) =>
      this.ready.push(registered?.layer.id),
    );
    this.fixture = TestBed.createComponent(PageComponent);
    const drawn = { layers: [], events: [], triggers: [], ...page };
    this.fixture.componentRef.setInput('page', drawn);
    // The animation service gets the same list of events as the layers, because the host template
    // doesn't hand it over.
    this.animation.events = drawn.events;
  }

  /**
   * Must run before the first `new Page`: its field initialiser injects from TestBed, and after
   * that the module can't be configured any more.
   */
  static configure(...providers: Provider[]): void {
    TestBed.configureTestingModule({
      providers: [provideStore(), provideRouter([]), fakeServer({}).provider, ...providers],
    });
  }

  /**
   * Adds to the host's own providers, and so has to come before a `Page` is created, too.
   */
  static addViews(views: LayerViews): void {
    TestBed.overrideComponent(PageComponent, { add: { providers: [provideLayerViews(views)] } });
  }

  /**
   * Taken from the host's injector, since the instance that the layers share is provided there and
   * not in the test module.
   */
  get animation(): AuthoringAnimationService {
    return this.fixture.debugElement.injector.get(AuthoringAnimationService);
  }

  /** Waits until every layer is drawn, and begins. */
  async begin(): Promise<void> {
    await this.settle();
    this.events.broadcast('CourseContentsDidInitializeNotification');
  }

  async settle(): Promise<void> {
    // The boxes, the views that come for them, and what these report.
    for (let step = 0; step < 3; step++) await this.fixture.whenStable();
  }

  /**
   * Gives the first match within the drawn page, and throws instead of returning null.
   */
  find<E extends HTMLElement = HTMLElement>(selector: string): E {
    const element = (this.fixture.nativeElement as HTMLElement).querySelector<E>(selector);
    if (!element) throw new Error(`There is no ${selector}`);
    return element;
  }

  /** What is told from now on under these names. */
  hear<N extends keyof AppEvents>(...names: N[]): unknown[][] {
    // The listeners go on filling this array after it was returned. Each entry is the name,
    // followed by what the listener was given.
    const heard: unknown[][] = [];
    for (const name of names) {
      this.events.on(name, (...payload: unknown[]) => heard.push([name, ...payload]));
    }
    return heard;
  }

  leave(): void {
    this.fixture.destroy();
  }
}
