import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { messageRoutes, teachingRoutes } from './teaching.routes.ts';

/** What teachers do for their students. */
export const teaching: Area = {
  routes: [teachingRoutes, messageRoutes],
  guard: requireManager,
  texts: {
    assistiveteaching: {
      hour: ['Hour', 'Timme'],
      minute: ['Minute', 'Minut'],
      add_course: ['Give a course', 'Ge en kurs'],
      add_course_access: ['Give courses', 'Ge kurser'],
      all_day: ['All day', 'Hela dagen'],
      appointment_title: ['What is it about?', 'Vad gäller det?'],
      back: ['Back', 'Tillbaka'],
      cancel: ['Close', 'Stäng'],
      courses_selected: ['chosen', 'valda'],
      create: ['Send', 'Skicka'],
      create_appointment: ['Meet', 'Träffas'],
      create_appointment_for: ['Meet', 'Träffa'],
      endDate: ['Until', 'Till'],
      end_date: ['To', 'Till'],
      filter_course_title: ['Find a course', 'Hitta en kurs'],
      groups: ['Groups', 'Grupper'],
      include_closed: ['Also what is done', 'Även det som är klart'],
      individuals: ['whom you choose', 'vilka du väljer'],
      message_to_user: ['Message', 'Meddelande'],
      new_thread: ['Write', 'Skriv'],
      new_thread_to: ['Write to', 'Skriv till'],
      next_page: ['Next', 'Nästa'],
      place: ['Where?', 'Var?'],
      remove_student_task: ['Take the task away', 'Ta bort uppgiften'],
      remove_student_task_description: [
        'The task disappears from the list of this person, with all that was done in it.',
        'Uppgiften försvinner från personens lista, med allt som gjorts i den.',
      ],
      select_image: ['Add a picture', 'Lägg till en bild'],
      startDate: ['Since', 'Sedan'],
      start_date: ['From', 'Från'],
      tasks: ['Tasks', 'Uppgifter'],
      tasks_for: ['Tasks of', 'Uppgifter för'],
      testresults: ['Handed in', 'Inlämnat'],
      thread_title: ['Title', 'Titel'],
      users: ['People', 'Personer'],
      view_all_assignments: ['Show all that was handed in', 'Visa allt inlämnat'],
    },
  },
};
