import { inject, Service, signal } from '@angular/core';
import type { Router } from '@angular/router';
import type { RoutingMessage } from '@app/core/events/course-events';
import { Log } from '@app/core/events/log';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { opened } from '@app/core/requests/opened';
import { injectTurns } from '@app/core/requests/turns';
import { recordOf, textOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom, map, type Observable } from 'rxjs';
import { toAccess, toCmiRecords, toPrerequisites, toSequence } from './course-answers';
import { CoursePosition, targetOfRequest } from './course-position';
import { CourseTroubleService } from './course-trouble.service';
import { REGISTRATION_PATH } from './registration';
import {
  type CMIRecord,
  type ComponentAccess,
  ContentTypes,
  type Sequence,
  type SequenceItem,
  type UnfulfilledPrerequisite,
} from './sequence';

/** How long one registration waits for another. */
const PATIENCE = 5_000;

/** Contents may ask for an item by this and its id, in place of the item's own name. */
const ITEM_BY_ID = 'VELMORA_ITEM_';

/** The screens that play each kind of item. */
const SCREENS: Partial<Record<ContentTypes, string>> = {
  [ContentTypes.TYPE_PAGE]: 'authoring/item',
  [ContentTypes.TYPE_ASSESSMENT]: 'assessment/player/init',
  [ContentTypes.TYPE_SCORM]: 'sequencer/scorm',
  [ContentTypes.TYPE_DIPLOMA]: 'sequencer/diploma',
  [ContentTypes.TYPE_GAMIFICATION]: 'gamification',
  [ContentTypes.TYPE_SURVEY]: 'survey/sequencer',
};

const TESTS: ContentTypes[] = [ContentTypes.TYPE_SURVEY, ContentTypes.TYPE_ASSESSMENT];

/**
 * The course that is being played: its items, what the server knows about them, and the handshake by
 * which the item changes only after its content has ended. Whoever wants to move uses
 * CourseMovesService.
 */
@Service()
export class SequencerService extends CoursePosition {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly coveredPage = inject(CoveredPageService);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private readonly trouble = inject(CourseTroubleService);
  private readonly nextCourse = injectTurns();

  currentComponentId: number | null = null;
  currentComponentAccessId: number | null = null;
  selectedI18NId: number | null = null;
  /** Two letters; unknown when the address has named the language. */
  selectedI18N_ISO639_1: string | null = null;
  /** The item that a player started last. */
  currentItemId: number | null = null;
  /** Keeps the learner from starting a second move. */
  navigationItemHasBeenClicked = false;
  /** The item from which the learner is moving. */
  bufferedCurrentSequenceItemDuringNavigation: SequenceItem | null = null;

  /** Another one for each item that is registered: what contents send counts for the latest. */
  latestRegistration: Promise<unknown> = Promise.resolve();
  /** What was told with it. */
  registered?: { itemid: string; componentaccessid: string };
  private waysOut = 0;
  /** What has to come before an item that is about to play, by its id. */
  private ahead?: { id: number; prerequisites: Promise<UnfulfilledPrerequisite[]> };

  private readonly isBlocked = signal(false);
  readonly currentSequenceItemHasUnfulfilledPrerequisites = this.isBlocked.asReadonly();

  constructor() {
    super();
    // They stay for the run of the app, like the service itself.
    this.events.on('SCORMDidTerminateNotification', () => this.handleEndNavigate());
    this.events.on('SCORMDidTerminateWithAdlNavRequestNotification', (request) =>
      this.handleEndNavigate(request),
    );
    this.events.on('ContentWithPrerequisitesDidFinishNotification', () => this.handleEndNavigate());
  }

  // Loading a course

  async getSequence(
    componentId: number,
    componentAccessId: number,
    internationalizationid: number | null,
  ): Promise<Sequence> {
    this.forgetItems();
    const current = this.nextCourse();
    const course = await current(
      this.logged(
        this.platform
          .get<Sequence>(`/sequencer/component/${componentId}/${componentAccessId}`, {
            // Without a language, the server takes the user's own.
            internationalizationid: internationalizationid ?? 'null',
          })
          .pipe(map(toSequence)),
      ),
    );
    this.setCourse(course);
    this.currentComponentId = course.componentid;
    this.currentComponentAccessId = course.componentaccessid;
    this.goTo(0);
    return course;
  }

  async getI18Ns(
    componentId: number,
    componentAccessId: number,
    gsonListeners: string,
  ): Promise<ComponentAccess> {
    const current = this.nextCourse();
    const access = await current(
      this.logged(this.access$(componentId, componentAccessId, gsonListeners)),
    );
    this.currentComponentAccessId = access.id;
    return access;
  }

  /** @public */
  getOrCreateComponentAccessId(
    componentId: number,
    componentAccessId: number,
    gsonListeners: string,
  ): Promise<ComponentAccess> {
    return firstValueFrom(this.access$(componentId, componentAccessId, gsonListeners));
  }

