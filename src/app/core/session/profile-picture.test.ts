/*
 * Checks that a picture is kept for a signed-in user, and that after the sign-out neither the old
 * one nor a late one can be read.
 */
import { signIn } from '@testing/signed-in-user';
import { removeCurrentUser } from '../server/current-user';
import { readProfilePicture, storeProfilePicture } from './profile-picture';

it('keeps no picture that comes after the sign-out', () => {
  signIn();
  storeProfilePicture({ picture: '/images/7' });
  expect(readProfilePicture()).toEqual({ picture: '/images/7' });

  removeCurrentUser();
  storeProfilePicture({ picture: '/images/7' });
  expect(readProfilePicture()).toBeUndefined();
});
