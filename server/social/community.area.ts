/*
 * Bundles the discussions into one area: their routes, their hits in the search, the plugin they
 * switch on and the words their screens show. The texts stand by group and then by key, each in
 * English first and Swedish second. findablePosts names the type of its hits by the group and key
 * community, so that entry has to stay while the search asks for it.
 */
import type { Area } from '../core/area.ts';
import { communityRoutes } from './community.routes.ts';
import { findablePosts } from './findable-posts.ts';

export const community: Area = {
  routes: [communityRoutes],
  search: findablePosts,
  settings: { plugins: ['community'] },
  texts: {
    community: {
      views: ['Views', 'Visningar'],
      community: ['Community', 'Diskussioner'],
      create_thread: ['Start a discussion', 'Starta en diskussion'],
      create: ['Publish', 'Publicera'],
      discussion: ['Discussion', 'Diskussion'],
      edit: ['Edit', 'Redigera'],
      delete: ['Delete', 'Ta bort'],
      deleteMessage: ['Delete this message?', 'Ta bort meddelandet?'],
      undone: ["This can't be undone.", 'Det går inte att ångra.'],
      Close: ['Close without publishing?', 'Stäng utan att publicera?'],
      send: ['Send', 'Skicka'],
      my_threads: ['Discussions', 'Diskussioner'],
    },
    learningspace: {
      learningspace_no_community: ['There is no community here.', 'Här finns inga diskussioner.'],
      community_no_threads: ['Nobody has written here yet.', 'Ingen har skrivit här än.'],
    },
    core: { new: ['New', 'Nytt'] },
  },
};
