/*
 * Fetches activities and what belongs to them, and decides what happens when one is opened. Where
 * a converter exists, answers go through it before a caller sees them; the others are handed on as
 * unknown. Opening begins in launchCourse, which sorts by type: providers' pages, screens that
 * targetOfActivity finds, and courses, which startCourse brings up. Starts can overlap, and they
 * share the opening signal and the runtime store, so the order in which startCourse sets and
 * clears these keeps one start from undoing a later one.
 */
import { HttpClient } from '@angular/common/http';
import { computed, inject, injectAsync, Service, signal } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { opened } from '@app/core/requests/opened';
import { injectTurns } from '@app/core/requests/turns';
import { listOf, neededRecordOf, numberOf, recordOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { firstValueFrom, map, type Observable } from 'rxjs';
import {
  type Activity,
  type ActivityStatus,
  type ActivityTag,
  ActivityType,
  type CatalogueEntry,
  type TocItem,
} from './activity';
import { toActivities, toActivity, toTocItems } from './activity-answers';
import { targetOfActivity } from './activity-routes';
import { uniqueTags } from './unique-tags';

/** How many of the user's activities are in each state, and their shares in per cent. */
export interface ActivitiesProgress {
  passed: number;
  notstarted: number;
  ongoing: number;
  passedProgress: number;
  notstartedProgress: number;
  ongoingProgress: number;
}

/** Courses of outside providers, which play on pages of their own. */
const PROVIDER_PAGES: Partial<Record<ActivityType, string>> = {
  PERCIPIO: 'percipio',
  METACOMPLIANCE: 'metacompliance',
  GO1: 'go1',
};

/** Up to this width, in pixels, a course takes the whole window. */
const WIDTH_FOR_FULL_WINDOW = 1024;

/**
 * HttpClient would otherwise label a text body, even an empty one, as text/plain.
 */
const JSON_HEADERS = { 'Content-Type': 'application/json' };

/**
 * Reads activities for front end 1, and opens any activity on the screen of its kind. Both front ends
 * start courses here.
 * @public
 */
@Service()
export class ActivitiesService {
  private readonly http = inject(HttpClient);
  private readonly coveredPage = inject(CoveredPageService);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  // Everybody loads this service, but only who starts a course needs the code that runs one.
  private readonly skins = injectAsync(() =>
    import('@app/course/sequencer').then((file) => file.SequencerSkinService),
  );

  private readonly nextStart = injectTurns();
  /** Stands for the course that is on its way, and the item at which it is to begin. */
  private readonly opening = signal<string | undefined>(undefined);
  /** A course is on its way. */
  readonly isStarting = computed(() => this.opening() !== undefined);

  // The user's activities. Cached answers come first, the server's follow.

  getActivities(): Observable<Activity[]> {
    return this.platform
      .cached<Activity[] | null>('/activities/user/listall')
      .pipe(map(toActivities));
  }

  getActivitiesProgress(): Observable<ActivitiesProgress> {
    return this.platform
      .cached<ActivitiesProgress>('/activities/user/progress')
      .pipe(map(toProgress));
  }

  getPortfolio(): Observable<Activity[]> {
    return this.platform
      .cached<Activity[] | null>('/activities/user/portfolio')
      .pipe(map(toActivities));
  }

  getActivity(type: string, classid: number, instanceid: number): Observable<Activity> {
    return this.platform
      .cached<Activity>(`/activities/activity/${type}/${classid}/${instanceid}`)
      .pipe(map((activity) => toActivity(neededRecordOf(activity))));
  }

  getSequencerToc(classid: number, instanceid: number): Observable<TocItem[]> {
    return this.platform
      .cached<TocItem[] | null>(`/sequencer/component/${classid}/${instanceid}/toc`)
      .pipe(map(toTocItems));
  }

  getCourseModules(classid: number, instanceid: number): Observable<unknown> {
    return this.platform.cached(`/zoruzazozirudav/course/${classid}/${instanceid}/modules`);
  }

  getAvailableLearningpaths(): Observable<{ classid: number; title: string }[]> {
    return this.platform
      .cached<{ classid: number; title: string }[] | null>('/activities/learningpath/available')
      .pipe(map((plans) => listOf(plans)));
  }

  getLearningpathUsers(refresh: boolean, educationplanid: number): Observable<unknown> {
    return this.platform.cached(
      `/activities/learningpath?refresh=${refresh}&educationplanid=${educationplanid}`,
    );
  }

  /**
   * A cached answer could come before the server has restarted anything, so this one asks with the
   * plain get.
   */
  async restartRecurrentTrainingCycle(cycleuserid: number): Promise<Activity> {
    const answer = await this.get<Activity>(`/recurrenttraining/restart/${cycleuserid}`);
    return toActivity(neededRecordOf(answer));
  }

  // The catalogue entries among them

  async getCatalogueActivity(id: number): Promise<CatalogueEntry> {
    return toActivity(neededRecordOf(await this.get<CatalogueEntry>(`/catalogue/activity/${id}`)));
  }

  /**
   * The request goes out with the call itself, because firstValueFrom subscribes at once.
   */
  removeCatalogueActivity(instanceid: number): Promise<unknown> {
    return firstValueFrom(this.post(`/catalogue/removeactivity/${instanceid}`));
  }

  restartActivityRequest(id: number): Promise<unknown> {
    return this.get(`/catalogue/restartactivityrequest/${id}`);
  }

  deregisterSession(id: number): Promise<unknown> {
    return firstValueFrom(this.post(`/zoruzazozirudav/course/session/${id}`, JSON_HEADERS));
  }

  // Surveys about an activity

  getSurvey(id: number): Observable<unknown> {
    return this.platform.cached(`/survey/ng/${id}`);
  }

  /**
   * The same request as getSurveysForActivityV2, as a promise of its first answer.
   */
  getSurveysForActivity(type: string, classid: number, instanceid: number): Promise<Activity[]> {
    return firstValueFrom(this.getSurveysForActivityV2(type, classid, instanceid));
  }

  getSurveysForActivityV2(
    type: string,
    classid: number,
    instanceid: number,
  ): Observable<Activity[]> {
    return this.platform
      .get<Activity[] | null>(`/activities/activity/${type}/${classid}/${instanceid}/surveys`)
      .pipe(map(toActivities));
  }

  /**
   * Without a record in the answer the result is an empty object, so callers can read instanceId
   * without a check of their own.
   */
  async getSurveyInstanceId(
    type: string,
    classid: number,
    instanceid: number,
    surveyClassid: number,
  ): Promise<{ instanceId?: number }> {
    const path = `/survey/instanceid/${type}/${classid}/${instanceid}/${surveyClassid}`;
    return recordOf(await this.get<{ instanceId?: number }>(path)) ?? {};
  }

  // Assignments and training on the job

  getAssignmentSession(first: number, second: number): Observable<unknown> {
    return this.platform.cached(`/assignment/user/${first}/${second}`);
  }

  getSharedAssignmentsBySession(id: number): Observable<unknown> {
    return this.platform.cached(`/assignment/sharedusersessions/${id}`);
  }

  /**
   * Sends the first file of the input and leaves out any others; when none is chosen, the form
   * goes out empty. No content type is set, because the browser has to add the boundary of the
   * form's parts to it.
   */
  uploadAssignmentDesktop(id: number, { files }: HTMLInputElement): Observable<unknown> {
    const form = new FormData();
    const file = files?.[0];
    if (file) form.append('file', file);
    return this.http.post(this.platform.url(`/assignment/${id}/uploadassignment`), form, {
      headers: { Accept: '*/*' },
    });
  }

  /**
   * Nothing is sent until the caller subscribes, and each further subscription would send the
   * request again.
   */
  turnInAssignment(first: number, second: number): Observable<unknown> {
    return this.post(`/assignment/turnin/${first}/${second}`);
  }

  deleteAssignmentFile(id: number): Observable<unknown> {
    return this.post(`/assignment/deletefile/${id}`);
  }

  getTrustedEmployees(id: number): Observable<unknown> {
    return this.platform.get(`/assignment/trustedemployees/${id}`);
  }

  modifyTrustedEmployee(first: number, second: number, third: number | string): Promise<unknown> {
    return firstValueFrom(
      this.post(`/assignment/modifytrustedemployee/${first}/${second}/${third}`, JSON_HEADERS),
    );
  }

  getOnTheJobCourse(id: number): Observable<unknown> {
    return this.platform.get(`/onthejob/${id}`);
  }

  // Activities of single client editions

  getWebshopProductActivities(first: number, second: number): Observable<unknown> {
    return this.platform.cached(`/webshop/productactivities/${first}/${second}`);
  }

  getTvkexternalcourseRegistration(id: number): Promise<unknown> {
    return this.get(`/tvkexternalcourse/registration/${id}`);
  }

  updateTvkexternalcourseRegistrationDate(id: number, date: string): Promise<unknown> {
    return firstValueFrom(
      this.post(`/tvkexternalcourse/updateregistration/${id}/${date}`, JSON_HEADERS),
    );
  }

  // Opening and starting

  getUniqueTags(
    activities: readonly Activity[],
    type?: ActivityType,
    status?: ActivityStatus | readonly ActivityStatus[],
  ): ActivityTag[] {
    return uniqueTags(activities, type, status);
  }

  /** Opens the screen of an activity. */
  navigateToActivity(
    type: ActivityType,
    classid: number,
    instanceid: number,
    customroute?: string | null,
    extras?: NavigationExtras,
  ): void {
    // An activity's own route goes before the one of its type. With SURVEY, 1 and 2,
    // "x/:type/:classid/:instanceid" becomes "x/SURVEY/1/2". Each replace fills the first match
    // alone, so a placeholder that occurs twice keeps its second occurrence.
    if (customroute) {
      const route = customroute
        .replace(':type', type)
        .replace(':classid', String(classid))
        .replace(':instanceid', String(instanceid));
      // The route goes in as one command, which the router splits at its slashes.
      void this.router.navigate([route], extras);
      return;
    }
    const target = targetOfActivity(type, classid, instanceid);
    if (!target) {
      this.log.log(`ActivitiesService: unknown activitype: ${type}`);
      // No screen has this address, which the user is told.
      void this.router.navigate(['unknown']);
      return;
    }
    // Coming from /news/5, the runtime store gets the JSON text ["news/5"]. The address has to be
    // read before navigating, while it is still that of the page to return to.
    if (target.remembersWayBack) {
      const route = this.router.url.slice(1);
      this.runtime.setValueWithKey('SELECTED_COURSE_BACK_BTN_ROUTE', JSON.stringify([route]));
    }
    // A screen that takes no query loses the queryParams alone; other extras, such as
    // skipLocationChange, still reach the router.
    void this.router.navigate(
      target.commands,
      target.takesQuery ? extras : { ...extras, queryParams: undefined },
    );
  }

  /**
   * Starts an e-learning course, in one of its languages where one is given. Providers' courses play
   * on their own pages, and every other activity opens on the screen of its kind.
   */
  async launchCourse(activity: Activity, languageId?: number): Promise<void> {
    const { type, classid = -1, instanceid = -1, customroute } = activity;
    // A deep copy, so later changes to the caller's object don't show up in the runtime store.
    // structuredClone throws on functions, so the activity has to be plain data. This happens for
    // every type, before the ways part.
    this.runtime.setValueWithKey('currentActivity', structuredClone(activity));
    const providerPage = type && PROVIDER_PAGES[type];
    // The provider's page gets the classid alone, and neither the instance nor the language goes
    // along.
    if (providerPage) {
      void this.router.navigate([providerPage, classid]);
    } else if (type && type !== ActivityType.SEQUENCER) {
      this.navigateToActivity(type, classid, instanceid, customroute);
    } else {
      // Courses come here, and so do activities without a type. This is the one branch that waits:
      // its promise settles when the start is over, while the other two return before their
      // navigation has ended.
      await this.startCourse(activity, languageId);
    }
  }

  /** Opens the diploma of an activity in the reader for this device. */
  showCertificate(type: string, classid: number, instanceid: number): void {
    // Whatever isn't a phone gets the desktop reader. The present address goes along as
    // return_route.
    const reader = this.device.deviceIsPhone() ? 'viewpdfbyactivity' : 'viewdesktoppdfbyactivity';
    const queryParams = { return_route: this.router.url };
    void this.router.navigate([reader, type, classid, instanceid], { queryParams });
  }

  /**
   * Claims the start, makes room on the screen, loads the skin, navigates and then tidies up. When
   * the skin or the navigation fails, the user is told and the error goes no further, so a caller
   * can't tell from the promise whether the course has opened.
   */
  private async startCourse(activity: Activity, languageId?: number): Promise<void> {
    const { classid = -1, instanceid = -1, gsonListeners } = activity;
    // Listeners that are missing or null become an empty array. Encoding keeps slashes within the
    // JSON from looking like borders between segments.
    const listeners = encodeURIComponent(gsonListeners || '[]');
    const route = ['sequencer/component', classid, instanceid, listeners];
    // A language of 0 counts as none and adds no segment. With 9, the route for course 1/2 ends in
    // the listeners followed by 9.
    if (languageId) route.push(languageId);
    // It's for this start alone, and would otherwise be there for the next one if this one fails.
    const itemId = this.runtime.getValueForKey('LaunchCourseWithItemId');
    this.runtime.deleteWithKey('LaunchCourseWithItemId');
    // A double click is one wish.
    const wish = [...route, itemId].join('/');
    // Check and claim both stand before the first await, so a second click finds the first one's
    // wish in place. Another course or another language gives a different text, which goes on and
    // takes over the signal.
    if (this.opening() === wish) return;
    this.opening.set(wish);

    // A window of exactly 1024 pixels still counts as small, and phones and tablets count at any
    // width. The result is kept for the end of the method, because the window may have another
    // size by then and the layout must be undone just when it was changed.
    const takesWholeWindow =
      window.innerWidth <= WIDTH_FOR_FULL_WINDOW ||
      this.device.deviceIsPhone() ||
      this.device.deviceIsTablet();
    if (takesWholeWindow) {
      this.events.broadcast(
        'adjustLayoutForPlayerStartedNotification',
        'showWithNoTopPaddingAndNoBackgroundColor',
      );
    }
    // Both waits below go through this turn. If the learner goes to another page meanwhile, the
    // wait is broken off and the rest of the try block is skipped, so no course opens over the new
    // page, and the tidying up still takes place.
    const current = this.nextStart();
    let isOpen = false;
    try {
      // The skin sets the menu type and the orientation in the runtime store, so it has to be
      // applied before the player's page opens.
      const skins = await current(this.skins());
      skins.applyLegacySkin(await current(skins.getLegacySkin(classid)));
      // The item goes back just before the navigation, so that the course that opens can find it.
      // If the navigation comes to nothing, the end of this method takes it out again.
      if (itemId !== undefined) this.runtime.setValueWithKey('LaunchCourseWithItemId', itemId);
      // With skipLocationChange the address bar keeps the address of the page beneath. A
      // navigation that ends in false leaves isOpen at false without passing through the catch, so
      // no notice appears.
      isOpen = await opened(this.router, () =>
        this.router.navigate(route, { skipLocationChange: true }),
      );
    } catch (error) {
      void this.failureNotice.tell(error);
    }
    // This stands before the comparison of wishes, so a page that was opened is noted as covering
    // another even when a newer wish has taken over the signal.
    if (isOpen) this.coveredPage.cover();
    // Another course that was chosen meanwhile needs the whole window, too.
    if (this.opening() !== wish) return;
    // The signal still holds this start's wish here, so clearing it can't hide a newer start.
    // isStarting turns false with it, whether or not the course has opened.
    this.opening.set(undefined);
    if (isOpen) return;
    // From here on the course hasn't opened, and what was prepared for it is undone: the item
    // first, then the layout if this start had changed it.
    this.runtime.deleteWithKey('LaunchCourseWithItemId');
    if (takesWholeWindow) this.events.broadcast('adjustLayoutForPlayerEndedNotification');
  }

  /**
   * Resolves with the first answer. It rejects when the request fails, and also when the stream
   * ends without a value.
   */
  private get<T>(path: string): Promise<T> {
    return firstValueFrom(this.platform.get<T>(path));
  }

  /** Nobody reads these answers, which may be anything. */
  private post(path: string, headers?: Record<string, string>): Observable<unknown> {
    // As text the answer is taken as it comes. By default HttpClient would parse it as JSON and
    // report an error for a successful answer that isn't JSON.
    return this.http.post(this.platform.url(path), '', { headers, responseType: 'text' });
  }
}

/**
 * Rebuilds the answer field by field, so nothing else the server sends gets through to callers.
 */
function toProgress(answer: ActivitiesProgress): ActivitiesProgress {
  const figures = neededRecordOf(answer);
  // A figure that numberOf can't make out becomes 0. An answer with passed at 3 and nothing else
  // gives 3 and five zeros.
  const figure = (name: keyof ActivitiesProgress) => numberOf(figures[name]) ?? 0;
  return {
    passed: figure('passed'),
    notstarted: figure('notstarted'),
    ongoing: figure('ongoing'),
    passedProgress: figure('passedProgress'),
    notstartedProgress: figure('notstartedProgress'),
    ongoingProgress: figure('ongoingProgress'),
  };
}
