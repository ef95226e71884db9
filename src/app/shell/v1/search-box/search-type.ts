const SECTIONS: Record<string, string> = {
  news: 'news',
  mycourses: 'mycourses',
  community: 'community',
  quickguide: 'quickguide',
  filesharing: 'filesharing',
  filesharingv2: 'filesharing',
};

/**
 * What a search looks through when it starts from the screen at this address. The search page stays
 * with what it looks through already.
 */
export function searchTypeFor(url: string): string {
  const [, section = '', module = ''] = url.split(/[/?]/);
  return SECTIONS[section === 'search' ? module : section] ?? 'all';
}
