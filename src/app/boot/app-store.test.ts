/*
 * Runs the store as the app composes it, with only the HTTP backend and the browser location
 * replaced, and checks what lives in memory, what lands in localStorage and what is asked of the
 * server. Most tests prepare the stored user or a stored record, call start(), dispatch actions
 * and compare the state signal with the stored record. Preparation comes first where the starting
 * state matters, because the store reads the storage while it is being created. The test bed,
 * localStorage and the console spies are shared state, and a logged error or warning fails a test.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { provideLocationMocks } from '@angular/common/testing';
import { TestBed } from '@angular/core/testing';
import { getProfile } from '@app/account/profile/profile.actions';
import { historyPush } from '@app/core/navigation/history.actions';
import {
  hasOptInRole,
  impersonate,
  setAuthenticated,
} from '@app/core/session/front-end-env.actions';
import { setTextSuccess } from '@app/core/texts/i18n.actions';
import { tagsContainerToggle } from '@app/core/view/tags-container';
import { ReducerManager, Store } from '@ngrx/store';
import { promisesSettled } from '@testing/promises';
import { signIn } from '@testing/signed-in-user';
import { applicationConfig } from './app.config';
import { FeatureStoreLoader } from './feature-store-loader';

/**
 * The number is the id given to signIn: user 8 gets a key ending in 8, and -1 stands there while
 * nobody is signed in.
 */
const KEY = '__app_storage_7__';

/**
 * Loose on purpose of access by name: tests also reach slices such as visits, which are added at
 * run time.
 */
type State = Record<string, Record<string, unknown>>;

/** Starts the app's own composition, as the boot function does. */
function start() {
  // The testing backend has to follow the app's own providers, since the later provider of a token
  // wins; before them, requests would go to the network.
  TestBed.configureTestingModule({
    providers: [
      ...applicationConfig().providers,
      provideHttpClientTesting(),
      provideLocationMocks(),
    ],
  });
  const store = TestBed.inject(Store);
  const state = store.selectSignal((state) => state as State);
  return { store, state, http: TestBed.inject(HttpTestingController) };
}

/**
 * A missing entry comes back as null in spite of the cast, so reading a slice from it throws and
 * fails the test.
 */
const stored = () => JSON.parse(localStorage.getItem(KEY) ?? 'null') as State;

