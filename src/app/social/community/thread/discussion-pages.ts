import { computed, effect, inject, linkedSignal, type Signal, untracked } from '@angular/core';
import { type Pages, pagesOf } from '@app/ui/pages';
import { Store } from '@ngrx/store';
import { type CommunityPost, isProvisional } from '../community';
import { selectHighlightMessageWithId } from '../community.selectors';

/** Each post may have as many replies again. */
const PAGE_SIZE = 20;

interface DiscussionPages extends Pages<CommunityPost> {
  /** The posts of the page, and those shown before, to be hidden: the user may be writing there. */
  readonly drawn: Signal<readonly CommunityPost[]>;
}

/**
 * Cuts the answers to a post into pages, and turns to the one that the user wants to see: the first, or
 * that with the highlighted post or with what they have just written.
 */
export function discussionPages(posts: () => readonly CommunityPost[]): DiscussionPages {
  const highlighted = inject(Store).selectSignal(selectHighlightMessageWithId);
  const pages = pagesOf(posts, PAGE_SIZE);

  const answered = computed(() => posts()[0]?.parentid);
  effect(() => {
    answered();
    untracked(() => pages.toStart());
  });
  const turnToPost = (isWanted: (post: CommunityPost) => boolean) => {
    const isIn = (post: CommunityPost): boolean => isWanted(post) || post.replies.some(isIn);
    const index = computed(() => posts().findIndex(isIn));
    effect(() => {
      const page = Math.floor(index() / PAGE_SIZE);
      if (page >= 0) untracked(() => pages.turn(page - pages.begin() / PAGE_SIZE));
    });
  };
  turnToPost(({ id }) => id === highlighted());
  turnToPost(isProvisional);

  const shown = linkedSignal<readonly CommunityPost[], ReadonlySet<number>>({
    source: pages.rows,
    computation: (rows, previous) =>
      new Set([...(previous?.value ?? []), ...rows.map(({ id }) => id)]),
  });
  return { ...pages, drawn: computed(() => posts().filter(({ id }) => shown().has(id))) };
}
