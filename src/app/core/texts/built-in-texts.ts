import { splitTextKey } from './text-key';

/**
 * Texts of the app's own, by their keys: those that tell of failures, since a server that fails couldn't
 * deliver them, and those that not every platform has. They hold until the server's wording has come.
 */
export const BUILT_IN_TEXTS: Readonly<Record<string, string | undefined>> = {
  'activities::diploma': 'Diploma',
  'activities::recurrent': 'To be repeated regularly',
  'activities::showChart': 'Show the chart',
  'assistiveteaching::hour': 'Hour',
  'assistiveteaching::minute': 'Minute',
  'community::views': 'Views',
  'core::camera_without_access':
    'The app may not use the camera. You can allow it in the settings.',
  'core::choose_date': 'Choose date',
  'core::choose_month': 'Choose month and year',
  'core::colour': 'Colour',
  'core::drawing_replaces_text': 'Your drawing takes the place of what you have written.',
  'core::error': 'Something went wrong. Please try again.',
  'core::file_gone': 'This file is no longer there.',
  'core::file_not_stored': "The phone couldn't store the file. Its storage may be full.",
  'core::file_without_app': 'No app on this phone opens files of this type.',
  'core::leave': 'Leave',
  'core::leave_without_saving': 'Leave without saving?',
  'core::less': 'Less',
  'core::like': 'Like',
  'core::may_have_worked':
    'There was no answer. It may have worked all the same: please look before you try again.',
  'core::menu': 'Menu',
  'core::messages': 'Messages',
  'core::network_warning_description':
    'You are offline or on a very slow connection. Some things may not load.',
  'core::no_answer': 'The server has not answered. Please try again.',
  'core::no_camera': 'There is no camera.',
  'core::not_loaded': 'This could not be loaded just now.',
  'core::no_such_screen': "This can't be opened here.",
  'core::open_calendar': 'Open calendar',
  'core::options': 'Options',
  'core::redo': 'Redo',
  'core::selectAll': 'Select all',
  'core::selectNone': 'Select none',
  'core::size': 'Size',
  'core::still_starting': 'The server has not answered yet. The app goes on as soon as it does.',
  'core::stay_here': 'Stay here',
  'core::takes_longer': 'This takes longer than usual.',
  'core::try_again': 'Try again',
  'core::typed_text_is_lost': 'What you have typed will be lost.',
  'core::undo': 'Undo',
  'core::work_may_be_lost': 'What you did last in the course may not have been saved.',
  'filesharing::grid': 'Tiles',
  'filesharing::list': 'List',
  'gamification::edit': 'Change',
  'gamification::ends_too_early': 'It has to end after it starts.',
  'profile::rotate_left': 'Rotate left',
  'profile::rotate_right': 'Rotate right',
  'zoruzazozirudav::usersNotRegistered': 'Not registered',
  'zoruzazozirudav::usersPerhapsRegistered': 'Perhaps registered',
};

/**
 * The server's text, or the app's own where the server has none. It then answers with the key's name,
 * which may also be the right text ("points"): only where the app knows better does it give way.
 */
export function textOrBuiltIn(textKey: string, text: string | null | undefined): string {
  const builtIn = BUILT_IN_TEXTS[textKey];
  const isMissing = !text || text === splitTextKey(textKey)[1];
  return (isMissing ? builtIn : undefined) ?? text ?? '';
}
