import { Answer, type Commands } from '../gateway/command';
import { thirdPartyActions, webCommands } from '../gateway/commands';
import { paymentActions } from '../gateway/payment';
import { ServeReplay } from '../video/replay';
import { type Exchange, Reply, type Route } from './exchange';
import { ServePlaceholder } from './placeholder';

/** A gateway whose command is named by the form's `field`. */
function Gateway(commands: Commands, field: string): Route['Serve'] {
  return (exchange: Exchange) => {
    const answer = Answer(commands, exchange.form.get(field), exchange);
    Reply(exchange.response, 200, 'application/json', JSON.stringify(answer));
  };
}

const WebGateway: Route['Serve'] = (exchange) =>
  (exchange.form.get('cmd') === 'OpenVideo' ? ServeReplay : Gateway(webCommands, 'cmd'))(exchange);

/** The first match serves a request; what none matches is a static file. */
export const routes: readonly Route[] = [
  { pattern: /\/api\/web\/Gateway\.php$/, Serve: WebGateway },
  { pattern: /\/api\/PayGateway\.php$/, Serve: Gateway(paymentActions, 'action') },
  { pattern: /\/api\/Gateway\.php$/, Serve: Gateway(thirdPartyActions, 'action') },
  { pattern: /\/placeholder\/(\w+)$/, Serve: ServePlaceholder },
];
