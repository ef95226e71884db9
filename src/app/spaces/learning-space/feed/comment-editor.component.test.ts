/*
 * Tests the comment editor by acting on its field as a browser would: text is put in at the caret,
 * followed by an input event, and keys are sent as keydown events. The helper fills the store with
 * a feed, from which the editor takes the people to mention, and returns functions for typing,
 * pressing keys and reading the offered names. Caret and document are shared state, so the steps
 * within a test build on each other.
 */
import { TestBed } from '@angular/core/testing';
import { startSlices } from '@testing/slice';
import type { FeedEvent } from '../feed-event';
import { getFeedSuccess } from '../learning-space.actions';
import { learningSpaceReducer } from '../learning-space.reducer';
import { CommentEditorComponent } from './comment-editor.component';

/** The editor in a feed of these people. "|" stands for the caret in what is typed. */
async function open(...names: [string, string][]) {
  const { store } = startSlices({ learningSpace: learningSpaceReducer, i18n: () => ({}) });
  // User ids begin at 1 in the order of the names, so the second person has id 2 in the expected
  // mentions.
  const feed = names.map(([firstName, lastName], index) => ({
    ...{ id: index, userid: index + 1, firstName, lastName },
    ...{ event: 'COMMENT', likes: [], comments: [] },
  })) as unknown as FeedEvent[];
  store.dispatch(getFeedSuccess({ feed }));
  const view = TestBed.createComponent(CommentEditorComponent);
  // The selection works only on nodes that are part of the document.
  document.body.append(view.nativeElement as Node);
  await view.whenStable();

  const field = (view.nativeElement as HTMLElement).querySelector<HTMLElement>('[role=textbox]')!;
  getSelection()!.collapse(field, 0);
  return {
    view,
    field,
    reload: async () => {
      // Equal content in new objects, as after a fresh answer from the server.
      store.dispatch(getFeedSuccess({ feed: structuredClone(feed) }));
      await view.whenStable();
    },
    offered: () =>
      [...document.querySelectorAll('[role=option]')].map(({ textContent }) => textContent.trim()),
    /** Each letter comes as it does from a phone: as new text, without a key. */
    type: async (text: string) => {
      for (const letter of text) {
        const selection = getSelection()!;
        let { anchorNode: node, anchorOffset: caret } = selection;
        // In an empty field the caret stands in the element itself, so a text node is needed
        // before a letter can go in.
        if (!(node instanceof Text)) {
          [node, caret] = [new Text(), 0];
          selection.getRangeAt(0).insertNode(node);
        }
        (node as Text).insertData(caret, letter);
        selection.collapse(node, caret + 1);
        field.dispatchEvent(new Event('input'));
        await view.whenStable();
      }
    },
    press: async (key: string) => {
      // Has to be cancelable, or defaultPrevented would stay false even when the editor has used
      // the key.
      const event = new KeyboardEvent('keydown', { key, cancelable: true });
      field.dispatchEvent(event);
      await view.whenStable();
      return event.defaultPrevented;
    },
  };
}

const mention = (id: number, name: string) =>
  `<span data-userid="${id}" style="font-weight: bold;">${name}</span>`;

it('offers those whose names begin with what follows an "@", until it ends', async () => {
  const { offered, press, type } = await open(
    ['Örjan', 'Ek'],
    ['Ada', 'Ek'],
    ['', ''],
    ['Al', 'B'],
  );
  await type('@');
  // Sorted by name, with Ö after A, and without the person who has no name.
  expect(offered()).toEqual(['Ada Ek', 'Al B', 'Örjan Ek']);
  // Capitals don't matter: "aD" fits Ada, but not Al.
  await type('aD');
  expect(offered()).toEqual(['Ada Ek']);
  await type(' ');
  expect(offered()).toEqual([]);
  // With the list closed, Enter is left to the field.
  expect(await press('Enter')).toBe(false);

  await type('@');
  await press('Escape');
  // After Escape, further letters of the same mention don't open the list again.
  await type('a');
  expect(offered()).toEqual([]);
});

it('puts mentions side by side, and leaves every other "@" alone', async () => {
  const { field, press, reload, type, view } = await open(['Ada', 'Ek'], ['Al', 'B'], ['Cy', 'D']);
  // The first "@" follows a letter and is plain text. The second offers Ada and Al, and the arrow
  // moves on to Al, a choice that has to survive the reload.
  await type('a@b @a');
  await press('ArrowDown');
  await reload();
  await press('Enter');
  await type('and @c');
  await press('Tab');
  await type('!');
  const expected = `a@b ${mention(2, 'Al B')}<span>&nbsp;and </span>${mention(3, 'Cy D')}<span>&nbsp;!</span>`;
  expect(field.innerHTML).toBe(expected);
  expect(view.componentInstance.commentEntry()).toBe(expected);

  // In the middle of what stands there
  getSelection()!.collapse(field.children[1]!.firstChild, 1);
  // The caret stands behind the non-breaking space, so the mention splits that span: the space
  // stays before it, and "and" moves into a span of its own after it.
  await type('@ad');
  await press('Enter');
  expect(field.innerHTML).toBe(
    expected.replace('and', `</span>${mention(1, 'Ada Ek')}<span>&nbsp;</span><span>and`),
  );
});

it('takes from what is pasted neither scripts nor colours, but mentions', async () => {
  const { field } = await open();
  // A mock that inserts nothing; only the HTML handed to it is checked.
  document.execCommand = vi.fn<typeof document.execCommand>();
  const html = `<b style="color: white" onclick="alert()">Hi</b><img src="data:,"> ${mention(1, 'Ada')}`;
  const clipboardData = { getData: (type: string) => (type === 'text/html' ? html : '') };
  field.dispatchEvent(Object.assign(new Event('paste', { cancelable: true }), { clipboardData }));
  expect(document.execCommand).toHaveBeenCalledWith(
    'insertHTML',
    false,
    expect.stringMatching(/^<b>Hi<\/b> <span [^>]*userid="1"/),
  );
});
