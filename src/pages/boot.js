// Written into the head of each page that loads the settings, in a form that old browsers can read, and run first.
(() => {
  var root = document.documentElement;
  if (!window.CSS?.supports?.('width', '1cqw') || !CSS.supports('selector(:has(a))')) {
    // Roads would be cropped and show a wrong history, so such a browser gets no table at all.
    root.className = 'too-old';
    return;
  }

  // An address that no cache has seen, so that an edit holds from the next visit on.
  var script = document.createElement('script');
  script.src = `${root.dataset.root}settings.js?t=${Date.now()}`;
  window.booted = new Promise((resolve) => {
    script.onload = script.onerror = resolve;
  });
  document.head.appendChild(script);
})();
