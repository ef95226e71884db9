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
  isOpenTo,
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
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

const COMMUNITY = '/webservices/community';

/** The company's discussions. What somebody writes, changes or likes there, the others see. */
export function communityRoutes(server: FastifyInstance): void {
  server.get(`${COMMUNITY}/v2/channels`, (request): CommunityChannel[] =>
    channels
      .filter(({ id }) => isOpenTo(personOf(request).id, id))
      .map(({ id, title }) => ({
        id,
        title: inLanguage(title, personOf(request).language),
      })),
  );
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
  server.get<{ Params: { thread: string } }>(`${COMMUNITY}/v2/thread/:thread`, (request, reply) => {
    const thread = threadWithId(request.params.thread);
    if (!thread) return reply.code(404).send(GONE);
    const person = personOf(request);
    thread.visits += 1;
    thread.readBy.set(person.id, new Date());
    return reply.send(recordFor(person, thread));
  });

  server.post<{ Params: { channel: string } }>(
    `${COMMUNITY}/forum/:channel/createthread`,
    (request, reply) => {
      const channel = channels.find(({ id }) => id === Number(request.params.channel));
      if (!channel) return reply.code(404).send(GONE);
      const { title = '', message = '' } = formOf(request);
      if (!title.trim() || !message) return refuseEmpty(reply);
      const thread = begin(channel.id, title, write(personOf(request).id, message));
      return reply.send(thread.id);
    },
  );
  server.post<{ Params: { thread: string; message: string } }>(
    `${COMMUNITY}/v2/thread/:thread/reply/message/:message`,
    (request, reply) => {
      const thread = threadWithId(request.params.thread);
      const person = personOf(request);
      const { text, edit, messageid } = formOf(request);
      const found = placeOf(edit === 'true' ? messageid : request.params.message);
      if (!thread || found?.thread !== thread) return reply.code(404).send(GONE);
      if (!text) return refuseEmpty(reply);
      const { post } = found;
      if (edit === 'true') {
        if (post.person !== person.id) return reply.code(403).send();
        post.text = text;
      } else {
        // An answer to what began the thread stands at its top level.
        (post === thread.root ? thread.posts : post.replies).push(write(person.id, text));
      }
      return reply.send(true);
    },
  );
  server.get<{ Params: { message: string } }>(
    `${COMMUNITY}/v2/message/:message/like`,
    (request, reply) => {
      const post = placeOf(request.params.message)?.post;
      const { id } = personOf(request);
      if (!post) return reply.code(404).send(GONE);
      if (post.person === id) return reply.code(403).send();
      post.likedBy = post.likedBy.includes(id)
        ? post.likedBy.filter((other) => other !== id)
        : [...post.likedBy, id];
      return reply.send({ count: post.likedBy.length });
    },
  );
  server.post<{ Params: { message: string } }>(
    `${COMMUNITY}/message/:message/delete`,
    (request, reply) => {
      const place = placeOf(request.params.message);
      if (!place?.siblings) return reply.code(404).send(GONE);
      if (place.post.person !== personOf(request).id) return reply.code(403).send();
      // What was answered to it goes, too.
      place.siblings.splice(place.siblings.indexOf(place.post), 1);
      return reply.send(true);
    },
  );

  server.post(`${COMMUNITY}/upload`, async (request, reply) => {
    const picture = await keepUpload(request, 'image/');
    return picture ? reply.send(JSON.stringify(picture.path)) : reply.code(400).send();
  });
}

const GONE = { localizedMessage: 'This is no longer here. Somebody may have deleted it.' };

const refuseEmpty = (reply: FastifyReply) =>
  reply.code(400).send({ localizedMessage: 'Please write something first.' });

const threadWithId = (id: string): Thread | undefined =>
  threads.find((thread) => thread.id === Number(id));

/** A post, its thread, and the list it stands in. What began a thread stands in none. */
function placeOf(id?: string): { post: Post; thread: Thread; siblings?: Post[] } | undefined {
  for (const thread of threads) {
    const posts = postsOf(thread);
    const post = posts.find((one) => one.id === Number(id));
    if (!post) continue;
    const lists = [thread.posts, ...posts.map(({ replies }) => replies)];
    return { post, thread, siblings: lists.find((list) => list.includes(post)) };
  }
  return undefined;
}

const byline = (id: number): { name: string; picture: string } => {
  const person = personWithId(id);
  return person
    ? { name: nameOf(person), picture: `/webservices/profile/image/${id}` }
    : { name: 'Somebody who has left', picture: '' };
};

const latestPostOf = (thread: Thread): Post =>
  postsOf(thread).reduce((one, other) => (other.date > one.date ? other : one));

function latestRecordFor(reader: Person, thread: Thread): LatestThreadSummary {
  const latest = latestPostOf(thread);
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
  return {
    title,
    visits,
    post: { ...record(root, 0), replies: [] },
    posts: posts.map((post) => record(post, root.id)),
  };
}
