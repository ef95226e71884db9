/*
 * Checks the catalogue widget against a fake server, and one call of its service without the
 * widget. The widget tests vary two things through open: the module that the counts belong to, and
 * whether the server has the classroom plugin. What is checked is the text of the tiles and where
 * the links lead.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '@testing/server';
import { openWidget } from '@testing/widget';
import { firstValueFrom } from 'rxjs';
import { ManagerCatalogueService } from './manager-catalogue.service';
import { WidgetManagerCatalogueComponent } from './widget-manager-catalogue.component';

describe('WidgetManagerCatalogueComponent', () => {
  const counts = { module: 'classroom', requested: 2, waiting: 0, approved: 9, cancelled: 1 };
  // The module comes after the spread, so it replaces the 'classroom' in counts.
  const open = (module: string, hasClassrooms: boolean) =>
    openWidget(WidgetManagerCatalogueComponent, {
      '/registrationcounts': { ...counts, module },
      '/properties/zoruzazozirudav': hasClassrooms,
    });

  it('leads from each count to its registrations', async () => {
    const { find, texts, page } = open('classroom', false);
    await find('.tile');
    expect(texts('.tile')).toEqual([
      'REQUESTED 2 users',
      'WAITING 0 users',
      'APPROVED 9 users',
      'CANCELLED 1 users',
    ]);
    const links = [...page.querySelectorAll('a')].map((link) => link.getAttribute('href'));
    // Links follow the order of the states, so the second is WAITING. The last one leads to the
    // registrations of every state and has none in its address.
    expect(links.at(1)).toBe('/coursecatalog/manager/classroom/WAITING');
    expect(links.at(-1)).toBe('/coursecatalog/manager/classroom');
  });

  it('offers the classroom courses where there are any, and no registrations without a module', async () => {
    const { texts, page } = open('', true);
    // Four tiles are for the counts; the other three come with the plugin.
    await vi.waitFor(() => expect(texts('.tile')).toHaveLength(7));
    // An empty module makes linkTo return null, so the one link left doesn't come from there.
    expect(page.querySelectorAll('a[href*=manager]')).toHaveLength(1);
  });
});

it('also knows how much the ways into the catalogue are to say', async () => {
  const { provider } = fakeServer({ '/cataloguemanager/widgetshortcutdisplaytype': 'ELABORATE' });
  TestBed.configureTestingModule({ providers: [provider] });
  const service = TestBed.inject(ManagerCatalogueService);
  expect(await firstValueFrom(service.getWidgetShortcutDisplayType())).toBe('ELABORATE');
});
