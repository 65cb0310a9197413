/**
 * The first script of every simulated page. In a browser, the application can't access pages of another origin. This
 * script does for it what a phone's web view can do with any page.
 */
import type { FromPage, ToPage } from './messages';

declare global {
  interface Window {
    /** How a page talks to the application that shows it. */
    ReactNativeWebView?: { postMessage(text: string): void };
  }
}

const app = window.parent;

function tell(message: FromPage): void {
  app.postMessage(message, '*');
}

function tellWhatIsShown(way: NavigationType | null = null): void {
  const isLoaded = document.readyState !== 'loading';
  tell({ kind: 'shown', url: location.href, title: document.title, isLoaded, way });
}

/** At once, as if the page had it. */
function run(script: string): void {
  const element = document.createElement('script');
  element.textContent = script;
  document.documentElement.append(element);
  element.remove();
}

if (app !== window) {
  window.ReactNativeWebView = { postMessage: text => tell({ kind: 'message', text: String(text) }) };
  addEventListener('message', event => {
    const message = event.data as ToPage;
    if (event.source !== app || message?.kind !== 'run') return;
    event.stopImmediatePropagation();
    run(message.script);
  });
  // Older browsers don't have this. There the page navigates freely, and the application is told afterwards.
  const { navigation } = window;
  navigation?.addEventListener('navigate', event => {
    const { destination, navigationType, cancelable, formData, downloadRequest } = event;
    if (destination.sameDocument || !cancelable || formData || downloadRequest !== null) return;
    if (navigationType === 'reload') return;
    event.preventDefault();
    tell({ kind: 'leaving', url: destination.url });
  });
  navigation?.addEventListener('currententrychange', event => tellWhatIsShown(event.navigationType));
  tellWhatIsShown();
  addEventListener('DOMContentLoaded', () => tellWhatIsShown());
  // The application's script, which a frame can be given by its name alone before the page's own scripts run.
  run(window.name);
}
