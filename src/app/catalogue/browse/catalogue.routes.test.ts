/*
 * Runs the catalogue's routes in a real router to check which addresses lead to a details page.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import routes from './catalogue.routes';

it('finds the page of an offer by its exact type, which is a parameter like its id', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/readmore/ZORUZAZOZIRUDAV_COURSE/12');
  const { params } = router.routerState.snapshot.root.firstChild!;
  expect(params).toEqual({ type: 'ZORUZAZOZIRUDAV_COURSE', classid: '12' });
  // One part too many, a type in lower case and a type without a details route: none matches, so
  // the navigation rejects.
  for (const address of ['CATALOGUE/12/5', 'catalogue/12', 'SEQUENCER/12']) {
    await expect(router.navigateByUrl(`/readmore/${address}`), address).rejects.toThrow();
  }
});
