/*
 * Writes, edits and deletes in discussions, with a look at what happens to drafts. The tests
 * prepare threads and replies by direct requests and then work in the page, where postWith finds a
 * post by its text and writeIn fills the editor. Some let a colleague read along in a session of
 * their own, others hold back uploads, reloads or the network. A draft has to outlive all of this
 * until it is sent.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openScreen, signIn, test, untilNoticesAreThere } from './support.ts';

/**
 * The locator searches anew at each use, so it no longer finds a post once its text has changed or
 * gone.
 */
const postWith = (page: Page, text: string): Locator =>
  page.getByRole('article').filter({ hasText: text });

/**
 * The text lives in the body of a frame, where the usual search of the page doesn't reach. Filling
 * replaces whatever was there.
 */
async function writeIn(place: Locator, text: string): Promise<void> {
  // The editor takes what it was opened with, once it has loaded.
  await expect(place.getByRole('button', { name: 'Bold' })).toBeVisible();
  const body = place.locator('iframe').contentFrame().locator('body');
  await body.click();
  await body.fill(text);
}

/**
 * Each script would set hacked to a number of its own, so the value tells which one ran. The other
 * parts would call the logout address just by being shown. The double backslash leaves a single
 * one in the markup.
 */
const HOSTILE = `<p>Free shoes</p><img src="x" onerror="hacked = 1">
  <svg onload="hacked = 2"><script>hacked = 3</script></svg>
  <a href="javascript:hacked = 4">Free order</a>
  <iframe srcdoc="<script>top.hacked = 5</script>"></iframe>
  <img src="/webservices/core/user/logout">
  <p style="background: u\\72l('/webservices/core/user/logout')">Free laces</p>
  <p style="background: url('/webservices/core/user/logout') var(--none,)">Free soles</p>`;

test('people talk in a thread while one of them is still writing', async ({ page, request }) => {
  const colleague = { form: { username: 'classic', password: 'velmora' } };
  // The request fixture keeps its own cookies, apart from those of the page. The colleague and the
  // learner are thus signed in side by side.
  await request.post('/webservices/core/user/login', colleague);
  const thread = '/webservices/community/v2/thread/7101';
  const { post } = await (await request.get(thread)).json();
  await request.post(`${thread}/reply/message/${post.id}`, { form: { text: HOSTILE } });

  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, 'learner');
  await openScreen(page, 'v2/community/thread/7101');
  // This link carries the fourth script, which could only run on a click.
  await page.getByText('Free order').click();

  const deep = postWith(page, 'Twice as long, but you only do it once.');
  await deep.getByRole('button', { name: 'Comment' }).click();
  await writeIn(deep, 'Once is enough.');

  const own = postWith(page, 'Always stickers.');
  await own.getByRole('button', { name: 'Options' }).click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await expect(own).toBeHidden();

  await postWith(page, 'Where did you get them?').getByRole('button', { name: 'Options' }).click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  // While a post is edited its text is inside the frame, where a search by text can't find it. The
  // other editor is still open further up, so the last post with a frame is meant.
  const edited = page
    .getByRole('article')
    .filter({ has: page.locator('iframe') })
    .last();
  await writeIn(edited, 'Who drew them?');
  await edited.getByRole('button', { name: 'Send' }).click();
  await expect(postWith(page, 'Who drew them?')).toBeVisible();

  const like = postWith(page, 'into the handbook').getByRole('button', { name: 'Like' });
  await like.click();
  await expect(like).toContainText('(2)');

  // The comment was begun before the other posts were deleted, edited and liked. It is sent only
  // now, to show that none of this has cost the draft.
  await deep.getByRole('button', { name: 'Send' }).click();
  await expect(postWith(page, 'Once is enough.')).toBeVisible();
  await expect(deep.locator('iframe')).toBeHidden();

  const seenByColleague = await (await request.get(thread)).text();
  expect(seenByColleague).toContain('Once is enough.');
  expect(seenByColleague).toContain('Who drew them?');
  expect(seenByColleague).not.toMatch(/Always stickers|Where did you get them/);
  // Asks whether the name exists at all, so any of the numbers would show.
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false);
});

