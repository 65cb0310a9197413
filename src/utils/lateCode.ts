/** Code that is imported when it is first needed. What failed to load is asked for again, as often as somebody wants it. */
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
