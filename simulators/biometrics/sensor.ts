/** How the phone that a browser plays asks for its owner: a dialog above the page, with buttons for finger or passcode. */

export type Answer = 'pass' | 'cancel' | 'fail';

const isSet = (setting: string): boolean => localStorage.getItem(`simulated:${setting}`) === 'true';

/** `localStorage['simulated:noFingerprint'] = 'true'` makes a phone without a sensor. */
export const isEnrolled = (): boolean => !isSet('noFingerprint');

/**
 * `localStorage['simulated:fingerprintRefused'] = 'true'` makes an iPhone whose owner doesn't let this application use
 * the sensor. Only the passcode is left.
 */
export const isRefused = (): boolean => isSet('fingerprintRefused');

interface Texts {
  title: string;
  subtitle: string;
  cancelLabel: string;
}

export function askForOwner({ title, subtitle, cancelLabel }: Texts): Promise<Answer> {
  const labels = isRefused()
    ? { pass: 'Enter the passcode', fail: 'Wrong passcode' }
    : { pass: 'Touch the sensor', fail: 'Wrong finger' };
  return new Promise(resolve => {
    const dialog = document.createElement('dialog');
    dialog.setAttribute('aria-label', title);
    dialog.style.cssText = `border: 0; border-radius: 28px; padding: 24px; width: 300px; font: 15px/1.4 system-ui;
      background: #2b2d31; color: #f2f2f4; text-align: center; margin: auto auto 24px`;
    const answerWith = (answer: Answer) => {
      dialog.close();
      dialog.remove();
      resolve(answer);
    };
    const button = (label: string, answer: Answer, style = '') => {
      const element = document.createElement('button');
      element.textContent = label;
      element.style.cssText = `border: 0; border-radius: 20px; padding: 12px 16px; font: inherit; cursor: pointer;
        background: none; color: inherit; ${style}`;
      element.onclick = () => answerWith(answer);
      return element;
    };
    const text = (content: string, style: string) => {
      const element = document.createElement('p');
      element.textContent = content;
      element.dir = 'auto';
      element.style.cssText = `margin: 0 0 8px; ${style}`;
      return element;
    };
    dialog.append(
      text(title, 'font-weight: 600; font-size: 18px'),
      text(subtitle, 'color: #b8b8c0'),
      button(labels.pass, 'pass', 'display: block; width: 100%; margin: 16px 0 8px; background: #45484f'),
      button(labels.fail, 'fail'),
      button(cancelLabel, 'cancel'),
    );
    dialog.oncancel = event => {
      event.preventDefault();
      answerWith('cancel');
    };
    document.body.append(dialog);
    dialog.showModal();
  });
}
