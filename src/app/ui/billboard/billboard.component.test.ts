/*
 * Drives the band through its inputs and reads the picture and the frame from the rendered DOM.
 * Both tests change one component step by step, because what they check depends on what was shown
 * before.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { BillboardComponent } from './billboard.component';

describe('BillboardComponent', () => {
  async function show(inputs: Record<string, unknown>) {
    TestBed.configureTestingModule({
      providers: [provideStore({ frontEndEnv: () => ({ mediaQueryMatches: {} }) })],
    });
    const fixture = TestBed.createComponent(BillboardComponent);
    // Waits after each call, because the component can only keep a picture that it has already
    // computed; two changes without a render between them would count as one.
    const set = async (changes: Record<string, unknown>) => {
      for (const [name, value] of Object.entries(changes))
        fixture.componentRef.setInput(name, value);
      await fixture.whenStable();
    };
    await set(inputs);
    const find = (selector: string) =>
      (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>(selector);
    return { set, find };
  }

  it('keeps its picture until the next one is known, whatever the path holds', async () => {
    const { set, find } = await show({ backgroundImageUrl: '/a.png' });
    // Looks the element up anew each time, and gives undefined when it's gone.
    const picture = () => find('.picture')?.style.backgroundImage;
    expect(picture()).toBe(`url("${location.origin}/a.png")`);
    await set({ backgroundImageUrl: undefined });
    expect(picture()).toContain('/a.png');
    await set({ backgroundImageUrl: '/b").png' });
    // An unescaped quote would end the CSS string early and void the whole declaration.
    expect(picture()).toBe(`url("${location.origin}/b%22).png")`);
    await set({ backgroundImageUrl: '', mediaType: 'VIMEO' });
    expect(picture(), 'the last picture would hide a video').toBeUndefined();
  });

  it('frames a video only for a video platform, and no script', async () => {
    const { set, find } = await show({ backgroundVideoUrl: 'https://player.test/1' });
    expect(find('iframe')).toBeNull();
    await set({ mediaType: 'VIMEO' });
    const frame = find('iframe');
    expect(frame?.getAttribute('src')).toBe('https://player.test/1');
    await set({ backgroundVideoUrl: 'javascript:alert(1)' });
    expect(find('iframe')?.getAttribute('src')).toBe('about:blank');
    // A new address in the same iframe would add an entry to the browser's history, so the element
    // itself has to be replaced.
    expect(find('iframe'), 'the back button would step through the videos').not.toBe(frame);
  });
});
