/**
 * Saves slices and restores them at the next start. Each slice has its own record, "persist:<name>", with every field
 * as JSON and the version that wrote it. A broken record doesn't affect the others.
 */
import { createAction, type Reducer, type Store } from '@reduxjs/toolkit';
import { type GenericSchema, safeParse } from 'valibot';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { isOnlyWindow } from '@/platform/onlyWindow';
import { DamagedDataError } from '@/utils/damagedDataError';
import { delay } from '@/utils/delay';

export type StoredRecord = Record<string, unknown>;
/** Migrations of older records, by the version that each one leads to. */
export type Migration = Record<number, (record: StoredRecord) => StoredRecord>;

export interface RecordStorage {
  getItem(key: string): Promise<string | null | undefined>;
  setItem(key: string, value: string): Promise<unknown>;
}

export interface KeptSlice<S = StoredRecord> {
  storage: RecordStorage;
  /** Records without a version count as -1. */
  version?: number;
  migrate?: Migration;
  /** Only saves these fields. */
  only?: (keyof S & string)[];
  /** Saves all fields except these. */
  except?: (keyof S & string)[];
  /** Schemas for fields with a form of their own. A stored value that doesn't match any more is dropped. */
  answers?: { [Field in keyof S]?: GenericSchema<unknown, S[Field]> };
  /** A cache: if its record is unreadable, it is dropped. Any other unreadable record stops the start. */
  isCache?: boolean;
}

/** How each saved slice of a state is stored, by its name. */
export type KeptSlices<State> = { [Name in keyof State]?: KeptSlice<State[Name]> };

const restored = createAction<{ slice: string; fields: StoredRecord }>('persistor/restored');

const isRecord = (value: unknown): value is StoredRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const kindOf = (value: unknown): string => Object.prototype.toString.call(value);

/**
 * At every depth, fields that came later keep their initial value, and so do those whose stored value is of another kind. Lists
 * are taken as they are.
 */
function fillIn(initial: unknown, stored: unknown): unknown {
  if (initial === undefined || initial === null) return stored;
  if (kindOf(stored) !== kindOf(initial)) return initial;
  if (!isRecord(initial) || !isRecord(stored)) return stored;
  const fields = Object.entries(stored).map(([name, value]) => [name, fillIn(initial[name], value)]);
  return { ...initial, ...Object.fromEntries(fields) };
}

/** Adds the action that restores slices. Fields that aren't in the record keep their initial value. */
export function restorable<State extends object>(reducer: Reducer<State>): Reducer<State> {
  return (state, action) => {
    if (!state || !restored.match(action)) return reducer(state, action);
    const { slice, fields } = action.payload;
    return { ...state, [slice]: fillIn(state[slice as keyof State], fields) };
  };
}

export interface Persistor {
  /**
   * Resolves once all slices are restored. Rejects if one of them is unreadable and isn't a cache. Its record is kept.
   */
  readonly isRestored: Promise<void>;
  /** Saves all changes now. Never rejects: errors are passed to `onSaveFailed`. */
  flush(): Promise<void>;
  /** Stops saving for good. */
  pause(): void;
}

const STANDSTILL_MS = 1000;
const WORD_ARRIVES_WITHIN_MS = 100;

const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 60_000;

export function createPersistor<State extends object>(
  store: Pick<Store, 'dispatch' | 'subscribe'>,
  getSlices: () => State,
  kept: KeptSlices<State>,
  onSaveFailed: (slice: keyof State & string, error: unknown) => void,
): Persistor {
  const records = Object.entries(kept).map(
    ([name, options]) =>
      new SliceRecord(name, options as KeptSlice, error => onSaveFailed(name as keyof State & string, error)),
  );
  const readSlice = (name: string) => getSlices()[name as keyof State] as StoredRecord;
  let isPaused = false;
  let isSaveDue = false;

  const flush = async () => {
    isSaveDue = false;
    // If another window has taken over, this one's old state must not overwrite the new one.
    if (isPaused || !isOnlyWindow()) return;
    await Promise.all(records.map(record => record.save(readSlice(record.name))));
  };
  /** Saves in a microtask after the change, so that nothing is lost if the process is killed right after it. */
  const saveSoon = () => {
    if (isSaveDue) return;
    isSaveDue = true;
    const changedAt = Date.now();
    queueMicrotask(() => {
      // If the page was frozen, a message that another window has taken over may still be on its way.
      if (Date.now() - changedAt < STANDSTILL_MS) void flush();
      else setTimeout(flush, WORD_ARRIVES_WITHIN_MS);
    });
  };

  /** `initial` is the slice when its record was first read. What has changed since is saved. */
  const open = (record: SliceRecord, initial: StoredRecord, fields?: StoredRecord) => {
    if (fields) store.dispatch(restored({ slice: record.name, fields }));
    record.open(fields ? readSlice(record.name) : initial);
    saveSoon();
  };
  const restore = async (record: SliceRecord) => {
    const initial = readSlice(record.name);
    try {
      open(record, initial, record.restore(await record.load()));
    } catch (error) {
      record.report(error);
      if (!record.isCache) throw error;
      void restoreOnceReadable(record, initial);
    }
  };
  /** The storage can't be read now, so the record may be whole, and isn't overwritten. */
  const restoreOnceReadable = async (record: SliceRecord, initial: StoredRecord) => {
    for (let pause = FIRST_PAUSE_MS; !isPaused; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
      await delay(pause);
      const loaded = await record.load().then(
        text => ({ text }),
        () => undefined,
      );
      if (!loaded) continue;
      const fields = record.restore(loaded.text);
      // What the user has entered since the start is newer.
      return open(record, initial, record.isSame(initial, readSlice(record.name)) ? fields : undefined);
    }
  };

  store.subscribe(saveSoon);
  const isRestored = Promise.allSettled(records.map(restore)).then(outcomes => {
    const failure = outcomes.find(({ status }) => status === 'rejected') as PromiseRejectedResult | undefined;
    if (failure) throw failure.reason;
  });
  return {
    isRestored,
    flush,
    pause() {
      isPaused = true;
    },
  };
}

