/** Acts as the user: reads the screen, presses, types, goes back. */
import { i18n } from '@/ui/i18n/i18n';
import { type Node, phone } from './phone';

type Shown = [node: Node, above: Node[]];

/** The visible elements: of several screens in a stack, only those of the last. */
function* shown(node: Node, above: Node[] = []): Generator<Shown> {
  const { activityState, display, hidden } = node.props;
  if (activityState === 0 || display === 'none' || (node.name === 'RNSScreenStackHeaderConfig' && hidden))
    return;
  yield [node, above];
  const children = node.name === 'RNSScreenStack' ? node.children.slice(-1) : node.children;
  for (const child of children) yield* shown(child, [node, ...above]);
}

function* everything(): Generator<Shown> {
  for (const set of phone.roots.values()) for (const node of set) yield* shown(node);
}

/** Android has one name for it, iOS two. */
const isInput = ({ name }: Node) => /(Android|line)TextInput/.test(name);

const textOf = (node: Node): string =>
  node.name === 'RCTRawText' ? (node.props.text ?? '') : node.children.map(textOf).join('');

/** All visible texts, including the contents of input fields. */
function texts(): string[] {
  const all: string[] = [];
  for (const [node, [parent]] of everything()) {
    if (node.name === 'RCTText' && parent?.name !== 'RCTText') all.push(textOf(node));
    else if (isInput(node)) all.push(`[${node.props.text ?? node.props.placeholder ?? ''}]`);
  }
  return all.filter(Boolean);
}

/** Finds an element by its test ID, text or accessibility label. If there are several, the last one is on top. */
function find(wanted: string): Node | undefined {
  let found: Node | undefined;
  for (const [node] of everything()) {
    const { accessibilityLabel, testID } = node.props;
    if ([testID, accessibilityLabel, node.name === 'RCTText' && textOf(node)].includes(wanted)) found = node;
  }
  return found;
}

function require(wanted: string): Node {
  const node = find(wanted);
  if (!node) throw new Error(`"${wanted}" isn't shown; there is ${texts().join(' · ').slice(0, 600)}`);
  return node;
}

async function press(wanted: string | Node, touchedAt = phone.now()): Promise<void> {
  const node = typeof wanted === 'string' ? require(wanted) : wanted;
  const place = { pageX: 5, pageY: 5, locationX: 5, locationY: 5 };
  const touch = (timestamp: number) => ({ target: node.tag, identifier: 0, ...place, timestamp, force: 1 });
  const down = touch(touchedAt);
  phone.priority = 2;
  phone.send(node, 'topTouchStart', { ...down, touches: [down], changedTouches: [down] });
  await phone.after(160);
  const up = touch(touchedAt + 160);
  phone.send(node, 'topTouchEnd', { ...up, touches: [], changedTouches: [up] });
  phone.priority = undefined;
  await phone.after(900);
  examine();
}

/** The second press soon follows the first, in the same place, where something else has appeared. */
async function pressTwice(wanted: string, appeared: string): Promise<void> {
  const touchedAt = phone.now();
  await press(wanted, touchedAt);
  await press(appeared, touchedAt + 300);
}

async function type(wanted: string | Node, text: string): Promise<void> {
  const fits = (node: Node) => isInput(node) && node.props.testID === wanted;
  const node = typeof wanted === 'string' ? [...everything()].findLast(([it]) => fits(it))?.[0] : wanted;
  if (!node) throw new Error(`no field "${wanted}"; there is ${texts().join(' · ').slice(0, 600)}`);
  node.typed = (node.typed ?? 0) + 1;
  phone.send(node, 'topFocus');
  phone.send(node, 'topChange', { text, eventCount: node.typed });
  phone.send(node, 'topEndEditing', { text });
  await phone.after(400);
}

/** How clock and battery are drawn. On iPhones, the page on top says it by itself. */
const statusBar = () =>
  nodes().findLast(({ props }) => props.statusBarStyle)?.props.statusBarStyle ?? phone.statusBar;

/** An iPhone has no button for it. */
async function back(): Promise<void> {
  if (phone.platform === 'android') {
    phone.tell('hardwareBackPress');
    await phone.after(900);
  } else if (find(i18n.t('cmm_back'))) {
    await press(i18n.t('cmm_back'));
  }
}

