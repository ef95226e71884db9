/*
 * Collects usage statistics through an outside tag manager, but only of visitors who have accepted
 * statistics cookies in the consent platform. The host page names the tag manager's script and the
 * site's container on this script's element. Without them there are no statistics.
 */
(() => {
  const { tagManager, container } = document.currentScript.dataset;
  if (!tagManager || !container) return;

  window.addEventListener('CookieInformationConsentGiven', () => {
    if (!window.CookieInformation.getConsentGivenFor('cookie_cat_statistic')) return;
    window.dataLayer ??= [];
    window.dataLayer.push({ 'gtm.start': Date.now(), event: 'gtm.js' });
    const script = document.createElement('script');
    script.async = true;
    script.src = `${tagManager}?id=${encodeURIComponent(container)}`;
    document.querySelector('script').before(script);
  });
})();
