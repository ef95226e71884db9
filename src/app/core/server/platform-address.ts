/** Where the addresses of the server begin that name no host. A browser adds it by itself. */
let origin = '';

/** To be set in the phone app, whose page comes from its own package and not from the server. */
export function setPlatformOrigin(platformOrigin: string): void {
  origin = platformOrigin;
}

/** The address of something on the server, which may name no host. The app's own files have no "/" before them. */
export const platformAddress = (address: string): string =>
  /^\/(?!\/)/.test(address) ? origin + address : address;

/** The page itself stands on the server, but for the phone app's. */
export const platformRoot = (): URL => new URL(platformAddress('/'), document.baseURI);
