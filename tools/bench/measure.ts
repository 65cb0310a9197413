/** The median, because a single slow run says more about the machine than about the code. */
export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

/** Milliseconds of one run of each, measured in turns so that both see the same machine. */
export function sideBySide(runs: number, ...actions: (() => void)[]): number[] {
  const times: number[][] = actions.map(() => []);
  for (let run = 0; run < runs; run++) {
    actions.forEach((action, index) => {
      const started = performance.now();
      action();
      times[index]?.push(performance.now() - started);
    });
  }
  return times.map(median);
}

export interface Figure {
  what: string;
  measured: number;
  against: number;
  /** The highest acceptable ratio. */
  aim?: number;
  unit?: string;
}

export function toLine({ what, measured, against, aim, unit = 'ms' }: Figure): string {
  const ratio = measured / against;
  const verdict = aim === undefined ? '' : ratio <= aim ? ` (aim ${aim}: met)` : ` (aim ${aim}: MISSED)`;
  const values = `${format(measured)} ${unit} against ${format(against)} ${unit}`;
  return `  ${what}: ${ratio.toFixed(2)}${verdict}, ${values}`;
}

export function print(title: string, figures: Figure[]): void {
  console.log([`\n${title}`, ...figures.map(toLine)].join('\n'));
}

const format = (value: number) => (Number.isInteger(value) ? String(value) : value.toFixed(2));