const isHidden = ({ props }: Node) =>
  !!props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';

const wordsOf = (node: Node): string => node.props.accessibilityLabel || textOf(node);
const nameOf = (node: Node) => wordsOf(node) || node.props.testID;

function isAboveKeyboard({ instance }: Node): boolean {
  for (let fiber: Node['instance'] | undefined = instance; fiber; fiber = fiber.return) {
    if (fiber.type?.name === 'KeyboardAvoidingView') return true;
  }
  return false;
}

const isList = ({ name }: Node) => name === 'RCTScrollView';

/** A list that is searched may end below the keyboard, but not the button after it. */
function isSearchAlone({ props: { returnKeyType } }: Node, after: Shown[]): boolean {
  // The browser's address: only tabs and tools are below it.
  if (returnKeyType === 'go') return true;
  const list = after.findIndex(([node]) => isList(node));
  const below = list < 0 ? [] : after.slice(list);
  return (
    returnKeyType === 'search' && !below.some(([node, above]) => node.props.onClick && !above.some(isList))
  );
}

/** Whether one of the components that make this element was given `onPress`. */
function hasPress({ instance }: Node): boolean {
  for (let fiber = instance.return; fiber && !fiber.stateNode?.canonical; fiber = fiber.return) {
    // React keeps two of each, and either may be the current one.
    if (fiber.memoizedProps?.onPress || fiber.alternate?.memoizedProps?.onPress) return true;
  }
  return false;
}

const isRow = ({ props }: Node) => /^row/.test(props.flexDirection ?? '');

/** How many lines a screen reader finds in it, one below the other. A native view is read as a whole. */
function countLines(node: Node): number {
  if (isHidden(node)) return 0;
  if (node.name === 'RCTText' || isInput(node)) return wordsOf(node) ? 1 : 0;
  const lines = node.children.map(countLines);
  if (phone.holds(node)) return lines.some(Boolean) ? 1 : 0;
  return isRow(node) ? Math.max(0, ...lines) : lines.reduce((sum, it) => sum + it, 0);
}

const isColumn = (node: Node) => !phone.holds(node) && countLines(node) > 1;

/** What screen readers on phones say wrongly, or without a word. */
function listen(node: Node): void {
  const { accessible, accessibilityRole, role = accessibilityRole, accessibilityState } = node.props;
  const tell = (what: string) => phone.fault('screen reader', `${what}: ${phone.ownersOf(node)}`);
  const isButton = role === 'button' || role === 'link';
  if (isButton && !accessibilityState?.disabled && !hasPress(node)) tell(`a ${role} that does nothing`);
  if (node.name === 'RCTText' && accessible && !wordsOf(node)) tell('a stop at an empty text');
  const handedOn = node.instance.stateNode?.canonical?.currentProps;
  if (handedOn?.['aria-pressed'] != null && accessibilityState?.selected == null) {
    tell('doesn’t say whether it is chosen');
  }
  if (!accessible && isRow(node) && node.children.filter(isColumn).length > 1) {
    tell('reads line by line, across its columns');
  }
}

/** What is visible here, but can't be used on a phone. */
function examine(): void {
  const all = [...everything()];
  for (const [place, [node, above]] of all.entries()) {
    const { accessible, onClick } = node.props;
    const whole = above.find(it => it.props.accessible);
    // VoiceOver takes an accessible element as a whole.
    const outer = accessible && (onClick || isInput(node)) && whole;
    if (outer) phone.fault('VoiceOver', `can’t reach "${nameOf(node)}" inside "${nameOf(outer)}"`);
    if (!whole && ![node, ...above].some(isHidden)) listen(node);
    if (isInput(node) && !isAboveKeyboard(node) && !isSearchAlone(node, all.slice(place))) {
      phone.fault('keyboard', `may cover what is around "${nameOf(node) ?? node.props.placeholder}"`);
    }
  }
}

const nodes = () => [...everything()].map(([node]) => node);

export const finger = {
  nodes,
  inputs: () => nodes().filter(isInput),
  textOf,
  texts,
  statusBar,
  examine,
  find,
  require,
  press,
  pressTwice,
  type,
  back,
};
