/*
 * Runs the scripts for web pages in contexts of `node:vm`, each with its own globals, counter and
 * list of sent messages. The tests inject a script, run further code in the same context, and then
 * look at the counter or at what the app would read from the messages.
 */
import { createContext, runInContext } from 'node:vm';
import { expect, test } from 'vitest';
import { onceInPage, onlyAt, readFromPage } from './pageScripts';

const KEY = 'f00d';

function openPage(origin: string) {
  const said: string[] = [];
  const app = { postMessage: (message: string) => said.push(message) };
  const page = createContext({ location: { origin }, runs: 0, ReactNativeWebView: app });
  // The scripts replace `window.ReactNativeWebView`, and a new context has no `window`. It must be
  // the global object itself.
  runInContext('globalThis.window = globalThis', page);
  return {
    // The appended `runs` makes the counter the script's result.
    run: (script: string) => runInContext(`${script}; runs`, page),
    // Empties the list, so a second call returns only newer messages.
    heard: () => said.splice(0).map(message => readFromPage(message, KEY)),
  };
}

test('the injected script runs once per page, and replies never reach another site', () => {
  const { run } = openPage('https://shop.example');
  // The comment at its end would swallow closing brackets that followed on the same line.
  const count = 'runs += 1; // and nothing else';
  run(onceInPage(count, KEY));
  expect(run(onceInPage(count, KEY))).toBe(1);
  expect(run(onlyAt('https://shop.example', count))).toBe(2);
  expect(run(onlyAt('https://shop.example.thief.example', count))).toBe(2);
  expect(openPage('https://other.example').run(onceInPage(count, KEY))).toBe(1);
});

test('messages of a page arrive from the start, and those of frames don’t', () => {
  const speak = 'window.ReactNativeWebView.postMessage("Sign this")';
  const page = openPage('https://shop.example');
  page.run(onceInPage('', KEY));
  page.run(speak);
  // The first message is the key alone, so nothing is left after cutting it off.
  expect(page.heard()).toEqual(['', 'Sign this']);
  expect(page.run('String(window.ReactNativeWebView.postMessage)')).not.toContain(KEY);

  const frame = openPage('https://shop.example');
  frame.run(speak);
  // Nothing was injected here, so the text has no key in front.
  expect(frame.heard()).toEqual([undefined]);
});
