/**
 * The cards that lie around the phone, drawn beside it: their screens, and the buttons that their users press. On a
 * narrow window it folds away behind “Cards” at the edge.
 */

import { pushToPhone } from '../../push';
import { cardsAround } from '../around';
import type { SimulatedCard } from '../card';
import { profiles } from '../profiles';
import { addCard, cardsToAdd } from './cardsToAdd';
import { drawDisplay } from './display';
import { element } from './element';
import { pageStyle, panelStyle, WIDE } from './style';

const roundButton = (label: string, text: string, className: string, onclick: () => void) =>
  element('button', { ariaLabel: label, title: label, className: `round ${className}`, onclick }, text);

/**
 * `isOn` is fixed for this drawing: the label of the switch and what it does both rest on it, and
 * a change shows only once the panel draws the card anew.
 */
function drawCard({ state: { cardId }, screen }: SimulatedCard): HTMLElement {
  const isOn = cardsAround.isInReach(cardId);
  const face = element('div', { className: 'screen', role: 'status', ariaLabel: `Screen of ${cardId}` });
  // The face of a card out of reach stays blank, even if its display changes meanwhile.
  const show = () => face.replaceChildren(...(isOn ? drawDisplay(screen.display) : []));
  show();
  const drawn = element(
    'section',
    { className: isOn ? 'card' : 'card off', ariaLabel: `Card ${cardId}` },
    element(
      'div',
      { className: 'face' },
      face,
      element(
        'div',
        { className: 'buttons' },
        roundButton('Press the button', '●', 'press', screen.press),
        roundButton('Refuse', '✕', '', screen.refuse),
      ),
    ),
    element(
      'div',
      { className: 'foot' },
      cardId,
      element(
        'button',
        { className: 'plain', onclick: () => cardsAround.setInReach(cardId, !isOn) },
        isOn ? 'Switch off' : 'Switch on',
      ),
    ),
  );
  // The screen outlives this drawing, as each redraw of the panel replaces the section. A replaced
  // section unsubscribes at the next change of the screen; otherwise listeners would pile up.
  // `subscribe` must not call back at once, because `unsubscribe` has no value until it returns.
  const unsubscribe = screen.subscribe(() => (drawn.isConnected ? show() : unsubscribe()));
  return drawn;
}

/** A card without a battery: the user holds it to the phone, and takes it away. */
function drawNfcCard({ state: { cardId } }: SimulatedCard): HTMLElement {
  const isHeld = cardsAround.held?.state.cardId === cardId;
  return element(
    'section',
    { className: isHeld ? 'card held' : 'card', ariaLabel: `Card ${cardId}` },
    element('div', { className: 'chip' }),
    element(
      'div',
      { className: 'foot' },
      cardId,
      element(
        'button',
        { className: 'plain', onclick: () => (isHeld ? cardsAround.takeAway() : cardsAround.hold(cardId)) },
        isHeld ? 'Take away' : 'Hold to the phone',
      ),
    ),
  );
}

function drawAdder(): HTMLElement {
  const choice = element('select', { ariaLabel: 'Add a card' }, element('option', {}, 'Add a card …'));
  // An option without a value of its own has its text as value, so `choice.value` is the key that
  // `addCard` looks up.
  choice.append(...Object.keys(cardsToAdd).map(kind => element('option', {}, kind)));
  choice.onchange = () => addCard(choice.value);
  return choice;
}

/** A message from the maker, and a finger on it. */
const drawPush = (): HTMLElement =>
  element(
    'section',
    { className: 'card', ariaLabel: 'Push message' },
    element(
      'div',
      { className: 'foot' },
      element('button', { className: 'plain', onclick: () => pushToPhone.arrive() }, 'A push arrives'),
      element('button', { className: 'plain', onclick: () => pushToPhone.tap() }, 'It is tapped'),
    ),
  );

/** The application reads its size from the window. Next to the panel, it only has the size of its element. */
function tellRoomOf(root: HTMLElement): void {
  // Taken before the property is replaced, since listeners that were added earlier still hang on
  // the real viewport.
  const whole = window.visualViewport;
  const room = {
    // A getter, so that each access measures the element as it is now; a stored number would go
    // stale when the window changes.
    get width() {
      return root.clientWidth;
    },
    get height() {
      return root.clientHeight;
    },
    scale: 1,
    addEventListener: window.addEventListener.bind(window),
    removeEventListener: window.removeEventListener.bind(window),
  };
  Object.defineProperty(window, 'visualViewport', { configurable: true, value: room });
  // Makes the earlier listeners read the size again. Those added after the swap listen to the
  // window instead.
  whole?.dispatchEvent(new Event('resize'));
}

/**
 * Needs the page's `root` element and does nothing without it. The panel is appended to the body
 * beside it.
 */
export function showCardPanel(): void {
  const root = document.getElementById('root');
  if (!root) return;
  const host = element('div');
  const handle = element('button', { className: 'handle', ariaExpanded: 'false' }, 'Cards');
  /** Lies over the phone, and takes the press that folds the panel away. */
  const beside = element('div', { className: 'beside' });
  const content = element('div');
  // The shadow root keeps the panel's rules and the application's apart. `pageStyle` goes into the
  // document's head instead, because it has to reach `body` and `#root`.
  host.attachShadow({ mode: 'open' }).append(element('style', {}, panelStyle), handle, content);
  document.head.append(element('style', {}, pageStyle));
  document.body.append(host);

  const wide = window.matchMedia(WIDE);
  // Builds the whole content anew from `cardsAround`. A wide window shows it in any case, a narrow
  // one only while the handle is expanded; otherwise the content is empty.
  const draw = () => {
    content.className = wide.matches ? '' : 'folded';
    const drawAny = (card: SimulatedCard) =>
      (profiles[card.state.model].hasScreen ? drawCard : drawNfcCard)(card);
    const parts: HTMLElement[] = [];
    if (wide.matches || handle.ariaExpanded === 'true')
      parts.push(beside, element('aside', {}, ...cardsAround.all.map(drawAny), drawAdder(), drawPush()));
    // `beside` comes before the `aside`: when folded both are fixed, and the later one lies on
    // top, so presses inside the panel do not close it.
    content.replaceChildren(...parts);
  };
  const toggle = () => {
    // The attribute is the only place where the open state is kept, as the text 'true' or 'false'.
    handle.ariaExpanded = String(handle.ariaExpanded !== 'true');
    draw();
  };
  handle.onclick = toggle;
  beside.onclick = toggle;
  draw();
  wide.addEventListener('change', draw);
  cardsAround.subscribe(draw);
  // Comes last: it makes listeners measure `root` at once, and by then `pageStyle` has to be in
  // the page.
  tellRoomOf(root);
}
