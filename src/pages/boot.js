// Written into the head of each page that loads the settings, and run before anything else. It is in the language of
// old browsers, as it is all of ours that they can read.
(function () {
  var root = document.documentElement;
  var bSupported =
    window.CSS && CSS.supports && CSS.supports('width', '1cqw') && CSS.supports('selector(:has(a))');

  if (!bSupported) {
    // Roads would be cropped and show a wrong history, so such a browser gets no table at all.
    root.className = 'too-old';
    return;
  }

  // An address that no cache has seen, so that an edit holds from the next visit on.
  var script = document.createElement('script');
  script.src = root.getAttribute('data-root') + 'settings.js?t=' + Date.now();
  window.booted = new Promise(function (resolve) {
    script.onload = script.onerror = resolve;
  });
  document.head.appendChild(script);
})();
