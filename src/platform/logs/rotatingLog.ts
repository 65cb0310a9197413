/** The current file. It is renamed to a number when it is full. */
const CURRENT = 'current.log';
const FLUSH_AFTER_MS = 500;

/** The folder of the log files, which depends on the platform. */
export interface LogFolder {
  append(name: string, text: string): Promise<void>;
  size(name: string): Promise<number>;
  rename(from: string, to: string): Promise<void>;
  remove(name: string): Promise<void>;
  list(): Promise<string[]>;
  /** The path that the self-diagnosis uses. */
  path(name: string): string;
}

export interface RotatingLogOptions {
  maximumFileSize: number;
  maximumNumberOfFiles: number;
}

/**
 * A log in several files of limited size: "current.log", then "1.log" as the newest of the full ones. Lines are
 * collected for half a second and written together, so that logging doesn't slow down the caller.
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
      // Not logged, because that would call this function again.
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
