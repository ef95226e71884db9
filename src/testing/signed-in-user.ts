import { CURRENT_USER_KEY, currentUserText, type UserData } from '@app/core/server/current-user';

/** Leaves the record of a signed-in user in the local storage and returns it. */
export function signIn(changes: Partial<UserData> = {}): UserData {
  const user: UserData = {
    id: 7,
    username: 'ada',
    language: 'en',
    locale: 'en_GB',
    country: 'GB',
    firstname: 'Ada',
    initials: 'AL',
    ...changes,
  };
  localStorage.setItem(CURRENT_USER_KEY, currentUserText(user.username, user));
  return user;
}
