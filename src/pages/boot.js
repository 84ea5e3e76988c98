// Written into the head of every page, in a form that old browsers can read, and run first.
(() => {
  var root = document.documentElement;

  /** The notices stand in the page, for a browser that has nothing of ours but that. */
  function Say(id) {
    var notice = document.getElementById(id);
    if (notice) notice.hidden = false;
    else setTimeout(() => Say(id), 50);
  }

  // The page is of no use without its own files. While a release is on its way up, they may still be missing.
  document.addEventListener(
    'error',
    (event) => {
      if (!event.target.hasAttribute?.('data-own')) return;
      root.setAttribute('data-incomplete', '');
      if (root.getAttribute('data-page') !== 'top') return;
      Say('incomplete');
      setTimeout(() => location.reload(), 5000);
    },
    true,
  );

  function AddScript(address, attributes) {
    var script = document.createElement('script');
    for (var name in attributes) script.setAttribute(name, attributes[name]);
    script.src = address;
    document.head.appendChild(script);
    return script;
  }

  // Nothing waits for this one, so it takes no connection from the others.
  window.addEventListener('load', () => AddScript(root.getAttribute('data-common'), { type: 'module' }));

  // The lobby and the rooms use the top window's settings.
  if (root.getAttribute('data-page') === 'frame') return;

  if (!window.CSS?.supports?.('width', '1cqw') || !CSS.supports('selector(:has(a))')) {
    // Roads would be cropped and show a wrong history, so such a browser gets no table at all.
    Say('too_old');
    return;
  }

  // An address that no cache has seen, so that an edit holds from the next visit on.
  var settings = AddScript(`${root.dataset.root}settings.js?t=${Date.now()}`, { fetchpriority: 'high' });
  window.booted = new Promise((resolve) => {
    settings.onload = settings.onerror = resolve;
  });
})();
