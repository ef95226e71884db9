/*
 * Holds the wordings for activities as plain data, in groups that each map a key to a pair:
 * English first, Swedish second. Code asks for a text by group, key and language, so the same key
 * can stand in several groups, as start and back-to-back labels like completion and status show.
 * Nothing is computed here, and the order of the entries has no effect.
 */
import type { Texts } from '../core/texts.ts';

/**
 * Placeholders such as :passeddate, :x and :y must be spelled alike in both languages, since they
 * mark where a value goes. Keys are case-sensitive, so not_started and not_STARTED are two entries
 * that have to be kept in step. The wordings for passed, not passed, not started and in progress
 * match those in STATUS_TEXTS, which records carry ready-made, and no_tags matches the title that
 * tagsOf gives to activities without a tag: change them together. The sign-in pages look up texts
 * under demonstration too, so that group isn't for activities alone.
 */
export const activitiesTexts: Texts = {
  activities: {
    showChart: ['Show the chart', 'Visa diagrammet'],
    // lists and their filters
    my_activities: ['My courses', 'Mina kurser'],
    my_portfolio: ['My portfolio', 'Min portfölj'],
    portfolioPanelGroup: ['To my portfolio', 'Till min portfölj'],
    it_appears_theres_nothing_here: [
      "It looks like there's nothing here yet.",
      'Det ser ut som om det inte finns något här än.',
    ],
    ALL: ['All', 'Alla'],
    all_tags: ['All subjects', 'Alla ämnen'],
    show_tags: ['Subjects', 'Ämnen'],
    no_tags: ['More', 'Mer'],
    type: ['Type', 'Typ'],
    status: ['Status', 'Status'],
    filter: ['Filter', 'Filtrera'],
    clearfilters: ['Clear all', 'Rensa allt'],
    search: ['Show results', 'Visa resultat'],
    events: ['Events', 'Händelser'],
    channels: ['Channels', 'Kanaler'],
    users: ['People', 'Personer'],
    view_all: ['Show all', 'Visa alla'],
    view_grid: ['Show tiles', 'Visa rutor'],
    view_list: ['Show list', 'Visa lista'],

    // how somebody stands
    passed: ['Passed', 'Godkänd'],
    not_passed: ['Not passed', 'Ej godkänd'],
    not_started: ['Not started', 'Ej påbörjad'],
    not_STARTED: ['Not started', 'Ej påbörjad'],
    in_progress: ['In progress', 'Pågår'],
    expired: ['Expired', 'Har gått ut'],
    recurrent: ['To be repeated regularly', 'Ska göras om regelbundet'],
    renew: ['Due for renewal', 'Dags att förnya'],
    completion: ['Completed', 'Avklarat'],
    progress: ['Progress', 'Framsteg'],

    // what is known of one activity
    activity_started: ['Started', 'Påbörjad'],
    available_until: ['Available until', 'Tillgänglig till'],
    passeddate: ['Passed', 'Godkänd'],
    expirydate: ['Expires', 'Går ut'],
    deadline: ['Deadline', 'Senast klar'],
    daysLeft: ['Days left', 'Dagar kvar'],
    timeSpent: ['Time spent', 'Använd tid'],
    minutes: ['min', 'min'],
    code: ['Code', 'Kod'],
    credit_points: ['Credit points', 'Poäng'],

    // what can be done with it
    readmore: ['Read more', 'Läs mer'],
    start: ['Start', 'Börja'],
    continue: ['Go on', 'Fortsätt'],
    back: ['Back', 'Tillbaka'],
    add: ['Add', 'Lägg till'],
    preview_activity: ['Preview', 'Förhandsgranska'],
    diploma: ['Diploma', 'Diplom'],
    print_diploma: ['Print diploma', 'Skriv ut diplom'],
    view_diploma: ['Show diploma', 'Visa diplom'],
    renew_activity: ['Renew', 'Förnya'],
    renew_modal_learningpath: [
      'You passed this plan on :passeddate. Would you like to start it again?',
      'Du blev godkänd på planen :passeddate. Vill du börja om den?',
    ],
    renew_modal_sequencer: [
      'You passed this course on :passeddate. Would you like to start it again?',
      'Du blev godkänd på kursen :passeddate. Vill du börja om den?',
    ],
  },
  sequencer: {
    start_course: ['Start', 'Börja'],
    mandatory: ['Mandatory', 'Obligatorisk'],
    course_mandatory: ['This is mandatory', 'Detta är obligatoriskt'],
    course_not_mandatory: ['This is voluntary', 'Detta är frivilligt'],
    completion: ['Completed', 'Avklarat'],
    status: ['Status', 'Status'],
    daysLeft: ['Days left', 'Dagar kvar'],
    table_of_contents: ['Contents', 'Innehåll'],
    score: ['Points', 'Poäng'],
    print_diploma: ['Print diploma', 'Skriv ut diplom'],
  },
  educationplan: {
    x_of_y_completed: [':x of :y completed', ':x av :y avklarade'],
  },
  catalogue: {
    remove_activity: ['Remove from my courses', 'Ta bort från mina kurser'],
    remove_activity_description: [
      'It goes back to the catalogue, where you can find it again. What you have done in it is lost.',
      'Den går tillbaka till katalogen, där du hittar den igen. Det du har gjort i den går förlorat.',
    ],
    remove_activity_successful_description: [
      'The course was removed from your activities.',
      'Kursen har tagits bort från dina aktiviteter.',
    ],
  },
  mobile: {
    courseNotAvailableMessage: [
      'Please take this one on a computer: it needs a large screen.',
      'Ta den här på en dator: den kräver en stor skärm.',
    ],
  },
  percipio: {
    recommendCourse: ['Recommend this course', 'Rekommendera kursen'],
    recommendCourseDescription: [
      'We send an e-mail to somebody who might like it.',
      'Vi skickar ett mejl till någon som kan ha nytta av den.',
    ],
    subject: ['Subject', 'Ämne'],
    send: ['Send', 'Skicka'],
    emailNotValid: ['Please check the address.', 'Kontrollera adressen.'],
  },

  // The page on which a provider's course plays.
  demonstration: {
    provider: [
      "This page stands in for an outside provider's course.",
      'Den här sidan föreställer en extern leverantörs kurs.',
    ],
    finish: ['I have finished it', 'Jag är klar med den'],
    finished: ['Well done!', 'Bra jobbat!'],
    closeWindow: ['You can close this window.', 'Du kan stänga fönstret.'],
  },
};
