import type { Wording } from '../core/texts.ts';

interface MenuEntry {
  text: Wording;
  /** Where front end 1 goes, a route or a full address. Entries without one are front end 2's alone. */
  link?: string;
  /** Where front end 2 goes, when it has a screen of its own for this. */
  v2Link?: string;
  hiddenonsmall?: boolean;
  hiddenondevices?: boolean;
  forManagers?: boolean;
  /** For those who lead a learning space. */
  forFacilitators?: boolean;
}

/** Long enough that a desktop's bar can't show it all. */
export const menu: MenuEntry[] = [
  { text: ['Home', 'Hem'], link: '/front', v2Link: '/v2/activities' },
  { text: ['Dashboard', 'Översikt'], v2Link: '/front' },
  { text: ['My courses', 'Mina kurser'], link: '/mycourses', v2Link: '/v2/activities' },
  { text: ['For managers', 'För chefer'], link: '/front/team', forManagers: true },
  { text: ['E-learning', 'E-lärande'], link: '/mycourses/type/SEQUENCER' },
  { text: ['Education plans', 'Utbildningsplaner'], link: '/mycourses/type/EDUCATIONPLAN' },
  {
    text: ['Course catalogue', 'Kurskatalog'],
    link: '/coursecatalog',
    v2Link: '/v2/coursecatalog',
  },
  { text: ['News', 'Nyheter'], link: '/news', v2Link: '/v2/news' },
  { text: ['Learning spaces', 'Lärrum'], v2Link: '/v2/learningspaces', forFacilitators: true },
  { text: ['Community', 'Diskussioner'], v2Link: '/v2/community' },
  { text: ['Files', 'Filer'], v2Link: '/v2/filesharing' },
  {
    text: ['Portfolio', 'Portfölj'],
    link: '/mycourses/portfolio',
    v2Link: '/v2/activities/portfolio',
    hiddenonsmall: true,
  },
  { text: ['My team', 'Mitt team'], link: '/manageroverview', forManagers: true },
  { text: ['My drivers', 'Mina förare'], link: '/mydrivers', forManagers: true },
  { text: ['Contact', 'Kontakt'], link: '/contact', v2Link: '/v2/contact' },
  { text: ['Delete my account', 'Ta bort mitt konto'], link: '/deleteuser' },
  { text: ['Help centre', 'Hjälpcenter'], link: 'https://example.com/help' },
  {
    text: ['Administration', 'Administration'],
    link: '/ng/admin/core-ng/organization/menu.xhtml',
    forManagers: true,
    hiddenondevices: true,
  },
];

/** The shortcuts at the foot of front end 1 on a phone. */
export const shortcuts: { text: Wording; link: string; icontitle: string }[] = [
  { text: ['Home', 'Hem'], link: '/front', icontitle: 'house' },
  { text: ['Courses', 'Kurser'], link: '/mycourses', icontitle: 'courses' },
  { text: ['Portfolio', 'Portfölj'], link: '/mycourses/portfolio', icontitle: 'notes' },
  { text: ['Search', 'Sök'], link: '/search/all', icontitle: 'search' },
  { text: ['Profile', 'Profil'], link: '/profile', icontitle: 'profile' },
];
