/** How many files come at a time. The sign-in has the browser's other connections to itself. */
const AT_A_TIME = 3;

/**
 * Has the browser keep the code of the screens that follow a sign-in, which the build lists. What
 * doesn't come now comes with its screen.
 */
export async function fetchNextScreens(): Promise<void> {
  const files = (await (await fetch('next-screens.json')).json()) as string[];
  const fetchRest = async () => {
    for (let file = files.shift(); file; file = files.shift()) {
      await (await fetch(file, { priority: 'low' })).blob();
    }
  };
  await Promise.all(Array.from({ length: AT_A_TIME }, fetchRest));
}
