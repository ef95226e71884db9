/*
 * Plays a course in a real browser as its learner would, from the list of activities to the
 * diploma, and checks that what was done there still counts after an interruption. The tests sign
 * in first, then reach the course through launch or by its address, and work on it through the
 * helpers that courseOn binds to one page. Where a test needs a course half done, it brings the
 * server there by requests, which share the session of the page. The ids in addresses and
 * selectors have to fit the demonstration data.
 */
import type { Page } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

const TILL = 'The till, step by step';

/** The app tells phones and tablets by what their browsers call themselves. */
const mobile = (device: string) =>
  `Mozilla/5.0 (${device}; CPU OS 17_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.0 Mobile/15E148 Safari/604.1`;

/**
 * Looks through the whole page and wants the full name: without exact, 'Next' would also match any
 * button whose name merely contains it, and a click on two matches fails.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** From the activities to the question where to go on. */
async function launch(page: Page, username: string): Promise<void> {
  // The username decides the way in: 'learner' follows a link of the activities to a page of its
  // own, and anybody else presses a button inside a heading of their courses.
  await openScreen(page, username === 'learner' ? 'v2/activities' : 'mycourses');
  if (username === 'learner') {
    await page.getByRole('link', { name: TILL }).first().click();
    // The list has buttons of the same name.
    await page.waitForURL('**/readmore/**');
  } else {
    // It stands in two groups.
    await page.getByRole('heading', { name: TILL }).first().getByRole('button').click();
  }
  // The pattern is open at its end, so it matches the button of a course not yet begun as well as
  // that of one to be continued. The first test needs both, as it launches the course twice.
  await page
    .getByRole('button', { name: /^(start|continue|go on)/i })
    .first()
    .click();
  // This ends with the choice of language. Whoever has been in the course before is then asked
  // where to go on, and the caller has to answer that.
  await page.getByRole('dialog').getByText('English').click();
}

/**
 * Locators are looked up anew at each use, so this can be called before the course is open, and
 * its result stays good when the course is left and launched again. Keep control and press apart:
 * the first presses in the playback bar, the second in the contents, and both are asked for a
 * 'Next'.
 */
function courseOn(page: Page) {
  const contents = page.locator('#coursecontents');
  const controls = page.locator('vl-playback-controller');
  const control = (name: string) => controls.getByRole('button', { name, exact: true }).click();
  return {
    contents,
    control,
    // A title may stand more than once in the contents, and without first() the check would fail
    // on a second match.
    shows: (title: string) => expect(contents.getByText(title).first()).toBeVisible(),
    /** A button of the page itself. */
    press: (name: string) => contents.getByRole('button', { name, exact: true }).click(),
    // The menu has to be open before its items can be clicked. hasText also matches a part of a
    // text, so a title that is contained in another item's title would find two items and fail.
    choose: async (title: string) => {
      await control('Menu');
      await controls.locator('.vl-course-navigation-menu-item', { hasText: title }).click();
    },
    // The button that closes the course is in the menu, too, so the menu comes first here as well.
    close: async () => {
      await control('Menu');
      await controls.getByRole('button', { name: 'Close course' }).click();
    },
  };
}

