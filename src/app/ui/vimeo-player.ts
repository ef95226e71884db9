/** Vimeo's player, for videos by their number or address. It asks Vimeo about them first. */
export async function loadVimeoPlayer(): Promise<typeof import('@vimeo/player').default> {
  // Keeps the package from telling Vimeo the address of this page, which may hold a token.
  Object.assign(window, { VimeoSeoMetadataAppended: true });
  return (await import('@vimeo/player')).default;
}
