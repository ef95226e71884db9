import { expect, signIn, test } from './support.ts';

test('nothing that was uploaded runs as a page of the platform', async ({ page }) => {
  await signIn(page, 'learner');
  const upload = (name: string, mimeType: string, text: string) =>
    page.request.post('/webservices/community/upload', {
      multipart: { picture: { name, mimeType, buffer: Buffer.from(text) } },
    });
  const script = '<script>document.title = "taken over"</script>';
  expect((await upload('me.html', 'text/html', script)).status()).toBe(400);

  const drawing = `<svg xmlns="http://www.w3.org/2000/svg">${script}</svg>`;
  const path = (await (await upload('me.svg', 'image/svg+xml', drawing)).json()) as string;
  const download = page.waitForEvent('download');
  await page.goto(`/vfs${path}`).catch(() => undefined);
  expect((await download).suggestedFilename()).toBe('me.svg');
});

test('a malformed body is refused', async ({ page }) => {
  await signIn(page, 'learner');
  const cases: [address: string, body: { data?: unknown; form?: Record<string, string> }][] = [
    ['core/user/changepassword', { data: { newpass: { long: 'enough' } } }],
    ['public/core/user/resetpassword', { data: { email: ['a@b', 'c@d'], answer: 'H4RLEN' } }],
    ['profile/editng', {}],
    ['profile/editng', { data: { firstname: null } }],
    ['profile/image', { form: { picture: 'none' } }],
    ['zoruzazozirudav/course/3102/3202/101', { form: { answer: '{' } }],
  ];
  for (const [address, body] of cases) {
    const answer = await page.request.post(`/webservices/${address}`, body);
    expect(answer.status(), address).toBe(400);
  }
});

test('who takes part in an ordered course is only for its customer to say', async ({ request }) => {
  const orders = '/webservices/zoruzazozirudav/course/order';
  const signInAs = (username: string) =>
    request.post('/webservices/core/user/login', { form: { username, password: 'velmora' } });
  const newcomer = encodeURIComponent('{"firstName":"Eve","lastName":"Moss","email":"e@moss"}');
  await signInAs('manager');
  const participants = await request.get(`${orders}/participants/listall/701`);
  const before = (await participants.json()) as { id: number }[];

  await signInAs('learner');
  expect((await request.get(`${orders}/participants/listall/701`)).status()).toBe(404);
  expect((await request.post(`${orders}/addparticipant/701/${newcomer}`)).status()).toBe(404);
  await request.post(`${orders}/participant/remove/${before[0]!.id}`);

  await signInAs('manager');
  expect(await (await request.get(`${orders}/participants/listall/701`)).json()).toEqual(before);
});

test('what isn’t for everybody is refused to those who only know its address', async ({
  request,
}) => {
  const signInAs = (username: string) =>
    request.post('/webservices/core/user/login', { form: { username, password: 'velmora' } });
  const cases: [address: string, form?: Record<string, string>][] = [
    ['community/v2/thread/7401'],
    ['community/v2/thread/7401/reply/message/7523', { text: 'Hello' }],
    ['community/forum/74/createthread', { title: 'Hello', message: 'Hello' }],
    ['filesharing/v2/category/81/deep'],
    ['../vfs/documents/season-day.pdf'],
    ['activities/activity/LEARNINGSPACE/8001/-1'],
    ['lindqvarncore/mydrivers'],
    ['licensemanager/licenses/reduce', { id: '801', amount: '1' }],
    ['assessment/question/result/answers/1/9001/100921'],
  ];
  const statusOf = async ([address, form]: (typeof cases)[number]) => {
    const url = `/webservices/${address}`;
    const answer = await (form ? request.post(url, { form }) : request.get(url));
    return answer.status();
  };
  await signInAs('classic');
  for (const one of cases) expect([403, 404], one[0]).toContain(await statusOf(one));
  // Whoever has a result of their own doesn't get at others' by naming both.
  const preview = '/webservices/assessment/start/0/10092?preview=true';
  const { resultid } = (await (await request.get(preview)).json()) as { resultid: number };
  expect(await statusOf([`${cases.at(-1)![0]}?result=${resultid}`])).toBe(404);
  // The facilitator is a member of the space, the manager leads the learner who has answered.
  await signInAs('facilitator');
  for (const one of cases.slice(0, 6)) expect(await statusOf(one), one[0]).toBe(200);
  await signInAs('manager');
  for (const one of cases.slice(6)) expect(await statusOf(one), one[0]).toBe(200);
});