// One long walk: each step starts on the page where the last one ended, so a step that is taken
// out or moved breaks those after it.
test(
  'a course leads from the activities through every kind of item to its diploma',
  { tag: '@empty' },
  async ({ page }) => {
    // Four minutes for this test alone, in place of the usual limit.
    test.setTimeout(240_000);
    await signIn(page, 'learner');
    const course = courseOn(page);
    const { contents } = course;
    // Old contents run in a frame, and packages in a frame of their launcher.
    const old = page.frameLocator('iframe');
    // Two frames deep, for the packages. Items that need no launcher are reached through old
    // alone, such as the one with 'Very useful' further down.
    const lesson = old.frameLocator('iframe');

    await launch(page, 'learner');
    await course.shows('Welcome to the till');
    await course.control('Next');
    await course.shows('A sale from start to end');
    await course.control('Previous');
    await course.shows('Welcome to the till');
    await course.choose('What is where');
    await course.shows('What is where');

    await course.control('Next');
    await lesson.getByRole('button', { name: 'Next' }).click();
    await expect(lesson.getByText('Three steps')).toBeVisible();
    // Leaves in the middle of a package. After the second launch, 'Go on' has to show 'Three
    // steps' again, so the place within the package must have been kept, and not just the item.
    await page.goBack();
    await launch(page, 'learner');
    await press(page, 'Go on');
    await expect(lesson.getByText('Three steps')).toBeVisible();
    await lesson.getByRole('button', { name: 'Next' }).click();
    await lesson.getByLabel('Pay back to the card.').check();
    // The apostrophe is the curved one, as in the label; a straight one would not match.
    await lesson.getByLabel('The member’s number').check();
    await lesson.getByRole('button', { name: 'Finish' }).click();

    await expect(lesson.getByText('A voucher is money')).toBeVisible();
    await lesson.getByRole('button', { name: 'Next' }).click();
    await lesson.getByLabel('The customer, in any way').check();
    await lesson.getByRole('button', { name: 'Finish' }).click();
    await old.getByLabel('Very useful').check();
    await old.getByRole('button', { name: 'Finish' }).click();

    // Another dialog may show while the answers are handed in.
    const closeFeedback = () =>
      page.getByRole('dialog', { name: 'Well done!' }).getByRole('button').click();
    await contents.getByLabel('36').check();
    await course.press('Check answer');
    await closeFeedback();
    for (const card of ['The date', 'The price', 'The tax']) {
      await page.getByRole('checkbox', { name: card }).click();
    }
    await course.press('Check answer');
    await closeFeedback();
    await page.getByRole('textbox', { name: 'Write your answer' }).fill('float');
    await course.press('Check answer');
    await closeFeedback();
    // Passing is announced before 'Go on' is pressed, so the three answers above have to be scored
    // by then.
    await expect(contents).toContainText('You have passed!');
    await course.press('Go on');

    await old.getByLabel('17').check();
    await old.getByRole('button', { name: 'Next' }).click();
    await old.getByLabel('40').check();
    await old.getByRole('button', { name: 'Finish' }).click();

    // From here on answers are left with 'Next' and not checked one by one, so no feedback has to
    // be closed. Six of them follow: one choice, several choices, a number, a free text, a spot in
    // a picture and a drag. The score of 6 / 6 below needs them all.
    await contents.getByLabel('Ask for another way').check();
    await course.press('Next');
    await contents.getByLabel('In the morning').check();
    await contents.getByLabel('In the evening').check();
    await course.press('Next');
    await page.getByRole('textbox', { name: 'Write your answer' }).fill('50');
    await course.press('Next');
    await expect(contents).toContainText('gets loud');
    await page.getByRole('textbox', { name: 'Write your answer' }).fill('I am sorry.');
    await course.press('Next');
    await contents.locator('#layer_303').click();
    await course.press('Next');
    await contents.locator('#layer_411').hover();
    // Each pair is a thing and the place it belongs to: #layer_411 is dropped on #layer_401, and
    // so on.
    for (const [thing, place] of [
      [411, 401],
      [412, 402],
      [413, 403],
    ]) {
      await contents.locator(`#layer_${thing}`).dragTo(contents.locator(`#layer_${place}`));
    }
    await course.press('Next');
    await expect(contents).toContainText('Look through your answers');
    await course.press('Hand in');
    // Handing in has to be confirmed; the score is shown after that.
    await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();

    await expect(contents).toContainText('6 / 6');
    await expect(contents).toContainText('You have passed!');
    await course.press('Go on');
    // The diploma may be shown in a frame or drawn on a canvas, and either will do.
    await expect(page.locator('iframe#diplomacontents, #diplomacontents canvas')).toBeVisible();
    await course.close();
    // Looked for after the course is closed, so the result must have got out of the course and
    // into the page behind it.
    await expect(page.getByText('Passed')).toBeVisible();
  },
);

// What is left in device after screen and username are taken out, viewport and userAgent, goes to
// test.use as it is. Any further key in these entries would be taken for a Playwright option.
for (const { screen, username, ...device } of [
  {
    screen: 'phone',
    username: 'classic',
    viewport: { width: 390, height: 844 },
    userAgent: mobile('iPhone'),
  },
  {
    screen: 'tablet',
    username: 'learner',
    viewport: { width: 820, height: 1180 },
    userAgent: mobile('iPad'),
  },
]) {
  // The group has no title and is there to confine test.use: each device then applies to its own
  // test and not to the rest.
  test.describe(() => {
    test.use(device);
    test(`on a ${screen}, old contents run in their launcher, and the course goes on`, async ({
      page,
    }) => {
      // Triples the time limit.
      test.slow();
      await signIn(page, username);
      const course = courseOn(page);
      await launch(page, username);
      // Only this person has been here before.
      if (username === 'classic') await press(page, 'Start from the beginning');
      await course.shows('Welcome to the till');
      await course.choose('Your opinion');
      // On these devices the survey is a frame deeper than in the test above, where the outer
      // frame already holds it.
      const survey = page.frameLocator('iframe').frameLocator('iframe');
      await survey.getByLabel('Very useful').check();
      await survey.getByRole('button', { name: 'Finish' }).click();
      // Nothing is pressed after 'Finish': the course has to move on to the next item by itself.
      await course.shows('How much do you give back?');
      await course.close();
      await expect(page.getByRole('heading', { name: TILL }).first()).toBeVisible();
    });
  });
}

