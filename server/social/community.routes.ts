/*
 * Serves the discussions as lists, as whole threads and as single posts to answer, change, like or
 * delete. Handlers take the person from the session and look for threads through threadsFor, so
 * what somebody can't read is never found for them. Changes are made directly on the shared
 * threads and posts in memory, and the next request of anybody sees them. The functions below the
 * routes find a post with its surroundings, choose the refusal, and turn threads into the records
 * that the app expects.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { LatestThreadSummary } from '../../src/app/dashboard/community/latest-thread-summary.ts';
import type {
  CommunityChannel,
  CommunityPost,
  CommunityThread,
  CommunityThreadSummary,
} from '../../src/app/social/community/community.ts';
import { formatDate } from '../activities/activity-record.ts';
import {
  begin,
  channels,
  hasNewsFor,
  isChannelOpenTo,
  type Post,
  postsOf,
  type Thread,
  threads,
  threadsFor,
  write,
} from '../company/discussions.ts';
import { personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { formOf } from '../core/body.ts';
import { keepUpload } from '../core/files.routes.ts';
import { refuse, refuseEmpty } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

const COMMUNITY = '/webservices/community';

/** The company's discussions. What somebody writes, changes or likes there, the others see. */
export function communityRoutes(server: FastifyInstance): void {
  server.get(`${COMMUNITY}/v2/channels`, (request): CommunityChannel[] =>
    channels
      .filter(({ id }) => isChannelOpenTo(personOf(request).id, id))
      .map(({ id, title }) => ({
        id,
        title: inLanguage(title, personOf(request).language),
      })),
  );
  // Without a channelid, Number gives NaN, which is falsy, so the threads of every readable
  // channel are listed. With channelid=4, only those whose channel is 4 remain.
  server.get<{ Querystring: { channelid?: string } }>(`${COMMUNITY}/v2/threads`, (request) => {
    const channel = Number(request.query.channelid);
    return threadsFor(personOf(request).id)
      .filter((thread) => !channel || thread.channel === channel)
      .map((thread) => summaryFor(personOf(request), thread));
  });
  // As dashboards list them
  server.get(`${COMMUNITY}/threads`, (request) =>
    threadsFor(personOf(request).id)
      .toSorted(
        (one, other) => latestPostOf(other).date.getTime() - latestPostOf(one).date.getTime(),
      )
      .map((thread) => latestRecordFor(personOf(request), thread)),
  );
  // Reading changes the thread, although this is a GET: it counts the visit and notes when this
  // person was here.
  server.get<{ Params: { thread: string } }>(`${COMMUNITY}/v2/thread/:thread`, (request, reply) => {
    const person = personOf(request);
    const thread = threadFor(person, request.params.thread);
    if (!thread) return refuseThread(reply, request.params.thread);
    // This comes before recordFor, so the answer includes the visit itself: after 4 visits, the
    // fifth reader gets 5.
    thread.visits += 1;
    thread.readBy.set(person.id, new Date());
    return reply.send(recordFor(person, thread));
  });

  server.post<{ Params: { channel: string } }>(
    `${COMMUNITY}/forum/:channel/createthread`,
    (request, reply) => {
      const person = personOf(request);
      // An id that isn't a number becomes NaN, which equals no id, and so ends as a missing
      // channel.
      const channel = channels.find(({ id }) => id === Number(request.params.channel));
      if (!channel) return refuseMissing(reply);
      if (!isChannelOpenTo(person.id, channel.id)) return refusePrivate(reply);
      const { title = '', message = '' } = formOf(request);
      // The title is trimmed for this check only; begin gets it as it was typed.
      if (!title.trim() || !message) return refuseEmpty(reply);
      // The first message becomes a post before there is a thread, since begin needs it as the
      // thread's root. The answer is the bare id of the new thread.
      const thread = begin(channel.id, title, write(person.id, message));
      return reply.send(thread.id);
    },
  );
  // One address serves both answers and edits, and the form field edit decides. The thread is
  // looked up first, so somebody who can't read it learns nothing about the message.
  server.post<{ Params: { thread: string; message: string } }>(
    `${COMMUNITY}/v2/thread/:thread/reply/message/:message`,
    (request, reply) => {
      const person = personOf(request);
      const thread = threadFor(person, request.params.thread);
      if (!thread) return refuseThread(reply, request.params.thread);
      const { text, edit, messageid } = formOf(request);
      // An edit names its post in the form, as messageid; an answer names the post it belongs to
      // in the address.
      const found = placeOf(person, edit === 'true' ? messageid : request.params.message);
      // The post has to stand in the thread of the address. One from another thread, or none at
      // all, is refused as missing. Threads are compared as objects, so threadsFor has to give the
      // same ones at each call.
      if (found?.thread !== thread) return refuseMissing(reply);
      if (!text) return refuseEmpty(reply);
      const { post } = found;
      if (edit === 'true') {
        // Only the author changes a text. The post stays the same object, so its date, likes and
        // answers are kept.
        if (post.person !== person.id) return reply.code(403).send();
        post.text = text;
      } else {
        // An answer to what began the thread stands at its top level.
        (post === thread.root ? thread.posts : post.replies).push(write(person.id, text));
      }
      return reply.send(true);
    },
  );
  // Each call turns the like around, so the same request sent twice leaves things as they were.
  server.get<{ Params: { message: string } }>(
    `${COMMUNITY}/v2/message/:message/like`,
    (request, reply) => {
      const person = personOf(request);
      const { id } = person;
      const post = placeOf(person, request.params.message)?.post;
      if (!post) return refuseMissing(reply);
      // Nobody likes their own post.
      if (post.person === id) return reply.code(403).send();
      // With likedBy at [3, 8], a call by 8 leaves [3] and answers 1; the next call by 8 makes it
      // [3, 8] again and answers 2.
      post.likedBy = post.likedBy.includes(id)
        ? post.likedBy.filter((other) => other !== id)
        : [...post.likedBy, id];
      return reply.send({ count: post.likedBy.length });
    },
  );
  server.post<{ Params: { message: string } }>(
    `${COMMUNITY}/message/:message/delete`,
    (request, reply) => {
      const person = personOf(request);
      const place = placeOf(person, request.params.message);
      // A thread's first post has no siblings, so it is refused here as if it were missing: taking
      // it away would leave a thread without its root.
      if (!place?.siblings) return refuseMissing(reply);
      if (place.post.person !== person.id) return reply.code(403).send();
      // What was answered to it goes, too.
      place.siblings.splice(place.siblings.indexOf(place.post), 1);
      return reply.send(true);
    },
  );

  // Fastify sends a string as it stands, so the path is put in quotes by hand to arrive as JSON.
  // Without a kept picture, the answer is 400.
  server.post(`${COMMUNITY}/upload`, async (request, reply) => {
    const picture = await keepUpload(request, 'image/');
    return picture ? reply.send(JSON.stringify(picture.path)) : reply.code(400).send();
  });
}

