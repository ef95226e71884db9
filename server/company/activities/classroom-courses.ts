import type { CompanyActivity } from '../activity.ts';
import { daysFromToday } from '../days.ts';

/** What people learn together, at a place and a time. */
export const classroomCourses: CompanyActivity[] = [
  {
    type: 'ZORUZAZOZIRUDAV_COURSE',
    classid: 3001,
    picture: 'first-aid',
    title: ['First aid', 'Första hjälpen'],
    teaser: ['A day of practice with our nurse.', 'En dags övning med vår sjuksköterska.'],
    diploma: true,
    validDays: 730,
    tags: [12],
    classes: [
      {
        id: 3101,
        seats: 8,
        waitingPlaces: 2,
        sessions: [
          {
            id: 3201,
            title: ['First aid in the shop', 'Första hjälpen i butiken'],
            place: 'Bristol, Harbourside',
            start: daysFromToday(12, '09:30'),
            end: daysFromToday(12, '16:00'),
          },
        ],
      },
    ],
  },
];
