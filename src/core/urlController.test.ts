// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { GetSettings } from '../common/settings';
import { ChooseGateways, OriginText } from './urlController';

test.each([
  ['zq', 'https://play.example', ['other']],
  ['zq', 'https://a.maker.example', ['maker']],
  ['zq', 'http://172.20.1.4:8080', ['maker']],
  ['zq', 'http://172.32.1.4', ['other']],
  ['zq', 'https://first.maker.example', ['first']],
  ['oz', 'https://play.example', []],
  ['constructor', 'file:///app/index.html', ['other']],
])('brand %s on %s asks %o', (co, page, gateways) => {
  Object.assign(GetSettings(), {
    makerDomains: ['maker.example'],
    gateways: {
      default: { origins: { 'first.maker.example': ['first'] }, maker: ['maker'], other: ['other'] },
      oz: { maker: ['oz'], other: [] },
    },
  });
  expect(ChooseGateways(co, OriginText(new URL(page)))).toEqual(gateways);
});
