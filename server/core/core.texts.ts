import type { Texts } from './texts.ts';

/** Texts of the app as a whole: start, notices, dialogs, both frames and the kit. */
export const coreTexts: Texts = {
  core: {
    // buttons and small words
    add: ['Add', 'Lägg till'],
    back: ['Back', 'Tillbaka'],
    cancel: ['Cancel', 'Avbryt'],
    close: ['Close', 'Stäng'],
    confirm: ['Confirm', 'Bekräfta'],
    delete: ['Delete', 'Ta bort'],
    choose_date: ['Choose date', 'Välj datum'],
    choose_month: ['Choose month and year', 'Välj månad och år'],
    colour: ['Colour', 'Färg'],
    leave: ['Leave', 'Lämna'],
    leave_without_saving: ['Leave without saving?', 'Lämna utan att spara?'],
    stay_here: ['Stay here', 'Stanna kvar'],
    typed_text_is_lost: ['What you have typed will be lost.', 'Det du har skrivit går förlorat.'],
    less: ['Less', 'Mindre'],
    like: ['Like', 'Gilla'],
    menu: ['Menu', 'Meny'],
    messages: ['Messages', 'Meddelanden'],
    open_calendar: ['Open calendar', 'Öppna kalendern'],
    options: ['Options', 'Alternativ'],
    redo: ['Redo', 'Gör om'],
    selectAll: ['Select all', 'Välj alla'],
    selectNone: ['Select none', 'Välj inga'],
    size: ['Size', 'Storlek'],
    try_again: ['Try again', 'Försök igen'],
    undo: ['Undo', 'Ångra'],
    no_answer: [
      'The server has not answered. Please try again.',
      'Servern har inte svarat. Försök igen.',
    ],
    still_starting: [
      'The server has not answered yet. The app goes on as soon as it does.',
      'Servern har inte svarat än. Appen fortsätter så snart den gör det.',
    ],
    work_may_be_lost: [
      'What you did last in the course may not have been saved.',
      'Det du gjorde sist i kursen har kanske inte sparats.',
    ],
    takes_longer: ['This takes longer than usual.', 'Det här tar längre tid än vanligt.'],
    not_loaded: ['This could not be loaded just now.', 'Det här kunde inte hämtas just nu.'],
    may_have_worked: [
      'There was no answer. It may have worked all the same: please look before you try again.',
      'Inget svar kom. Det kan ha fungerat ändå: titta efter innan du försöker igen.',
    ],
    camera_without_access: [
      'The app may not use the camera. You can allow it in the settings.',
      'Appen får inte använda kameran. Du kan tillåta det i inställningarna.',
    ],
    no_such_screen: ["This can't be opened here.", 'Det här kan inte öppnas här.'],
    no_camera: ['There is no camera.', 'Det finns ingen kamera.'],
    file_gone: ['This file is no longer there.', 'Filen finns inte längre.'],
    file_not_stored: [
      "The phone couldn't store the file. Its storage may be full.",
      'Telefonen kunde inte spara filen. Minnet kan vara fullt.',
    ],
    file_without_app: [
      'No app on this phone opens files of this type.',
      'Ingen app på telefonen öppnar filer av den här typen.',
    ],
    error: ['Something went wrong. Please try again.', 'Något gick fel. Försök igen.'],
    empty_search_result: ['Nothing found', 'Inget hittades'],
    help: ['Help', 'Hjälp'],
    more: ['More', 'Mer'],
    navigationMore: ['More', 'Mer'],
    next: ['Next', 'Nästa'],
    no: ['No', 'Nej'],
    ok: ['OK', 'OK'],
    please_enter_a_valid_email_address: [
      'Please enter a valid e-mail address',
      'Ange en giltig e-postadress',
    ],
    previous: ['Previous', 'Föregående'],
    read_less: ['Read less', 'Läs mindre'],
    read_more: ['Read more', 'Läs mer'],
    remove: ['Remove', 'Ta bort'],
    save: ['Save', 'Spara'],
    search: ['Search', 'Sök'],
    yes: ['Yes', 'Ja'],

    // cookies
    cookiePolicy: [
      'We use cookies to keep you signed in and to make the platform work.',
      'Vi använder kakor för att hålla dig inloggad och för att plattformen ska fungera.',
    ],
    acceptAndCloseCookiePolicy: ['Accept and close', 'Godkänn och stäng'],

    // the browser, the network and the server; some continue with a number
    browser_unsupported: ['Your browser is not supported', 'Din webbläsare stöds inte'],
    browser_please_update: ['Please update your browser', 'Uppdatera din webbläsare'],
    browser_your_browser: ['Your browser', 'Din webbläsare'],
    browser_not_supported: [
      'is not supported. Some things may look wrong or not work.',
      'stöds inte. Vissa saker kan se fel ut eller inte fungera.',
    ],
    browser_too_old: [
      'is too old. The oldest supported version is',
      'är för gammal. Den äldsta versionen som stöds är',
    ],
    network_warning_description: [
      'You are offline or on a very slow connection. Some things may not load.',
      'Du är offline eller har en mycket långsam anslutning. Allt kanske inte laddas.',
    ],
    ngUpdateInfo: [
      'The platform will soon be updated. Time left:',
      'Plattformen uppdateras snart. Tid kvar:',
    ],
    ngUpdateInfoImminent1: ['The platform will be updated in', 'Plattformen uppdateras om'],
    ngUpdateInfoImminent2: [
      'minutes. Please save your work and sign out.',
      'minuter. Spara ditt arbete och logga ut.',
    ],

    // a new password
    changePassword: ['Change your password', 'Byt lösenord'],
    change_password_message: [
      'Before you go on, please choose a new password.',
      'Välj ett nytt lösenord innan du fortsätter.',
    ],
    newPassword: ['New password', 'Nytt lösenord'],
    confirmnewPassword: ['Repeat the new password', 'Upprepa det nya lösenordet'],
    passworddescription: [
      'Use at least <b>8 characters</b> and a password that you have not used here before.',
      'Använd minst <b>8 tecken</b> och ett lösenord som du inte har använt här förut.',
    ],
    password_differs: ['The two passwords are not the same.', 'Lösenorden är inte lika.'],
    password_too_short: [
      'The password needs at least 8 characters.',
      'Lösenordet måste ha minst 8 tecken.',
    ],
    password_unchanged: [
      'Please choose a password that differs from the current one.',
      'Välj ett lösenord som skiljer sig från det nuvarande.',
    ],

    // the phone app: a newer version, and the codes to get it with
    b2bAndroidUpdateMessage1: ['There is a new version of', 'Det finns en ny version av'],
    b2bAndroidUpdateMessage2: ['You have version', 'Du har version'],
    b2bAndroidUpdateMessage3: [', and the newest one is', ', och den senaste är'],
    b2bMessage1: [
      'is also an app for your phone and tablet.',
      'finns också som app för telefon och surfplatta.',
    ],
    b2bMessage2: [
      '<p>Choose the country of your app store account, then download the app. You get a personal code that pays for it.</p>',
      '<p>Välj landet för ditt konto i appbutiken och hämta sedan appen. Du får en personlig kod som betalar den.</p>',
    ],
    b2bPleaseUseSafariToDownloadApp: [
      '<p>To download the app, please open this page in <b>Safari</b>.</p>',
      '<p>Öppna den här sidan i <b>Safari</b> för att hämta appen.</p>',
    ],
    b2bHasRedeemedMessage1: [
      '<p>You have already received a code for the app.</p>',
      '<p>Du har redan fått en kod till appen.</p>',
    ],
    b2bHasRedeemedMessage2: [
      '<p>Please look for the app among your purchases in the app store first.</p>',
      '<p>Titta först efter appen bland dina köp i appbutiken.</p>',
    ],
    b2bIOSAppWasntFoundInPurchasesButton1: [
      'The app is not among my purchases',
      'Appen finns inte bland mina köp',
    ],
    b2bIOSCantFindPurchasesButton: ["I can't find my purchases", 'Jag hittar inte mina köp'],
    b2bMessageRedeemWithSameCode: [
      '<p>Open the app store, tap your picture and then your purchases. You can install the app again from there without a new code.</p>',
      '<p>Öppna appbutiken, tryck på din bild och sedan på dina köp. Därifrån kan du installera appen igen utan ny kod.</p>',
    ],
    b2bIOSAppWasntFoundInPurchasesButton2: [
      "I looked, but the app isn't there",
      'Jag har tittat, men appen finns inte där',
    ],
    noCodesAvailable: [
      'There are no codes left for this country.',
      'Det finns inga koder kvar för det här landet.',
    ],
    downloadApp: ['Download the app', 'Hämta appen'],
  },

  webshop: {
    basket: ['Basket', 'Varukorg'],
  },

  // The pages that this server shows itself.
  demonstration: {
    cookiePolicyTitle: ['Cookies', 'Kakor'],
    cookiePolicyText: [
      'This demonstration keeps one cookie, which remembers that you are signed in. It is gone when you sign out or close the browser.',
      'Den här demonstrationen sparar en enda kaka, som minns att du är inloggad. Den försvinner när du loggar ut eller stänger webbläsaren.',
    ],
    signInFailed: ['You are not signed in', 'Du är inte inloggad'],
    tryAgain: ['Try again', 'Försök igen'],
    signedOut: ['You are signed out', 'Du är utloggad'],
    signInAgain: ['Sign in again', 'Logga in igen'],
    administration: ['Administration', 'Administration'],
    actAs: ['Use the platform as one of these people:', 'Använd plattformen som en av dem:'],
    notAllowed: ['Only managers can do something here.', 'Bara chefer kan göra något här.'],
    backToApp: ['Back to the app', 'Tillbaka till appen'],
  },
};
