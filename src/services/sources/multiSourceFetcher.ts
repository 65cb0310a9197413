export enum AggregatePolicy {
  /** Returns the results of all sources, one list after the other. */
  Concatenate,
  /** Returns one result for each input, in the same order. */
  GroupByInput,
}

export interface DataSourceSpec<Source, Input> {
  dataSource: Source;
  isSatisfiedBy(input: Input): boolean;
}

/**
 * Sends each input to the first source that accepts it, with one request per source. If a source fails, the whole fetch
 * fails.
 */
export abstract class MultiSourceFetcher<Input, Output, Source, Extra = void> {
  readonly #policy: AggregatePolicy;

  constructor(policy: AggregatePolicy) {
    this.#policy = policy;
  }

  protected abstract getDataSourceSpecs(): DataSourceSpec<Source, Input>[];

  protected abstract fetchFromOneDataSource(
    dataSource: Source,
    inputs: Input[],
    extra: Extra,
  ): Promise<Output[]>;

  /** Runs before the results are returned. */
  protected onFetchCompleted?(inputs: Input[], outputs: Output[], extra: Extra): void;

  async fetch(inputs: Input[], extra: Extra): Promise<Output[]> {
    const answers = await Promise.all(
      this.#share(inputs).map(async ({ dataSource, share, positions }) => ({
        answer: await this.fetchFromOneDataSource(dataSource, share, extra),
        positions,
      })),
    );
    const outputs: Output[] = [];
    for (const { answer, positions } of answers) {
      if (this.#policy === AggregatePolicy.Concatenate) outputs.push(...answer);
      else
        for (const [index, output] of answer.entries()) outputs[positions[index] ?? inputs.length] = output;
    }
    this.onFetchCompleted?.(inputs, outputs, extra);
    return outputs;
  }

  /** Assigns the inputs to their sources, and remembers their positions. */
  #share(inputs: Input[]): { dataSource: Source; share: Input[]; positions: number[] }[] {
    const specs = this.getDataSourceSpecs();
    const shares = specs.map(({ dataSource }) => ({
      dataSource,
      share: [] as Input[],
      positions: [] as number[],
    }));
    for (const [position, input] of inputs.entries()) {
      const taker = shares[specs.findIndex(({ isSatisfiedBy }) => isSatisfiedBy(input))];
      if (!taker) throw new Error(`MultiSourceFetcher.fetch >>> no source takes ${JSON.stringify(input)}`);
      taker.share.push(input);
      taker.positions.push(position);
    }
    return shares.filter(({ share }) => share.length);
  }
}
