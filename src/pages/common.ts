// Loaded by every page: the client is a game surface, so it does not offer the browser's menu.

document.addEventListener('contextmenu', (event) => {
  if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
});
