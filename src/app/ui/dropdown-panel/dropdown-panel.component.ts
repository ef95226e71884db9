import { Component, input, linkedSignal, output } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { ChevronRightComponent } from '../status-icons/status-icons';

/**
 * A heading that opens and closes what stands below it. A choice made inside closes it, too, since
 * every click does.
 */
@Component({
  selector: 'vl-dropdown-panel',
  imports: [ChevronRightComponent, EnterLeaveAnimation],
  templateUrl: './dropdown-panel.component.html',
  styleUrl: './dropdown-panel.component.scss',
  host: { '(click)': 'toggle()' },
})
export class DropdownPanelComponent {
  /** How it starts. */
  readonly expanded = input(false);
  readonly onToggled = output<{ expanded: boolean }>();

  protected readonly isExpanded = linkedSignal(() => this.expanded());

  protected toggle(): void {
    this.isExpanded.update((isExpanded) => !isExpanded);
    this.onToggled.emit({ expanded: this.isExpanded() });
  }
}