describe('the store', () => {
  beforeEach(() => {
    // The spies only record: without a replacement the messages still reach the console.
    vi.spyOn(console, 'error');
    vi.spyOn(console, 'warn');
  });
  afterEach(() => {
    expect(console.error).not.toHaveBeenCalled();
    expect(console.warn).not.toHaveBeenCalled();
  });

  it('starts by recording the device and, for the next start, the version of the app', () => {
    signIn({ id: 7 });
    const { state } = start();
    expect(state()['general']).toEqual({ appversion: '1.0.0', config: 'demo' });
    expect(state()['device']).toMatchObject({ isApp: false, isPhone: false });
    expect(stored()['general']).toEqual(state()['general']);
  });

  // Both the version and the configuration have to match the running app. 0.9.0 with demo fails on
  // the first, 1.0.0 with other on the second, and a record without general fails altogether.
  it.each([
    { general: { appversion: '1.0.0', config: 'demo' }, isRestored: true },
    { general: { appversion: '0.9.0', config: 'demo' }, isRestored: false },
    { general: { appversion: '1.0.0', config: 'other' }, isRestored: false },
    { general: undefined, isRestored: false },
  ])('restores what this version of the app has stored: $general', ({ general, isRestored }) => {
    signIn({ id: 7 });
    const filters = { filter: 'mine' };
    localStorage.setItem(
      KEY,
      JSON.stringify({ general, i18n: { 'core::ok': 'OK' }, legacyActivities: filters }),
    );
    const { state } = start();
    expect(state()['i18n']).toEqual(isRestored ? { 'core::ok': 'OK' } : {});
    if (isRestored) expect(state()['legacyActivities']).toEqual(filters);
    else expect(state()['legacyActivities']).not.toEqual(filters);
  });

  it('keeps what each user has chosen for that user', async () => {
    const general = { appversion: '1.0.0', config: 'demo' };
    const filters = { tag: 'mine' };
    localStorage.setItem(KEY, JSON.stringify({ general, legacyActivities: filters }));
    const { store, state } = start();
    // User 7 comes back after user 8, which shows that the filters neither leak to 8 nor get lost
    // meanwhile.
    for (const [id, expected] of [
      [7, filters],
      [8, {}],
      [7, filters],
    ] as const) {
      signIn({ id });
      store.dispatch(setAuthenticated({ authenticated: true }));
      // The loader keeps its promise, so the feature reducers join in the first round only. The
      // restored filters must survive their arrival.
      await TestBed.inject(FeatureStoreLoader).load();
      expect(state()['legacyActivities']).toEqual(expected);
      store.dispatch(setAuthenticated({ authenticated: false }));
      // KEY belongs to user 7 in every round, so this also proves that the session of user 8 left
      // that record alone.
      expect(stored()['legacyActivities']).toEqual(filters);
    }
    expect(state()['general']).toEqual(general);
  });

  it('brings nothing back of a user whose account was deleted, perhaps in another tab', () => {
    signIn({ id: 7 });
    const { store } = start();
    store.dispatch(setTextSuccess({ i18nEntry: { key: 'core::ok', value: 'OK' } }));
    // Empties the storage behind the store's back, while the store still holds the text core::ok
    // in memory.
    localStorage.clear();
    store.dispatch(setAuthenticated({ authenticated: false }));
    store.dispatch(setTextSuccess({ i18nEntry: { key: 'core::back', value: 'Back' } }));
    // Neither the sign-out nor a text that arrives after it may write a record again.
    expect(localStorage).toHaveLength(0);

    // The silence ends with the next sign-in: the text core::no is saved under the key of user 8.
    signIn({ id: 8 });
    store.dispatch(setAuthenticated({ authenticated: true }));
    store.dispatch(setTextSuccess({ i18nEntry: { key: 'core::no', value: 'No' } }));
    expect(localStorage.getItem('__app_storage_8__')).toContain('core::no');
  });

  it('starts from nothing when the stored text is damaged', () => {
    // The JSON breaks off after the colon, so parsing it throws. The start has to survive that
    // without logging anything.
    localStorage.setItem('__app_storage_-1__', '{"i18n":');
    expect(start().state()['i18n']).toEqual({});
  });

  it.each([
    { before: 'en', now: 'en', isKept: true },
    { before: 'en', now: 'sv', isKept: false },
    { before: undefined, now: 'sv', isKept: false },
  ])('keeps no texts of another language: $before, $now', ({ before, now, isKept }) => {
    // In the last row nobody is signed in at the start, so the record lies under the key with -1
    // and its texts are dropped once user 7 arrives with sv.
    if (before) signIn({ id: 7, language: before });
    const general = { appversion: '1.0.0', config: 'demo' };
    const record = JSON.stringify({ general, i18n: { 'core::ok': 'OK' } });
    localStorage.setItem(before ? KEY : '__app_storage_-1__', record);
    const { store, state } = start();
    signIn({ id: 7, language: now });
    store.dispatch(setAuthenticated({ authenticated: true }));
    expect(state()['i18n']).toEqual(isKept ? { 'core::ok': 'OK' } : {});
  });

  it("empties the user's slices in the step that signs the user out, and keeps the others", () => {
    signIn({ id: 7 });
    const { store, state } = start();
    // Any slice will do: none has to ask for it.
    TestBed.inject(ReducerManager).addReducer('visits', (visits = 0, { type }) =>
      type === historyPush.type ? visits + 1 : visits,
    );
    // Taken after the extra reducer is added, so it contains visits with 0, the value expected
    // again after the sign-out.
    const atStart = state();
    store.dispatch(setAuthenticated({ authenticated: true }));
    store.dispatch(setTextSuccess({ i18nEntry: { key: 'core::ok', value: 'OK' } }));
    store.dispatch(historyPush({ path: '/v2/news', params: {} }));
    store.dispatch(tagsContainerToggle());
    expect(state()['visits']).toBe(1);
    expect(stored()['i18n']).toEqual({ 'core::ok': 'OK' });

    store.dispatch(setAuthenticated({ authenticated: false }));
    // One part differs from the start: mediaQueryMatches is empty while signed out, and the next
    // sign-in fills it with the earlier matches.
    expect(state()).toEqual({
      ...atStart,
      frontEndEnv: { ...atStart['frontEndEnv'], mediaQueryMatches: {} },
    });
    expect(stored()['i18n']).toEqual({});

    store.dispatch(setAuthenticated({ authenticated: true }));
    const { mediaQueryMatches } = atStart['frontEndEnv']!;
    expect(state()['frontEndEnv']).toMatchObject({ mediaQueryMatches });
  });

  it('asks for front end 2 until a server that is starting can tell', async () => {
    vi.useFakeTimers();
    const { store, state, http } = start();
    const expectQuestion = () => http.expectOne(({ params }) => params.get('role') === 'core.beta');
    store.dispatch(hasOptInRole());
    // Each of these answers means "not yet", 401 included; status 0 is how Angular reports that no
    // response came. A round takes ten seconds: after two the app asks whether the server is
    // alive, and by the end the question is open again, or expectOne fails.
    for (const status of [0, 500, 401, 401]) {
      expectQuestion().flush(null, { status, statusText: 'Not yet' });
      await vi.advanceTimersByTimeAsync(2_000);
      http.expectOne(({ url }) => url.endsWith('/alive')).flush('true');
      await vi.advanceTimersByTimeAsync(8_000);
    }
    expectQuestion().flush(true);
    await vi.advanceTimersByTimeAsync(0);
    expect(state()['frontEndEnv']?.['hasFrontEndV2']).toBe(true);
  });

  it('takes a refusal of the question for a no', async () => {
    const { store, state, http } = start();
    store.dispatch(hasOptInRole());
    const question = http.expectOne(({ params }) => params.get('role') === 'core.beta');
    // Unlike the 401 above, a 403 is final: the value becomes false and isn't left undefined.
    question.flush(null, { status: 403, statusText: 'Forbidden' });
    await promisesSettled();
    expect(state()['frontEndEnv']?.['hasFrontEndV2']).toBe(false);
  });

  it("doesn't take one user's front end for the next one's", async () => {
    const { store, state, http } = start();
    store.dispatch(hasOptInRole());
    const question = http.expectOne(({ params }) => params.get('role') === 'core.beta');
    store.dispatch(setAuthenticated({ authenticated: false }));
    // The sign-out may cancel the request or leave it open. Flushing a cancelled one throws, so
    // the late yes is sent only if it can still arrive, and it must not count then either.
    if (!question.cancelled) question.flush(true);
    await promisesSettled();
    expect(state()['frontEndEnv']?.['hasFrontEndV2']).toBeUndefined();
  });

  it('starts the effects of the features once, when the first screen needs them', async () => {
    const { store, http } = start();
    for (let screen = 0; screen < 2; screen++) await TestBed.inject(FeatureStoreLoader).load();
    store.dispatch(getProfile());
    // match takes any number of requests without failing, so the length is the real check: two
    // loads and one action give one request.
    expect(http.match(() => true)).toHaveLength(1);
  });

  it('knows an impersonation from the stored user', () => {
    const { store, state } = start();
    store.dispatch(impersonate());
    expect(state()['frontEndEnv']?.['impersonate']).toBe(false);
    // The user changes after the start, so the second action must read the stored user afresh to
    // turn false into true.
    signIn({ impersonate: true });
    store.dispatch(impersonate());
    expect(state()['frontEndEnv']?.['impersonate']).toBe(true);
  });
});
