import { HttpClient } from '@angular/common/http';
import { computed, inject, Service, signal } from '@angular/core';
import { recordOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { type SequenceItem, SequencerService } from '@app/course/sequencer';
import { firstValueFrom } from 'rxjs';
import type { HorizontalTOCSkin } from './horizontal-toc-skin';
import { stylesOfHorizontalTOC } from './horizontal-toc-styles';

/** The look and the entries of the bar of chapters. */
@Service()
export class SequencerHorizontalTOCSkinService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);
  private readonly sequencer = inject(SequencerService);

  /** The address from which the skin came: it counts for one course and item. */
  private source?: string;
  private readonly skin = signal<HorizontalTOCSkin | undefined>(undefined);
  /** @public */
  readonly horizontalTOCSkin = this.skin.asReadonly();

  readonly horizontalTOCMenuIsEnabled = computed(() => (this.skin()?.menu ?? 'NONE') !== 'NONE');
  readonly horizontalTOCSkinHasFixedMenuItemWidth = computed(
    () => (this.skin()?.menuItemFixedWidth ?? 0) > 0,
  );

  readonly sequenceRootChapters = computed(() => {
    const hasPages = this.skin()?.hidepages === false;
    const items = this.sequencer.sequence()?.items ?? [];
    return items.filter(({ hidden, items }) => !hidden && (items.length > 0 || hasPages));
  });

  readonly rootChapterOfCurrentSequenceItem = computed(() => {
    const current = this.sequencer.currentSequenceItem();
    const holds = ({ items }: SequenceItem): boolean =>
      items.some((item) => item.identifierref === current?.identifierref || holds(item));
    return current ? this.sequencer.sequence()?.items.find(holds) : undefined;
  });

  readonly styles = computed(() => {
    const skin = this.skin();
    const { cwsUrlPrefix } = this.coreWebServices;
    return skin && stylesOfHorizontalTOC(skin, this.sequenceRootChapters().length, cwsUrlPrefix);
  });

  /** Fetches the look for the current course and item. Rejects with the request's error. */
  async getHorizontalTOCSkinForItem(): Promise<void> {
    const { currentComponentId, currentSequenceItem } = this.sequencer;
    const source = this.coreWebServices.urlWithWebservicePrefix(
      `/sequencer/component/skin/${currentComponentId}/${currentSequenceItem()?.id}/menu/horizontal`,
    );
    if (source === this.source && this.skin()?.enabled) return;
    this.source = source;
    // Until the answer has come, and without one, a course has no bar rather than that of another.
    this.skin.set(undefined);
    const skin = recordOf(await firstValueFrom(this.http.get<HorizontalTOCSkin | null>(source)));
    if (source === this.source) this.skin.set(skin);
  }
}
