/*
 * Registers the routes of the learning spaces together with the texts their screens use. Each text
 * is a pair, English first and Swedish second, and is named by its group and key, as in
 * learningspace::overview.
 */
import type { Area } from '../core/area.ts';
import { learningSpaceRoutes } from './learning-space.routes.ts';

/**
 * The keys in capitals are spelled like the event values in feed.ts and name a whole kind of
 * event, such as "Passed activities". Those in small letters, such as passed_the_activity, word a
 * single one. An event renamed in feed.ts leaves its key here behind. The members text stands in
 * two groups because a key is known only within its own group.
 */
export const learningSpaces: Area = {
  routes: [learningSpaceRoutes],
  texts: {
    learningspace: {
      learningspaces: ['Learning spaces', 'Lärrum'],
      overview: ['Overview', 'Översikt'],
      description: ['Description', 'Beskrivning'],
      community: ['Community', 'Diskussioner'],
      files: ['Files', 'Filer'],
      activity_feed: ['Activity feed', 'Händelser'],

      start: ['Start', 'Start'],
      end: ['End', 'Slut'],
      progress: ['Progress', 'Framsteg'],
      members: ['Members', 'Medlemmar'],

      learningspace_no_filesharing_categories: [
        'This space has no files.',
        'Det här lärrummet har inga filer.',
      ],
      category_no_files: ['Nothing is here yet.', 'Här finns inget än.'],
      upload: ['Upload a picture', 'Ladda upp en bild'],

      posts_by: ['By', 'Av'],
      activity_type: ['What happened', 'Vad som hände'],
      clear_filters: ['Show everything', 'Visa allt'],
      clear_filter: ['Show all', 'Visa alla'],
      add_message: ['Write to the group', 'Skriv till gruppen'],
      add_comment: ['Comment', 'Kommentera'],
      you: ['You', 'Du'],
      passed_the_activity: ['Passed', 'Klarade'],
      created_thread: ['Began the discussion', 'Startade diskussionen'],
      replied_to: ['Replied to', 'Svarade på'],
      uploaded_file: ['Shared the file', 'Delade filen'],
      turned_in_assignment: ['Turned in', 'Lämnade in'],
      wrote: ['Wrote:', 'Skrev:'],
      ACTIVITY_PASSED: ['Passed activities', 'Klarade aktiviteter'],
      NEW_COMMUNITY_MESSAGE: ['New discussions', 'Nya diskussioner'],
      REPLY_COMMUNITY_MESSAGE: ['Replies', 'Svar'],
      RESOURCE_ADDED: ['Files', 'Filer'],
      ASSIGNMENT_TURNED_IN: ['Assignments', 'Uppgifter'],
      COMMENT: ['Messages to the group', 'Meddelanden till gruppen'],
    },
    community: { members: ['Members', 'Medlemmar'] },
  },
};
