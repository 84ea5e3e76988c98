/*
 * Serves a simple titled page for the addresses that the gateways hand out in place of real
 * services. The word captured from the path picks the title, and a word without one gets a 404.
 */
import { providerGames } from '../providers';
import { type Exchange, NotFound, Reply } from './exchange';

/**
 * The keys are the last path segment of those addresses, so a new placeholder address needs its
 * entry here. The provider games add themselves by gameId.
 */
const titles = new Map<string | undefined, string>([
  ['deposit', 'Deposit'],
  ['payment', 'Payment'],
  ['service', 'Customer service'],
  ['agent', 'Agents'],
  ['sports', 'Sports'],
  ...providerGames.map((game): [string, string] => [game.gameId, game.en]),
]);

/**
 * The title goes into the markup as written, without escaping, so titles must be valid as HTML
 * text.
 */
const Page = (title: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>
  body { display: grid; place-content: center; height: 100vh; margin: 0; padding: 0 24px; text-align: center;
    font: 16px/1.5 system-ui, sans-serif; color: #b8b2a4; background: radial-gradient(#1d2430, #0b0e13) }
  h1 { margin: 0; font-weight: 500; color: #e3c27e }
</style>
<h1>${title}</h1>
<p>This page stands in for a service that the demo does not have.</p>
</html>`;

/** A page in place of a service outside the client. */
export function ServePlaceholder({ response, groups }: Exchange): void {
  const title = titles.get(groups[0]);
  if (title) Reply(response, 200, 'text/html', Page(title));
  else NotFound(response);
}
