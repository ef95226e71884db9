/*
 * Counts graded, ungraded and missing hand-ins for the people in a manager's care, once by
 * assignment and once by person. Both routes narrow the shared assignments and people to what a
 * row is about and leave the counting to countsOf, so the two views follow the same rules. The
 * area names requireManager as its guard.
 */
import type {
  AssignmentSummary,
  AssignmentUserSummary,
  HandInCounts,
} from '../../src/app/widgets/assignment-grade/assignment-summary.ts';
import type { FastifyInstance } from 'fastify';
import { assignments, type Assignment } from '../company/assignments.ts';
import { peopleInCareOf } from '../company/managers.ts';
import { nameOf, type Person } from '../company/person.ts';
import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

/** What these assignments ask of these people. */
function countsOf(some: Assignment[], people: Person[]): HandInCounts {
  const isMeant = (id: number) => people.some((person) => person.id === id);
  // Somebody asked for two assignments counts twice here, since each one calls for a hand-in of
  // its own.
  const asked = some.flatMap((assignment) => assignment.people).filter(isMeant).length;
  const handIns = some
    .flatMap((assignment) => assignment.handIns)
    .filter((one) => isMeant(one.person));
  const graded = handIns.filter(({ isGraded }) => isGraded).length;
  // If two assignments each ask the same three people, asked is 6; with four hand-ins, one of them
  // graded, this gives 1 graded, 3 submitted and 2 unsubmitted. The subtraction relies on at most
  // one hand-in for each person and assignment, from people who were asked.
  return { graded, submitted: handIns.length - graded, unsubmitted: asked - handIns.length };
}

function assignmentGradeRoutes(server: FastifyInstance): void {
  server.get('/webservices/assignment/widget/assignments', (request): AssignmentSummary[] => {
    const people = peopleInCareOf(personOf(request));
    // Hidden assignments stay in this list, marked by hideFromUser. One that asks nobody in this
    // manager's care still gets a row, with zeros.
    return assignments.map((assignment) => ({
      id: assignment.id,
      title: inLanguage(assignment.title, personOf(request).language),
      startdate: assignment.start.toISOString(),
      enddate: assignment.end.toISOString(),
      hideFromUser: assignment.hidden ?? false,
      ...countsOf([assignment], people),
    }));
  });

  server.get('/webservices/assignment/widget/users', (request): AssignmentUserSummary[] => {
    const visible = assignments.filter(({ hidden }) => !hidden);
    // People whom no visible assignment asks are dropped, so a row of zeros doesn't appear for
    // them.
    return peopleInCareOf(personOf(request))
      .filter(({ id }) => visible.some((assignment) => assignment.people.includes(id)))
      .map((person) => ({
        userid: person.id,
        firstnameLastname: nameOf(person),
        ...countsOf(visible, [person]),
      }));
  });
}

/** Hand-ins, for those who grade them. */
export const assignmentGrade: Area = {
  routes: [assignmentGradeRoutes],
  guard: requireManager,
  texts: {
    assignment: {
      assignments: ['Assignments', 'Inlämningsuppgifter'],
      assignmentsTab: ['By assignment', 'Per uppgift'],
      usersTab: ['By person', 'Per person'],
      showAllAssignments: ['Show all', 'Visa alla'],
      title: ['Title', 'Titel'],
      user: ['Name', 'Namn'],
      graded: ['Graded', 'Betygsatta'],
      submitted: ['Handed in', 'Inlämnade'],
      unsubmitted: ['Missing', 'Saknas'],
    },
  },
};
