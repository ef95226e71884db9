/*
 * Checks which characters `layerFile` escapes, and that an existing escape stays as it is.
 */
import { layerFile } from './layer-file';

it.each([
  ['Sale 20%.pdf', 'Sale 20%25.pdf'],
  ['#1 why?.png', '%231 why%3F.png'],
  ['a%20b.png', 'a%20b.png'],
])('a file named %j is asked for as %j', (name, path) => {
  expect(layerFile('', '/media', name)).toBe(`/vfs/media/${path}`);
});
