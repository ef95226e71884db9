/*
 * Keeps the company's discussions in memory: channels hold threads, and a thread holds a root post
 * and further posts, each with nested replies. The first threads are built while the module loads,
 * by `begun` and `wrote`; later ones come through `begin` and `write`. Reading goes through
 * `threadsFor`, which decides what a person sees, and `postsOf`, which flattens a thread and on
 * which `hasNewsFor` relies.
 */
import type { Wording } from '../core/texts.ts';
import { daysFromToday } from './days.ts';
import { newScanner } from './editors-texts.ts';
import { isOpenTo } from './spaces.ts';

/** Where people talk about one subject. */
export interface Channel {
  id: number;
  title: Wording;
}

export interface Thread {
  id: number;
  /**
   * The id of a channel, which `threadsFor` uses to decide who sees the thread.
   */
  channel: number;
  title: string;
  /** What began it. */
  root: Post;
  /**
   * What follows the root directly. An answer to one of these stands in that post's `replies`
   * instead.
   */
  posts: Post[];
  visits: number;
  /** When each person has last read it, by their id. */
  readBy: Map<number, Date>;
  /** The ids of the only people who see it, if not everybody does who sees its channel. */
  onlyFor?: number[];
}

export interface Post {
  id: number;
  /** The author's id. */
  person: number;
  date: Date;
  /** As HTML. */
  text: string;
  /** The ids of those who like it. */
  likedBy: number[];
  /**
   * Replies can have replies themselves, to any depth, so whoever looks for a post has to descend,
   * as `postsOf` does.
   */
  replies: Post[];
}

export const channels: Channel[] = [
  { id: 71, title: ['On the shop floor', 'I butiken'] },
  { id: 72, title: ['Ideas and wishes', 'Idéer och önskemål'] },
  { id: 73, title: ['After work', 'Efter jobbet'] },
  // Those of learning spaces
  { id: 74, title: ['The new season', 'Den nya säsongen'] },
  { id: 75, title: ['Calm at the till', 'Lugn i kassan'] },
];

/**
 * Has to stand above `threads`: building that list calls `write`, and a `let` can't be read before
 * its declaration has run. Posts and threads count separately, so the first post gets 7501
 * although a thread has that number too.
 */
let latestPostId = 7500;

/** Somebody writes something. */
export function write(
  person: number,
  text: string,
  { date = new Date(), likedBy = [], replies = [] }: Partial<Post> = {},
): Post {
  // The id is always a new one; an `id` among the options is ignored. The default arrays are made
  // afresh at each call, so posts don't share their likes or replies.
  latestPostId += 1;
  return { id: latestPostId, person, date, text, likedBy, replies };
}

/**
 * Writes a post of the past, at a day counted from today and a time. Text that starts with "<" is
 * kept as it is, other text gets a paragraph around it, so a text that opens with an inline tag
 * stays without one. Replies are arguments and therefore run first: in thread 7101 the innermost
 * answer gets 7502 and the post that it all hangs on 7505. Order posts by date, not by id.
 */
const wrote = (
  person: number,
  [days, time]: [number, string],
  text: string,
  likedBy: number[] = [],
  ...replies: Post[]
): Post =>
  write(person, text.startsWith('<') ? text : `<p>${text}</p>`, {
    date: daysFromToday(days, time),
    likedBy,
    replies,
  });

/**
 * The visits are made up from the id, so they stay the same after a restart: 7101 % 7 is 3, which
 * gives 9 + 3 * 6 = 27. They range from 9 to 45.
 */
const begun = (
  id: number,
  channel: number,
  title: string,
  root: Post,
  ...posts: Post[]
): Thread => ({
  id,
  channel,
  title,
  root,
  posts,
  visits: 9 + (id % 7) * 6,
  readBy: new Map(),
});

