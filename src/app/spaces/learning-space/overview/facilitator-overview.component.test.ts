/*
 * Plays a visit through the real reducer and effects: the space loads, two learners are opened,
 * one request fails and is repeated, and one row is closed. The answers arrive in another order
 * than the presses, which shows that each reaches its own learner.
 */
import { TestBed } from '@angular/core/testing';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { getUserSpace } from '../learning-space.actions';
import { LearningSpaceEffects } from '../learning-space.effects';
import { learningSpaceReducer } from '../learning-space.reducer';
import { FacilitatorOverviewComponent } from './facilitator-overview.component';

it('shows what several learners have done, and asks again for what failed', async () => {
  // The texts need only the label by which the retry button is found.
  const { store } = startSlices(
    { learningSpace: learningSpaceReducer, i18n: () => ({ 'core::try_again': 'Try again' }) },
    LearningSpaceEffects,
  );
  store.dispatch(getUserSpace({ classid: '1' }));
  const learner = (userid: number, firstname: string) => ({
    userid,
    firstname,
    lastname: 'Ek',
    type: 'LEARNER',
    progress: 37.5,
  });
  requestTo('/userspace/1').flush({ classid: 1, users: [learner(11, 'Ada'), learner(12, 'Bo')] });
  const view = TestBed.createComponent(FacilitatorOverviewComponent);
  const page = view.nativeElement as HTMLElement;
  document.body.append(page);
  await view.whenStable();
  expect(page.textContent).toContain('37.5%');

  const answer = (userId: number, title: string) =>
    requestTo(`/facilitator/${userId}`).flush({ eduSteps: [{ title, activities: [] }] });
  // Opens both rows before either is answered, so two requests are pending at once.
  for (const name of ['Ada Ek', 'Bo Ek']) {
    (await button(name)).click();
    await view.whenStable();
  }
  answer(12, 'Boots');
  requestTo('/facilitator/11').flush('', { status: 500, statusText: 'Server Error' });
  await view.whenStable();
  (await button('Try again')).click();
  answer(11, 'Laces');
  await view.whenStable();
  // Ada's step must stand before Bo's although it arrived last, since the rows keep the order of
  // the learners. The pattern [^]* spans line breaks, too.
  expect(page.textContent).toMatch(/Laces[^]*Boots/);

  // The second press closes the row, which removes its details from the page.
  (await button('Bo Ek')).click();
  await view.whenStable();
  expect(page.textContent).not.toContain('Boots');
});
