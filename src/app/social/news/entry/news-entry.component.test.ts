/*
 * Opens the page of a news item with server answers given by hand and a spy in place of the
 * tracking call. The cases cover moving from one item to the next, a visitor who isn't signed in,
 * and texts whose markup would run scripts if it reached the page unchanged.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MessageBusService } from '@app/core/server/message-bus.service';
import { startNews } from '@testing/news';
import { button, finderIn } from '@testing/page';
import { requestTo } from '@testing/server';
import { NewsEntryComponent } from './news-entry.component';

describe('the page of a news item', () => {
  // Sets the spy up before the first address, and returns `start` for the test to await. The
  // instance id is the class id plus 1000, so item 1 is requested at "/news/1/1001".
  function open(classid: number, authenticated = true) {
    startNews({ authenticated });
    const view = TestBed.createComponent(NewsEntryComponent);
    const record = vi
      .spyOn(TestBed.inject(MessageBusService), 'sendTrackingMsg')
      .mockResolvedValue(true);
    const goTo = async (id: number) => {
      view.componentRef.setInput('classid', id);
      view.componentRef.setInput('instanceid', id + 1000);
      await view.whenStable();
    };
    return { view, record, goTo, start: goTo(classid), find: finderIn(view) };
  }

  it('starts anew with the next item, and records the reading of each that was shown', async () => {
    const { view, record, goTo, start, find } = open(1);
    await start;
    // The title arrives with an HTML entity and has to be shown decoded, as "Boots & laces".
    requestTo('/news/1/1001').flush({ classid: 1, title: 'Boots &amp; laces', thumbnail: 'a.png' });
    await vi.waitFor(async () => expect((await find('h1')).textContent).toBe('Boots & laces'));
    await find('.picture');
    await goTo(2);
    // The second item hasn't been answered yet, and the first must be gone already.
    expect(view.nativeElement.querySelector('article, .picture')).toBeNull();
    // Compares class id, instance id and the two fixed arguments. The name "news" and the two
    // times are left out, as the times differ with each run.
    expect(record.mock.calls.map(([...call]) => [call[1], call[2], call[3], call[6]])).toEqual([
      [1, 1001, -1, true],
    ]);

    // Both attempts fail, so item 2 never becomes an entry and destroying the page must not record
    // it.
    requestTo('/news/2/1002').flush('Gone', { status: 404, statusText: 'Not Found' });
    (await button('Try again')).click();
    requestTo('/news/2/1002').flush('Gone', { status: 404, statusText: 'Not Found' });
    await button('Try again');
    view.destroy();
    expect(record, 'nobody has read the second one').toHaveBeenCalledOnce();
    // Takes up the other requests still open, which this test doesn't examine.
    TestBed.inject(HttpTestingController).match(() => true);
  });

  it('asks nothing else for a visitor, who would have to sign in for it', async () => {
    const { start, view, record, find } = open(1, false);
    await start;
    requestTo('/news/1/1001').flush({
      classid: 1,
      title: 'Boots',
      tags: [{ id: 1, title: 'New' }],
    });
    await find('article');
    // The answer did contain a tag, so its absence is the page's own decision.
    expect((view.nativeElement as HTMLElement).querySelector('.tag')).toBeNull();
    view.destroy();
    expect(record).not.toHaveBeenCalled();
    // Fails if any request is left open, which proves that the item itself was all that was asked
    // for.
    TestBed.inject(HttpTestingController).verify();
  });

  it('runs nothing of what its authors wrote', async () => {
    const { start, find } = open(1);
    await start;
    const attack = '<img src="x" onerror="alert(1)"><svg onload="alert(1)"></svg>';
    const link = '<a href="javascript:alert(1)">Link</a>';
    // Puts markup into every text of the item. The title attribute in the description is 99 times
    // 5, so 495 characters long, ahead of the visible text.
    requestTo('/news/1/1001').flush({
      classid: 1,
      title: attack,
      teaser: attack + link,
      description: `<p title="${'long '.repeat(99)}">Text</p>${attack}${link}`,
      author: attack,
      contact: attack,
      contactEmail: `"><script>alert(1)</script>`,
      tags: [{ id: 1, title: attack }],
      resources: [{ classid: 1, title: attack }],
    });
    // Searches from the parent of the contents, to include what is drawn beside them.
    const { parentElement: page } = (await find('article')).closest('.contents')!;
    // Makes sure first that the description was drawn; on an empty page the next check would prove
    // nothing.
    expect(page!.textContent).toContain('Text');
    expect(page!.querySelector('[onerror], [onload], script, [href^="javascript"]')).toBeNull();
  });
});
