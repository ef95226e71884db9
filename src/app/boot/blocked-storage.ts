/**
 * A browser may keep a site from storing anything: it has no storage, throws at the first look, or only
 * at the first entry. Where there are entries already, the storage is merely full.
 */
export function isStorageBlocked(): boolean {
  try {
    if (localStorage.length) return false;
    localStorage.setItem('isStorageBlocked', 'false');
    localStorage.removeItem('isStorageBlocked');
    return false;
  } catch {
    return true;
  }
}