  purgeSequenceState(): void {
    this.forgetCourse();
    this.selectedI18NId = null;
    this.selectedI18N_ISO639_1 = null;
  }

  // What the server knows

  async getPrerequisitesForSequenceItem({ id }: SequenceItem): Promise<UnfulfilledPrerequisite[]> {
    const { ahead } = this;
    this.ahead = undefined;
    const items = await (ahead?.id === id ? ahead.prerequisites : this.fetchPrerequisites(id));
    // The learner may have moved on meanwhile.
    if (id === this.currentSequenceItem()?.id) {
      this.isBlocked.set(items.length > 0);
      if (items.length) this.events.broadcast('itemHasUnfulfilledPrerequisitesNotification', items);
    }
    return items;
  }

  async itemHasUnfulfilledPrerequisites(item: SequenceItem): Promise<boolean> {
    return (await this.getPrerequisitesForSequenceItem(item)).length > 0;
  }

  getCMIData(): Promise<CMIRecord[]> {
    const path = `/sequencer/tracking/common/cmis/${this.currentComponentAccessId}`;
    return this.logged(this.platform.get<CMIRecord[]>(path).pipe(map(toCmiRecords)));
  }

  getCourseIsPassed(componentId: number, componentAccessId: number): Promise<boolean> {
    return this.isTrue(`/sequencer/component/passed/${componentId}/${componentAccessId}`);
  }

  isPreviewAllowed(componentId: number): Promise<boolean> {
    return this.isTrue(`/sequencer/component/previewallowed/${componentId}/`);
  }

  /** The route to which the learner goes from the course; empty when the server names none. */
  async getSequencerExitUrl(componentId: number, componentAccessId: number): Promise<string> {
    const path = `/sequencer/component/exiturl/${componentId}/${componentAccessId}`;
    const answer = await firstValueFrom(this.platform.get<{ value: string } | null>(path));
    return textOf(recordOf(answer)?.value);
  }

  /** What the contents send from now on counts for this item. */
  async registerSequenceItemForTrackingWithId(itemId: number): Promise<void> {
    const componentaccessid = String(this.currentComponentAccessId);
    this.registered = { itemid: String(itemId), componentaccessid };
    await this.registerAgain();
  }

  /** The same item once more: on another device, the learner may have opened a different one since. */
  async registerAgain(): Promise<void> {
    // On a slow way, an earlier one could arrive later and win.
    const earlier = Promise.race([this.latestRegistration, wait(PATIENCE)]);
    const registration = earlier.then(() => this.register());
    this.latestRegistration = registration.catch(() => undefined);
    await registration;
  }

  getLanguageIsRightToLeft(language: string): Promise<boolean> {
    return firstValueFrom(this.coreWebServices.getLanguageIsRightToLeft(language));
  }

  // Routes

  /**
   * Registers the item with the server and says where it plays. Nothing when the learner has gone on
   * or left meanwhile.
   */
  async getSequenceItemRoute(item: SequenceItem): Promise<RoutingMessage | undefined> {
    const route = this.routingMessageForSequenceItem(item);
    if (!route) {
      await this.trouble.tell(`“${item.title}” can’t be shown in this app.`);
      this.trouble.leaveRequests.next();
      return undefined;
    }
    // Its player will ask for them, and needn't wait for one answer after the other.
    const prerequisites = this.fetchPrerequisites(item.id);
    prerequisites.catch(() => undefined);
    this.ahead = { id: item.id, prerequisites };
    const isRegistered = await this.trouble.attempt(async () => {
      await this.registerSequenceItemForTrackingWithId(item.id);
      return true;
    });
    return isRegistered && item === this.currentSequenceItem() ? route : undefined;
  }

  routingMessageForSequenceItem({
    id,
    type,
    runtimeurl,
  }: SequenceItem): RoutingMessage | undefined {
    const screen = SCREENS[type];
    if (!screen) return undefined;
    const commands: RoutingMessage['commands'] = [screen, String(id)];
    if (type === ContentTypes.TYPE_ASSESSMENT) commands.push({ runtimeurl, contenttype: type });
    return { commands, extras: { skipLocationChange: true } };
  }

  // The handshake with running content

  handleStartNavigateFromLMS(): void {
    this.bufferedCurrentSequenceItemDuringNavigation = this.currentSequenceItem();
    this.runtime.setNavigationFromLMS();
    this.events.broadcast('navigationFromLMSWillOccurNotification');
  }

  handleStartExitFromLMS(): void {
    this.runtime.setExitFromLMS();
    this.events.broadcast('navigationFromLMSWillOccurNotification');
  }

  handleEndExitFromLMS(): void {
    this.runtime.resetExitFromLMS();
    this.events.broadcast('exitFromLMSHasOccurredNotification');
    this.events.broadcast('exitFromPlayerHasOccurredNotification');
  }

  handleEndNavigateFromLMS(): void {
    this.runtime.resetNavigationFromLMS();
    this.events.broadcast('exitFromPlayerHasOccurredNotification');
    this.events.broadcast('navigationFromLMSHasOccurredNotification');
  }

