/** Of a bar's links, the one to the screen, or else to the part of the app that the screen belongs to. */
export function currentLinkOf(
  items: readonly { link?: string | null }[],
  url: string,
): string | null {
  const links = items.flatMap(({ link }) => link || []);
  const above = links
    .filter((link) => url.startsWith(`${link}/`) || url.startsWith(`${link}?`))
    .sort((a, b) => b.length - a.length);
  return links.find((link) => url.endsWith(link)) ?? above[0] ?? null;
}
