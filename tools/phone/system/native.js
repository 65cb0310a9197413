/**
 * React Native 0.86 without anything behind it: the modules that the application asks for, by what their own
 * specifications say, and the tree that the renderer builds.
 */
(() => {
  const nothing = () => {};
  const missing = new Set();
  phone.missing = missing;
  phone.platform = 'android';

  const metrics = { width: 390, height: 844, scale: 3, fontScale: 1 };
  // These are `metrics` times the scale: 390 × 3 = 1170 and 844 × 3 = 2532. The same size stands
  // in the safe area's frame, and its width in `frame` below, so they change together.
  const physical = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 };
  const insets = { top: 47, right: 0, bottom: 34, left: 0 };
  const listeners = { addListener: nothing, removeListeners: nothing };
  // The function it returns is async, so the failure reaches the caller as a rejected promise and
  // not as an exception at the call.
  const refuse = text => async () => {
    throw new Error(text);
  };

  phone.keychain = new Map();
  /** Whether a finger is enrolled, and the code that the next prompt ends with, if not with the owner's finger. */
  phone.hasFinger = false;
  phone.promptEndsWith = undefined;
  phone.prompts = [];
  /** What a screen reader was asked to say. */
  phone.announced = [];
  // ios.js also builds its errors with this, so both platforms give an `Error` with a `code`
  // beside its message.
  phone.failure = (code, message) => Object.assign(new Error(message), { code });
  /** The key stays open for five seconds. */
  const OPEN_MS = 5000;
  // Starting a whole window before zero makes sure that the first request prompts, whatever the
  // clock says.
  let openedAt = -OPEN_MS;
  // One window serves all items: after a success at 1000, a request at 5999 passes silently and
  // one at 6000 prompts. The title is noted before the wait, so refused prompts are in the list
  // too.
  phone.askForOwner = async ({ title }) => {
    if (phone.now() - openedAt < OPEN_MS) return;
    phone.prompts.push(title);
    await phone.after(300);
    // Read after the wait, so it can still be set while the prompt is open. It is cleared at once
    // and so ends one prompt only. A refusal leaves `openedAt` as it was, and the next request
    // prompts again. ios.js reads the number out of this message, so its beginning has to keep its
    // form.
    const code = phone.promptEndsWith;
    phone.promptEndsWith = undefined;
    if (code) throw phone.failure('E_CRYPTO_FAILED', `code: ${code}, msg: in the phone’s language`);
    openedAt = phone.now();
  };
  phone.asyncStore = new Map();
  phone.opened = [];
  // One letter for each byte. Passing all bytes as arguments of one call can exceed what an engine
  // allows, so they go in pieces: 5000 bytes take one of 4096 and one of 904. `subarray` means
  // that a plain array won't do.
  const letters = bytes => {
    let all = '';
    for (let at = 0; at < bytes.length; at += 4096)
      all += String.fromCharCode(...bytes.subarray(at, at + 4096));
    return all;
  };
  const base64 = bytes => btoa(letters(bytes));
  const fromBase64 = content => Uint8Array.from(atob(content), letter => letter.charCodeAt(0));
  const utf8 = content => new TextEncoder().encode(content);
  // `escape` writes each byte as a percent code, which `decodeURIComponent` reads as UTF-8: the
  // bytes C3 A9 become `%C3%A9` and then `é`. Bytes that aren't UTF-8 make it throw, and are then
  // given as one letter each.
  const text = bytes => {
    try {
      return decodeURIComponent(escape(letters(bytes)));
    } catch {
      return letters(bytes);
    }
  };
  phone.text = text;

  /** Asks whoever runs this engine, who may have a network. Without one, a phone says so a moment later. */
  phone.asked = [];
  // The request is noted before anything can fail, so `phone.asked` has those made offline too.
  phone.request = async ({ method, url, headers, body }) => {
    phone.asked.push(`${method} ${url}`);
    await phone.after(5);
    const question = { method, url, headers, body: body && base64(body) };
    const ascii = JSON.stringify(question).replace(
      /[^\x20-\x7e]/g,
      it => `\\u${it.charCodeAt(0).toString(16).padStart(4, '0')}`,
    );
    // `ask` answers at once, with JSON, and holds up the script until then. Whether there is a
    // network is looked up after the wait, so a change in those 5 milliseconds counts. An answer
    // without a status ends in the same error as no network.
    const reply = phone.isOnline ? JSON.parse(ask(ascii)) : {};
    if (!reply.status) throw new Error('Unable to resolve host');
    return { ...reply, bytes: fromBase64(reply.body) };
  };
  /** Done by native code on a phone, and here by whoever runs this engine: it isn't work of the script. */
  phone.stretch = given => Uint8Array.from(JSON.parse(ask(JSON.stringify({ stretch: given }))));
  // Storing into a `Uint8Array` drops the fraction, so 255.9 becomes 255 and the values run from 0
  // to 255.
  const random = count => Uint8Array.from({ length: count }, () => Math.random() * 256);
  phone.random = random;

  /** Each is made when it is first asked for. A name that isn't here isn't on the phone. */
  const MODULES = {
    PlatformConstants: () => ({
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
        Version: 35,
        Release: '15',
        Serial: 'unknown',
        Fingerprint: 'phone',
        Model: 'Phone',
        uiMode: 'normal',
        Brand: 'phone',
        Manufacturer: 'phone',
      }),
      getAndroidID: () => '0123456789abcdef',
    }),
    DeviceInfo: () => ({
      getConstants: () => ({
        Dimensions: {
          window: metrics,
          screen: metrics,
          windowPhysicalPixels: physical,
          screenPhysicalPixels: physical,
        },
        isEdgeToEdge: true,
      }),
    }),
    SourceCode: () => ({ getConstants: () => ({ scriptURL: 'file:///phone/index.android.bundle' }) }),
    // `phone.fault` drops a text it already knows, so the same message with the same frames is
    // listed once, and from another place it counts as a new one.
    ExceptionsManager: () => ({
      reportException: data =>
        phone.fault(
          data.isFatal ? 'fatal' : 'reported',
          `${data.originalMessage ?? data.message}\n${stackOf(data)}`,
        ),
      reportFatalException: message => phone.fault('fatal', message),
      reportSoftException: message => phone.fault('soft', message),
      updateExceptionMessage: nothing,
      dismissRedbox: nothing,
    }),
    AppState: () => ({
      ...listeners,
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: done => done({ app_state: 'active' }),
    }),
    Appearance: () => ({ ...listeners, getColorScheme: () => 'light', setColorScheme: nothing }),
    I18nManager: () => ({
      getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
      allowRTL: nothing,
      forceRTL: nothing,
      swapLeftAndRightInRTL: nothing,
    }),
    AccessibilityInfo: () => ({
      isReduceMotionEnabled: done => done(false),
      isTouchExplorationEnabled: done => done(false),
      isAccessibilityServiceEnabled: done => done(false),
      isGrayscaleEnabled: done => done(false),
      isInvertColorsEnabled: done => done(false),
      isHighTextContrastEnabled: done => done(false),
      getRecommendedTimeoutMillis: (least, done) => done(least),
      announceForAccessibility: text => void phone.announced.push(text),
      setAccessibilityFocus: nothing,
    }),
    // A promise's reaction runs before the next timer, as a microtask must.
    NativeMicrotasksCxx: () => ({ queueMicrotask: run => void Promise.resolve().then(run) }),
    // The id is that of an ordinary timer, which is why `clearTimeout` can serve to cancel.
    NativeIdleCallbacksCxx: () => ({
      requestIdleCallback: run => setTimeout(() => run({ didTimeout: false, timeRemaining: () => 40 }), 1),
      cancelIdleCallback: clearTimeout,
    }),
    // Whatever the native side doesn't set has its default.
    NativeReactNativeFeatureFlagsCxx: () => new Proxy({}, { get: () => () => undefined }),
    // A root gets the shape of a node from `createNode`, so that `measured` and `frame` can work
    // on both. The calls for a size take the last two of `[x, y, width, height]`.
    NativeDOMCxx: () => ({
      linkRootNode: (root, instance) => ({ tag: root, name: 'Root', props: {}, instance, children: [] }),
      isConnected: () => true,
      getParentNode: () => null,
      getChildNodes: () => [],
      getBoundingClientRect: node => measured(node),
      getInnerSize: node => measured(node).slice(2),
      getScrollPosition: () => [0, 0],
      getScrollSize: node => measured(node).slice(2),
      getBorderWidth: () => [0, 0, 0, 0],
      getOffset: () => [null, 0, 0],
      getTagName: node => `RN:${node.name}`,
      getTextContent: () => '',
      compareDocumentPosition: () => 0,
      hasPointerCapture: () => false,
      releasePointerCapture: nothing,
      setPointerCapture: nothing,
      measure: (node, done) => done(...measured(node), 0, 0),
      measureInWindow: (node, done) => done(...measured(node)),
      measureLayout: (node, _, __, done) => done(...measured(node)),
      setNativeProps: nothing,
    }),
    StatusBarManager: () => ({
      getConstants: () => ({ HEIGHT: 47, DEFAULT_BACKGROUND_COLOR: 0 }),
      setColor: nothing,
      setTranslucent: nothing,
      setStyle(style) {
        phone.statusBar = style;
      },
      setHidden: nothing,
    }),
    DeviceEventManager: () => ({ invokeDefaultBackPressHandler: () => (phone.left = true) }),
    // Animations end at once.
    NativeAnimatedModule: () => ({
      ...Object.fromEntries(
        `startOperationBatch finishOperationBatch createAnimatedNode updateAnimatedNodeConfig
        startListeningToAnimatedNodeValue stopListeningToAnimatedNodeValue connectAnimatedNodes disconnectAnimatedNodes
        stopAnimation setAnimatedNodeValue setAnimatedNodeOffset flattenAnimatedNodeOffset extractAnimatedNodeOffset
        connectAnimatedNodeToView disconnectAnimatedNodeFromView restoreDefaultValues dropAnimatedNode
        addAnimatedEventToView removeAnimatedEventFromView connectAnimatedNodeToShadowNodeFamily addListener
        removeListeners`
          .split(/\s+/)
          .map(name => [name, nothing]),
      ),
      getValue: (_, done) => done(0),
      // No steps in between are told. The end comes from a timer, so the caller hears of it after
      // this call has returned.
      startAnimatingNode: (_, __, { toValue }, done) =>
        setTimeout(() => done({ finished: true, value: toValue, offset: 0 }), 16),
    }),
    // A maker that gives `null` differs from having no maker: the module is absent all the same,
    // but `moduleNamed` doesn't list it in `phone.missing`. ios.js puts a working one in its
    // place.
    LinkingManager: () => null,
    KeyboardObserver: () => listeners,
    SoundManager: () => ({ playTouchSound: nothing }),
    Vibration: () => ({ vibrate: nothing, vibrateByPattern: nothing, cancel: nothing }),
    Clipboard: () => ({ getString: async () => '', setString: nothing }),
    ImageLoader: () => ({
      abortRequest: nothing,
      getSize: async () => [10, 10],
      prefetchImage: async () => true,
      queryCache: async () => ({}),
    }),
    IntentAndroid: () => ({
      getInitialURL: async () => null,
      canOpenURL: async () => true,
      openURL: async url => void phone.opened.push(url),
      openSettings: async () => {},
      sendIntent: async () => {},
    }),
    ShareModule: () => ({ share: async () => ({ action: 'dismissedAction' }) }),
    PermissionsAndroid: () => ({
      checkPermission: async () => false,
      requestPermission: async () => 'denied',
      shouldShowRequestPermissionRationale: async () => false,
      requestMultiplePermissions: async names => Object.fromEntries(names.map(name => [name, 'denied'])),
    }),
    Networking: () => ({
      ...listeners,
      // The caller chose the id and finds its request by it in the events. They come in a fixed
      // order: response, data, completion. A failure sends the completion alone, with its message
      // where a success has an empty string.
      sendRequest: (method, url, id, headers, data, type) => {
        // The loose comparison catches both `null` and `undefined`, so an empty string is still
        // sent as an empty body and not as none.
        const body = data.base64 ? fromBase64(data.base64) : data.string == null ? null : utf8(data.string);
        phone.request({ method, url, headers, body }).then(
          reply => {
            phone.tell('didReceiveNetworkResponse', [
              id,
              reply.status,
              Object.fromEntries(reply.headers),
              url,
            ]);
            const content = type === 'base64' ? base64(reply.bytes) : text(reply.bytes);
            phone.tell('didReceiveNetworkData', [id, content]);
            phone.tell('didCompleteNetworkResponse', [id, '', false]);
          },
          error => phone.tell('didCompleteNetworkResponse', [id, error.message, false]),
        );
      },
      abortRequest: nothing,
      clearCookies: done => done(true),
    }),
    BlobModule: () => ({
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'phone' }),
      addNetworkingHandler: nothing,
      addWebSocketHandler: nothing,
      removeWebSocketHandler: nothing,
      sendOverSocket: nothing,
      createFromParts: nothing,
      release: nothing,
    }),
    FileReaderModule: () => ({ readAsDataURL: refuse('no blob'), readAsText: refuse('no blob') }),
    WebSocketModule: () => ({
      ...listeners,
      // A socket doesn't open, even while `phone.isOnline` is set. The failure comes from a timer,
      // so `connect` has returned before it is told.
      connect: (url, _, __, id) => {
        phone.asked.push(`WS ${url}`);
        setTimeout(() => phone.tell('websocketFailed', { id, message: 'Unable to resolve host' }), 20);
      },
      send: nothing,
      sendBinary: nothing,
      ping: nothing,
      close: nothing,
    }),
    RNCSafeAreaContext: () => ({
      getConstants: () => ({
        initialWindowMetrics: { insets, frame: { x: 0, y: 0, width: 390, height: 844 } },
      }),
    }),
    RNSModule: () => ({}),
    RNGestureHandlerModule: () => ({
      install: () => true,
      createGestureHandler: () => true,
      attachGestureHandler: nothing,
      setGestureHandlerConfig: nothing,
      updateGestureHandlerConfig: nothing,
      configureRelations: nothing,
      dropGestureHandler: nothing,
      flushOperations: nothing,
      setReanimatedAvailable: nothing,
      installUIRuntimeBindings: () => true,
    }),
    RNGetRandomValues: () => ({ getRandomBase64: count => base64(random(count)) }),
    RNKeychainManager: () => ({
      // Methods, not arrows: an async arrow with such parameters answers `undefined` in this engine, unless it awaits.
      async setGenericPasswordForOptions(
        { service, accessControl, authenticationPrompt },
        username,
        password,
      ) {
        // Checked before the prompt, so an empty name or password fails without asking the owner.
        if (!username || !password) {
          throw phone.failure('E_EMPTY_PARAMETERS', 'you passed empty or null username/password');
        }
        // The kind of storage is kept with the item, and it alone decides whether reading asks for
        // the owner later. The item is stored after the prompt, so a refusal leaves the earlier
        // one in place.
        const storage = accessControl ? 'KeystoreAESGCM' : 'KeystoreAESGCM_NoAuth';
        if (accessControl) await phone.askForOwner(authenticationPrompt);
        phone.keychain.set(service, { username, password, storage });
        return { service, storage };
      },
      // An unknown service answers `false` without a prompt. What is returned is a copy, so
      // changing it doesn't change the keychain.
      async getGenericPasswordForOptions({ service, authenticationPrompt }) {
        const item = phone.keychain.get(service);
        if (!item) return false;
        if (item.storage === 'KeystoreAESGCM') await phone.askForOwner(authenticationPrompt);
        return { ...item, service };
      },
      async resetGenericPasswordForOptions({ service }) {
        phone.keychain.delete(service);
        return true;
      },
      getAllGenericPasswordServices: async () => [...phone.keychain.keys()],
      getSupportedBiometryType: async () => (phone.hasFinger ? 'Fingerprint' : null),
    }),
    // Its native part was never started: it takes reports, and drops them.
    RNSentry: () =>
      new Proxy(listeners, {
        // Names in `listeners` keep their functions, and any other name gives an async function,
        // so no call to this module fails for want of a method.
        get: (all, name) => all[name] ?? (async () => (name === 'captureEnvelope' ? false : null)),
      }),
    // The first argument of these callbacks is the error, and `null` means none. A key without a
    // value answers `null` and still has its pair, so the answer has as many pairs as keys were
    // asked for. The callback runs before the method returns.
    RNCAsyncStorage: () => ({
      multiGet: (keys, done) =>
        done(
          null,
          keys.map(key => [key, phone.asyncStore.get(key) ?? null]),
        ),
      multiSet: (pairs, done) => {
        for (const [key, value] of pairs) phone.asyncStore.set(key, value);
        done(null);
      },
      multiRemove: (keys, done) => {
        for (const key of keys) phone.asyncStore.delete(key);
        done(null);
      },
      multiMerge: (_, done) => done(null),
      getAllKeys: done => done(null, [...phone.asyncStore.keys()]),
      clear: done => {
        phone.asyncStore.clear();
        done(null);
      },
    }),
    RNCNetInfo: () => ({
      ...listeners,
      configure: nothing,
      getCurrentState: async () => ({
        type: phone.isOnline ? 'wifi' : 'none',
        isConnected: !!phone.isOnline,
        isInternetReachable: !!phone.isOnline,
        details: null,
      }),
    }),
    JailMonkey: () => ({
      getConstants: () => ({ isJailBroken: false, rootedDetectionMethods: {}, hookDetected: false }),
      isDevelopmentSettingsMode: async () => false,
      isDebuggedMode: async () => false,
    }),
    // A phone without NFC, whose Bluetooth is off.
    NfcManager: () => ({
      ...listeners,
      // The first argument is an error and the second the result: `start` fails with a text, while
      // `isSupported` succeeds with the answer `false`.
      start: done => done('no nfc support'),
      isSupported: (_, done) => done(null, false),
      isEnabled: done => done(null, false),
      hasTagEventRegistration: done => done(null, false),
      registerTagEvent: (_, done) => done(),
      unregisterTagEvent: done => done(),
      requestTechnology: nothing,
      cancelTechnologyRequest: done => done(),
      getTag: (_, done) => done('no tech request available'),
      goToNfcSetting: done => done(null, false),
      setTimeout: (_, done) => done('no tech request available'),
    }),
    BlePlx: () => ({
      ...listeners,
      ScanEvent: 'ScanEvent',
      ReadEvent: 'ReadEvent',
      StateChangeEvent: 'StateChangeEvent',
      RestoreStateEvent: 'RestoreStateEvent',
      DisconnectionEvent: 'DisconnectionEvent',
      createClient: nothing,
      destroyClient: async () => {},
      state: async () => 'PoweredOff',
      setLogLevel: async () => 'None',
      // The error goes out as an event, in the first place of the pair, while the promise of the
      // call itself resolves. A caller has to listen for it and can't catch it.
      async startDeviceScan() {
        phone.tell('ScanEvent', [
          '{"errorCode":102,"attErrorCode":null,"iosErrorCode":null,"androidErrorCode":null,"reason":null}',
          null,
        ]);
      },
      stopDeviceScan: async () => {},
      isDeviceConnected: async () => false,
      cancelDeviceConnection: refuse('{"errorCode":205}'),
      connectToDevice: refuse('{"errorCode":201}'),
      cancelTransaction: async () => {},
    }),
    RNCWebViewModule: () => ({
      isFileUploadSupported: async () => true,
      shouldStartLoadWithLockIdentifier: nothing,
    }),
    RNViewShot: () => ({
      captureRef: refuse('nothing is drawn'),
      captureScreen: refuse('nothing is drawn'),
      releaseCapture: nothing,
    }),
    MixpanelReactNative: () =>
      new Proxy(listeners, { get: (all, name) => all[name] ?? (async () => undefined) }),
    OneSignal: () => new Proxy(listeners, { get: (all, name) => all[name] ?? (async () => false) }),
    NitroModules: () => ({
      // `nitro` is declared further down. That works because the makers run when a module is asked
      // for, after this whole script has run; the same holds for `worklets`, `reanimated` and
      // `stackOf`.
      install() {
        globalThis.NitroModulesProxy = nitro;
      },
    }),
    WorkletsModule: () => ({
      installTurboModule: () => {
        globalThis.__workletsModuleProxy = worklets;
        return true;
      },
      start: nothing,
    }),
    ReanimatedModule: () => ({
      installTurboModule: () => {
        globalThis.__reanimatedModuleProxy = reanimated;
        return true;
      },
    }),
    RNDeviceInfo: () => ({
      ...listeners,
      getConstants: () => ({}),
      getInstallerPackageName: async () => 'com.android.vending',
    }),
  };

  // Twelve frames and a message of one line make 13 lines, which fit into the 14 that
  // `phone.fault` prints. Without a stack the text is just the message.
  const stackOf = ({ stack = [] }) =>
    stack
      .slice(0, 12)
      .map(line => `    at ${line.methodName} (${line.lineNumber}:${line.column})`)
      .join('\n');

  const made = new Map();
  // The result is kept, even when it is `null`, so each name gives the same object for the life of
  // the engine. A maker that is replaced in `phone.modules` counts only for names that weren't
  // asked for before.
  function moduleNamed(name) {
    if (!made.has(name)) {
      if (!MODULES[name]) missing.add(name);
      made.set(name, MODULES[name]?.() ?? null);
    }
    return made.get(name);
  }
  phone.modules = MODULES;
  globalThis.__turboModuleProxy = moduleNamed;
  // Both ways to a module end in `moduleNamed` and share what it has made. Symbols, with which an
  // engine may probe an object, must not be listed as modules.
  globalThis.nativeModuleProxy = new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? moduleNamed(name) : undefined) },
  );

  globalThis.RN$Bridgeless = true;
  globalThis.RN$LegacyInterop_UIManager_getConstants = () => ({});
  globalThis.RN$LegacyInterop_UIManager_getConstantsForViewManager = () => ({});
  globalThis.RN$LegacyInterop_UIManager_getDefaultEventTypes = () => ({});
  const callable = new Map();
  globalThis.RN$registerCallableModule = (name, make) => callable.set(name, make);
  // What is registered is a function that gives the module, and it is called for each use. A name
  // that wasn't registered throws, so the application's code must have registered its modules
  // before anything is told.
  phone.call = (name, method, parts) =>
    callable
      .get(name)()
      [method](...parts);
  // The data is one argument for the listener: a list such as `[id, '', false]` arrives whole and
  // isn't spread.
  phone.tell = (event, data) => phone.call('RCTDeviceEventEmitter', 'emit', [event, data]);

  // MMKV: values in memory.
  phone.store = new Map();
  const nitro = {
    version: '0.37.2',
    buildType: 'release',
    hasHybridObject: () => true,
    createHybridObject: name => {
      if (name === 'MMKVPlatformContext')
        return { getBaseDirectory: () => '/phone/mmkv', getAppGroupDirectory: () => undefined };
      if (name !== 'MMKVFactory') throw new Error(`no hybrid object ${name}`);
      return {
        defaultMMKVInstanceId: 'mmkv.default',
        initializeMMKV: nothing,
        // All instances read and write the one `phone.store`, but each has its own watchers: a
        // change made through one isn't told to those of another.
        createMMKV() {
          const watchers = new Set();
          const told = key => {
            for (const watch of watchers) watch(key);
          };
          // A value is given only under the type it was stored with: after `set('n', 0)`,
          // `getNumber` gives 0 and `getString` gives `undefined`. Comparing types, not truth,
          // keeps 0, `false` and the empty string apart from no value.
          const typed = type => key =>
            typeof phone.store.get(key) === type ? phone.store.get(key) : undefined;
          return {
            getString: typed('string'),
            getNumber: typed('number'),
            getBoolean: typed('boolean'),
            contains: key => phone.store.has(key),
            // The value is stored before the watchers hear of the key, so one that reads it back
            // finds the new value.
            set(key, value) {
              phone.store.set(key, value);
              told(key);
            },
            remove: key => {
              const had = phone.store.delete(key);
              told(key);
              return had;
            },
            getAllKeys: () => [...phone.store.keys()],
            clearAll: () => phone.store.clear(),
            trim: nothing,
            checkContentChanged: nothing,
            addOnValueChangedListener(watch) {
              watchers.add(watch);
              return { remove: () => watchers.delete(watch) };
            },
          };
        },
      };
    },
    isRuntimeAlive: () => true,
  };

  // The screen's own thread isn't there: its scripts don't run. A value that is animated runs through its animation at
  // once, and tells of its end when that would have come.
  /** By this name the library knows what is native, and leaves it alone. */
  const NATIVE = 'REANIMATED_MAGIC_KEY';
  class Passed {
    constructor(value) {
      this.value = value;
      this[NATIVE] = true;
    }
  }
  // Undoes `Passed` at every depth: a box around `[1, { a: new Passed(2) }]` gives `[1, { a: 2
  // }]`. Arrays and plain objects are copied; functions and instances of other classes are kept as
  // they are. The value must not contain itself, or this wouldn't end.
  const plain = value => {
    if (value instanceof Passed) return plain(value.value);
    if (Array.isArray(value)) return value.map(plain);
    if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
    return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, plain(each)]));
  };
  const FRAME_MS = 16;
  // With 16 milliseconds a frame this is 16 seconds of animation. It lets the loop below come to
  // an end for an animation that repeats without one.
  const MOST_FRAMES = 1000;
  function animatedValue(initial) {
    let current = initial;
    const watchers = new Map();
    const put = next => {
      current = next;
      for (const watch of watchers.values()) watch(next);
    };
    const set = next => {
      // A function assigned to `value` is taken as a maker of an animation and is called for it.
      // An object counts only if it has both `onFrame` and `onStart`.
      const isAnimation = typeof next === 'function' || (next?.onFrame && next.onStart);
      if (!isAnimation) return put(next);
      const animation = typeof next === 'function' ? next() : next;
      // The time runs ahead of the clock inside the loop, and watchers hear of the last value
      // alone. An animation that is done once 300 milliseconds have passed takes 19 frames, and
      // its callback comes after 19 × 16 = 304.
      let time = phone.now();
      let frames = 0;
      animation.onStart(animation, current, time, undefined);
      do {
        time += FRAME_MS;
        frames += 1;
      } while (!animation.onFrame(animation, time) && frames < MOST_FRAMES);
      put(animation.current);
      // One that was stopped by the limit has no end to tell of, so its callback isn't called.
      if (frames < MOST_FRAMES) setTimeout(() => animation.callback?.(true), frames * FRAME_MS);
    };
    return {
      _isReanimatedSharedValue: true,
      [NATIVE]: true,
      get value() {
        return current;
      },
      set value(next) {
        set(next);
      },
      get: () => current,
      // Unlike an assignment to `value`, a function here is an updater: it gets the current value,
      // and what it returns is set, be it a value or an animation. The mark tells the makers of
      // animations from updaters.
      set: next => set(typeof next === 'function' && !next.__isAnimationDefinition ? next(current) : next),
      modify: change => put(change ? change(current) : current),
      addListener: (id, watch) => void watchers.set(id, watch),
      removeListener: id => void watchers.delete(id),
    };
  }
  const worklets = new Proxy(
    {},
    {
      get:
        (_, name) =>
        (...parts) => {
          // A value that already has the mark is handed back as it is, so it isn't boxed twice.
          // The mark is the same one that `animatedValue` and `Passed` carry.
          if (/^create(Serializable|Synchronizable|Custom)/.test(name))
            return parts[0]?.[NATIVE] ? parts[0] : new Passed(parts[0]);
          // The value is the second argument here, not the first. Names that none of these lines
          // handle give a function that does nothing, which is how scripts for the other thread
          // come to be dropped.
          if (name === 'createShareable') return new Passed(parts[1]);
          if (name === 'synchronizableGetDirty' || name === 'synchronizableGetBlocking')
            return plain(parts[0]);
          return name === 'getStaticFeatureFlag' ? false : undefined;
        },
    },
  );
  // The empty setter swallows an assignment from the library, so this unpacker stays. Without a
  // setter, assigning would throw in strict code.
  Object.defineProperty(globalThis, '__shareableGuestUnpacker', {
    get: () => (_, initial) => animatedValue(plain(initial)),
    set: nothing,
  });
  globalThis.UpdatePropsManager = { update: nothing, flush: nothing };
  const reanimated = new Proxy({}, { get: (_, name) => () => (name === 'getSettledUpdates' ? [] : 1) });

  // The tree.
  const roots = new Map();
  /** What is there for screen readers: React Native only mounts what was rendered when a task has ended. */
  const mounted = new Map();
  // Nodes are compared by tag because a changed node is a new object with the old tag. A hidden
  // node hides all below it, so the search doesn't go into it.
  const canHear = (nodes, node) =>
    nodes.some(
      ({ tag, props, children }) =>
        !props.accessibilityElementsHidden && (tag === node.tag || canHear(children, node)),
    );
  // The one function that takes events, given by the renderer through `registerEventHandler`.
  // `layOut` and `phone.send` need it to be there.
  let handler;
  // The tag and the instance stay, so a copy stands for the same view. New props are laid over the
  // old ones, and a prop that isn't among them keeps its value. The list of children is taken as
  // given, not copied.
  const copy = (node, children, props) => ({
    ...node,
    children,
    props: props ? { ...node.props, ...props } : node.props,
  });
  /** Nothing is laid out: what can be scrolled, and what surrounds it, is as high as a screen, all else as a line. */
  const scrolls = (node, depth = 0) =>
    node.name === 'RCTScrollView' || (depth < 3 && node.children.some(child => scrolls(child, depth + 1)));
  // Only numbers count as sizes: `{ width: '100%', height: 20 }` gives 390 by 20. A view with
  // `flex`, or with a scroll view at most three levels below, is 700 high, any other 60. Without a
  // node the answer is 390 by 60.
  const frame = node => {
    const { width, height, flex } = node?.props ?? {};
    return {
      x: 0,
      y: 0,
      width: typeof width === 'number' ? width : 390,
      height: typeof height === 'number' ? height : flex || (node && scrolls(node)) ? 700 : 60,
    };
  };
  // Looks below the node and not at the node itself: a scroll view that holds the touch doesn't
  // block its own scrolling.
  const holdsList = ({ children }) =>
    children.some(child => /ScrollView$/.test(child.name) || holdsList(child));
  // The tags whose layout was told. A commit brings the whole tree again, with copies under the
  // same tags, so without this each commit would repeat the event. A later change of size isn't
  // told.
  const laidOut = new Set();
  function layOut(node) {
    if (node.props?.onLayout && !laidOut.has(node.tag)) {
      laidOut.add(node.tag);
      // Sent from a timer, so the renderer gets the event after `completeRoot` has returned and
      // not in the middle of its commit.
      setTimeout(() => handler(node.instance, 'topLayout', { target: node.tag, layout: frame(node) }), 0);
    }
    node.children.forEach(layOut);
  }
  const measured = node => {
    const { x, y, width, height } = frame(node);
    return [x, y, width, height];
  };
  globalThis.nativeFabricUIManager = {
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => phone.priority ?? 32,
    createNode: (tag, name, root, props, instance) => ({
      tag,
      name,
      root,
      props: { ...props },
      instance,
      children: [],
    }),
    cloneNode: node => copy(node, node.children),
    cloneNodeWithNewChildren: (node, children) => copy(node, children ?? []),
    cloneNodeWithNewProps: (node, props) => copy(node, node.children, props),
    // The number of arguments tells the two forms apart: children and props, or props alone. In
    // the second the copy starts with an empty list of its own, so children appended to it don't
    // end up in the original.
    cloneNodeWithNewChildrenAndProps: (node, ...rest) =>
      rest.length === 2 ? copy(node, rest[0] ?? [], rest[1]) : copy(node, [], rest[0]),
    createChildSet: () => [],
    appendChild(parent, child) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => void set.push(child),
    // The comparison needs the former views, so it comes before `roots` is overwritten; for a
    // first render they are an empty list. `phone.compareViews` has to be set by then.
    completeRoot: (root, set) => {
      phone.compareViews(roots.get(root) ?? [], set);
      roots.set(root, set);
      // Until this timer runs, `mounted` still has the former tree. `sendAccessibilityEvent` lives
      // on that gap.
      setTimeout(() => mounted.set(root, set), 0);
      set.forEach(layOut);
    },
    registerEventHandler(run) {
      handler = run;
    },
    measure: (node, done) => done(...measured(node), 0, 0),
    measureInWindow: (node, done) => done(...measured(node)),
    measureLayout: (node, _, __, done) => done(...measured(node)),
    getBoundingClientRect: node => measured(node),
    configureNextLayoutAnimation: nothing,
    setNativeProps: nothing,
    dispatchCommand: nothing,
    // A fault is a node that is rendered but not yet mounted, as when focus is moved in the task
    // that first shows a view. A node from an earlier commit is still found by its tag, and one
    // that is in neither tree raises nothing.
    sendAccessibilityEvent(node) {
      const isHeard = trees => [...trees.values()].some(set => canHear(set, node));
      if (isHeard(roots) && !isHeard(mounted)) {
        phone.fault('screen reader', `is called before it can go there: ${phone.ownersOf(node)}`);
      }
    },
    // Neither system scrolls a list while a view around it has the touch.
    setIsJSResponder(node, hasTouch) {
      if (hasTouch && holdsList(node)) {
        phone.fault('touch', `keeps a list from scrolling: ${phone.ownersOf(node)}`);
      }
    },
    findShadowNodeByTag_DEPRECATED: nothing,
    getRelativeLayoutMetrics: frame,
  };
  phone.roots = roots;
  // Takes the same way as the layout events, straight to the renderer's handler. `data` is spread
  // last, so it can replace the target.
  phone.send = (node, type, data = {}) => handler(node.instance, type, { target: node.tag, ...data });
})();
