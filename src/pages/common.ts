// Loaded by every page: the client is a game surface, so it neither zooms nor offers the browser's menu.

document.addEventListener(
  'touchstart',
  (event) => {
    if (event.touches.length > 1) event.preventDefault();
  },
  { passive: false },
);

document.addEventListener('contextmenu', (event) => {
  if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
});
