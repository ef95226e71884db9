/*
 * Follows the back button through the phone's profile screen: the first press has to close the
 * open dialog, and only the second leads to the front. The real component and dialog run, while
 * the server's answers, the phone and the navigation are faked.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { provideRouter, Router } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { signIn } from '@testing/signed-in-user';
import { ProfileComponent } from './profile.component';

it("the phone's back button closes the dialog over the profile before it leaves", async () => {
  signIn();
  const phone = usePhoneBridge();
  TestBed.configureTestingModule({
    providers: [provideHttpClientTesting(), provideRouter([]), provideStore()],
  });
  // Keeps the router from looking for a route that isn't configured here, and records the calls.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const fixture = TestBed.createComponent(ProfileComponent);
  const http = TestBed.inject(HttpTestingController);
  // Each try answers the requests that have come in since the last one, then looks for the button.
  // The click comes after the expectation, so the tries that fail don't click and just one dialog
  // opens.
  await vi.waitFor(() => {
    for (const request of http.match((one) => one.url.endsWith('/profile/viewng'))) {
      request.flush({ id: 7, locale: 'en', editAllowed: true, domains: [], properties: [] });
    }
    const page = fixture.nativeElement as HTMLElement;
    // The last of the action buttons is the one for the password.
    const changePassword = [...page.querySelectorAll<HTMLElement>('.actions .btn-default')].at(-1);
    expect(changePassword).toBeDefined();
    changePassword?.click();
  });

  const { openDialogs } = TestBed.inject(MatDialog);
  expect(openDialogs).toHaveLength(1);
  phone.fire('backbutton');
  // Closing takes a moment, so the second press has to wait until no dialog is left.
  await vi.waitFor(() => expect(openDialogs).toHaveLength(0));
  expect(navigate).not.toHaveBeenCalled();
  phone.fire('backbutton');
  expect(navigate).toHaveBeenCalledWith(['frontinit']);
});
