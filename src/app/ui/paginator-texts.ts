/*
 * Replaces the English labels of Material's paginator with texts fetched by key from the app's
 * text service. The constructor sets the range label at once and starts the fetch without waiting,
 * so Material's own labels stand until the texts arrive.
 */
import { inject, type Provider, Service } from '@angular/core';
import { MatPaginatorIntl } from '@angular/material/paginator';
import { Ri18nService } from '@app/core/texts/ri18n.service';

/** Lets Material's paginator speak the user's language, as far as the server has the words. */
@Service({ autoProvided: false })
class PaginatorTexts extends MatPaginatorIntl {
  private readonly texts = inject(Ri18nService);

  constructor() {
    super();
    // Page 2 of size 10 in a list of 25 gives "21 - 25 / 25", and an empty list "0 - 0 / 0".
    this.getRangeLabel = (page, size, count) => {
      const begin = Math.min(page * size + 1, count);
      return `${begin} - ${Math.min((page + 1) * size, count)} / ${count}`;
    };
    void this.translate();
  }

  private async translate(): Promise<void> {
    // A failed fetch yields an empty text, so it neither rejects the others nor replaces the label
    // that is there.
    const read = (key: string) => this.texts.getLocalizedValueWithKey(key).catch(() => '');
    const [next, previous, first, last, size] = await Promise.all(
      ['next', 'previous', 'first_page', 'last_page', 'items_per_page'].map((key) =>
        read(`core::${key}`),
      ),
    );
    this.nextPageLabel = next || this.nextPageLabel;
    this.previousPageLabel = previous || this.previousPageLabel;
    this.firstPageLabel = first || this.firstPageLabel;
    this.lastPageLabel = last || this.lastPageLabel;
    this.itemsPerPageLabel = size || this.itemsPerPageLabel;
    // Paginators already on the screen redraw only on this signal.
    this.changes.next();
  }
}

/** For components with a `mat-paginator`. */
export const paginatorTexts: Provider = { provide: MatPaginatorIntl, useClass: PaginatorTexts };
