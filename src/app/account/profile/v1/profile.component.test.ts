import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { provideRouter, Router } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { button, enter, field } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { textsByKey } from '@testing/texts';
import { ProfileComponent } from './profile.component';

const ADA = {
  id: 7,
  firstname: 'Ada',
  locale: 'en',
  changeName: true,
  editAllowed: true,
  domains: [],
  properties: [],
};

describe('the profile of front end 1', () => {
  const open = (answers = {}) => {
    signIn();
    const server = fakeServer({ '/profile/viewng': ADA, ...answers });
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        textsByKey,
        provideRouter([]),
        provideStore({ i18n: () => ({}) }),
      ],
    });
    vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    TestBed.createComponent(ProfileComponent);
    return server;
  };

  it("the phone's back button closes the dialog over the profile before it leaves", async () => {
    const phone = usePhoneBridge();
    open();
    (await button('change_password')).click();
    const { openDialogs } = TestBed.inject(MatDialog);
    expect(openDialogs).toHaveLength(1);
    phone.fire('backbutton');
    await vi.waitFor(() => expect(openDialogs).toHaveLength(0));
    expect(TestBed.inject(Router).navigate).not.toHaveBeenCalled();
    phone.fire('backbutton');
    expect(TestBed.inject(Router).navigate).toHaveBeenCalledWith(['frontinit']);
  });

  it('opens the form over the profile where its place would be out of sight', async () => {
    vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
    const { requests } = open({ '/profile/editng': null });
    (await button('edit_data')).click();
    enter(await field('firstname'), 'Augusta');
    (await button('update')).click();
    await vi.waitFor(() => expect(TestBed.inject(MatDialog).openDialogs).toHaveLength(0));
    const save = requests.find(({ url }) => url.endsWith('/profile/editng'));
    expect(save?.body).toMatchObject({ firstname: 'Augusta' });
  });

  it('lets the user try again when the profile could not be loaded', async () => {
    let status = 500;
    open({ '/profile/viewng': () => (status === 200 ? ADA : status) });
    const retry = await button('Try again');
    status = 200;
    retry.click();
    await button('edit_data');
  });
});
