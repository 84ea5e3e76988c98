// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { ChooseGateways, OriginText } from './urlController';

vi.mock('../common/settings', () => ({
  GetSettings: () => ({
    makerDomains: ['maker.example'],
    gateways: {
      default: { origins: { 'first.maker.example': ['first'] }, maker: ['maker'], other: ['other'] },
      oz: { maker: ['oz'], other: [] },
    },
  }),
}));

test.each([
  ['zq', 'https://play.example', ['other']],
  ['zq', 'https://a.maker.example', ['maker']],
  ['zq', 'http://172.20.1.4:8080', ['maker']],
  ['zq', 'http://172.32.1.4', ['other']],
  ['zq', 'https://first.maker.example', ['first']],
  ['oz', 'https://play.example', []],
  ['constructor', 'file:///app/index.html', ['other']],
])('brand %s on %s asks %o', (co, page, gateways) => {
  expect(ChooseGateways(co, OriginText(new URL(page)))).toEqual(gateways);
});
