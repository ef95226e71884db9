/*
 * Sends addresses through the real routes and checks which of them match. Loading is part of it,
 * as the navigation also fetches the component of the matching route.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import routes from './readmore.routes';

it('finds the details page of a type by the exact address, which names what it shows', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/SEQUENCER/7/-1');
  const { params } = router.routerState.snapshot.root.firstChild!;
  expect(params).toEqual({ type: 'SEQUENCER', classid: '7', instanceid: '-1' });
  // In turn: wrong case, too few parts, too many, and a type without a route.
  for (const address of ['sequencer/7/9', 'SEQUENCER/7', 'SEQUENCER/7/9/5', 'CATALOGUE/7/9']) {
    await expect(router.navigateByUrl(`/${address}`), address).rejects.toThrow();
  }
});
