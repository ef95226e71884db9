/*
 * Builds the tiles of the store front for one person, from fixed layouts filled with texts in that
 * person's language. tilesFor picks the layout by front end, and the device matters to the board
 * of front end 1 alone. The lists of open courses lie beneath it: unfinishedOf drops what is
 * passed or has a tag hidden by default, tasksOf keeps those with a deadline, and the board links
 * to the first of them. An activity without tags counts as unfinished, since a test of every tag
 * holds for an empty list.
 */
import type { Activity } from '../../src/app/activities/data/activity.ts';
import type {
  StoreFrontDeviceType,
  StoreFrontItem,
} from '../../src/app/activities/data/store-front-item.ts';
import { activitiesOf } from '../activities/activities.routes.ts';
import { activityRecord } from '../activities/activity-record.ts';
import { findActivity } from '../company/activities.ts';
import type { ActivityKey } from '../company/activity.ts';
import { hasFrontEnd2, type Person } from '../company/person.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

/** The tiles of a store front in their order, which front end 2 shows among its activities. */
export const tilesFor = (person: Person, device?: StoreFrontDeviceType): StoreFrontItem[] =>
  hasFrontEnd2(person) ? featuredFor(person) : boardFor(person, device);

/** Those that the list of courses shows by itself. */
export const unfinishedOf = (person: Person): Activity[] =>
  activitiesOf(person).filter(
    ({ passed, tags = [] }) => !passed && tags.every(({ defaultVisible }) => defaultVisible),
  );

/**
 * Having a deadline is enough: no date is compared, so an activity whose deadline has gone by
 * stays in. The order is that of unfinishedOf, not of the deadlines.
 */
export const tasksOf = (person: Person): Activity[] =>
  unfinishedOf(person).filter(({ deadline }) => deadline);

/** Whole rows of twelve columns, as those of front end 1: the dashboard shows them, too. */
function featuredFor(person: Person): StoreFrontItem[] {
  // Takes the English wording first and the Swedish second, and returns the one for this person.
  const text = (...wording: Wording) => inLanguage(wording, person.language);
  // The order of the tiles makes the rows, so a new or resized tile has to leave each sum at
  // twelve: 2 + 4 + 2 + 4, then 4 + 6 + 2, then 6 + 6. All have the height 2, which keeps the rows
  // even. A route may be one text or a list of its segments, as the tile for tag 14 shows; the
  // help centre leads outside and has a link in place of a route.
  return [
    {
      type: 'TYPE_NEWS',
      title: text('News', 'Nyheter'),
      width: 2,
      height: 2,
      preText: text('You have', 'Du har'),
      postText: text('unread news', 'olästa nyheter'),
      route: 'v2/news',
    },
    {
      type: 'TYPE_TAG',
      title: text('Safe at work', 'Säker på jobbet'),
      width: 4,
      height: 2,
      icon: '/activities/billboard.png?classid=3001&type=ZORUZAZOZIRUDAV_COURSE',
      route: 'v2/activities/tag/12',
    },
    {
      type: 'TYPE_FILESHARING',
      title: text('Files', 'Filer'),
      width: 2,
      height: 2,
      route: 'v2/filesharing',
    },
    {
      type: 'TYPE_TAG',
      title: text('Grow with us', 'Väx med oss'),
      width: 4,
      height: 2,
      icon: '/activities/billboard.png?classid=1007&type=SEQUENCER',
      route: ['v2', 'activities', 'tag', '14'],
    },
    {
      type: 'TYPE_COMMUNITY',
      title: text('Community', 'Diskussioner'),
      width: 4,
      height: 2,
      route: 'v2/community',
    },
    {
      type: 'TYPE_TAG',
      title: text('Earlier seasons', 'Tidigare säsonger'),
      width: 6,
      height: 2,
      icon: '/activities/billboard.png?classid=1011&type=SEQUENCER',
      route: 'v2/activities/tag/15',
    },
    {
      type: 'TYPE_EXTERNAL_LINK',
      title: text('Help centre', 'Hjälpcenter'),
      width: 2,
      height: 2,
      externalIcon: '/ng/core-ng/gfx/storefront/storefront-icon-help.png',
      link: 'https://example.com/help',
    },
    {
      type: 'TYPE_TAG',
      title: text('Good start', 'Bra start'),
      width: 6,
      height: 2,
      icon: '/activities/billboard.png?classid=1001&type=SEQUENCER',
      route: 'v2/activities/tag/11',
    },
    {
      type: 'TYPE_TAG',
      title: text('Sell & serve', 'Sälja & serva'),
      width: 6,
      height: 2,
      icon: '/activities/billboard.png?classid=1003&type=SEQUENCER',
      route: 'v2/activities/tag/13',
    },
  ];
}

