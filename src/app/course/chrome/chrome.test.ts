/*
 * Tests what surrounds a course while it plays: the size of its popup, the list of prerequisites
 * and the bar of chapters. Each test first loads a course with loadCourse, as the services and
 * components read from it. Events are then broadcast by hand, and the learner's moves end at a spy
 * on CourseMovesService, so the tests see where a click leads without going there.
 */
import { TestBed } from '@angular/core/testing';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CourseMovesService, type Sequence } from '@app/course/sequencer';
import { courseItem, loadCourse } from '@testing/course';
import { button } from '@testing/page';
import { CoursePlaybackHelperService } from './course-playback-helper.service';
import { HorizontalTocSkinComponent } from './horizontal-toc-skin.component';
import { PrerequisitesControllerComponent } from './prerequisites-controller.component';
import { SequencerHorizontalTOCSkinService } from './sequencer-horizontal-toc-skin.service';

/**
 * Items 1 and 3 have an item below them and item 5 has none, which is why the bar of chapters is
 * expected to show only the first two.
 */
const ITEMS = [courseItem(1, courseItem(2)), courseItem(3, courseItem(4)), courseItem(5)];

describe('The popup in which a course plays', () => {
  const free = { runas: 'EMBEDDED_POPUP_NO_ASPECT_CONSTRAINTS' };
  const fixed = { runas: 'EMBEDDED_POPUP', runaswidth: 2000, runasheight: 1000 } as const;
  const noSize = { runaswidth: '', runasheight: '' } as const;

  // The window is 1280 by 800. Front end 1 leaves 1240 by 690 of it and front end 2 leaves 1280 by
  // 690. Content of 2000 by 1000 is twice as wide as high, so the full width gives a height of 620
  // or 640, both within the 690.
  it.each<[string, Partial<Sequence>, boolean, Bounds | undefined]>([
    ['no popup in front end 1', { runas: 'DEFAULT' }, false, undefined],
    ['all of the window but a margin', free, false, { width: 1240, height: 690 }],
    ['the shape of the content', fixed, false, { width: 1240, height: 620 }],
    ['no popup for no size', { ...fixed, runaswidth: 0, runasheight: 0 }, false, undefined],
    ['the window in front end 2', noSize, true, { width: 1280, height: 690 }],
    ['the shape in front end 2', fixed, true, { width: 1280, height: 640 }],
  ])('has %s', async (_, course, hasFrontEndV2, bounds) => {
    // The window's size has to be set before the bounds are asked for, since they are worked out
    // from it.
    Object.assign(window, { innerWidth: 1280, innerHeight: 800 });
    await loadCourse({ items: ITEMS, exitBtnForEmbeddedPopup: true, ...course }, { hasFrontEndV2 });
    TestBed.inject(RuntimeService).setValueWithKey('playbackControllerMenuType', 'FIXED');
    expect(TestBed.inject(CoursePlaybackHelperService).getInlinePopupBounds()).toEqual(bounds);
  });
});

it('A locked item tells what has to come first, until the learner goes there', async () => {
  await loadCourse({ items: ITEMS });
  const fixture = TestBed.createComponent(PrerequisitesControllerComponent);
  document.body.append(fixture.nativeElement as HTMLElement);
  // The spy replaces the move, so only the id that it is called with matters.
  const to = vi.spyOn(TestBed.inject(CourseMovesService), 'to').mockReturnValue();
  const events = TestBed.inject(EventsService);
  // The event carries a list of items; the title becomes the button's text and the id the place to
  // go to.
  events.broadcast('itemHasUnfulfilledPrerequisitesNotification', [{ id: 4, title: 'Till' }]);
  fixture.detectChanges();
  (await button('Till')).click();
  expect(to).toHaveBeenCalledExactlyOnceWith(4);
  // The list has to go as soon as a move begins, or it would still name items for a place that the
  // learner has left.
  events.broadcast('navigationFromLMSWillOccurNotification');
  fixture.detectChanges();
  expect(fixture.nativeElement).toHaveProperty('textContent', '');
});

describe('The bar of chapters', () => {
  // The skin as the server gives it. The colour has no hash sign, and the picture's name has a
  // blank and quotes on purpose, to see that it is encoded.
  const SKIN = {
    enabled: true,
    menu: 'TOP',
    hidepages: true,
    width: 900,
    height: 30,
    positionX: 5,
    positionXOrientation: 'right',
    color: 'aabbcc',
    backgroundImage: '/a "picture".png',
  };

  it('has the chapters in the look of the course, and leads to them', async () => {
    await loadCourse({ items: ITEMS }, { server: { '/skin/10/2/menu/horizontal': SKIN } });
    // The skin is loaded before the component is created, so that the only thing still missing is
    // the event below.
    await TestBed.inject(SequencerHorizontalTOCSkinService).getHorizontalTOCSkinForItem();
    const fixture = TestBed.createComponent(HorizontalTocSkinComponent);
    const page = fixture.nativeElement as HTMLElement;
    const to = vi.spyOn(TestBed.inject(CourseMovesService), 'to').mockReturnValue();
    fixture.detectChanges();
    // Even with its skin at hand, the bar waits until the timeline is about to run.
    expect(page.querySelector('nav')).toBeNull();
    TestBed.inject(EventsService).broadcast('TIMELINE_WILL_RUN');
    fixture.detectChanges();

    const { color, right } = page.querySelector('nav')!.style;
    // The offset of 5 is applied to the side that the orientation names, here the right. The
    // colour aabbcc comes back from the DOM as its three decimal values.
    expect([color, right]).toEqual(['rgb(170, 187, 204)', '5px']);
    const picture = page.querySelector<HTMLElement>('.background')!.style.backgroundImage;
    // The quotes have to be encoded, as a bare one could end the quoted address within the CSS.
    // The path is also put under /vfs.
    expect(picture).toContain('/vfs/a%20%22picture%22.png');
    const entries = [...page.querySelectorAll('button')];
    expect(entries.map(({ textContent }) => textContent.trim())).toEqual(['Item 1', 'Item 3']);
    // The learner is in the first chapter after loading, so only its entry is marked as the
    // current one.
    expect(entries.map((entry) => entry.hasAttribute('aria-current'))).toEqual([true, false]);
    entries[1]!.click();
    expect(to).toHaveBeenCalledExactlyOnceWith(3);
  });

  it('never has the look of another course', async () => {
    const { sequencer } = await loadCourse(
      { items: ITEMS },
      { server: { '/skin/10/2/menu/horizontal': SKIN } },
    );
    const toc = TestBed.inject(SequencerHorizontalTOCSkinService);
    await toc.getHorizontalTOCSkinForItem();
    expect(toc.horizontalTOCMenuIsEnabled()).toBe(true);
    // The stubbed server has a skin for component 10 only, so loading one for 11 fails. The skin
    // from before must be gone by then, or the second course would appear in the look of the
    // first.
    sequencer.currentComponentId = 11;
    await expect(toc.getHorizontalTOCSkinForItem()).rejects.toThrow();
    expect(toc.horizontalTOCMenuIsEnabled()).toBe(false);
  });
});
