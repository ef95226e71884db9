/** The server's record of a user, as "/public/core/user/authenticated" answers it. */
export interface UserData {
  id: number;
  username: string;
  /** Two letters, for example "sv". */
  language: string;
  /** Language and upper-case country, for example "sv_SE". */
  locale: string;
  country?: string;
  initials?: string;
  firstname?: string;
  lastname?: string;
  email?: string;
  impersonate?: boolean;
}

/** What the server sends at a sign-in: the record and, for the phone app, a login token. */
export interface SignedInUser extends UserData {
  token?: string;
}

/** The signed-in user as local storage keeps it. The login token is never part of it. */
export interface CurrentUser {
  username: string;
  userdata: UserData;
}

export const CURRENT_USER_KEY = 'currentUser';
export const PROFILE_PICTURE_KEY = 'userprofilepicture';

/** The stored record, or nothing when nobody is signed in or the record can't be read. */
export function readCurrentUser(): CurrentUser | undefined {
  try {
    const record = JSON.parse(
      localStorage.getItem(CURRENT_USER_KEY) ?? 'null',
    ) as CurrentUser | null;
    return record?.userdata ? record : undefined;
  } catch {
    return undefined;
  }
}

/** The text to store for a user who has signed in, without the login token. */
export function currentUserText(username: string, user: SignedInUser): string {
  const { token: _, ...userdata } = user;
  return JSON.stringify({ username, userdata } satisfies CurrentUser);
}

export function removeCurrentUser(): void {
  localStorage.removeItem(CURRENT_USER_KEY);
  // The next user would see it until their own has come.
  localStorage.removeItem(PROFILE_PICTURE_KEY);
}
