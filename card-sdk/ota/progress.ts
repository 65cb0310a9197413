/** Percentages to report, one for each step of an update. After the last one, it is repeated. */
export class Progress {
  pivot = 0;

  constructor(readonly steps: readonly number[]) {}

  current(): number {
    return this.steps[this.pivot] ?? 100;
  }

  next(): number {
    this.pivot = Math.min(this.pivot + 1, this.steps.length - 1);
    return this.current();
  }
}

const steps = [14, 28, 36, 40, 50, 87, 100];

/** If the microcontroller is updated afterwards, that takes the second half of the range. */
export const getProgressNums = (updateMCU = false): number[] =>
  updateMCU ? steps.map(step => Math.trunc(step / 2)) : steps;