interface Written {
  value: unknown;
  text: string;
}

class SliceRecord {
  readonly name: string;
  readonly #options: KeptSlice;
  readonly #tellFailure: (error: unknown) => void;
  /** Blocks saving until the record has been restored: it must not be overwritten with the initial state. */
  #isOpen = false;
  #isOutdated = false;
  /** The slice when it was last saved or restored. */
  #seen: StoredRecord | undefined;
  /** The fields when they were last written, with their JSON. */
  #written = new Map<string, Written>();
  #toldOf: StoredRecord | undefined;

  constructor(name: string, options: KeptSlice, tellFailure: (error: unknown) => void) {
    this.name = name;
    this.#options = options;
    this.#tellFailure = tellFailure;
  }

  get #key() {
    return `persist:${this.name}`;
  }

  get isCache() {
    return !!this.#options.isCache;
  }

  load = async () => this.#options.storage.getItem(this.#key);

  /** The restored fields; undefined if there is no record, or a broken cache. */
  restore(text: string | null | undefined): StoredRecord | undefined {
    try {
      return text ? this.#read(text) : undefined;
    } catch (error) {
      if (!this.isCache) throw new DamagedDataError(this.#key, error);
      this.report(error);
      this.#isOutdated = true;
      return undefined;
    }
  }

  report(error: unknown): void {
    const caller = `persistor >>> ${this.name} could not be restored`;
    console.error(caller, error);
    SentryWrapper.reportError(error, { domain: SentryDomain.AppMigration, caller });
  }

  #read(text: string): StoredRecord {
    const { version: current = -1, migrate = {} } = this.#options;
    const { _persist, ...stored } = mapFields(JSON.parse(text), field => JSON.parse(field as string));
    const version = (_persist as { version?: number } | undefined)?.version ?? -1;
    const steps = Object.keys(migrate)
      .map(Number)
      .filter(step => step > version && step <= current)
      .sort((a, b) => a - b);
    const record = steps.reduce((older, step) => migrate[step]?.(older) ?? older, stored as StoredRecord);
    // Drops fields that are no longer saved but were in older releases.
    const fields = Object.fromEntries(Object.entries(record).filter(([field]) => this.#isKept(field)));
    for (const [field, schema] of Object.entries(this.#options.answers ?? {}) as [string, GenericSchema][]) {
      if (!(field in fields)) continue;
      const read = safeParse(schema, fields[field]);
      if (read.success) fields[field] = read.output;
      else delete fields[field];
    }
    this.#isOutdated = version < current || Object.keys(fields).length < Object.keys(stored).length;
    return fields;
  }

  #isKept(field: string): boolean {
    const { only, except } = this.#options;
    return only ? only.includes(field as never) : !except?.includes(field as never);
  }

  /** From now on, the slice is saved after each change. If its record was outdated, it is saved immediately. */
  open(slice: StoredRecord): void {
    this.#isOpen = true;
    if (!this.#isOutdated) this.#seen = slice;
  }

  async save(slice: StoredRecord): Promise<void> {
    const before = this.#seen;
    if (!this.#isOpen || slice === before) return;
    this.#seen = slice;
    if (before && this.isSame(before, slice)) return;
    try {
      const kept = Object.entries(slice).filter(
        ([field, value]) => this.#isKept(field) && value !== undefined,
      );
      const texts = new Map(kept.map(([field, value]) => [field, this.#toText(field, value)]));
      const _persist = JSON.stringify({ version: this.#options.version ?? -1, rehydrated: true });
      const record = { ...mapFields(Object.fromEntries(texts), field => (field as Written).text), _persist };
      await this.#options.storage.setItem(this.#key, JSON.stringify(record));
      this.#written = texts;
    } catch (error) {
      // Retried with the next change of any slice. The user is told once per unsaved state.
      this.#seen = undefined;
      if (this.#toldOf === slice) return;
      this.#toldOf = slice;
      this.#tellFailure(error);
    }
  }

  #toText(field: string, value: unknown): Written {
    const last = this.#written.get(field);
    return last && last.value === value ? last : { value, text: JSON.stringify(value) };
  }

  /** Whether all fields that are saved are the same. */
  isSame(before: StoredRecord, slice: StoredRecord): boolean {
    const fields = new Set([...Object.keys(before), ...Object.keys(slice)]);
    return [...fields].every(field => !this.#isKept(field) || before[field] === slice[field]);
  }
}

function mapFields(record: StoredRecord, change: (value: unknown) => unknown): StoredRecord {
  return Object.fromEntries(Object.entries(record).map(([field, value]) => [field, change(value)]));
}
