/** Code that is imported on first use. If loading fails, the next call tries again. */
export interface LateCode<T> {
  loaded?: T;
  load: () => Promise<T>;
}

export function lateCode<T>(bring: () => Promise<T>): LateCode<T> {
  const code: LateCode<T> = {
    async load() {
      code.loaded ??= await bring();
      return code.loaded;
    },
  };
  return code;
}
