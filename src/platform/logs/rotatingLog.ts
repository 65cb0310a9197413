/** The file that is written now; it is renamed to a number when it is full. */
const CURRENT = 'current.log';
const FLUSH_AFTER_MS = 500;

/** Where log files lie. Names are plain; the folder is the platform's affair. */
export interface LogFolder {
  append(name: string, text: string): Promise<void>;
  size(name: string): Promise<number>;
  rename(from: string, to: string): Promise<void>;
  remove(name: string): Promise<void>;
  list(): Promise<string[]>;
  /** How the self-diagnosis finds the file. */
  path(name: string): string;
}

export interface RotatingLogOptions {
  maximumFileSize: number;
  maximumNumberOfFiles: number;
}

/**
 * Lines in files that grow to a size, then make room for the next: "current.log", then "1.log" for the newest of
 * the full ones. Lines are gathered for half a second, so that logging costs the caller nothing.
 */
export class RotatingLog {
  readonly #folder: LogFolder;
  readonly #options: RotatingLogOptions;
  #lines: string[] = [];
  #timer: ReturnType<typeof setTimeout> | undefined;
  /** File operations run one after the other. */
  #last: Promise<unknown> = Promise.resolve();

  constructor(folder: LogFolder, options: RotatingLogOptions) {
    this.#folder = folder;
    this.#options = options;
  }

  write(line: string): void {
    this.#lines.push(line);
    this.#timer ??= setTimeout(() => {
      // A full disk must not end the application, and a log line about it would only come here again.
      this.flush().catch(() => {});
    }, FLUSH_AFTER_MS);
  }

  flush(): Promise<void> {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    const lines = this.#lines;
    this.#lines = [];
    return this.#inTurn(async () => {
      if (!lines.length) return;
      if ((await this.#folder.size(CURRENT)) >= this.#options.maximumFileSize) await this.#rotate();
      await this.#folder.append(CURRENT, `${lines.join('\n')}\n`);
    });
  }

  /** The paths of all files, the newest first. */
  getPaths(): Promise<string[]> {
    return this.#inTurn(async () => (await this.#folder.list()).sort(newestFirst).map(this.#folder.path));
  }

  deleteAll(): Promise<void> {
    this.#lines = [];
    return this.#inTurn(async () => {
      for (const name of await this.#folder.list()) await this.#folder.remove(name);
    });
  }

  async #rotate(): Promise<void> {
    const full = (await this.#folder.list()).filter(name => name !== CURRENT).sort(newestFirst);
    const kept = this.#options.maximumNumberOfFiles - 2;
    for (const name of full.slice(kept)) await this.#folder.remove(name);
    for (const name of full.slice(0, kept).reverse()) {
      await this.#folder.rename(name, `${Number.parseInt(name, 10) + 1}.log`);
    }
    await this.#folder.rename(CURRENT, '1.log');
  }

  #inTurn<T>(task: () => Promise<T>): Promise<T> {
    const result = this.#last.then(task);
    this.#last = result.catch(() => {});
    return result;
  }
}

function newestFirst(a: string, b: string): number {
  const age = (name: string) => (name === CURRENT ? 0 : Number.parseInt(name, 10));
  return age(a) - age(b);
}