const refuseMissing = (reply: FastifyReply): FastifyReply =>
  refuse(reply, 404, [
    'This is no longer here. Somebody may have deleted it.',
    'Det här finns inte längre. Någon kan ha tagit bort det.',
  ]);

const refusePrivate = (reply: FastifyReply): FastifyReply =>
  refuse(reply, 403, [
    'This discussion is only for those who take part in it.',
    'Den här diskussionen är bara för dem som deltar i den.',
  ]);

/**
 * Looks only among the threads that this reader may see, so undefined means either that there is
 * none or that it is closed to them. refuseThread tells the two apart.
 */
const threadFor = (reader: Person, id: string): Thread | undefined =>
  threadsFor(reader.id).find((thread) => thread.id === Number(id));

/**
 * For use after threadFor has found nothing. It looks among all threads: one that exists must be
 * closed to this person and gives 403, and any other id gives 404.
 */
const refuseThread = (reply: FastifyReply, thread: string): FastifyReply =>
  threads.some(({ id }) => id === Number(thread)) ? refusePrivate(reply) : refuseMissing(reply);

/**
 * A post that this person can read, its thread, and the list it stands in. What began a thread stands
 * in none.
 */
function placeOf(
  reader: Person,
  id?: string,
): { post: Post; thread: Thread; siblings?: Post[] } | undefined {
  // Goes through readable threads only, so a post in a closed thread looks just like one that was
  // deleted.
  for (const thread of threadsFor(reader.id)) {
    const posts = postsOf(thread);
    const post = posts.find((one) => one.id === Number(id));
    if (!post) continue;
    // Every list a post can stand in: the thread's top level, and the answers to each post. The
    // root is in none of them, which leaves siblings undefined. These are the real lists and not
    // copies, so deleting can splice them.
    const lists = [thread.posts, ...posts.map(({ replies }) => replies)];
    return { post, thread, siblings: lists.find((list) => list.includes(post)) };
  }
  return undefined;
}

