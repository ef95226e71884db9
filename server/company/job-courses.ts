import type { Wording } from '../core/texts.ts';
import type { ActivityKey } from './activity.ts';

/** Something that people learn at their place of work, while somebody who can do it watches. */
export interface JobCourse {
  id: number;
  title: Wording;
  code?: string;
  /** HTML. */
  description: Wording;
  materials: JobMaterial[];
  /** Two people have to agree that somebody can do it. */
  needsTwo?: true;
  /** The id of the only person who may say how somebody does. Without one, every manager may. */
  trainer?: number;
  /** What ends with it, among the activities. */
  completes?: ActivityKey;
}

/** A file of the company, by its path, or something that lies elsewhere. */
export interface JobMaterial {
  id: number;
  title: Wording;
  path?: string;
  place?: string;
}

export const jobCourses: JobCourse[] = [
  {
    id: 801,
    title: ['The round: open and close the shop', 'Rundan: öppna och stäng butiken'],
    code: 'JOB-031',
    description: [
      '<p>Walk the whole round <b>without help</b>: alarm, lights, till, doors.</p>',
      '<p>Gå hela rundan <b>utan hjälp</b>: larm, ljus, kassa, dörrar.</p>',
    ],
    materials: [
      { id: 1, title: ['Keys and alarm', 'Nycklar och larm'], path: '/documents/keys.txt' },
      { id: 2, title: ['The key cabinet', 'Nyckelskåpet'], place: 'Office, second door' },
    ],
    completes: { type: 'SEQUENCER', classid: 1006 },
  },
  {
    id: 802,
    title: ['Care for leather in front of a customer', 'Vårda läder inför en kund'],
    code: 'JOB-014',
    description: [
      '<p>Clean one shoe of a pair, and let the customer do the other.</p>',
      '<p>Rengör en sko i ett par och låt kunden göra den andra.</p>',
    ],
    materials: [
      {
        id: 3,
        title: ['Leather in five steps', 'Läder i fem steg'],
        path: '/documents/leather-care.pdf',
      },
    ],
  },
  {
    id: 803,
    title: ['Count the till in the evening', 'Räkna kassan på kvällen'],
    description: [
      '<p>Three evenings in a row, to the penny. Two people have to see it.</p>',
      '<p>Tre kvällar i rad, på öret. Två personer måste se det.</p>',
    ],
    materials: [],
    needsTwo: true,
  },
  {
    id: 804,
    title: ['Unload a lorry with the pallet truck', 'Lasta av en lastbil med pallyftaren'],
    code: 'JOB-102',
    description: [
      '<p>Only George Anstey says who may drive it.</p>',
      '<p>Bara George Anstey avgör vem som får köra den.</p>',
    ],
    materials: [],
    trainer: 116,
  },
];

export const isCheckedOnTheJob = ({ type, classid }: ActivityKey): boolean =>
  jobCourses.some(({ completes }) => completes?.type === type && completes.classid === classid);
