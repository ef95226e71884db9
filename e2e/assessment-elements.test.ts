/*
 * Plays the questions and exercises of a course in its preview, with mouse, keys and finger. Most
 * tests open an item with previewItem, or one element of the final test with openElement, and
 * press the buttons of the page through press. Where a case needs special content or a lost
 * connection, a route changes or aborts the server's answers, and it is set before the step that
 * asks for them. Positions in pixels then show where things have come to rest.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openScreen, PHONE, previewItem, signIn, test, untilIdle } from './support.ts';

/** Opens an element of the final test by its overview. */
async function openElement(page: Page, name: string): Promise<void> {
  await previewItem(page, 3304);
  await expect(page.getByLabel('Keep the card')).toBeVisible({ timeout: 60_000 });
  await press(page, 'Your answers');
  await page.getByRole('button', { name }).click();
}

/** The buttons of the page itself. The bar of the course has some of the same name. */
const press = (page: Page, name: string) =>
  page.locator('#coursecontents').getByRole('button', { name, exact: true }).click();

test('an answer is never lost, whatever it is made of', async ({ page }) => {
  // Triples the time limit, because single waits in here may already take 60 seconds.
  test.slow();
  await previewItem(page, 3304);
  const question = page.getByRole('radiogroup', { name: 'What do you do first?' });
  await question.getByLabel('Keep the card').check({ timeout: 60_000 });
  await press(page, 'Next');
  await page.getByLabel('In the evening').check();
  await press(page, 'Next');
  const text = page.getByRole('textbox', { name: 'Write your answer' });
  await text.fill('12');

  // The first try fails, and the next one comes by itself.
  let isLost = false;
  // Aborts the first request that carries a text and lets later ones through, so "12" reaches the
  // server only if the app sends it again.
  await page.route('**/question/answer/text', (route) => {
    if (isLost) return route.continue();
    isLost = true;
    return route.abort();
  });
  await press(page, 'Next');

  // The next question has a field of the same name. The server keeps either a text or a drawing.
  await expect(text).toHaveValue('');
  // Had the test not waited for an empty field, this text could land in the one that still holds
  // "12".
  await text.fill('Please wait.');
  await page.getByText('Other ways to answer').click();
  await page.getByRole('button', { name: 'Draw', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Draw' }).click();
  const sheet = page.locator('canvas');
  // A click and a drag leave two separate strokes, so the drawing is more than an empty sheet.
  await sheet.click({ position: { x: 100, y: 100 } });
  await sheet.dragTo(sheet, {
    sourcePosition: { x: 200, y: 100 },
    targetPosition: { x: 300, y: 200 },
  });
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  const drawing = page.getByRole('img', { name: 'Your answer' });
  // The address of the picture is kept, to compare it once the question has been left and opened
  // again.
  const picture = await drawing.getAttribute('src');

  await press(page, 'Your answers');
  const overview = page.locator('vl-assessment-status');
  await expect(overview).toContainText('location_on');
  await overview.getByRole('button', { name: 'A card that is refused' }).click();
  await expect(page.getByLabel('Keep the card')).toBeChecked();
  await press(page, 'Your answers');
  // Choosing the question from the overview builds it anew, so the drawing has to come from what
  // was kept.
  await overview.getByRole('button', { name: 'A difficult customer' }).click();
  await expect(drawing).toHaveAttribute('src', picture!);
});

test('photos and tables are whole in questions, answers and comments on them', async ({ page }) => {
  const picture = (name: string, size: string) =>
    `<img src="/ng/gfx/photo.png" alt="${name}" ${size}>`;
  const photo = picture('A photo', 'width="1200" height="300"');
  // Nine cells of a long word that can't break at a space make the table wide. "Price" stands in
  // the last column, so seeing it whole means the far end can be reached.
  const table = `<table><tr>${'<td>Wednesday_morning</td>'.repeat(9)}<th>Price</th></tr></table>`;
  const text = `<p>${picture('A symbol', 'height="24"')}</p><p>${photo}</p>${table}`;
  // The route answers the .png address with an SVG, which the browser accepts because the content
  // type decides. Its 1200 by 300 pixels give the picture a known shape.
  const body = '<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="300" />';
  await page.route('**/photo.png', (route) =>
    route.fulfill({ contentType: 'image/svg+xml', body }),
  );
  // Both the question and the answer to it pass here. They keep their other fields but get the
  // prepared text, and a photo as the title of each choice. An answer without choices stays
  // without them, as undefined is left out of JSON.
  await page.route(/question\/(33021|answer\/boolean)\b/, async (route) => {
    const response = await route.fetch();
    const json = (await response.json()) as { choices?: object[] };
    const choices = json.choices?.map((choice) => ({ ...choice, title: photo }));
    await route.fulfill({ response, json: { ...json, text, choices } });
  });
  const isWhole = async (part: Locator) => {
    await part.scrollIntoViewIfNeeded();
    // The ratio stays just below 1, so that a fraction of a pixel lost in rounding doesn't fail
    // the test.
    await expect(part).toBeInViewport({ ratio: 0.99 });
  };
  const isTextWhole = async (place: Locator) => {
    await expect(place.getByAltText('A symbol')).toHaveJSProperty('offsetHeight', 24);
    // The choices carry photos of the same name, so the first one is that of the text.
    await isWhole(place.getByAltText('A photo').first());
    await isWhole(place.getByText('Price'));
  };

  await previewItem(page, 3302);
  const answer = page.getByRole('radio').last();
  await answer.check({ timeout: 60_000 });
  await isTextWhole(page.locator('#coursecontents'));
  const lastPhoto = page.getByAltText('A photo').last();
  await isWhole(lastPhoto);
  const { width, height } = (await lastPhoto.boundingBox())!;
  // The photo may shrink but not be squeezed: 1200 / 300 is 4, and with one decimal the result may
  // be off by less than 0.05. A photo 320 pixels wide has to be 80 high.
  expect(width / height).toBeCloseTo(4, 1);
  await press(page, 'Check answer');
  await isTextWhole(page.getByRole('dialog'));
});

test.describe('on a laptop', () => {
  test.use({ viewport: { width: 1366, height: 625 } });

  test('a page that is drawn for letters of 18 pixels has room for all of them', async ({
    page,
  }) => {
    const word = '<p style="margin: 0; font-size: 20px">Continue</p>';
    // What the layers have in common. Each adds its own place and size, and y keeps them apart:
    // the first ends at 10 + 52 = 62, and the next begins at 80.
    const box = { rotation: 0, z: 1, x: 20 };
    const layers = [
      { ...box, id: 1, type: 116, y: 10, width: 110, height: 52 },
      { ...box, id: 2, type: 106, y: 80, width: 480, height: 150 },
      { ...box, id: 3, type: 1, y: 250, width: 76, height: 30, htmltext: word },
    ];
    // Each layer needs an event that names it by layerid. With time 0 they are all due from the
    // start.
    const events = layers.map(({ id }) => ({ layerid: id, type: 1, time: 0, effect: 1 }));
    await page.route('**/assessment/item/3304/*', async (route) => {
      const response = await route.fetch();
      // Layers and events come last in the object and so replace the server's own, while the rest
      // of the item stays as it was.
      await route.fulfill({ response, json: { ...(await response.json()), layers, events } });
    });
    await previewItem(page, 3304);
    // The search below looks once and doesn't wait, so the page has to be drawn before it.
    await expect(page.getByLabel('Keep the card')).toBeVisible({ timeout: 60_000 });
    // A part is cut when its content is larger than its box in either direction. Collecting the
    // texts instead of a count lets a failure name the parts concerned.
    const cut = await page
      .locator('[id^=vl-element]')
      .evaluateAll((parts) =>
        parts
          .filter(
            (part) => part.scrollWidth > part.clientWidth || part.scrollHeight > part.clientHeight,
          )
          .map(({ textContent }) => textContent),
      );
    expect(cut).toEqual([]);
  });
});

test('layers of a page stand for the choices of a question', async ({ page }) => {
  await previewItem(page, 3302);
  await page.getByLabel('36').check({ timeout: 60_000 });
  // What has been answered so far gets lost at first.
  await page.route('**/question/result/answers/**', (route) => route.abort(), { times: 1 });
  await press(page, 'Check answer');
  await page.getByRole('dialog').getByRole('button').click();
  // The route aborts a single request, so this second try reaches the server.
  await page.getByRole('button', { name: 'Try again' }).click();

  // Screen readers hear what is asked.
  await expect(page.locator('#coursecontents')).toMatchAriaSnapshot(`
    - group "What stands on every receipt? Tap the cards.":
      - checkbox "The date"
      - checkbox "The weather"
      - checkbox "The price"
      - checkbox "The tax"
  `);
  const card = (name: string) => page.getByRole('checkbox', { name });
  await card('The date').click();
  await card('The weather').click();
  // Click, Enter and Space each have to toggle a card. The weather is clicked twice and ends up
  // unchecked, which leaves the three right ones.
  await card('The price').press('Enter');
  await card('The tax').press('Space');
  await card('The weather').click();
  await expect(card('The weather')).not.toBeChecked();
  await press(page, 'Check answer');
  await expect(page.getByRole('dialog')).toContainText('Well done!');
});

test('an exercise on the page itself can be tried again when it could not be read', async ({
  page,
}) => {
  test.slow();
  // Only the first reading of the exercise fails. The route has to be there before the element
  // opens.
  await page.route('**/assessment/dragndrop/*', (route) => route.abort(), { times: 1 });
  await openElement(page, 'In its place');
  await page.getByRole('button', { name: 'Try again' }).click();

  const note = page.locator('#layer_411');
  // The cursor tells when the note can be moved. A drag before that would have nothing to take
  // hold of.
  await expect(note).toHaveCSS('cursor', 'pointer');
  await note.dragTo(page.locator('#layer_401'));
  // In the middle of its target
  await expect(note).toHaveCSS('top', '302px');
});

test('pictures are marked and things put in their places by keys alone', async ({ page }) => {
  test.slow();
  await openElement(page, 'What stays closed');
  const { keyboard } = page;
  // The exact name keeps the group apart from others that merely contain it.
  const start = (name: string) => page.getByRole('group', { name, exact: true });
  await expect(start('What stays closed')).toBeFocused();
  await keyboard.press('Tab');
  for (let step = 0; step < 11; step++) await keyboard.press('ArrowDown');
  await keyboard.press('Enter');
  await expect(page.locator('#hotspotPin_0')).toHaveCSS('top', '352px');

  // The helper press would click with the mouse, so the key goes to the button itself.
  await page.locator('#coursecontents').getByRole('button', { name: 'Next' }).press('Enter');
  await expect(start('In its place')).toBeFocused();
  const note = page.getByRole('button', { name: 'A hundred' });
  // Both conditions must hold for one element: the button named "A hundred" has to be the layer
  // with this id.
  const place = note.and(page.locator('#layer_411'));
  // Where the note stands after each Enter: it goes through 24, 356 and 688 and returns to 24,
  // where one more press leaves it. The last press moves it to 356, so that "Start over" has
  // something to undo.
  for (const left of ['24px', '356px', '688px', '24px', '24px', '356px']) {
    await note.press('Enter');
    await expect(place).toHaveCSS('left', left);
  }
  // The page's time goes on.
  await press(page, 'Start over');
  await expect(place).toHaveCSS('left', '24px');
  await expect(page.locator('vl-playback-timestamp')).toHaveText(/00:10.*00:10/);
});

test.describe('on an upright phone', () => {
  test.use(PHONE);

  test('a test can be read, and a question fades as long as it has more answers', async ({
    page,
  }) => {
    await signIn(page, 'manager');
    await openScreen(page, 'sequencer/component/preview/1009/10092/1');
    const contents = page.locator('#coursecontents');
    for (const question of [1, 2, 3]) {
      // Waiting for the number of the question keeps the next press from hitting the button of the
      // page before.
      await expect(contents).toContainText(`Question ${question} of 6`, { timeout: 60_000 });
      await press(page, 'Next');
    }
    const lastAnswer = page.getByText('Do you wear insoles?');
    const question = page.locator('.authoringLayerInnerWrapper').filter({ has: lastAnswer });
    // The gradient fades the question while answers are still out of sight. At the end of the
    // list, the mask has to be gone.
    await expect(question).toHaveCSS('mask-image', /gradient/);
    for (const part of [lastAnswer, contents.getByRole('button', { name: 'Next' })]) {
      // Works out how large the letters are on the glass. The rectangle includes any scaling by a
      // transform and offsetHeight doesn't, so their ratio is the scale: letters of 20 pixels in a
      // part 40 high, shown 24 high, come to 20 * 24 / 40 = 12.
      const size = await part.evaluate(
        (element) =>
          (parseFloat(getComputedStyle(element).fontSize) *
            element.getBoundingClientRect().height) /
          (element as HTMLElement).offsetHeight,
      );
      expect(size).toBeGreaterThan(10);
    }
    // The arrow leads on, and doesn't mark the answer below it.
    await contents.locator('.goes-on > button').click();
    await expect(page.getByText('Where do you run?')).not.toBeInViewport();
    await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
    await lastAnswer.scrollIntoViewIfNeeded();
    await expect(question).toHaveCSS('mask-image', 'none');
  });
});

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true, isMobile: true, viewport: { width: 1280, height: 800 } });

  test('things are dragged down into their place', async ({ page, browserName }) => {
    // The finger is moved through the DevTools protocol, which only Chromium offers here.
    test.skip(browserName !== 'chromium', 'No other browser lets a test move a finger.');
    test.slow();
    await openElement(page, 'In its place');
    const note = page.locator('#layer_411');
    await expect(note).toHaveCSS('cursor', 'pointer');
    await expect(note).toHaveCSS('opacity', '1');
    // Both boxes are measured before the finger touches anything, because the note's own box
    // changes as it moves.
    const [from, to] = await Promise.all(
      [note, page.locator('#layer_401')].map(async (layer) => (await layer.boundingBox())!),
    );
    const finger = await page.context().newCDPSession(page);
    // The finger stays on the middle of the note from left to right and moves only up or down.
    // Without y the list of touches is empty, which is how the protocol says that the finger has
    // been lifted.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: y === undefined ? [] : [{ x: from!.x + from!.width / 2, y }],
      });
    const start = from!.y + from!.height / 2;
    const way = to!.y + to!.height / 2 - start;
    await touch('touchStart', start);
    // Ten small steps make a movement of it rather than a jump. From 100 with a way of 200, they
    // go to 120, 140 and so on up to 300.
    for (let step = 1; step <= 10; step++) await touch('touchMove', start + (way * step) / 10);
    await touch('touchEnd');
    await expect(note).toHaveCSS('top', '302px');
  });
});

test('a test whose time runs out without a network is handed in when it is back', async ({
  context,
  page,
}) => {
  test.slow();
  // The clock has to be replaced before the page starts its timers, or fastForward would not reach
  // them.
  await page.clock.install();
  await page.route('**/assessment/start/**', async (route) => {
    const response = await route.fetch();
    const run = (await response.json()) as object;
    // The run gets 300 seconds, whatever the server has given it.
    await route.fulfill({ response, json: { ...run, timeLeft: 300 } });
  });
  await previewItem(page, 3304);
  await page.getByLabel('Ask for another way').check({ timeout: 60_000 });
  // Until then, the texts of later messages are on their way.
  await untilIdle(page);
  await context.setOffline(true);
  // 300,000 milliseconds are exactly the 300 seconds of the run. The network is already gone, so
  // handing in can't succeed yet.
  await page.clock.fastForward(300_000);
  const message = page.getByRole('dialog', { name: 'Time is up' });
  await expect(message).toContainText('will be handed in');
  await message.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('button', { name: 'Leave the course' })).toBeVisible();
  await context.setOffline(false);
  // Nothing is clicked after the network returns: the result has to appear by itself.
  await expect(page.locator('#coursecontents')).toContainText('1 / 6');
});
