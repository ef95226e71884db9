import type { Texts } from '../core/texts.ts';

/** Texts of sign-in, registration and profile. */
export const accountTexts: Texts = {
  // The pages that the demonstration server shows itself.
  demonstration: {
    support: ['Support', 'Support'],
    whoAreYou: ['Choose who you are:', 'Välj vem du är:'],
    waysToSignIn: ['Other ways to sign in', 'Andra sätt att logga in'],
    waysToSignInText: [
      'Each installation decides how people sign in. Here you can try what they see.',
      'Varje installation bestämmer hur man loggar in. Här kan du prova vad användarna ser.',
    ],
    signIn_password: ['With a user name and a password', 'Med användarnamn och lösenord'],
    signIn_choice: ['With a choice between four methods', 'Med ett val mellan fyra metoder'],
    signIn_openid: ['With OpenID only', 'Enbart med OpenID'],
    mail: ['Mailbox', 'Brevlåda'],
    mailText: [
      'The demonstration sends no e-mail. What it would have sent is here.',
      'Demonstrationen skickar ingen e-post. Det som skulle ha skickats finns här.',
    ],
    newPassword: ['Your new password:', 'Ditt nya lösenord:'],
    signIn_language: ['With a tap on a language', 'Med ett tryck på ett språk'],
  },

  core: {
    // the choice between sign-in methods
    index_selection_title: ['How would you like to sign in?', 'Hur vill du logga in?'],
    index_sso_title: ['Company account', 'Företagskonto'],
    index_sso_description: [
      'Sign in with the account that you use at work.',
      'Logga in med kontot som du använder på jobbet.',
    ],
    index_sso_button: ['Use company account', 'Använd företagskonto'],
    index_wsfed_title: ['Partner account', 'Partnerkonto'],
    index_wsfed_description: [
      'For people of our partner companies.',
      'För dig som arbetar på ett partnerföretag.',
    ],
    index_wsfed_button: ['Use partner account', 'Använd partnerkonto'],
    index_openid_title: ['OpenID', 'OpenID'],
    index_openid_description: [
      'Sign in with an account that you already have elsewhere.',
      'Logga in med ett konto som du redan har någon annanstans.',
    ],
    index_openid_button: ['Use OpenID', 'Använd OpenID'],
    index_bankid_title: ['BankID', 'BankID'],
    index_bankid_description: [
      'Sign in with the BankID on your phone.',
      'Logga in med BankID på din telefon.',
    ],
    index_bankid_button: ['Use BankID', 'Använd BankID'],
    index_form_title: ['User name and password', 'Användarnamn och lösenord'],
    index_form_description: [
      'Sign in with the user name that you got from us.',
      'Logga in med användarnamnet som du har fått av oss.',
    ],
    index_form_button: ['Use password', 'Använd lösenord'],

    // the sign-in page
    login: ['Sign in', 'Logga in'],
    username: ['User name', 'Användarnamn'],
    password: ['Password', 'Lösenord'],
    login_remember_me: ['Remember me', 'Kom ihåg mig'],
    username_or_password_invalid: [
      'The user name or the password is wrong.',
      'Användarnamnet eller lösenordet är fel.',
    ],
    user_is_locked: [
      'This account is locked. Please contact your administrator.',
      'Kontot är spärrat. Kontakta din administratör.',
    ],
    login_two_factor_confirmation_key: ['Confirmation key', 'Bekräftelsekod'],
    login_two_factor_confirm: ['Confirm', 'Bekräfta'],
    login_help: [
      '<p>Your user name and your first password came in a letter or an e-mail. If you have lost them, reset your password or ask your manager.</p>',
      '<p>Ditt användarnamn och ditt första lösenord fick du i ett brev eller ett mejl. Har du tappat bort dem kan du återställa lösenordet eller fråga din chef.</p>',
    ],
    login_generalpurpose_title: ['This is a demonstration', 'Det här är en demonstration'],
    login_generalpurpose_first: [
      'The company, its people and its courses are made up, and nothing that you do here is kept.',
      'Företaget, personerna och kurserna är påhittade, och inget som du gör här sparas.',
    ],
    login_generalpurpose_second: [
      'Sign in as <b>learner</b>, <b>classic</b> or <b>manager</b> with the password <b>velmora</b>, or as <b>twofactor</b> with the confirmation key <b>123456</b> as well.',
      'Logga in som <b>learner</b>, <b>classic</b> eller <b>manager</b> med lösenordet <b>velmora</b>, eller som <b>twofactor</b> med bekräftelsekoden <b>123456</b> dessutom. De ser appen på engelska, <b>tovekamp</b> ser den på svenska.',
    ],
    login_generalpurpose_third: [
      'There are also <a href="/ng/demonstration/sign-in">other ways to sign in</a>.',
      'Det finns också <a href="/ng/demonstration/sign-in">andra sätt att logga in</a>.',
    ],
    login_webshop_landing_contents: [
      '<p>No account yet? Our courses are in the web shop.</p>',
      '<p>Inget konto än? Våra kurser finns i webbutiken.</p>',
    ],
    login_webshop_goto_webshop: ['Go to the web shop', 'Till webbutiken'],

    // a forgotten password
    'user.resetpassword': ['Reset password', 'Återställ lösenord'],
    'user.resetpassworddescription': [
      'Give us your e-mail address, and we will send you a new password.',
      'Ange din e-postadress så skickar vi ett nytt lösenord.',
    ],
    'user.resetpasswordemail': ['E-mail address', 'E-postadress'],
    'user.resetpasswordgoback': ['Back to sign-in', 'Tillbaka till inloggningen'],
    'user.resetpasswordvalidationnoentry': ['Please fill in every field.', 'Fyll i alla fält.'],
    'user.resetpasswordvalidationinvalidemail': [
      "This doesn't look like an e-mail address.",
      'Det här ser inte ut som en e-postadress.',
    ],
    'user.resetpasswordvalidationsuccessfulreset': [
      'Done. A new password is on its way to <a href="/ng/demonstration/mail" target="_blank">your mailbox</a>.',
      'Klart. Ett nytt lösenord är på väg till <a href="/ng/demonstration/mail" target="_blank">din brevlåda</a>.',
    ],
    account_exists: [
      'There is already an account with this e-mail address.',
      'Det finns redan ett konto med den e-postadressen.',
    ],
    no_such_address: ['Nobody here has this e-mail address.', 'Ingen här har den e-postadressen.'],
    wrong_code: [
      "These aren't the characters in the picture. Please try again.",
      'Det där är inte tecknen i bilden. Försök igen.',
    ],
    type_code: ['Type the characters in the picture', 'Skriv tecknen i bilden'],

    // the end of an account
    deleteuserTitle: ['Delete my account', 'Ta bort mitt konto'],
    deleteuserBody: [
      'This removes your account with everything in it: your courses, your results and your certificates.',
      'Det här tar bort ditt konto med allt som hör till: dina kurser, resultat och intyg.',
    ],
    deleteuserConfirm: ['Delete my account', 'Ta bort mitt konto'],
    deleteuserConfirmWarning: [
      "Delete your account? This can't be undone.",
      'Vill du ta bort ditt konto? Det går inte att ångra.',
    ],
    deleteuserYes: ['Yes, delete it', 'Ja, ta bort det'],
  },

  registration: {
    'registration.title': ['Create an account', 'Skapa ett konto'],
    'registration.register': ['Register', 'Registrera dig'],
    'registration.back': ['Back', 'Tillbaka'],
    'registration.mandatory': [
      'Please fill in everything that is marked as required.',
      'Fyll i allt som är markerat som obligatoriskt.',
    ],
    selectCountry: ['Where do you work?', 'Var arbetar du?'],
    registration_help_button_tooltip: ['Help with registering', 'Hjälp med registreringen'],
    registration_generalpurpose_title: ['Registering', 'Registrering'],
    registration_generalpurpose_first: [
      'Anybody who works at Harlen or one of its partners can register.',
      'Alla som arbetar på Harlen eller hos en partner kan registrera sig.',
    ],
    registration_generalpurpose_second: [
      'Your e-mail address becomes your user name.',
      'Din e-postadress blir ditt användarnamn.',
    ],
    registration_generalpurpose_third: [
      'The account is ready at once, and gone when the demonstration server stops.',
      'Kontot är klart direkt, och försvinner när demonstrationsservern stoppas.',
    ],
    'registration.userPolicyHeader': ['Terms of use', 'Användarvillkor'],
    'registration.userPolicyText': [
      '<p>Keep your password to yourself, be kind to others, and use the course material for your own learning only.</p>',
      '<p>Håll ditt lösenord för dig själv, var vänlig mot andra och använd kursmaterialet bara för ditt eget lärande.</p>',
    ],
    'registration.successfulbanner': ['Welcome!', 'Välkommen!'],
    'registration.successfulline1': ['Your account is ready.', 'Ditt konto är klart.'],
    'registration.successfulline2': [
      'Sign in with your e-mail address.',
      'Logga in med din e-postadress.',
    ],
    'registration.successfulline3': [
      'You can start learning right away.',
      'Du kan börja lära dig direkt.',
    ],
    'registration.successfullogin': ['Sign in now', 'Logga in nu'],
  },

  profile: {
    rotate_left: ['Rotate left', 'Vrid åt vänster'],
    rotate_right: ['Rotate right', 'Vrid åt höger'],
    profile: ['Profile', 'Profil'],
    name: ['Name', 'Namn'],
    firstname: ['First name', 'Förnamn'],
    lastname: ['Last name', 'Efternamn'],
    email: ['E-mail', 'E-post'],
    country: ['Country', 'Land'],
    language: ['Language', 'Språk'],
    aboutMe: ['About me', 'Om mig'],
    domains: ['Groups', 'Grupper'],
    notificationsDisabled: ['No notifications, please', 'Inga aviseringar, tack'],
    edit_data: ['Edit profile', 'Redigera profil'],
    update: ['Save', 'Spara'],
    cancel: ['Cancel', 'Avbryt'],
    done: ['Done', 'Klar'],
    fields_missing_warning: [
      'Some required details are missing. Please edit your profile.',
      'Några obligatoriska uppgifter saknas. Redigera din profil.',
    ],

    change_password: ['Change password', 'Byt lösenord'],
    change: ['Change', 'Byt'],
    newPassword: ['New password', 'Nytt lösenord'],
    newPasswordRepeat: ['Repeat the new password', 'Upprepa det nya lösenordet'],

    picture: ['Picture', 'Bild'],
    change_picture: ['Change picture', 'Byt bild'],
    selectPhoto: ['Choose a picture', 'Välj en bild'],
    selectPhotoDescription: [
      'A JPEG or PNG file, ideally a square one.',
      'En JPEG- eller PNG-fil, helst kvadratisk.',
    ],
    uploadPicture: ['Upload', 'Ladda upp'],

    localeUpdating: [
      'Your language is being changed. This may take a moment.',
      'Ditt språk ändras. Det kan ta en stund.',
    ],
    localeChangedTitle: ['Language changed', 'Språket har ändrats'],
    localeChangedWarning: [
      'Some texts follow when you reload the page or sign in again.',
      'Vissa texter följer med när du laddar om sidan eller loggar in igen.',
    ],
  },
};