/** Whole rows of twelve columns on each device. */
function boardFor(person: Person, device?: StoreFrontDeviceType): StoreFrontItem[] {
  const text = (...wording: Wording) => inLanguage(wording, person.language);
  // Takes both widths side by side, the usual one first. Anything but a phone gets the usual one,
  // including a request that names no device.
  const width = (usual: number, onPhone: number) => (device === 'TYPE_PHONE' ? onPhone : usual);
  // Builds the address of an activity's picture: type SEQUENCER with classid 1002 gives
  // /activities/billboard.png?classid=1002&type=SEQUENCER.
  const pictureOf = ({ type, classid }: ActivityKey) =>
    `/activities/billboard.png?classid=${classid}&type=${type}`;
  // Kept in one place because its tile uses it twice, for the picture and for the activity it
  // starts. The activity has to exist among the company's, as the lookup below doesn't allow for a
  // missing one.
  const till: ActivityKey = { type: 'SEQUENCER', classid: 1003 };
  // The first open task, or undefined if there is none. The desktop tile then links to the list of
  // courses instead of a single one.
  const [task] = tasksOf(person);

  return [
    {
      type: 'TYPE_TAG',
      title: text('Safe <b>at work</b>', 'Säker <b>på jobbet</b>'),
      width: width(4, 8),
      icon: pictureOf({ type: 'SEQUENCER', classid: 1002 }),
      route: 'mycourses/tag/12',
      titleformat: 'MEDIUM',
    },
    {
      type: 'TYPE_NEWS',
      title: text('News', 'Nyheter'),
      width: width(2, 4),
      preText: text('You have', 'Du har'),
      postText: text('unread news', 'olästa nyheter'),
      route: 'news',
    },
    {
      type: 'TYPE_MESSAGE',
      title: text('Messages', 'Meddelanden'),
      width: width(2, 4),
      preText: text('You have', 'Du har'),
      postText: text('new answers', 'nya svar'),
      route: 'communityv2',
    },
    { type: 'TYPE_UNFINISHED_COURSES', width: width(4, 8), route: 'mycourses' },

    {
      type: 'TYPE_COURSE',
      title: text('The till, step by step', 'Kassan, steg för steg'),
      width: width(4, 8),
      icon: pictureOf(till),
      runtimeactivity: activityRecord(person, findActivity(till)!),
    },
    device === 'TYPE_DESKTOP'
      ? {
          type: 'TYPE_DASHBOARD_TASKS',
          title: text('Tasks', 'Uppgifter'),
          width: 2,
          preText: text('You have', 'Du har'),
          postText: text('to finish in time', 'att göra klart i tid'),
          link: task ? `/#/mycourses/elearning/${task.classid}/${task.instanceid}` : '/#/mycourses',
        }
      : {
          type: 'TYPE_TAG',
          title: text('The summer collection', 'Sommarens kollektion'),
          width: width(2, 4),
          icon: pictureOf({ type: 'SEQUENCER', classid: 1009 }),
          hasNoCourseAttached: true,
        },
    {
      type: 'TYPE_LEARNING_BLOCKS',
      title: text('Ready for winter', 'Redo för vintern'),
      width: width(4, 8),
      icon: pictureOf({ type: 'SEQUENCER', classid: 1011 }),
      route: 'mycourses/tag/15',
      animation: 'SNOWFLAKES',
      titleformat: 'MEDIUM',
    },
    {
      type: 'TYPE_COMMUNITY',
      title: text('Shop talk', 'Butikssnack'),
      width: width(2, 4),
      channelid: 71,
      route: 'v2/community/channel/71',
    },

    {
      type: 'TYPE_COUNTDOWN',
      title: text('Until the winter sale', 'Till vinterrean'),
      width: width(2, 4),
      count: 12,
      backgroundColor: '#f0b64c',
      textColor: '#2b2118',
      route: 'news',
    },
    {
      type: 'TYPE_BC_BUTTON',
      title: text('Reading corner', 'Läshörnan'),
      width: width(2, 4),
      route: 'front/2',
    },
    {
      type: 'TYPE_IMAGE',
      title: text('Contact', 'Kontakt'),
      width: width(2, 4),
      icon: 'contact',
      description: text(
        '<p>Call us: <a href="tel:+441174960100">0117 496 0100</a></p>',
        '<p>Ring oss: <a href="tel:+441174960100">0117 496 0100</a></p>',
      ),
    },
    {
      type: 'TYPE_SUPPLIERLINK',
      title: text('Our suppliers', 'Våra leverantörer'),
      width: width(2, 4),
      content: [
        'Northlast',
        'Ebbe & Sol',
        'Tannery Brook',
        'Lacewing',
        'Fjordfot',
        'Wool & Welt',
      ].map((title) => ({
        title,
        icon: `/storefront/logo/${encodeURIComponent(title)}`,
        link: `https://example.com/${encodeURIComponent(title)}`,
      })),
    },
    {
      type: 'TYPE_EXTERNAL_LINK',
      title: text('Help centre', 'Hjälpcenter'),
      width: width(2, 4),
      icon: 'servicedesk',
      link: 'https://example.com/help',
    },
    {
      type: 'TYPE_REMAINING_ACCESS_IN_DAYS',
      title: text('Your access', 'Din åtkomst'),
      width: width(2, 4),
    },
  ];
}