test('somebody begins a thread with a picture', async ({ page }) => {
  await signIn(page, 'learner');
  // Eight threads fill the channel, so that the new one at the end is out of sight unless the page
  // scrolls to it.
  for (let number = 1; number < 9; number++) {
    const form = { title: `Idea ${number}`, message: '<p>Think of it.</p>' };
    await page.request.post('/webservices/community/forum/72/createthread', { form });
  }
  await openScreen(page, 'v2/community/channel/72');
  await page.getByRole('button', { name: 'Start a discussion' }).click();
  const form = page.locator('vl-community-create-thread');
  await form.getByLabel('Title').fill('Worn after a week');
  await writeIn(form, 'Is this normal?');

  let send = (): void => undefined;
  const slow = new Promise<void>((resolve) => (send = resolve));
  // The upload waits until send is called, which gives time to see that nothing can be published
  // without its picture.
  await page.route('**/community/upload', (route) => slow.then(() => route.continue()));
  const chosen = page.waitForEvent('filechooser');
  await form.getByRole('button', { name: 'Insert image inline' }).click();
  const buffer = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"/>');
  await (await chosen).setFiles({ name: 'sole.svg', mimeType: 'image/svg+xml', buffer });
  await expect(form.getByRole('button', { name: 'Publish' })).toBeDisabled();
  send();
  await expect(form.locator('iframe').contentFrame().locator('img')).toBeVisible();
  await form.getByRole('button', { name: 'Publish' }).click();

  const thread = page.getByRole('button', { name: 'Worn after a week' });
  await expect(thread, 'stands last in the list').toBeInViewport();
  await expect(thread).toBeFocused();
  await thread.click();
  await expect(page.getByText('Is this normal?')).toBeVisible();
  const picture = page.locator('vl-community-thread img[src*="/vfs/"]');
  // A picture that fails to load has a width of 0. The 60 of the uploaded file proves that this
  // very picture has arrived.
  await expect.poll(() => picture.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBe(60);
});

test('a new comment at the end of a long discussion is in sight, whatever becomes of the reload', async ({
  page,
}) => {
  await signIn(page, 'learner');
  const address = '/webservices/community/v2/thread/7101';
  const { post } = await (await page.request.get(address)).json();
  // 29 replies push the end of the discussion far below the 600 pixels of the screen.
  for (let number = 1; number < 30; number++) {
    const form = { text: `<p>Measure ${number} times.</p>` };
    await page.request.post(`${address}/reply/message/${post.id}`, { form });
  }
  await page.setViewportSize({ width: 390, height: 600 });
  await openScreen(page, 'v2/community/thread/7101');
  const thread = page.locator('vl-community-thread');
  await thread.getByRole('button', { name: 'Comment' }).first().click();
  await writeIn(thread, 'Count to three.');
  // The pattern ends with the number of the thread, so only reading it fails. The comment goes to
  // a longer address and still reaches the server.
  await page.route('**/v2/thread/7101', (route) => route.abort());
  await page.getByRole('button', { name: 'Send' }).click();
  const comment = postWith(page, 'Count to three.');
  await expect(comment).toBeInViewport({ ratio: 0.9 });
  await expect(thread.getByRole('button', { name: 'Try again' })).toBeVisible();

  await page.unroute('**/v2/thread/7101');
  await thread.getByRole('button', { name: 'Try again' }).click();
  // The options are tried after the successful reload, when the comment has to be one that its
  // writer may edit.
  await comment.getByRole('button', { name: 'Options' }).click();
  await expect(page.getByRole('menuitem', { name: 'Edit' })).toBeVisible();
});

test('what somebody has typed in a learning space is there when they come back', async ({
  page,
}) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/learningspace/8001/-1');
  await page.getByRole('tab', { name: 'Community' }).click();
  const discussion = page.getByRole('button', { name: 'Why green?' });
  await discussion.click();
  const thread = page.locator('vl-community-thread');
  await thread.getByRole('button', { name: 'Comment' }).first().click();
  await writeIn(thread, 'It was the only paint.');
  // The thread is closed with the comment unsent, and a second draft is begun beside it. Both have
  // to survive the change of tabs.
  await thread.locator('vl-close-button').getByRole('button').click();
  await page.getByRole('button', { name: 'Start a discussion' }).click();
  await page.getByLabel('Title').fill('Why not blue?');
  await page.getByRole('tab', { name: 'Files' }).click();
  await page.getByRole('tab', { name: 'Community' }).click();
  await expect(page.getByLabel('Title')).toHaveValue('Why not blue?');
  await discussion.click();
  await expect(thread.locator('iframe').contentFrame().locator('body')).toHaveText(
    'It was the only paint.',
  );
  // dispatchEvent returns false when a listener has prevented the event, which is how a page asks
  // before it closes. The event must be cancelable, or the result would be true in any case.
  const closing = "dispatchEvent(new Event('beforeunload', { cancelable: true }))";
  expect(await page.evaluate(closing), 'closes without a question').toBe(false);
});

test('a text that waits for the network stays, and is not sent once it is taken back', async ({
  page,
  context,
}) => {
  const sent: string[] = [];
  // Records what is sent as a reply from the start, so that a text sent by mistake would be
  // counted too.
  page.on('request', (request) => {
    if (request.url().includes('/reply/message/')) sent.push(request.postData()!);
  });
  await signIn(page, 'learner');
  await openScreen(page, 'v2/community');
  await page.getByText(/children who won/).click();
  await page.getByRole('button', { name: 'Comment' }).first().click();
  await writeIn(page.locator('vl-community-thread'), 'Let them stand on paper.');
  await untilNoticesAreThere(page);
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('The app goes on as soon as it does.')).toBeVisible();

  await page.goBack();
  await expect(page).toHaveURL(/community$/);
  await page.goForward();
  const text = page.locator('iframe').contentFrame().locator('body');
  await expect(text).toHaveText('Let them stand on paper.');
  // The sending is taken back while the network is still away. Once it returned, the waiting text
  // would go out.
  await page.getByRole('button', { name: 'Cancel' }).click();
  await context.setOffline(false);
  await text.click();
  // The click may put the cursor anywhere in the text, and this moves it to the end.
  await page.keyboard.press('Control+End');
  await page.keyboard.type(' Or sit.');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(postWith(page, 'on paper. Or sit.')).toBeVisible();
  // One request in all: the text that was taken back never left, and the longer one went once.
  expect(sent).toHaveLength(1);
});
