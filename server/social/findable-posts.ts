import type { SearchResult } from '../../src/app/social/search/search-result.ts';
import { postsOf, threadsFor } from '../company/discussions.ts';
import { personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { textOf } from '../core/texts.ts';

/** All that people have written to each other, which is also found by who wrote it. */
export const findablePosts = ({ id, language }: Person): SearchResult[] =>
  threadsFor(id).flatMap((thread) =>
    postsOf(thread).map((post) => {
      const author = personWithId(post.person);
      return {
        type: 'COMMUNITY',
        typeName: textOf('community', 'community', language),
        classid: post.id,
        instanceid: -1,
        categoryid: thread.id,
        // People write titles as plain text, but those of hits are HTML.
        title: thread.title.replaceAll('&', '&amp;').replaceAll('<', '&lt;'),
        teaser: author && nameOf(author),
        description: post.text,
        open: true,
      };
    }),
  );
