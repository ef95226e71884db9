/*
 * Checks how the order of the members depends on who is signed in. The store gets its space
 * straight from the success action, so no effects or requests are involved. Both cases use the
 * same four members and differ only in the user.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { signIn } from '@testing/signed-in-user';
import type { LearningSpaceMemberType, UserLearningSpace } from '../learning-space';
import { getUserSpaceSuccess } from '../learning-space.actions';
import { learningSpaceReducer } from '../learning-space.reducer';
import { LearningSpaceMembersComponent } from './learning-space-members.component';

/**
 * The fraction shows the rounding: 66.6 becomes 67%.
 */
const member = (userid: number, firstname: string, type: LearningSpaceMemberType) => ({
  userid,
  firstname,
  lastname: '',
  type,
  typeName: '',
  progress: 66.6,
});

// Those who lead have a badge instead of a percentage, hence the bare names.
it.each([
  { user: 3, sees: ['67%Cy', 'Di', 'Eve', '67%Al'], because: 'a learner comes first' },
  {
    user: 4,
    sees: ['Di', 'Eve', '67%Al', '67%Cy'],
    because: 'whoever leads the others stands among their like',
  },
])('shows $sees, since $because', async ({ user, sees }) => {
  // Has to precede the creation of the component, which reads the user's id just once.
  signIn({ id: user });
  TestBed.configureTestingModule({
    providers: [provideStore({ learningSpace: learningSpaceReducer })],
  });
  const users = [
    member(1, 'Al', 'LEARNER'),
    member(4, 'Di', 'TRAINER'),
    member(3, 'Cy', 'LEARNER'),
    member(5, 'Eve', 'FACILITATOR'),
  ];
  const userSpace = { classid: 1, users } as UserLearningSpace;
  TestBed.inject(Store).dispatch(getUserSpaceSuccess({ userSpace }));
  const view = TestBed.createComponent(LearningSpaceMembersComponent);
  await view.whenStable();
  const cards = (view.nativeElement as HTMLElement).querySelectorAll('[role=listitem]');
  expect([...cards].map((card) => card.textContent.replace(/\s+/g, ' ').trim())).toEqual(sees);
});
