/**
 * A `View` that only arranges others has no native view: its content lies in the view around it. Once a prop asks for
 * a native view, React Native takes out all that it holds, and puts it in again. Whole pages vanish on Android that
 * way, some applications end, and screen readers lose their place. `collapsable={false}` gives it a native view for
 * good.
 *
 * The conditions are those of React Native 0.86's `ViewShadowNode.cpp`, in its order.
 */
(() => {
  const TOUCHES = /^on(Pointer|Click|Responder|Touch|(Start|Move)Should|ShouldBlock)/;
  const isVisible = color => color != null && (typeof color !== 'number' || color >>> 24 !== 0);

  /** Whether the native views of its content are inside a native view of its own. */
  const holds = ({ name, props }) =>
    name !== 'RCTView' ||
    props.collapsable === false ||
    props.pointerEvents === 'box-only' ||
    props.pointerEvents === 'none' ||
    !!props.nativeID ||
    !!props.accessible ||
    (props.opacity ?? 1) !== 1 ||
    !!props.transform?.length ||
    (props.zIndex != null && props.position !== 'static') ||
    props.display === 'none' ||
    (props.overflow ?? 'visible') !== 'visible' ||
    Object.keys(props).some(key => props[key] && TOUCHES.test(key)) ||
    isVisible(props.shadowColor) ||
    !!props.accessibilityElementsHidden ||
    !!props.accessibilityViewIsModal ||
    (props.importantForAccessibility ?? 'auto') !== 'auto' ||
    !!props.removeClippedSubviews ||
    (props.cursor ?? 'auto') !== 'auto' ||
    !!props.filter?.length ||
    (props.mixBlendMode ?? 'normal') !== 'normal' ||
    props.isolation === 'isolate' ||
    !!props.elevation;

  /** Whether there is a native view at all, if only for a colour behind its content. */
  const isNative = node =>
    holds(node) ||
    isVisible(node.props.backgroundColor) ||
    Object.keys(node.props).some(key => /^border\w*Width$/.test(key) && node.props[key] != null) ||
    !!node.props.testID ||
    !!node.props.boxShadow?.length ||
    !!node.props.focusable ||
    node.props.outlineWidth > 0;

  const countMoved = ({ children }) =>
    children.reduce((sum, it) => sum + (isNative(it) ? 1 : 0) + (holds(it) ? 0 : countMoved(it)), 0);

  /** The components around it, the nearest first. */
  function ownersOf({ instance }) {
    const names = [];
    for (let fiber = instance; fiber && names.length < 6; fiber = fiber.return) {
      const type = fiber.type?.render ?? fiber.type?.type ?? fiber.type;
      const name = type?.displayName ?? type?.name;
      if (name && name !== 'View') names.push(name);
    }
    return names.join(' < ');
  }

  Object.assign(phone, { holds, ownersOf });

  const told = new Set();
  /** Lists hide their first rows until these are measured. `patches/` mends it in Android builds. */
  const KNOWN = /^ViewHolderCollection/;
  phone.compareViews = (before, after) => {
    const old = new Map(before.map(node => [node.tag, node]));
    for (const node of after) {
      const last = old.get(node.tag);
      if (!last || last === node) continue;
      const moved = holds(last) === holds(node) ? 0 : countMoved(node);
      const owners = moved && ownersOf(node);
      if (moved && !told.has(owners) && !KNOWN.test(owners)) {
        told.add(owners);
        phone.fault('view', `moves ${moved} others, as it has a native view only at times: ${owners}`);
      }
      phone.compareViews(last.children, node.children);
    }
  };
})();