// The hard moment is between the request that hands in the test and its answer. The first window
// is closed exactly there, and a second one has to find the result.
test('a test counts, also when its learner closes the window while it is handed in', async ({
  context,
  page,
}) => {
  await signIn(page, 'learner');
  // The id of this access goes into the tracking request and into the address of both windows,
  // which makes them work on the same attempt.
  const access = (await (
    await page.request.get('/webservices/sequencer/componentaccess/1003/0/x')
  ).json()) as { id: number };
  // Makes item 3302 the current one, so that 'Go on' leads straight to the test and the items
  // before it need not be played.
  await page.request.post('/webservices/sequencer/tracking/common/currentitem', {
    form: { itemid: 3302, componentaccessid: access.id },
  });
  const resume = async (tab: Page) => {
    await openScreen(tab, `sequencer/component/1003/${access.id}/x`);
    await tab.getByRole('dialog').getByText('English').click();
    await press(tab, 'Go on');
  };
  await resume(page);
  // The server scores it, and the answer takes too long.
  const isHandedIn = new Promise<void>((resolve) =>
    page.route('**/assessment/result/**', () => resolve()),
  );
  const { contents, press: pressOnPage } = courseOn(page);
  // No answer is chosen, so the test is bound to fail. Questions 1 and 2 each show a dialog to
  // close; after question 3 the request hangs, and waiting for a dialog there would block the
  // test.
  for (const question of [1, 2, 3]) {
    await expect(contents).toContainText(`Question ${question} of 3`);
    await pressOnPage('Check answer');
    if (question < 3) await page.getByRole('dialog').getByRole('button').click();
  }
  // The route handler resolves this promise but neither continues nor answers the request, which
  // is therefore still open when the window closes.
  await isHandedIn;
  await page.close();

  // A new page of the same context shares its cookies, so the learner is still signed in.
  const later = await context.newPage();
  await resume(later);
  await expect(courseOn(later).contents).toContainText('You have not passed');
});

const tracking = '/webservices/sequencer/tracking';

// Both interruptions are called with the page and the access id; the first has no use for the id.
for (const { when, interrupt } of [
  {
    when: 'the browser has put its page away for a moment',
    // Sends the events a browser fires when it puts a page into its back/forward cache and takes
    // it out again. persisted is what tells this from a page that is really left.
    interrupt: async (page: Page) => {
      for (const event of ['pagehide', 'pageshow']) {
        await page.evaluate(
          `dispatchEvent(new PageTransitionEvent('${event}', { persisted: true }))`,
        );
      }
    },
  },
  {
    when: 'its learner has looked at a page on another device',
    // Makes another item current, then opens and ends a tracking session on it. The requests go
    // past the open page, which isn't told that the server now has a different current item.
    interrupt: async (page: Page, componentaccessid: number) => {
      const form = { itemid: 3101, componentaccessid };
      for (const step of ['common/currentitem', 'api_1484_11/initialize', 'api_1484_11/terminate'])
        await page.request.post(`${tracking}/${step}`, { form });
    },
  },
]) {
  test(`a passed test leads to the diploma, also when ${when}`, async ({ page }) => {
    test.slow();
    await signIn(page, 'learner');
    // The path is the message of the check, so a failure names the request that was refused.
    const post = async (path: string, form?: Record<string, string | number>) =>
      expect((await page.request.post(path, { form })).ok(), path).toBe(true);
    const activities = (await (
      await page.request.get('/webservices/activities/user/listall')
    ).json()) as { title: string; instanceid: number }[];
    // The instance id serves as the access id in all that follows.
    const access = activities.find(({ title }) => title === TILL)!.instanceid;
    // Only the test is missing, and most of it is answered.
    await post(`/demonstration/advance/${access}/90`);
    const { resultid } = (await (
      await page.request.get(`/webservices/assessment/start/${access}/3304`)
    ).json()) as { resultid: number };
    // These answers are stored under the result that was just started. The browser adds none
    // below, so they alone have to be enough to pass. Several choices go into one string, divided
    // by commas.
    for (const [elementid, kind, answer] of [
      [33041, 'question/answer/boolean', { answers: '330411' }],
      [33042, 'question/answer/boolean', { answers: '330421,330423' }],
      [33043, 'question/answer/text', { answer: '50' }],
      [33044, 'comment/answer', { answer: 'I am sorry.' }],
    ] as const) {
      await post(`/webservices/assessment/${kind}`, { resultid, elementid, ...answer });
    }

    await openScreen(page, `sequencer/component/1003/${access}/x`);
    await page.getByRole('dialog').getByText('English').click();
    await press(page, 'Go on');
    const course = courseOn(page);
    await course.press('Next');
    // Less than this, and nobody would have got to anything else.
    await page.waitForTimeout(2000);
    await interrupt(page, access);
    await course.press('Next');
    await course.press('Hand in');
    await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
    await expect(course.contents).toContainText('You have passed!');
    // Exactly one item may count as passed, and it has to be the test: the interruption must
    // neither lose the result nor book it on another item, such as the 3101 that was made current
    // meanwhile.
    const items = (await (await page.request.get(`${tracking}/common/cmis/${access}`)).json()) as {
      itemid: number;
      successstatus: string;
    }[];
    const passed = items.filter(({ successstatus }) => successstatus === 'passed');
    expect(passed.map(({ itemid }) => itemid)).toEqual([3304]);
    await course.press('Go on');
    await expect(page.locator('iframe#diplomacontents, #diplomacontents canvas')).toBeVisible();
  });
}