  /** The running content has ended, perhaps with a request for what should follow. */
  async handleEndNavigate(request?: string): Promise<void> {
    if (this.runtime.isExitFromLMS()) {
      this.handleEndExitFromLMS();
    } else if (this.runtime.isNavigationFromLMS()) {
      // A player of another kind ends the move when it starts.
      if (this.staysInPlayer()) this.handleEndNavigateFromLMS();
    } else {
      await this.handleEndNavigateFromSCO(request);
    }
  }

  /** The content has ended by itself: the course goes on, or is over. */
  async handleEndNavigateFromSCO(request?: string): Promise<void> {
    if (this.runtime.getValueForKey('userRequestedTopLevelNavigation')) {
      this.events.broadcast('exitFromPlayerHasOccurredNotification');
      return;
    }
    const typeBefore = this.currentSequenceItem()?.type;
    const item = this.itemAfterContent(request);
    if (item) {
      const route = await this.getSequenceItemRoute(item);
      if (!route) return;
      const isOtherType = item.type !== typeBefore;
      this.events.broadcast('navigationFromSCOHasOccurredNotification', route, isOtherType);
      return;
    }
    this.events.broadcast('exitFromPlayerHasOccurredNotification');
    this.events.broadcast(
      'navigationFromSCOHasOccurredNotification',
      { commands: this.exitScreen(), extras: { skipLocationChange: true } },
      true,
    );
  }

  exitCourse(router: Router): void {
    if (!this.runtime.getValueForKey('preview')) {
      const { currentComponentId, currentComponentAccessId } = this;
      const page = ['sequencer/redirecttocourse', currentComponentId, currentComponentAccessId];
      setTimeout(() => void this.leaveFor(router, page), 125);
    } else if (this.runtime.getValueForKey('previewadmin')) {
      this.events.broadcast('exitPreview');
    } else {
      const page = ['sequencer/componentexit', this.currentComponentId, -1];
      setTimeout(() => void this.leaveFor(router, page), 10);
    }
  }

  /** Opens one of the screens that lead out of the course. Without a network, it may not be there. */
  async leaveFor(router: Router, page: unknown[]): Promise<void> {
    this.waysOut++;
    try {
      await this.trouble.attempt(() =>
        opened(router, () => {
          // The page from which the course was started keeps its place in the browser's history.
          const skipLocationChange = this.coveredPage.isCovered;
          return router.navigate(page, { replaceUrl: true, skipLocationChange });
        }),
      );
    } finally {
      this.waysOut--;
    }
  }

  /** The learner is being led out of the course already. */
  get isBeingLeft(): boolean {
    return this.waysOut > 0;
  }

  private fetchPrerequisites(itemId: number): Promise<UnfulfilledPrerequisite[]> {
    const path = `/sequencer/component/prerequisites/${itemId}/${this.currentComponentAccessId}`;
    return this.logged(
      this.platform.get<UnfulfilledPrerequisite[]>(path).pipe(map(toPrerequisites)),
    );
  }

  private async register(): Promise<void> {
    await this.logged(this.platform.post(REGISTRATION_PATH, this.registered));
  }

  private exitScreen(): (string | number)[] {
    return [
      'sequencer/componentexit',
      this.currentComponentId ?? -1,
      this.currentComponentAccessId ?? -1,
    ];
  }

  private staysInPlayer(): boolean {
    const before = this.bufferedCurrentSequenceItemDuringNavigation?.type;
    const now = this.currentSequenceItem()?.type;
    const isTest = (type?: ContentTypes) => type !== undefined && TESTS.includes(type);
    return before === now || (isTest(before) && isTest(now));
  }

  private itemAfterContent(request = ''): SequenceItem | false {
    if (request.includes('previous') && !request.includes('choice')) {
      return this.previousSequenceItem;
    }
    if (!request.includes('choice')) return this.nextSequenceItem;
    const target = targetOfRequest(request) ?? '';
    const item = this.getSequenceItemWithIdentifierRef(target);
    if (item || !target.includes(ITEM_BY_ID)) return item;
    const id = Number(target.split('_').pop());
    const index = (this.flattenedItems() ?? []).findLastIndex((one) => one.id === id);
    return this.goTo(index);
  }

  private access$(
    componentId: number,
    componentAccessId: number,
    gsonListeners: string,
  ): Observable<ComponentAccess> {
    const path = `/sequencer/componentaccess/${componentId}/${componentAccessId}/${gsonListeners}`;
    return this.platform.get<ComponentAccess>(path).pipe(map(toAccess));
  }

  private async isTrue(path: string): Promise<boolean> {
    return (await firstValueFrom(this.platform.getText(path))) === 'true';
  }

  private async logged<T>(request: Observable<T>): Promise<T> {
    try {
      return await firstValueFrom(request);
    } catch (error) {
      this.log.error('SequencerService::An error occurred', error);
      throw error;
    }
  }
}

const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
