/*
 * Checks `isUpload` against addresses in several spellings: encoded letters and slashes, path
 * parameters and ".." are resolved first, an encoded question mark starts no query, and a real
 * query doesn't count.
 */
import { isUpload } from './uploads';

it.each([
  ['/vfs/filesharing/7/drawing.svg', true],
  ['/vfs/uploads/1/page.html', true],
  ['/x/..//vfs;a=b/%66ilesharing/7/drawing.svg', true],
  ['/vfs%2Ffilesharing/7/drawing.svg', true],
  ['/vfs/sequencer/../filesharing/7/drawing.svg', true],
  ['/filesharing/servlets/downloadfile?id=7', true],
  ['/profile/image/7', true],
  ['/vfs/sequencer/x%3F%2F..%2F..%2Ffilesharing/7/drawing.svg', true],
  ['/vfs/sequencer/1003/start.html', false],
  ['/sequencer/startcourse.jsf?file=/vfs/filesharing/7', false],
])('%s is what somebody has uploaded: %s', (address, expected) => {
  expect(isUpload(address)).toBe(expected);
});