export const threads: Thread[] = [
  begun(
    7101,
    71,
    'How do you measure children who won’t stand still?',
    wrote(
      119,
      [-12, '10:20'],
      'Saturday mornings are <b>wild</b>. By the time I have found the heel, the foot is gone. What works for you?',
      [120, 121, 103],
    ),
    wrote(
      120,
      [-12, '11:05'],
      'I let them measure <i>my</i> foot first. Then they want to know their own number.',
      [119, 101, 121, 122],
      wrote(
        119,
        [-11, '09:40'],
        'Tried it this morning. It took twice as long, and it worked!',
        [120],
        wrote(
          120,
          [-11, '09:55'],
          'Twice as long, but you only do it once.',
          [119],
          wrote(102, [-11, '12:30'], 'That one should go into the handbook.', [111]),
        ),
      ),
    ),
    wrote(
      123,
      [-10, '16:15'],
      'We have footprints on the floor, with animals. Nobody moves who stands on a bear.',
      [119, 114],
      wrote(
        101,
        [-9, '08:50'],
        'Where did you get them?',
        [],
        wrote(123, [-9, '10:10'], 'Chloe drew them for us.'),
      ),
    ),
    wrote(101, [-8, '17:45'], 'Stickers. Always stickers.', [119, 120]),
  ),
  begun(
    7102,
    71,
    'The new scanner beeps twice',
    wrote(
      122,
      [-3, '13:10'],
      'Since the update ours beeps twice for every box. Is one box counted, or two?',
    ),
    wrote(
      118,
      [-3, '13:40'],
      newScanner,
      [122, 113],
      wrote(122, [-3, '13:42'], 'Thank you, that was quick!'),
    ),
  ),
  begun(
    7103,
    71,
    'No white shoe cream left',
    wrote(
      124,
      [-1, '15:30'],
      'We have sold the last one in Göteborg. Has anybody got a box to spare?',
    ),
    wrote(125, [-1, '16:05'], 'Two boxes go with the van tomorrow.', [124, 115]),
  ),
  begun(
    7201,
    72,
    'A repair corner in every shop',
    wrote(
      121,
      [-20, '09:15'],
      '<p>People ask me every day whether we mend soles. We have the room next to the till. What would we need?</p><ul><li>a bench</li><li>somebody who can do it</li><li>a sign</li></ul>',
      [101, 102, 111, 119, 120],
    ),
    wrote(
      103,
      [-19, '14:00'],
      'I like it. Let us try it in Bristol first, and see how many come.',
      [121, 101],
      wrote(121, [-19, '14:20'], 'I’ll draw the sign tonight.', [103]),
    ),
  ),
  begun(
    7202,
    72,
    'Shorter courses, please',
    wrote(
      101,
      [-5, '12:05'],
      'I take mine on the bus, and the bus takes eleven minutes. Could the long ones have more breaks?',
      [102, 119, 126],
    ),
    wrote(
      111,
      [-4, '08:30'],
      'You can stop anywhere, and go on where you were. But I hear you: the next ones have shorter chapters.',
      [101],
    ),
  ),
  begun(
    7301,
    73,
    'Sunday run along the harbour',
    wrote(
      107,
      [-6, '18:00'],
      'We meet at ten, at the crane. All paces are welcome, all shoes too.',
      [101, 112],
    ),
    wrote(
      101,
      [-5, '07:45'],
      'I’m in. Is there coffee afterwards?',
      [107],
      wrote(107, [-5, '08:10'], 'There is always coffee afterwards.', [101]),
    ),
  ),
  begun(
    7401,
    74,
    'Why green?',
    wrote(
      119,
      [-15, '10:05'],
      'Three customers have asked me today why the boots are green. What do I say?',
      [101, 120],
    ),
    wrote(
      117,
      [-15, '13:20'],
      'Because the leather is tanned with olive leaves. Let them smell it!',
      [119, 121, 129],
      wrote(119, [-14, '09:45'], 'They did. Two bought a pair.', [117]),
    ),
    wrote(121, [-10, '16:40'], 'I have put a bowl of olives into the window.'),
  ),
  begun(
    7402,
    74,
    'Which step takes longest?',
    wrote(120, [-3, '08:15'], 'I have one free hour on Friday. What should I keep it for?'),
    wrote(119, [-3, '12:00'], 'The test about running shoes. Sleep well before it.', [120]),
  ),
  begun(
    7501,
    75,
    'What do you say when the card reader is slow?',
    wrote(122, [-5, '17:10'], 'I say “it is thinking”. People smile. What do you say?', [123]),
    wrote(123, [-4, '09:25'], 'I ask where the shoes will go first.', [122, 120]),
  ),
];

/**
 * Who may enter is decided in `spaces.ts`; this only says which channel is meant.
 */
export const isChannelOpenTo = (person: number, id: number): boolean =>
  isOpenTo(person, ({ channel }) => channel === id);

/**
 * Both conditions must hold: `onlyFor` narrows the circle of a channel but never opens a closed
 * one. Without the list everybody in the channel sees the thread; with an empty list nobody does.
 */
export const threadsFor = (person: number): Thread[] =>
  threads.filter(
    ({ channel, onlyFor }) =>
      isChannelOpenTo(person, channel) && (onlyFor?.includes(person) ?? true),
  );

/** All that was written in the thread, each answer after what it answers. */
export function postsOf({ root, posts }: Thread): Post[] {
  // Goes down into a post's replies before it moves on to the next post. Thread 7101 comes out as
  // 7501, 7505, 7504, 7503, 7502, then 7508 with its replies, and 7509 last. These are the posts
  // themselves, not copies, so changing one changes the thread.
  const withReplies = (post: Post): Post[] => [post, ...post.replies.flatMap(withReplies)];
  return [root, ...posts].flatMap(withReplies);
}

/** Whether others have written something there since this person has last read it. */
export function hasNewsFor(person: number, thread: Thread): boolean {
  // Nobody starts with years of unread threads.
  const read = thread.readBy.get(person) ?? daysFromToday(-7);
  // One's own posts are never news, nor is a post dated exactly at the last reading. For somebody
  // who has never opened the threads, the limit is nine o'clock a week ago: 7103, from yesterday,
  // is new, while 7101, last answered eight days ago, is not.
  return postsOf(thread).some((post) => post.person !== person && post.date > read);
}

/** Somebody begins a thread. */
export function begin(channel: number, title: string, root: Post): Thread {
  // One more than the highest id in any channel, so the first new thread gets 7502 wherever it is
  // begun. The list must not be empty, since `Math.max` of nothing is -Infinity.
  const id = Math.max(...threads.map((thread) => thread.id)) + 1;
  const thread = { id, channel, title, root, posts: [], visits: 0, readBy: new Map() };
  // The caller gets the same object that now stands in the list, so what it sets afterwards, such
  // as `onlyFor`, takes effect for everybody. Until then all who see the channel see the thread.
  threads.push(thread);
  return thread;
}
