/**
 * The colours that the app's own code paints with: charts, canvases, inline styles. Each edition has
 * its own script, which the host page loads before the app, and the same colours as JSON.
 */
interface Edition {
  primary: string;
  accent: string;
}

const EDITIONS: Record<string, Edition> = {
  colors: { primary: '#A32020', accent: '#E57332' },
  'colors.tovekamp': { primary: '#848484', accent: '#2A18CC' },
};

const paletteOf = ({ primary, accent }: Edition) => ({
  $sitebackground: '#FFF',
  $navtextcolor: '#404041',
  $navigationbuttoncolor: '#555',
  $menuchapterbuttoncolor: '#555',
  $menucheckmarkbuttoncolor: '#555',
  $menuclosebuttoncolor: '#555',
  $seriescolor1: '#602320',
  $seriescolor2: '#A32020',
  $seriescolor3: '#DB536A',
  $seriescolor4: '#E0301E',
  $seriescolor5: '#DC6900',
  $seriescolor6: '#FFB600',
  $statuspassed: '#3eac16',
  $statusnotstarted: '#959494',
  $statusfailed: '#d60c0c',
  $statusinprogress: '#dda322',
  $statusplanned: '#e120ea',
  $colorPrimary: primary,
  $colorAccent: accent,
  $colorPrimaryText: '#FFF',
  $colorAccentText: accent,
});

/** The files of all palettes, by their names. */
export function paletteFiles(): [name: string, content: string][] {
  return Object.entries(EDITIONS).flatMap(([name, edition]) => {
    const json = JSON.stringify(paletteOf(edition), null, 2);
    return [
      [`${name}.js`, `window.colors = ${json};\n`],
      [`${name}.json`, `${json}\n`],
    ];
  });
}
