/*
 * Puts a tile on a small page that counts clicks, then checks where its picture comes from and how
 * it takes the Enter key. The page's signals are filled before the first render, since the tile
 * picks its picture once, when it's initialised.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { type ContentElement, ContentElementComponent } from './content-element.component';

@Component({
  imports: [ContentElementComponent],
  template: `
    <vl-contentelement
      [contentElement]="record()"
      [thumbnailImageUrl]="picture()"
      (click)="clicks = clicks + 1"
    >
      <button type="button">Start</button>
    </vl-contentelement>
  `,
})
class PageComponent {
  readonly record = signal<ContentElement | undefined>(undefined);
  readonly picture = signal<string | false | undefined>(undefined);
  clicks = 0;
}

describe('a tile', () => {
  async function show(record?: ContentElement, picture?: string | false) {
    TestBed.configureTestingModule({ providers: [provideStore({ device: () => ({}) })] });
    const view = TestBed.createComponent(PageComponent);
    view.componentInstance.record.set(record);
    view.componentInstance.picture.set(picture);
    await view.whenStable();
    const tile = (view.nativeElement as HTMLElement).querySelector('vl-contentelement')!;
    return { page: view.componentInstance, tile };
  }

  const course = { type: 'SEQUENCER', classid: 7 };
  // The quote in the path would end the CSS string, so it's expected as %22.
  const provided = { type: 'PERCIPIO', classid: 7, contentIconUrl: 'https://p.test/a"b.png' };

  // The page's picture goes before the record's, and false counts as an answer, not as a gap to
  // fill. A provider's record without a picture gets none, although it has a class id from which
  // an address could be built.
  it.each([
    {
      of: 'its record',
      record: course,
      address: `${location.origin}/activities/image.png?imagetype=COURSEGRID_IMG&classid=7&type=SEQUENCER`,
    },
    { of: 'the page', record: course, picture: '/a.png', address: '/a.png' },
    { of: 'the provider', record: provided, address: 'https://p.test/a%22b.png' },
    { of: 'nobody: the page wants none', record: course, picture: false as const },
    { of: 'nobody: the provider has none', record: { type: 'PERCIPIO', classid: 7 } },
    { of: 'nobody: there is no record' },
  ])('shows the picture of $of', async ({ record, picture, address }) => {
    const { tile } = await show(record, picture);
    const { style } = tile.querySelector<HTMLElement>('.picture')!;
    // A picture is followed by a comma and the gradient. With the gradient alone nothing matches,
    // and shown is undefined, just like the address that those rows leave out.
    const [, shown] = /^url\("(.*?)"\), /.exec(style.backgroundImage) ?? [];
    expect(style.backgroundImage).toContain('radial-gradient');
    expect(shown).toBe(address);
  });

  it('opens with the keyboard, but not when the key was for a button inside it', async () => {
    const { page, tile } = await show();
    // It must bubble, or the key pressed on the button would never reach the tile and the first
    // check would prove nothing.
    const enter = () => new KeyboardEvent('keydown', { key: 'Enter', bubbles: true });
    tile.querySelector('button')!.dispatchEvent(enter());
    expect(page.clicks).toBe(0);
    tile.dispatchEvent(enter());
    // The tile answers the key with a click on itself, so pages need to listen for clicks only.
    expect(page.clicks).toBe(1);
  });
});
