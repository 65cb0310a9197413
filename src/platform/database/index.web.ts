/**
 * SQLite in the page's memory. The file is read from IndexedDB before the first use, and saved soon after each change,
 * or at once when the page is hidden.
 */
import initSqlJs, { type Database, type SqlJsStatic, type Statement } from 'sql.js';
import engine from 'sql.js/dist/sql-wasm-browser.wasm';
import { openEntries, readEntry, writeEntry } from '@/platform/indexedDb';
import { claimOnlyWindow, isOnlyWindow } from '@/platform/onlyWindow';
import type { SqlDatabase, SqlValue } from './sqlDatabase';

const FILE = 'quendalion.db';
const SAVE_AFTER_MS = 200;

/** Statements that report how many rows they changed. If there are none, the file needn't be saved. */
const CHANGES_ROWS = /^(INSERT|UPDATE|DELETE)\b/;
const FRAMES = /^(BEGIN|COMMIT|ROLLBACK)\b/;

let prepared: Promise<{ sql: SqlJsStatic; file: Uint8Array | undefined }> | undefined;
let ready: { sql: SqlJsStatic; file: Uint8Array | undefined } | undefined;

async function readFile(): Promise<Uint8Array | undefined> {
  // Older versions saved plain bytes, which are slower to read.
  const saved = await readEntry<Blob | Uint8Array>(FILE);
  if (!saved) return undefined;
  const file = saved instanceof Blob ? new Uint8Array(await saved.arrayBuffer()) : saved;
  // sql.js copies the bytes with `slice`. Nobody else uses them, so the copy is avoided.
  return Object.assign(file, { slice: () => file });
}

async function prepare() {
  openEntries().catch(() => {});
  const [sql, file] = await Promise.all([
    initSqlJs({ locateFile: () => engine }),
    claimOnlyWindow().then(readFile),
  ]);
  return { sql, file };
}

/** Loads the engine and the saved file. Start it early and wait for it before `openDatabase`. */
export async function prepareDatabase(): Promise<void> {
  prepared ??= prepare();
  ready = await prepared;
}

export function openDatabase(): SqlDatabase {
  if (!ready) throw new Error('openDatabase >>> prepareDatabase has not finished');
  const database = new ready.sql.Database(ready.file);
  ready.file = undefined;
  opened = new MemoryDatabase(database);
  return opened;
}

let opened: MemoryDatabase | undefined;

/** Resolves once all changes are saved. */
export async function saveDatabase(): Promise<void> {
  await opened?.save();
}

class MemoryDatabase implements SqlDatabase {
  readonly #database: Database;
  readonly #statements = new Map<string, Statement>();
  #timer: ReturnType<typeof setTimeout> | undefined;
  #saved: Promise<void> | undefined;
  /** There are unsaved changes. */
  #isDirty = false;

  constructor(database: Database) {
    this.#database = database;
    globalThis.document?.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'hidden') this.#saveInPassing();
    });
    globalThis.window?.addEventListener('pagehide', () => this.#saveInPassing());
  }

  run(sql: string, args: SqlValue[] = []): number {
    const statement = this.#prepare(sql);
    try {
      statement.run(args);
    } finally {
      statement.reset();
    }
    const changedRows = CHANGES_ROWS.test(sql) ? this.#database.getRowsModified() : 0;
    if (changedRows || !(CHANGES_ROWS.test(sql) || FRAMES.test(sql))) {
      this.#isDirty = true;
      this.#timer ??= setTimeout(() => this.#saveInPassing(), SAVE_AFTER_MS);
    }
    return changedRows;
  }

  all(sql: string, args: SqlValue[] = []): SqlValue[][] {
    const statement = this.#prepare(sql);
    const rows: SqlValue[][] = [];
    try {
      statement.bind(args);
      while (statement.step()) rows.push(statement.get() as SqlValue[]);
    } finally {
      statement.reset();
    }
    return rows;
  }

  #prepare(sql: string): Statement {
    const known = this.#statements.get(sql);
    if (known) return known;
    const statement = this.#database.prepare(sql);
    this.#statements.set(sql, statement);
    return statement;
  }

  #saveInPassing(): void {
    this.save().catch(error => console.error('MemoryDatabase >>> saving failed:', error));
  }

  async save(): Promise<void> {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    if (this.#isDirty && isOnlyWindow()) {
      this.#isDirty = false;
      this.#saved = writeEntry(FILE, new Blob([this.#database.export() as BlobPart])).catch(error => {
        // Retries with the next save: the disk may have room again.
        this.#isDirty = true;
        throw error;
      });
    }
    await this.#saved;
  }
}
