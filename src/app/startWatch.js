// Stands in the page itself and runs before all else (`scripts/startWatch.mjs`). It says why the app
// can't start, so every browser has to be able to read it: no syntax younger than ES5.

/* oxlint-disable no-unused-vars -- the page calls the function, and ES5 names what it catches */

function watchStart(textsByLanguage) {
  // Leaving the page also ends its requests, and a reload at once would call the parent back.
  var RESTART_AFTER_MS = 1000;
  var RESTART_MARK = 'isRestarted';
  var ownFiles;
  var hasFailed = false;
  var isRestarted = takeRestartMark();

  function takeRestartMark() {
    try {
      var mark = sessionStorage.getItem(RESTART_MARK);
      sessionStorage.removeItem(RESTART_MARK);
      return mark !== null;
    } catch (error) {
      return false;
    }
  }

  // Together they came with Chrome 88, Safari 14.1 and Firefox 86, which the build is made for.
  function isTooOld() {
    try {
      document.querySelector(':where(html)');
      return !Intl.DisplayNames;
    } catch (error) {
      return true;
    }
  }

  function reload() {
    location.reload();
  }

  function restart() {
    try {
      sessionStorage.setItem(RESTART_MARK, '');
      reload();
    } catch (error) {
      // Without storage, every reload counts as the one.
      if (performance.navigation.type === 1) say('failed');
      else reload();
    }
  }

  function say(reason) {
    if (!ownFiles) {
      document.addEventListener('DOMContentLoaded', say.bind(null, reason));
      return;
    }
    var language = (navigator.language || '').slice(0, 2).toLowerCase();
    if (!textsByLanguage[language]) language = 'en';
    var texts = textsByLanguage[language];
    var notice = document.getElementById('start-notice');
    var button = notice.querySelector('button');
    document.documentElement.lang = language;
    document.getElementById('root').hidden = true;
    notice.hidden = false;
    notice.querySelector('p').textContent = texts[reason];
    button.textContent = texts.retry;
    button.hidden = reason === 'tooOld';
    button.onclick = reload;
  }

  // Once: what is missing for good must not keep the page starting for ever.
  function fail() {
    if (hasFailed) return;
    hasFailed = true;
    if (isRestarted) say('failed');
    else setTimeout(restart, RESTART_AFTER_MS);
  }

  // What the app fetches later is the app's to answer for.
  function onError(event) {
    var file = event.target;
    var isNeeded = file.type === 'module' || file.rel === 'stylesheet';
    if (isNeeded && (!ownFiles || ownFiles.indexOf(file) >= 0)) fail();
  }

  document.addEventListener('DOMContentLoaded', function () {
    ownFiles = [].slice.call(document.querySelectorAll('script, link'));
  });
  if (isTooOld()) {
    document.documentElement.setAttribute('data-too-old', '');
    say('tooOld');
  } else {
    window.addEventListener('error', onError, true);
    window.addEventListener('startfailed', fail);
  }
}
