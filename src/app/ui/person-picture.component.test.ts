/*
 * Checks when the picture component falls back to its silhouette: without an address, and after
 * its image failed to load.
 */
import { TestBed } from '@angular/core/testing';
import { PersonPictureComponent } from './person-picture.component';

it('shows a silhouette under the same name for as long as there is no picture', async () => {
  const fixture = TestBed.createComponent(PersonPictureComponent);
  const host: HTMLElement = fixture.nativeElement;
  fixture.componentRef.setInput('name', 'Ada Lovelace');
  const show = async (address: string | undefined) => {
    fixture.componentRef.setInput('address', address);
    await fixture.whenStable();
    expect(host.getAttribute('aria-label')).toBe('Ada Lovelace');
    return host.querySelector('img');
  };

  expect(await show(undefined)).toBeNull();
  expect(host.querySelector('svg')).not.toBeNull();

  const lost = await show('/images/lost');
  // The event runs the template's error handler, which remembers this address as failed.
  lost!.dispatchEvent(new Event('error'));
  expect(await show('/images/lost')).toBeNull();
  expect(host.querySelector('svg')).not.toBeNull();

  // A failure counts only for its own address, so another one brings the image back.
  expect((await show('/images/new'))?.getAttribute('src')).toBe('/images/new');
});
