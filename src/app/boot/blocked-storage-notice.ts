/** Takes the place of the app, which could neither start nor know who is signed in. */
export function showBlockedStorage(): void {
  const notice = document.createElement('main');
  notice.style.cssText = 'max-width: 32rem; margin: 15vh auto; padding: 0 1rem';
  notice.innerHTML = `
    <h1>Your browser stores nothing for this site</h1>
    <p>The app needs it to know who is signed in. Please allow cookies and site data for this site in
      the settings of your browser, and try again.</p>
    <button type="button" class="btn btn-start">Try again</button>`;
  notice.querySelector('button')?.addEventListener('click', () => location.reload());
  document.querySelector('my-app')?.replaceChildren(notice);
}
