/** Keeps a click on something disabled from everybody who listens further on. */
export function cancelClick(event: Event): void {
  event.preventDefault();
  event.stopImmediatePropagation();
}
