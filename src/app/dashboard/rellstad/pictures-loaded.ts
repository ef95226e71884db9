import { defer, map, type Observable } from 'rxjs';

const PICTURES = [
  'background',
  'computer',
  'left_hand',
  'window/cloud1',
  'window/people',
  'window/truck1',
  'window/truck2',
  'window/truck3',
  'window/vindow_background',
  'window/vinger_stor',
];

/** Emits true when the office can appear as a whole. It also does without a picture that fails. */
export const picturesLoaded = (): Observable<boolean> =>
  defer(() => Promise.all(PICTURES.map(load))).pipe(map(() => true));

const load = (name: string): Promise<void> =>
  new Promise((resolve) => {
    const picture = new Image();
    picture.onload = picture.onerror = () => resolve();
    picture.src = `gfx/storefront/${name}.svg`;
  });
