/**
 * What the system gives a script engine on a phone, and the command-line engine lacks: a clock with timers, frames,
 * a log, and the part of `Intl` that Android has. Waiting costs nothing: when there is nothing to do, the clock jumps.
 */
(() => {
  const wait = globalThis.setTimeout;
  const RealDate = Date;
  const started = RealDate.now();
  /** Time passes by the work that is done, so that a busy machine is no slower phone. */
  const worked = globalThis.cpuTime ?? (() => RealDate.now() - started);
  let skipped = 0;
  const now = () => Math.floor(started + worked() + skipped);

  function phoneDate(...parts) {
    if (!new.target) return new RealDate(now()).toString();
    return parts.length ? new RealDate(...parts) : new RealDate(now());
  }
  phoneDate.prototype = RealDate.prototype;
  phoneDate.prototype.constructor = phoneDate;
  phoneDate.now = now;
  phoneDate.UTC = RealDate.UTC;
  phoneDate.parse = RealDate.parse;
  globalThis.Date = phoneDate;

  const timers = new Map();
  let last = 0;
  let isPumping = false;

  function add(run, delay, every, parts) {
    const id = ++last;
    timers.set(id, { id, run, at: now() + Math.max(0, Number(delay) || 0), every, parts });
    pump();
    return id;
  }
  function next() {
    let first;
    for (const timer of timers.values()) if (!first || timer.at < first.at) first = timer;
    return first;
  }
  /** One timer in each turn of the engine, which empties its microtasks in between. */
  function pump() {
    if (isPumping) return;
    isPumping = true;
    wait(() => {
      isPumping = false;
      const timer = next();
      if (!timer) return;
      if (timer.at > now()) skipped += timer.at - now();
      if (timer.every) timer.at = now() + Math.max(1, timer.every);
      else timers.delete(timer.id);
      if (timers.size) pump();
      try {
        timer.run(...timer.parts);
      } catch (error) {
        phone.fault('timer', error);
      }
    });
  }
  const clear = id => void timers.delete(id);

  const phone = {
    faults: [],
    lines: [],
    /** Milliseconds of work since the engine began. */
    worked: () => Math.round(worked()),
    now,
    stop: () => timers.clear(),
    after: milliseconds => new Promise(resolve => add(resolve, milliseconds, 0, [])),
    fault(where, error) {
      const text = error?.stack ? error.stack : String(error);
      if (phone.faults.some(known => known.text === text)) return;
      phone.faults.push({ where, text });
      if (where !== 'reported' || phone.loud < 4)
        print(`!! ${where}: ${text.split('\n').slice(0, 14).join('\n')}`);
    },
  };
  globalThis.phone = phone;

  const define = (name, value) =>
    Object.defineProperty(globalThis, name, { value, writable: true, configurable: true, enumerable: true });
  define('setTimeout', (run, delay, ...parts) => add(run, delay, 0, parts));
  define('setInterval', (run, delay, ...parts) => add(run, delay, Math.max(1, delay), parts));
  define('clearTimeout', clear);
  define('clearInterval', clear);
  define('requestAnimationFrame', run => add(() => run(now() - started), 16, 0, []));
  define('cancelAnimationFrame', clear);
  delete globalThis.setImmediate;
  define('nativePerformanceNow', () => now() - started);
  define('performance', { now: () => now() - started });
  define('nativeLoggingHook', (line, level) => {
    phone.lines.push(line);
    if (level >= phone.loud) print(`${['  ', '  ', '? ', '! '][level]}${line.slice(0, 900)}`);
  });
  phone.loud = 2;
  // The command line's own console isn't there on a phone: React Native brings one.
  delete globalThis.console;

  // Android's engine has these three, without PluralRules, Segmenter, ListFormat and Locale.
  const group = (value, digits) => {
    const [whole, rest] = value.toFixed(digits).split('.');
    return whole.replace(/\B(?=(\d{3})+$)/g, ',') + (rest ? `.${rest}` : '');
  };
  const resolved = { locale: 'en-US', timeZone: 'UTC', numberingSystem: 'latn', calendar: 'gregory' };
  class NumberFormat {
    constructor(_, options = {}) {
      this.options = options;
    }
    format(value) {
      const { minimumFractionDigits: least = 0, maximumFractionDigits: most = Math.max(least, 3) } =
        this.options;
      let text = group(Number(value), most);
      while (text.includes('.') && text.split('.')[1].length > least) {
        if (!text.endsWith('0')) break;
        text = text.slice(0, -1);
      }
      return text.replace(/\.$/, '');
    }
    formatToParts(value) {
      return [{ type: 'integer', value: this.format(value) }];
    }
    resolvedOptions() {
      return { ...resolved, ...this.options };
    }
    static supportedLocalesOf = locales => [].concat(locales);
  }
  class DateTimeFormat {
    constructor(_, options = {}) {
      this.options = options;
    }
    format(date = new Date()) {
      return new Date(date).toISOString().slice(0, 16).replace('T', ' ');
    }
    formatToParts(date) {
      return [{ type: 'literal', value: this.format(date) }];
    }
    resolvedOptions() {
      return { ...resolved, ...this.options };
    }
    static supportedLocalesOf = locales => [].concat(locales);
  }
  class Collator {
    compare = (one, other) => (one < other ? -1 : one > other ? 1 : 0);
    resolvedOptions() {
      return { ...resolved };
    }
    static supportedLocalesOf = locales => [].concat(locales);
  }
  /** All of them can be called without `new`. */
  const constructible = Type => new Proxy(Type, { apply: (_, __, parts) => new Type(...parts) });
  globalThis.Intl = {
    Collator: constructible(Collator),
    DateTimeFormat: constructible(DateTimeFormat),
    NumberFormat: constructible(NumberFormat),
    getCanonicalLocales: locales => [].concat(locales ?? []),
  };
})();
