/*
 * Draws whole threads with the real effects and reducer and works them through buttons and
 * editors, while the test answers the requests. The helper show loads thread 9 and hands back two
 * tools: answer, for each later reload, and card, which finds a post and operates it. Waiting for
 * the view after each step matters, since the page is read straight from the document.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { oneDialogWith } from '@testing/dialogs';
import { press } from '@testing/page';
import { formIn, requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { startSlices } from '@testing/slice';
import type { CommunityPost } from '../community';
import { getCommunityThreadById, highlightMessage } from '../community.actions';
import { CommunityEffects } from '../community.effects';
import { communityReducer } from '../community.reducer';
import { CommunityThreadComponent } from './community-thread.component';

const post = (id: number, changes: Partial<CommunityPost> = {}): CommunityPost => ({
  id,
  threadid: 9,
  parentid: 40,
  createdby: `Author ${id}`,
  datecreated: id,
  text: `Text ${id}`,
  likes: 0,
  replies: [],
  ...changes,
});

async function show(...posts: CommunityPost[]) {
  signIn();
  const { store } = startSlices(
    {
      community: communityReducer,
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
      i18n: () => ({
        'core::not_loaded': 'Error',
        'community::undone': 'Sure?',
        'core::ok': 'OK',
        'learningspace::add_comment': 'Comment',
      }),
    },
    CommunityEffects,
  );
  const view = TestBed.createComponent(CommunityThreadComponent);
  store.dispatch(getCommunityThreadById({ threadId: 9 }));
  // Takes the one open request for the thread and puts the given posts below root 40. It serves
  // the first load as well as the reload after a reply.
  const answer = async (all: CommunityPost[]) => {
    requestTo('/v2/thread/9').flush({ title: 'Shoes', post: post(40), posts: all, visits: 3 });
    await view.whenStable();
  };
  await answer(posts);

  // Looks the article up by its author at each call, so it is right after a redraw too. The text
  // only has to contain the name: 'Author 4' would also match 'Author 41', so ids need the same
  // length.
  const card = (id: number) => {
    const all = view.debugElement.queryAll(By.css('article'));
    const found = all.find(({ nativeElement }) =>
      (nativeElement as HTMLElement).textContent.includes(`Author ${id}`),
    )!;
    // Undefined while no editor is open at the post, which is what the tests mean when they expect
    // an undefined text.
    const editor = () =>
      found.query(By.directive(RichTextEditorComponent))?.componentInstance as
        RichTextEditorComponent | undefined;
    const click = async (selector: string) => {
      (found.nativeElement as HTMLElement).querySelector<HTMLElement>(selector)!.click();
      await view.whenStable();
    };
    return {
      text: () => editor()?.html(),
      comment: () => click('[aria-label=Comment]'),
      write: async (text: string) => {
        // Emits the change that typing would cause, without going through the editor's own input.
        editor()!.htmlChange.emit(text);
        await view.whenStable();
      },
      // The buttons are told apart by place: the first cancels, the last sends.
      cancel: () => click('.vl-buttons > :first-child button'),
      send: () => click('.vl-buttons > :last-child button'),
    };
  };
  return { answer, card, store, view };
}

it('keeps each text at its post until the server has taken it', async () => {
  const { answer, card, view } = await show(post(41), post(42), post(43));
  await card(42).comment();
  await card(42).write('For 42');
  await card(43).comment();
  await card(43).write('For 43');

  await card(43).send();
  // Pressed again while the first sending still waits. The refusal that follows must leave the
  // text in the editor.
  await card(43).send();
  const refused = requestTo('/thread/9/reply/message/43');
  expect(formIn(refused.request)).toEqual({ text: 'For 43', edit: 'false' });
  refused.flush('', { status: 500, statusText: 'Error' });
  await view.whenStable();
  expect(card(43).text()).toBe('For 43');

  await card(43).send();
  requestTo('/thread/9/reply/message/43').flush('true');
  // Somebody has deleted the first post meanwhile.
  await answer([post(42), post(43)]);
  // The list has moved up by one, yet the draft for 42 is still at 42: texts belong to ids and not
  // to positions. Only the editor whose text was taken has closed.
  expect(card(43).text()).toBeUndefined();
  expect(card(42).text()).toBe('For 42');
});

it('lets users change only what they have written, and asks before a text is lost', async () => {
  const { card, view } = await show(post(41, { userownsthread: true, parentid: 40 }), post(42));
  const page = view.nativeElement as HTMLElement;
  const menus = page.querySelectorAll<HTMLElement>('[aria-label=Options]');
  // Two answers are shown, but only 41 is the user's own.
  expect(menus).toHaveLength(1);
  menus[0]!.click();
  await view.whenStable();
  document.querySelector<HTMLElement>('[mat-menu-item]')!.click();
  await view.whenStable();
  expect(card(41).text()).toBe('Text 41');

  // Unchanged, it stands there also while it's sent, and when that fails.
  await card(41).send();
  expect(card(41).text()).toBe('Text 41');
  // The edit of 41 goes to the address of 40, the post that it answers.
  requestTo('/reply/message/40').flush('', { status: 500, statusText: 'Error' });
  await view.whenStable();
  expect(card(41).text()).toBe('Text 41');

  await card(41).write('Better');
  // Not awaited, because the cancelling can finish only after the dialog below has been answered.
  void card(41).cancel();
  await oneDialogWith('Sure?');
  await press('OK');
  await vi.waitFor(() => expect(card(41).text()).toBeUndefined());
  expect(page.textContent).toContain('Text 41');
});

it('draws long discussions whole, and leads to the post that is looked for', async () => {
  const scrollIntoView = vi.fn();
  // Replaced on the prototype, so a call on whichever element is recorded together with that
  // element.
  Element.prototype.scrollIntoView = scrollIntoView;
  const replies = Array.from({ length: 60 }, (_, index) => post(300 + index));
  const posts = Array.from({ length: 60 }, (_, index) => post(100 + index));
  // Index 49 is post 149, which gets the replies 300 to 359. The one looked for, 359, is thus the
  // last reply in the middle of the list.
  posts[49] = post(149, { replies });
  const { store, view } = await show(...posts);
  store.dispatch(highlightMessage({ highlightMessageWithId: 359 }));
  await vi.waitFor(() => expect(scrollIntoView).toHaveBeenCalled());
  const [highlighted] = scrollIntoView.mock.contexts as HTMLElement[];
  expect(highlighted?.textContent).toContain('Text 359');
  const page = view.nativeElement as HTMLElement;
  // The 60 posts and their 60 replies make 120. Polling allows for articles that are drawn after
  // the scrolling.
  await vi.waitFor(() => expect(page.querySelectorAll('article')).toHaveLength(120));
});
