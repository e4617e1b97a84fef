import { isWebAddress } from './isWebAddress';

test.each([
  ['https://halvorn.example/collections/linen?sort=new#top', true],
  ['HTTP://localhost:4100/collections/linen', true],
  ['//shop.münchen.example', true],
  ['ftp://reader:word@files.halvorn.example/', true],
  ['http://8.8.8.8/collections', true],
  ['http://192.168.1.20:4100/collections/linen', false],
  ['http://172.31.0.1', false],
  ['http://8.8.8.0', false],
  ['halvorn.example/collections/linen', false],
  ['halvorn://collections/linen', false],
  ['https://-shop.example', false],
  ['https://halvorn.example/two words', false],
  ['https://halvorn.x', false],
  [null, false],
])('%s is on the web: %s', (text, isOnWeb) => {
  expect(isWebAddress(text)).toBe(isOnWeb);
});
