/*
 * Holds the words of the course catalogue and of classroom registration, in English and Swedish.
 * Texts are grouped, and a group and a key together lead to one wording, as when the participants
 * list asks for zoruzazozirudav and participantsList to get its title. The groups follow the parts
 * of the interface that ask for them, and within the largest one the order follows a registration
 * from choosing a date to giving the place back. The words for the meeting page are read by the
 * route that shows it.
 */
import type { Texts } from '../core/texts.ts';

/**
 * Each pair is English first, Swedish second; swapping them would show people the wrong language.
 * Keys are matched letter by letter, so their mixed spelling has to stay. PENDING, APPROVED and
 * DENIED are the very states that entryRecord returns, while UNDEFINED has no wording here. The
 * mark (:numberOfUsers) stands in both languages and must survive a rewording. A few texts, such
 * as has_to_pass_first and registered_already, begin in lower case because they read as part of a
 * sentence. The message about full classes exists under two keys, so change both together.
 */
export const catalogueTexts: Texts = {
  activities: {
    tags: ['Subjects', 'Ämnen'],
  },
  core: {
    email: ['E-mail', 'E-post'],
    firstName: ['First name', 'Förnamn'],
    lastName: ['Last name', 'Efternamn'],
    name: ['Name', 'Namn'],
    username: ['User name', 'Användarnamn'],
  },
  catalogue: {
    add_activity: ['Add to my courses', 'Lägg till i mina kurser'],
    add_activity_description: [
      'Do you want to have this course among yours?',
      'Vill du ha den här kursen bland dina?',
    ],
    send_request: ['Ask for it', 'Be om den'],
    PENDING: ['Waiting for an answer', 'Väntar på svar'],
    APPROVED: ['Approved', 'Godkänd'],
    DENIED: ['Denied', 'Avslagen'],
    approvedBy: ['Decided by', 'Beslut av'],
    goto_activity: ['Go to the course', 'Gå till kursen'],
    course_mandatory: ['This is mandatory', 'Detta är obligatoriskt'],
    course_not_mandatory: ['This is voluntary', 'Detta är frivilligt'],
  },

  zoruzazozirudav: {
    usersNotRegistered: ['Not registered', 'Inte anmälda'],
    usersPerhapsRegistered: ['Perhaps registered', 'Kanske anmälda'],
    // a course and its classes
    pickDate: ['Choose a date', 'Välj datum'],
    modules: ['modules', 'moduler'],
    no_classes_available: [
      'There is no class planned at the moment.',
      'Det finns inget planerat tillfälle just nu.',
    ],
    REGISTRATION_CLOSED: ['Registration is closed', 'Anmälan är stängd'],
    classUnavailableMessage: [
      'Registration is closed, or you have a place already.',
      'Anmälan är stängd, eller så har du redan en plats.',
    ],
    print_course_description: ['Print the description', 'Skriv ut beskrivningen'],
    signUp: ['Register', 'Anmäl mig'],
    signUpOthers: ['Register colleagues', 'Anmäl kollegor'],

    // steps of a registration
    session_questions: ['Questions', 'Frågor'],
    veu: ['Grant', 'Bidrag'],
    search_users: ['Find colleagues', 'Hitta kollegor'],
    register: ['Register', 'Anmäl'],
    confirm: ['Confirm', 'Bekräfta'],
    next: ['Next', 'Nästa'],
    previous: ['Back', 'Tillbaka'],
    cancelRegistration: [
      'Do you want to leave? Nobody will be registered.',
      'Vill du avbryta? Ingen blir anmäld.',
    ],
    mandatoryQuestions: [
      'Please answer all questions marked with *.',
      'Svara på alla frågor som är märkta med *.',
    ],
    enter_text_here: ['Your answer', 'Ditt svar'],
    select_an_option: ['Please choose', 'Välj'],
    registrationConfirmMessage: ['Is everything right?', 'Stämmer allt?'],
    completingRegistrationPleaseWait: ['Registering, please wait …', 'Anmälan pågår, vänta lite …'],

    // colleagues
    search: ['Search', 'Sök'],
    registration_user_search_it_appears_theres_nothing_here: [
      'There is nobody here. Search for a part of a name.',
      'Här finns ingen. Sök efter en del av ett namn.',
    ],
    multiRegistrationAddUsersButton: ['Add (:numberOfUsers)', 'Lägg till (:numberOfUsers)'],
    usersToBeRegistered: ['Get a seat', 'Får en plats'],
    usersToBeAddedToWaitingList: ['Go on the waiting list', 'Hamnar på väntelistan'],
    userRegistrationMoveColumnHeader: ['Move', 'Flytta'],
    userRegistrationRemoveColumnHeader: ['Remove', 'Ta bort'],
    additionalUsersWillBePutOnWaitingList: [
      'Whoever you add now goes on the waiting list.',
      'De som du lägger till nu hamnar på väntelistan.',
    ],
    thereAreNoMoreSeatsAvailableForThisSession: [
      'There are no more seats.',
      'Det finns inga fler platser.',
    ],

    // why somebody can't be registered
    class_full: ['There are no more seats.', 'Det finns inga fler platser.'],
    has_to_pass_first: ['has to pass first:', 'behöver först klara:'],
    not_for_colleagues: [
      'Colleagues have to register for this class themselves.',
      'Till det här tillfället anmäler sig var och en själv.',
    ],
    registered_already: ['is registered already', 'är redan anmäld'],

    // the receipt
    RECEIPT: ['Receipt', 'Kvitto'],
    course_receipt_text: [
      'Thank you. Your registration has arrived.',
      'Tack. Din anmälan har kommit fram.',
    ],
    SupervisorMustApproveRegistration: [
      'Your manager has to agree first. You get a message then.',
      'Din chef måste först godkänna det. Du får ett meddelande.',
    ],
    SupervisorMustApproveMultipleRegistrations: [
      'For some of them, a manager has to agree first.',
      'För några av dem måste en chef först godkänna det.',
    ],
    publicclassroomstatus_WAITING: ['You are on the waiting list.', 'Du står på väntelistan.'],
    continueFromCompletedRegistration: [
      'You find the course among yours.',
      'Du hittar kursen bland dina.',
    ],
    continueFromCompletedMultipleRegistration: [
      'Your colleagues find the course among theirs.',
      'Dina kollegor hittar kursen bland sina.',
    ],
    usersApproved: ['Registered', 'Anmälda'],
    usersAwaitingApproval: ['Waiting for approval', 'Väntar på godkännande'],
    usersAddedToWaitingList: ['On the waiting list', 'På väntelistan'],
    goto_course: ['Go to the course', 'Gå till kursen'],

    // a booked course
    status: ['Status', 'Status'],
    your_status_is: ['You are:', 'Din status:'],
    surveys: ['Surveys', 'Enkäter'],
    calendar_store: ['Save in my calendar', 'Spara i min kalender'],
    course_material: ['Materials', 'Material'],
    course_programme: ['Programme', 'Program'],
    participantsList: ['Participants', 'Deltagare'],
    launchWebConference: ['Start the web conference', 'Starta webbkonferensen'],
    join_meeting: ['Join the meeting', 'Gå med i mötet'],
    location: ['Place', 'Plats'],
    meetingroom: ['Room', 'Rum'],
    address: ['Address', 'Adress'],
    city: ['Town', 'Ort'],
    teachers: ['Trainers', 'Kursledare'],
    date: ['Date', 'Datum'],
    week: ['Week', 'Vecka'],
    time: ['Time', 'Tid'],
    courseDays: ['Days', 'Dagar'],
    startDate: ['Begins', 'Börjar'],
    endDate: ['Ends', 'Slutar'],
    spoken_language: ['Language', 'Språk'],
    not_yet_planned: ['Not planned yet', 'Inte planerat än'],

    // giving a place back
    unsubscription_deadline: ['Give your place back until', 'Lämna platsen senast'],
    deregister: ['Deregister', 'Avanmäl'],
    deregistration_successful: ['You are deregistered.', 'Du är avanmäld.'],
  },

  // The page that stands in for a meeting.
  demonstration: {
    meeting: ['You are in the meeting', 'Du är med i mötet'],
    meetingText: [
      'At least you would be: this page stands in for it. You can close the window.',
      'Eller det skulle du vara: den här sidan föreställer det. Du kan stänga fönstret.',
    ],
  },
};
