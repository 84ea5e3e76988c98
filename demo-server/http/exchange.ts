import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Call } from '../gateway/command';

/** One HTTP request that a route has matched, with its form already read. */
export interface Exchange extends Call {
  request: IncomingMessage;
  response: ServerResponse;
  /** The groups of the route's pattern. */
  groups: string[];
}

export interface Route {
  /** Matches the end of the path; what comes before it is the client's sub-path. */
  pattern: RegExp;
  Serve(exchange: Exchange): void | Promise<void>;
}

export function Reply(response: ServerResponse, status: number, type: string, body: string): void {
  // A page that is served from elsewhere may use this server too.
  response.writeHead(status, { 'Content-Type': `${type}; charset=utf-8`, 'Access-Control-Allow-Origin': '*' });
  response.end(body);
}

export const NotFound = (response: ServerResponse): void => Reply(response, 404, 'text/plain', 'Not found');

const MAX_FORM_BYTES = 64 * 1024;

/** The fields of the query string and of the posted form. */
export async function ReadForm(request: IncomingMessage, url: URL): Promise<URLSearchParams> {
  let body = '';
  for await (const chunk of request.setEncoding('utf8')) {
    body += chunk;
    if (body.length > MAX_FORM_BYTES) throw new RangeError('the form is too large');
  }
  return new URLSearchParams([...new URLSearchParams(body), ...url.searchParams]);
}
