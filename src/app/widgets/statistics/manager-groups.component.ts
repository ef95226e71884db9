import {
  afterNextRender,
  Component,
  computed,
  effect,
  type ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
  viewChild,
  viewChildren,
} from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { of, tap } from 'rxjs';
import type { ManagerGroupNode } from './statistics';
import { StatisticsService } from './statistics.service';

/** The groups and managers below the signed-in manager, one level at a time, to choose one of them. */
@Component({
  selector: 'vl-manager-groups',
  imports: [FailedListComponent, I18nKeyPipe, SpinnerComponent],
  templateUrl: './manager-groups.component.html',
  styleUrl: './manager-groups.component.scss',
  host: { '(focusin)': 'latestFocus = $event.target' },
})
export class ManagerGroupsComponent {
  private readonly injector = inject(Injector);
  private readonly service = inject(StatisticsService);

  /** With only one entry to choose from, takes it. Nothing is shown until that's known. */
  readonly expandIfSingle = input.required<boolean | undefined>();
  readonly chosen = output<ManagerGroupNode>();

  private readonly top = reloadable(() => this.service.getModeratorGroups(), this.expandIfSingle);
  /** The groups that are open, the innermost first. */
  private readonly path = signal<readonly ManagerGroupNode[]>([]);
  protected readonly parent = computed(() => this.path()[0]);
  private readonly knownChildren = new Map<ManagerGroupNode, ManagerGroupNode[]>();
  private readonly children = reloadable((node) => this.childrenOf(node), this.parent);
  protected readonly level = computed(() => (this.parent() ? this.children : this.top));

  private readonly backLine = viewChild<ElementRef<HTMLElement>>('backLine');
  /** One for each entry that can be opened. */
  private readonly openers = viewChildren<ElementRef<HTMLElement>>('opener');
  protected latestFocus: EventTarget | null = null;

  constructor() {
    const start = effect(() => {
      const nodes = this.top.value();
      if (!nodes) return;
      start.destroy();
      const [single, another] = nodes;
      if (!this.expandIfSingle() || !single || another) return;
      if (single.hasChildren) this.path.set([single]);
      else this.chosen.emit(single);
    });
  }

  /** Goes on where the manager chose, when the groups are seen again. */
  resume(): void {
    this.focusNext(() => this.latestFocus as HTMLElement | null);
  }

  protected drillDown(node: ManagerGroupNode): void {
    this.path.update((path) => [node, ...path]);
    // The button that was pressed has gone. It also brings the start of the list into view.
    this.focusNext(() => this.backLine()?.nativeElement);
  }

  protected drillBack(): void {
    const [left, ...path] = this.path();
    this.path.set(path);
    if (path.length) return;
    // At the top, there is no such line any more.
    const index = this.top
      .value()!
      .filter((node) => node.hasChildren)
      .indexOf(left!);
    this.focusNext(() => this.openers()[index]?.nativeElement);
  }

  private focusNext(element: () => HTMLElement | null | undefined): void {
    afterNextRender(() => element()?.focus(), { injector: this.injector });
  }

  private childrenOf(node: ManagerGroupNode) {
    const known = this.knownChildren.get(node);
    return known?.length
      ? of(known)
      : this.service
          .getGroupChildren(node)
          .pipe(tap((children) => this.knownChildren.set(node, children)));
  }
}
