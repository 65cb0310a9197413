/** Expo's own globals and modules: storage, files and the database are real, all else says what a bare phone says. */
(() => {
  // Each name has a Set of functions, so adding the same function twice registers it once. `emit`
  // calls them at once and in the order they were added; a listener that throws keeps the later
  // ones from being called.
  class EventEmitter {
    #listeners = new Map();
    addListener(name, run) {
      const all = this.#listeners.get(name) ?? new Set();
      this.#listeners.set(name, all.add(run));
      // This holds the Set itself, not the name. After `removeAllListeners` the name gets a new
      // Set, so an old subscription can't take out a function that was registered again since.
      return { remove: () => all.delete(run) };
    }
    removeListener(name, run) {
      this.#listeners.get(name)?.delete(run);
    }
    removeAllListeners(name) {
      this.#listeners.delete(name);
    }
    emit(name, ...parts) {
      for (const run of this.#listeners.get(name) ?? []) run(...parts);
    }
    listenerCount(name) {
      return this.#listeners.get(name)?.size ?? 0;
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}
  const ViewPrototypes = new Proxy({}, { get: () => ({}) });
  // Property descriptors are copied instead of values, so a getter among the members would stay a
  // getter. `members` comes after `ViewPrototypes` and can replace it; the emitter's methods come
  // from the prototype of `NativeModule`.
  const moduleOf = members =>
    Object.defineProperties(
      new NativeModule(),
      Object.getOwnPropertyDescriptors({ ViewPrototypes, ...members }),
    );

  // Files in memory.
  const files = new Map();
  // The same Map, not a copy: what is put here from outside is a file for `FileSystemFile`, and
  // the other way round.
  phone.files = files;
  // Text becomes UTF-8. Everything else passes through unchanged, so it must already have a length
  // and elements that a `Uint8Array` can take.
  const bytesOf = text => (typeof text === 'string' ? new TextEncoder().encode(text) : text);
  // A file object holds no more than its uri. The content is in `files`, so two objects with one
  // uri see the same bytes, and making an object makes no file.
  class FileSystemFile extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length ?? 0;
    }
    create() {
      files.set(this.uri, new Uint8Array(0));
    }
    /**
     * A new array replaces the old one, so bytes that were handed out earlier don't change.
     * Appending 2 bytes to 3 makes an array of 5, with the new ones from index 3. Without a file
     * to append to, the content starts from nothing and the file comes into being.
     */
    write(content, { append = false } = {}) {
      const old = append ? (files.get(this.uri) ?? new Uint8Array(0)) : new Uint8Array(0);
      const added = bytesOf(content);
      const all = new Uint8Array(old.length + added.length);
      all.set(old);
      all.set(added, old.length);
      files.set(this.uri, all);
    }
    /**
     * The stored array itself is handed out: whoever changes it changes the file.
     */
    async bytes() {
      if (!this.exists) throw new Error(`no file ${this.uri}`);
      return files.get(this.uri);
    }
    delete() {
      if (!files.delete(this.uri)) throw new Error(`no file ${this.uri}`);
    }
    rename(name) {
      const target = this.uri.replace(/[^/]+$/, name);
      files.set(target, files.get(this.uri));
      files.delete(this.uri);
      this.uri = target;
    }
  }
  // Folders are kept apart from files: a file can be written without its folder, and deleting a
  // folder leaves the files whose uris begin with it.
  const folders = new Set();
  class FileSystemDirectory extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    get exists() {
      return folders.has(this.uri);
    }
    create() {
      folders.add(this.uri);
    }
    delete() {
      folders.delete(this.uri);
    }
    /**
     * Works from the uris of files alone, so files at a deeper level are in the list too, and
     * folders are not.
     */
    listAsRecords() {
      return [...files.keys()]
        .filter(uri => uri.startsWith(this.uri))
        .map(uri => ({ uri, isDirectory: false }));
    }
  }

  // SQLite, compiled to plain script: `sql.js`.
  class NativeDatabase extends SharedObject {
    /**
     * All instances share one database in `phone.database`, made by the first of them, so
     * `phone.sql` has to be set before. That is also why `closeSync` does nothing: closing for one
     * would close it for all, and the data outlives a close and a new opening.
     */
    constructor() {
      super();
      if (!phone.sql) throw new Error('the database was asked for before it was there');
      phone.database ??= new phone.sql.Database();
      this.own = phone.database;
    }
    initSync() {}
    closeSync() {}
    execSync(source) {
      this.own.exec(source);
    }
    isInTransactionSync() {
      return false;
    }
    /**
     * The caller brings an empty `NativeStatement`, and it gets its sql.js statement here. Its
     * other methods use `own`, so they can't be called before this.
     */
    prepareSync(statement, source) {
      statement.own = this.own.prepare(source);
      return statement;
    }
  }
  class NativeStatement extends SharedObject {
    /**
     * Blobs arrive apart from the other values, under the same kind of keys, and are merged back.
     * For a list, `{ 0: 'a', 2: 5 }` with the blobs `{ 1: bytes }` binds `['a', bytes, 5]`;
     * otherwise the keys stay as the names of the parameters.
     */
    runSync(database, plain, blobs, isList) {
      const all = { ...plain, ...blobs };
      const values = isList
        ? Object.keys(all)
            .map(Number)
            .sort((a, b) => a - b)
            .map(place => all[place])
        : Object.fromEntries(Object.entries(all));
      this.own.reset();
      this.own.bind(values);
      // This takes the first row off the result, so a later `stepSync` or `getAllSync` goes on
      // from the second. A statement without rows gives an empty list.
      const first = this.own.step() ? this.own.get() : [];
      return { lastInsertRowId: 0, changes: database.own.getRowsModified(), firstRowValues: first };
    }
    stepSync() {
      return this.own.step() ? this.own.get() : null;
    }
    /**
     * Reads from where the statement stands. Of three rows, `runSync` has already returned the
     * first, and this returns the other two.
     */
    getAllSync() {
      const rows = [];
      while (this.own.step()) rows.push(this.own.get());
      return rows;
    }
    resetSync() {
      this.own.reset();
    }
    getColumnNamesSync() {
      return this.own.getColumnNames();
    }
    finalizeSync() {
      this.own.free();
    }
  }

  const LOCALE = {
    languageTag: 'en-US',
    languageCode: 'en',
    languageScriptCode: null,
    regionCode: 'US',
    languageRegionCode: 'US',
    currencyCode: 'USD',
    currencySymbol: '$',
    languageCurrencyCode: 'USD',
    languageCurrencySymbol: '$',
    decimalSeparator: '.',
    digitGroupingSeparator: ',',
    textDirection: 'ltr',
    measurementSystem: 'us',
    temperatureUnit: 'fahrenheit',
  };
  phone.locales = [LOCALE];

  // These are built once, when the script runs. What a test can change, such as `phone.isOnline`,
  // `phone.hasFinger` or `phone.clipboard`, is therefore read inside the functions, at each call.
  const modules = {
    ExpoSQLite: moduleOf({
      defaultDatabaseDirectory: '/phone/SQLite',
      bundledExtensions: {},
      ensureDatabasePathExistsSync() {},
      NativeDatabase,
      NativeStatement,
    }),
    FileSystem: moduleOf({
      documentDirectory: 'file:///phone/files/',
      cacheDirectory: 'file:///phone/cache/',
      bundleDirectory: 'asset:///',
      totalDiskSpace: 1e11,
      availableDiskSpace: 1e10,
      FileSystemFile,
      FileSystemDirectory,
      FileSystemUploadTask: SharedObject,
      FileSystemDownloadTask: SharedObject,
      FileSystemWatcher: SharedObject,
      info: uri => ({ exists: files.has(uri), isDirectory: false }),
    }),
    ExpoLocalization: moduleOf({
      getLocales: () => phone.locales,
      getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', uses24hourClock: true, firstWeekday: 1 }],
    }),
    ExpoApplication: moduleOf({
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      applicationName: 'Quendalion',
      applicationId: 'com.quendalion.wallet',
      androidId: '0123456789abcdef',
    }),
    ExponentConstants: moduleOf({
      executionEnvironment: 'bare',
      statusBarHeight: 47,
      systemFonts: [],
      manifest: '{"name":"Quendalion","slug":"quendalion-wallet","version":"1.0.0"}',
      getWebViewUserAgentAsync: async () => 'phone',
    }),
    ExpoDevice: moduleOf({
      isDevice: true,
      brand: 'phone',
      manufacturer: 'phone',
      modelName: 'Phone',
      deviceName: 'Phone',
      osName: 'Android',
      osVersion: '15',
      deviceType: 1,
      supportedCpuArchitectures: ['arm64-v8a'],
    }),
    ExpoNetwork: moduleOf({
      getNetworkStateAsync: async () => ({
        type: phone.isOnline ? 'WIFI' : 'NONE',
        isConnected: !!phone.isOnline,
        // Where the address that Android asks for this is blocked
        isInternetReachable: false,
      }),
      getIpAddressAsync: async () => '0.0.0.0',
      isAirplaneModeEnabledAsync: async () => true,
    }),
    SteadyClock: moduleOf({ milliseconds: () => phone.now() }),
    KeyStretching: moduleOf({
      // `phone.stretch` sends its input as JSON, where a typed array would turn into an object
      // with numbered keys. Spreading makes plain lists of numbers.
      pbkdf2Sha512: (password, salt, rounds, length) =>
        phone.stretch({ password: [...password], salt: [...salt], rounds, length }),
    }),
    ExpoAsset: moduleOf({ downloadAsync: async url => url }),
    ExpoFontLoader: moduleOf({
      getLoadedFonts: () => ['Inter'],
      loadAsync: async () => {},
      unloadAllAsync: async () => {},
    }),
    ExpoLinking: moduleOf({ getLinkingURL: () => null, clearInitialURL() {} }),
    ExpoClipboard: moduleOf({
      getStringAsync: async () => phone.clipboard ?? '',
      setStringAsync: async text => {
        phone.clipboard = text;
        return true;
      },
      hasStringAsync: async () => !!phone.clipboard,
    }),
    ExpoKeepAwake: moduleOf({ activate: async () => {}, deactivate: async () => {} }),
    ExpoScreenCapture: moduleOf({
      preventScreenCapture: async () => {},
      allowScreenCapture: async () => {},
      enableAppSwitcherProtection: async () => {},
      disableAppSwitcherProtection: async () => {},
    }),
    ExpoLocalAuthentication: moduleOf({
      hasHardwareAsync: async () => true,
      isEnrolledAsync: async () => phone.hasFinger,
      getEnrolledLevelAsync: async () => (phone.hasFinger ? 3 : 1),
      // The platform is read at the call because ios.js changes it after native.js has set it.
      supportedAuthenticationTypesAsync: async () => [phone.platform === 'ios' ? 2 : 1],
      // The answer depends on `phone.hasFinger` alone. It doesn't go through `phone.askForOwner`,
      // so it adds nothing to `phone.prompts` and leaves `phone.promptEndsWith` for the keychain.
      authenticateAsync: async () =>
        phone.hasFinger ? { success: true } : { success: false, error: 'not_enrolled' },
    }),
    ExpoLinearGradient: moduleOf({}),
    ExpoStoreReview: moduleOf({ isAvailableAsync: async () => false, requestReview: async () => {} }),
    ExpoNavigationBar: moduleOf({ setStyle: async () => {}, setHidden: async () => {} }),
    ExpoSplashScreen: moduleOf({
      preventAutoHideAsync: async () => true,
      internalPreventAutoHideAsync: async () => {},
      internalMaybeHideAsync: async () => {},
      setOptions() {},
      hide() {},
      hideAsync: async () => {},
    }),
    ExpoSystemUI: moduleOf({
      setBackgroundColorAsync: async () => {},
      getBackgroundColorAsync: async () => null,
    }),
    ExpoImage: moduleOf({ prefetch: async () => true, Image: SharedRef }),
    ExpoCamera: moduleOf({
      getCameraPermissionsAsync: async () => ({ status: 'undetermined', granted: false, canAskAgain: true }),
      requestCameraPermissionsAsync: async () => ({ status: 'denied', granted: false, canAskAgain: true }),
    }),
  };

  // The getters read `reply`, which `NativeRequest.start` sets once the whole answer is there.
  // Before that, reading a status or an url throws.
  class NativeResponse extends SharedObject {
    get status() {
      return this.reply.status;
    }
    get statusText() {
      return '';
    }
    get url() {
      return this.reply.url;
    }
    get redirected() {
      return false;
    }
    get _rawHeaders() {
      return this.reply.headers;
    }
    async startStreaming() {
      return this.reply.bytes;
    }
    cancelStreaming() {}
    /**
     * The bytes may be a view on a part of a larger buffer, so the slice takes just that part:
     * offset 2 and length 3 give `slice(2, 5)`. It is a copy, and `reply` keeps its own.
     */
    async arrayBuffer() {
      const { bytes } = this.reply;
      return bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength);
    }
    async text() {
      return phone.text(this.reply.bytes);
    }
  }
  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.response = response;
    }
    /**
     * When `phone.request` rejects, as it does offline, the response stays without a reply and the
     * caller gets the error. A body has to be a `Uint8Array`, since native.js encodes it with
     * `subarray`.
     */
    async start(url, { method, headers }, body) {
      this.response.reply = await phone.request({ method, url, headers, body });
      this.response.reply.url = url;
      return this.response;
    }
    cancel() {}
  }
  modules.ExpoFetchModule = moduleOf({ NativeRequest, NativeResponse });

  const VIEWS = {
    ExpoImage: ['source', 'contentFit'],
    ExpoLinearGradient: ['colors', 'locations'],
    ExpoCamera: ['facing'],
  };
  globalThis.expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy(modules, {
      // A name that isn't there gives `undefined`, and is noted in `phone.missing`, which
      // native.js sets up. Symbols aren't noted: they are no names of modules.
      get(all, name) {
        if (typeof name === 'string' && !(name in all)) phone.missing.add(`Expo: ${name}`);
        return all[name];
      },
    }),
    documentsDir: 'file:///phone/files/',
    cacheDir: 'file:///phone/cache/',
    // The padding keeps two digits for each byte, so 7 gives `07` and 16 bytes give 32 digits.
    // Digits 12 and 16 are left out by the slices, and the fixed `4` and `a` stand in their places
    // for the version and the variant.
    uuidv4: () => {
      const hex = [...phone.random(16)].map(byte => byte.toString(16).padStart(2, '0')).join('');
      return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-a${hex.slice(17, 20)}-${hex.slice(20)}`;
    },
    // Attributes become keys: `ExpoCamera` gives `{ facing: true }`. A view that isn't in `VIEWS`
    // gets no attributes.
    getViewConfig: name => ({
      validAttributes: Object.fromEntries((VIEWS[name] ?? []).map(attribute => [attribute, true])),
      directEventTypes: {},
    }),
    // Nothing starts again here: the flag only tells that it was asked for.
    async reloadAppAsync() {
      phone.reloaded = true;
    },
  };
})();
