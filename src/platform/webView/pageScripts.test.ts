import { createContext, runInContext } from 'node:vm';
import { expect, test } from 'vitest';
import { onceInPage, onlyAt } from './pageScripts';

function openPage(origin: string) {
  const page = createContext({ location: { origin }, runs: 0 });
  runInContext('globalThis.window = globalThis', page);
  return (script: string) => runInContext(`${script}; runs`, page);
}

test('a script runs once in each page, and an answer in no other site’s', () => {
  const run = openPage('https://shop.example');
  const count = 'runs += 1; // and nothing else';
  run(onceInPage(count));
  expect(run(onceInPage(count))).toBe(1);
  expect(run(onlyAt('https://shop.example', count))).toBe(2);
  expect(run(onlyAt('https://shop.example.thief.example', count))).toBe(2);
  expect(openPage('https://other.example')(onceInPage(count))).toBe(1);
});
