import type { Texts } from '../core/texts.ts';

/** Words that begin with a colon give way to a number. */
export const gameTexts: Texts = {
  gamification: {
    edit: ['Change', 'Ändra'],
    ends_too_early: ['It has to end after it starts.', 'Den måste sluta efter att den börjar.'],
    // the start screen, and the cards between levels
    continue: ['Continue', 'Fortsätt'],
    frontpage_description: [
      'There are :levels levels. Whoever has :points points has won.',
      'Det finns :levels nivåer. Den som har :points poäng har vunnit.',
    ],
    game_session_expired: [
      'This game is over. You can still see who was best.',
      'Spelet är slut. Du kan fortfarande se vem som var bäst.',
    ],
    highscores: ['Ranking', 'Topplista'],
    level: ['Level', 'Nivå'],
    level_lives_info: [
      'Wrong answers that end a round on this level: :lives',
      'Felaktiga svar som avslutar en omgång på den här nivån: :lives',
    ],
    level_will_reset_description: [
      'Those were too many wrong answers. This round does not count.',
      'Det var för många fel. Den här omgången räknas inte.',
    ],
    level_will_reset_title: ['Once more!', 'En gång till!'],
    main_game_ingame_completion: ['You have won the game!', 'Du har vunnit spelet!'],
    next_level_in: ['To the top of the level you still need', 'Till nivåns topp behöver du ännu'],
    points: ['points', 'poäng'],
    start_though_completed: [
      'You have won already. You can play on for practice, but nothing counts any more.',
      'Du har redan vunnit. Du kan spela vidare som övning, men inget räknas längre.',
    ],
    start_without_challenge: ['Play', 'Spela'],
    time: ['Time', 'Tid'],
    you_are: ['You are', 'Du är'],
    you_are_now: ['You are now', 'Nu är du'],
    you_have: ['You have', 'Du har'],
    you_have_won_the_main_game: [
      '<b>You have won!</b><br>Challenge a colleague, or play on for practice.',
      '<b>Du har vunnit!</b><br>Utmana en kollega, eller spela vidare som övning.',
    ],

    // the ranking
    hiscore_column_header_custom_2: ['Works at', 'Arbetar på'],
    hiscore_column_header_name: ['Name', 'Namn'],

    // challenges
    accept: ['Accept', 'Acceptera'],
    accepted: ['Accepted', 'Accepterade'],
    challenge: ['Challenge', 'Utmaning'],
    challenges: ['Challenges', 'Utmaningar'],
    confirm: ['Are you sure?', 'Är du säker?'],
    confirm_delete_joined_challenge: [
      'You leave this challenge, and your points in it are gone.',
      'Du lämnar utmaningen, och dina poäng i den försvinner.',
    ],
    confirm_delete_own_challenge: [
      'The challenge is deleted for everybody who takes part.',
      'Utmaningen tas bort för alla som deltar.',
    ],
    create: ['New challenge', 'Ny utmaning'],
    day: ['day', 'dag'],
    days: ['days', 'dagar'],
    delete: ['Delete', 'Ta bort'],
    ends_in: ['Ends in', 'Slutar om'],
    goal: ['Goal', 'Mål'],
    hour: ['hour', 'timme'],
    hours: ['hours', 'timmar'],
    minute: ['minute', 'minut'],
    minutes: ['minutes', 'minuter'],
    nothing_here: ['Nobody has challenged you yet.', 'Ingen har utmanat dig än.'],
    owner: ['From', 'Från'],
    pending: ['Your answer, please', 'Svara gärna'],
    period: ['Period', 'Period'],
    reject: ['Reject', 'Avböj'],
    rejected: ['Rejected', 'Avböjda'],
    you_have_accepted: ['You have accepted', 'Du har accepterat'],
    you_have_deleted: ['You have deleted', 'Du har tagit bort'],
    you_have_rejected: ['You have rejected', 'Du har avböjt'],

    // the form of a challenge
    challenges_enddate: ['Last day', 'Sista dag'],
    challenges_maxpoints: ['Points to win', 'Poäng för att vinna'],
    challenges_reject_pending_users: [
      'Whoever has not answered is out after',
      'Den som inte har svarat är ute efter',
    ],
    challenges_reject_pending_users_hours: ['hours', 'timmar'],
    challenges_startdate: ['First day', 'Första dag'],
    challenges_title: ['Title', 'Titel'],
    closed_for_invitations: [
      'It has begun: nobody else can be invited',
      'Den har börjat: ingen mer kan bjudas in',
    ],
    /** One of them stands in the title of each new challenge. */
    create_challenge_adjectives: [
      'brave|calm|cheerful|great|merciless|quick|quiet|swift',
      'modiga|lugna|glada|stora|skoningslösa|snabba|tysta|kvicka',
    ],
    disabled: ['never', 'aldrig'],
    highest_achievable_points: ['all that there are', 'alla som finns'],
    save_and_add_participants: ['Save, and invite colleagues', 'Spara och bjud in kollegor'],
    save_and_edit_participants: ['Save, and see who takes part', 'Spara och se vilka som deltar'],
    your_challenge_was_saved: ['Your challenge is saved.', 'Din utmaning är sparad.'],

    // who takes part
    add: ['Add', 'Lägg till'],
    cancel: ['Cancel', 'Avbryt'],
    confirm_add_all_users: [
      'Do you want to add all :number_of_users people?',
      'Vill du lägga till alla :number_of_users personer?',
    ],
    didNotParticipate: ['Did not take part', 'Deltog inte'],
    done: ['Done', 'Klar'],
    manage_participants: ['Participants', 'Deltagare'],
    new_participants_saved: ['added to the challenge.', 'har lagts till i utmaningen.'],
    no_dont_send: ['No', 'Nej'],
    participants: ['Participants', 'Deltagare'],
    participants_already_added: ['Already invited', 'Redan inbjudna'],
    participants_to_be_added: ['To be invited', 'Att bjuda in'],
    participantslist_name: ['Name', 'Namn'],
    participantslist_status: ['Answer', 'Svar'],
    search_by: ['Find colleagues by name', 'Sök kollegor efter namn'],
    search_requirements: ['At least three letters', 'Minst tre bokstäver'],
    search_results: ['Found', 'Hittade'],
    searching_for: ['Looking for', 'Söker efter'],
    send_invitation_to_users: [
      'Shall the new participants get an invitation?',
      'Ska de nya deltagarna få en inbjudan?',
    ],
    users_were_added: ['people were added.', 'personer lades till.'],
    was_added: ['was added.', 'lades till.'],
    was_removed: ['was removed.', 'togs bort.'],
    yes_send: ['Yes, send it', 'Ja, skicka'],
  },
};
