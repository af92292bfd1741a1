/*
 * Pins down which addresses count as lying on the server, judged by their parsed parts and not by
 * their text.
 */
import { isOnServer } from './isOnServer';

const server = 'https://api.example.org/v1';

test.each([
  ['https://api.example.org/v1', true],
  ['https://api.example.org/v1/pictures/7.png?size=2', true],
  ['HTTPS://API.example.org:443/v1/a', true],
  ['https://api.example.org.evil.test/v1/a', false],
  ['https://api.example.org@evil.test/v1/a', false],
  ['https://api.example.org\\@evil.test/v1/a', false],
  ['http://api.example.org/v1/a', false],
  ['https://api.example.org:8443/v1/a', false],
  ['https://api.example.org/v10/a', false],
  ['https://api.example.org/v1/../other', false],
  ['https://api.example.org/v1/%2e%2e/other', false],
  ['/v1/a', false],
  ['', false],
])('%s is on the server: %p', (address, expected) => {
  expect(isOnServer(address, server)).toBe(expected);
});

test('a server without a path owns every path, and no server owns none', () => {
  expect(isOnServer('https://api.example.org/a', 'https://api.example.org')).toBe(true);
  expect(isOnServer('https://api.example.org/a', '')).toBe(false);
});
