/*
 * Checks what the service sends: method, path, query and body. A fake server records the requests,
 * and each test compares the last of them with the exact text expected.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '@testing/server';
import { firstValueFrom } from 'rxjs';
import type { OnTheJobResource } from './on-the-job';
import { OnTheJobWidgetService } from './on-the-job-widget.service';

const file = (id: number, filename: string, active = true): OnTheJobResource => ({
  id,
  filename,
  path: `/uploads/${filename}`,
  link: filename,
  firstnameLastname: 'Ada Lovelace',
  active,
});

function createService() {
  const { provider, requests } = fakeServer({ '': null });
  TestBed.configureTestingModule({ providers: [provider] });
  // Cuts off all that precedes the widget's own path, so the expected texts don't depend on the
  // address of the server.
  const lastRequest = () => {
    const request = requests.at(-1)!;
    const path = request.urlWithParams.split('/onthejob/widget/')[1];
    return [`${request.method} ${path}`, request.serializeBody()];
  };
  return { service: TestBed.inject(OnTheJobWidgetService), lastRequest };
}

it('sends what a manager looks for whole', async () => {
  const { service, lastRequest } = createService();
  const period = { startdate: '2027-3-5', enddate: '', groupid: -1 };
  // Unencoded, the & would start another parameter and the # would end the query. The empty
  // enddate and the group -1 are sent, too, rather than left out.
  await firstValueFrom(service.getCoursesByTitle('*R&D #1%', period));
  expect(lastRequest()).toEqual([
    'GET coursesearch?query=*R%26D%20%231%25&startdate=2027-3-5&enddate=&groupid=-1',
    null,
  ]);
});

it('names the files to attach and to remove, none of which can remove another by its name', async () => {
  const { service, lastRequest } = createService();
  // File 5 is stored and inactive, so it's named for deletion. File 6 is stored and stays, so it
  // isn't mentioned. File 0 is new, and each comma and semicolon in its name becomes an
  // underscore, so that the name can't be read as an order to delete 12.
  const files = [file(5, 'old.pdf', false), file(6, 'kept.pdf'), file(0, 'x;12,DELETE;.pdf')];
  const values = ['2027-3-5', 'PASSED', '<p>Ö+</p>', files] as const;
  await firstValueFrom(service.updateUserRegistration(9, ...values));
  expect(lastRequest()).toEqual([
    'POST user/updateregistration/9/2027-3-5/PASSED',
    `comment=${encodeURIComponent('<p>Ö+</p>')}&resources=${encodeURIComponent(
      '5,DELETE;x_12_DELETE_.pdf,/uploads/x_12_DELETE_.pdf;',
    )}`,
  ]);

  await firstValueFrom(service.addUserRegistration(2, 3, '2027-3-5', 'ONGOING', '', []));
  expect(lastRequest()).toEqual([
    'POST user/addregistration/2/3/2027-3-5/ONGOING',
    'comment=&resources=',
  ]);
});
