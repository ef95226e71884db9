/**
 * How many of the leading items fit into the room. The others move to the "more" menu, whose button
 * takes room itself.
 */
export function itemsThatFit(widths: number[], room: number, moreButtonWidth: number): number {
  const total = widths.reduce((sum, width) => sum + width, 0);
  if (total <= room) return widths.length;
  let used = 0;
  return widths.findIndex((width) => (used += width) > room - moreButtonWidth);
}
