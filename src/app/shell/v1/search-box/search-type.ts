const SECTIONS: Record<string, string> = {
  news: 'news',
  mycourses: 'mycourses',
  community: 'community',
  quickguide: 'quickguide',
  filesharing: 'filesharing',
  filesharingv2: 'filesharing',
};

/** What a search looks through when it starts from the screen at this address. */
export function searchTypeFor(url: string): string {
  const [, section = ''] = url.split(/[/?]/);
  return SECTIONS[section] ?? 'all';
}