/**
 * Posts outlive their authors' accounts, so an unknown id still gets a name, with an empty
 * picture.
 */
const byline = (id: number): { name: string; picture: string } => {
  const person = personWithId(id);
  return person
    ? { name: nameOf(person), picture: `/webservices/profile/image/${id}` }
    : { name: 'Somebody who has left', picture: '' };
};

/**
 * On equal dates the one that comes first in postsOf stays. Without a start value, reduce throws
 * on an empty list, so every thread needs at least its root.
 */
const latestPostOf = (thread: Thread): Post =>
  postsOf(thread).reduce((one, other) => (other.date > one.date ? other : one));

function latestRecordFor(reader: Person, thread: Thread): LatestThreadSummary {
  const latest = latestPostOf(thread);
  // A thread's channel has to be in channels, or reading its title below would throw.
  const channel = channels.find(({ id }) => id === thread.channel)!;
  return {
    id: thread.id,
    forumid: thread.channel,
    title: thread.title,
    latestmessagedate: formatDate(latest.date, reader),
    lastmessageauthor: byline(latest.person).name,
    forumname: inLanguage(channel.title, reader.language),
  };
}

/**
 * Two posts meet in this record: name and picture are of whoever began the thread, while date and
 * text are of the latest post.
 */
function summaryFor(reader: Person, thread: Thread): CommunityThreadSummary {
  const latest = latestPostOf(thread);
  const { name, picture } = byline(thread.root.person);
  return {
    id: thread.id,
    forumid: thread.channel,
    title: thread.title,
    usercreated: name,
    userimage: picture,
    lastmessagedate: latest.date.getTime(),
    lastmessagetext: latest.text,
    unviewedComments: hasNewsFor(reader.id, thread),
  };
}

function recordFor(reader: Person, { id, title, root, posts, visits }: Thread): CommunityThread {
  // Calls itself for the answers, however deep, and hands down the id of the post above. With root
  // 10, post 11 at the top level and 12 as an answer to 11, the parents are 0, 10 and 11.
  const record = (post: Post, parentid: number): CommunityPost => {
    const { name, picture } = byline(post.person);
    return {
      id: post.id,
      threadid: id,
      parentid,
      createdby: name,
      userimage: picture,
      datecreated: post.date.getTime(),
      text: post.text,
      likes: post.likedBy.length,
      userownsthread: post.person === reader.id,
      replies: post.replies.map((reply) => record(reply, post.id)),
    };
  };
  // The first post goes out with no replies, because the answers to it are the thread's own posts
  // and follow in their own list.
  return {
    title,
    visits,
    post: { ...record(root, 0), replies: [] },
    posts: posts.map((post) => record(post, root.id)),
  };
}
