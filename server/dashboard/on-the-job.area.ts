import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { onTheJobRoutes } from './on-the-job.routes.ts';

/** What people learn at their place of work, for the managers who note it. */
export const onTheJob: Area = {
  routes: [onTheJobRoutes],
  guard: requireManager,
  texts: {
    core: { undo: ['Undo', 'Ångra'], update: ['Update', 'Uppdatera'] },
    onthejob: {
      add_course: ['Register for a course', 'Registrera på en kurs'],
      approved: ['Approved', 'Godkända'],
      cancel: ['Cancel', 'Avbryt'],
      completed_users: ['Completed by', 'Slutförd av'],
      course_search_limit: [
        'There may be more courses. Please narrow your search.',
        'Det kan finnas fler kurser. Begränsa din sökning.',
      ],
      coursesTab: ['Courses', 'Kurser'],
      date: ['Date', 'Datum'],
      edit: ['Edit', 'Ändra'],
      email: ['Email', 'E-post'],
      enddate: ['To', 'Till'],
      failed: ['Failed', 'Underkänd'],
      header: ['Learned on the job', 'Lärande på jobbet'],
      manager: ['Manager', 'Chef'],
      name: ['Name', 'Namn'],
      no_courses_found: ['No courses found', 'Inga kurser hittades'],
      no_users_found: ['Nobody found', 'Ingen hittades'],
      ongoing: ['Ongoing', 'Pågående'],
      open: ['Show this person', 'Visa personen'],
      passed: ['Passed', 'Godkänd'],
      registrations: ['Who?', 'Vilka?'],
      requires_user_approval: [
        'One more person has to approve this.',
        'Ytterligare en person måste godkänna detta.',
      ],
      select: ['Choose', 'Välj'],
      select_file: ['Choose a file', 'Välj en fil'],
      select_period: ['Period', 'Period'],
      startdate: ['From', 'Från'],
      status: ['Status', 'Status'],
      upload: ['Upload', 'Ladda upp'],
      user_search_limit: [
        'There may be more people. Please narrow your search.',
        'Det kan finnas fler personer. Begränsa din sökning.',
      ],
      username: ['User name', 'Användarnamn'],
      usersTab: ['People', 'Personer'],
    },
  },
};
