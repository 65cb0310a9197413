/** Where an iPhone's modules differ from Android's. */
(() => {
  const nothing = () => {};
  const listeners = { addListener: nothing, removeListeners: nothing };
  const no = done => done(false);
  const { modules } = phone;
  // Android's makers have to be taken before `Object.assign` replaces them, or the new ones below
  // would call themselves. All this must also run before a module is first asked for, since
  // native.js keeps what it has made.
  const { Networking, RNKeychainManager } = modules;
  /** An iPhone's codes for what ends its prompt. */
  const OWN_CODES = { 10: '-128', 7: '-25293', 5: '-25308' };
  // An answer of `false`, for no item, passes through; an item gets the iPhone's kind of storage.
  // A failure with `code: 10, msg: …` becomes `-128`. One without a listed number, such as
  // `E_EMPTY_PARAMETERS`, keeps its code, but its message is replaced too.
  const inOwnWords = async answer => {
    try {
      const item = await answer;
      return item && { ...item, storage: 'keychain' };
    } catch ({ code, message }) {
      const ended = OWN_CODES[/^code: (\d+)/.exec(message)?.[1]];
      throw phone.failure(ended ?? code, 'The user name or passphrase you entered is not correct.');
    }
  };
  Object.assign(modules, {
    PlatformConstants: () => ({
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
        forceTouchAvailable: false,
        osVersion: '18.1',
        systemName: 'iOS',
        interfaceIdiom: 'phone',
      }),
    }),
    StatusBarManager: () => ({
      ...listeners,
      getConstants: () => ({ HEIGHT: 47 }),
      getHeight: done => done({ height: 47 }),
      setStyle: nothing,
      setHidden: nothing,
    }),
    AccessibilityManager: () => ({
      getCurrentBoldTextState: no,
      getCurrentGrayscaleState: no,
      getCurrentInvertColorsState: no,
      getCurrentReduceMotionState: no,
      getCurrentReduceTransparencyState: no,
      getCurrentVoiceOverState: no,
      announceForAccessibilityWithOptions: text => void phone.announced.push(text),
      setAccessibilityFocus: nothing,
    }),
    LinkingManager: () => ({
      ...listeners,
      getInitialURL: async () => null,
      openURL: async url => void phone.opened.push(url),
      openSettings: async () => {},
    }),
    NativeAnimatedTurboModule: modules.NativeAnimatedModule,
    RNKeychainManager() {
      const android = RNKeychainManager();
      return {
        ...android,
        setGenericPasswordForOptions: (...given) =>
          inOwnWords(android.setGenericPasswordForOptions(...given)),
        getGenericPasswordForOptions: (...given) =>
          inOwnWords(android.getGenericPasswordForOptions(...given)),
        getSupportedBiometryType: async () => (phone.hasFinger ? 'FaceID' : null),
      };
    },
    Networking() {
      const own = Networking();
      let last = 0;
      return {
        ...own,
        // Here the caller doesn't choose the id but is told it: 1, then 2. It is told before the
        // request is sent, so it can match the events that follow. Headers come as an object and
        // go on as the pairs that Android's module takes.
        sendRequest({ method, url, headers, data, responseType }, done) {
          done(++last);
          own.sendRequest(method, url, last, Object.entries(headers), data, responseType);
        },
      };
    },
  });
  // Functions that depend on the platform read this when they are called, so setting it last is
  // early enough.
  phone.platform = 'ios';
})();
