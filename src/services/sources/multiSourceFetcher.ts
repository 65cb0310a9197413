export enum AggregatePolicy {
  /** Returns the results of all sources, one list after the other. */
  Concatenate,
  /** Returns one result for each input, in the same order. */
  GroupByInput,
}

export interface DataSourceSpec<Source, Input> {
  dataSource: Source;
  isSatisfiedBy(input: Input): boolean;
  /** For a source that asks several nodes: the inputs of each are requested by themselves. */
  nodeOf?(input: Input): string;
}

interface Share<Source, Input> {
  dataSource: Source;
  inputs: Input[];
  positions: number[];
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

  /**
   * The inputs that one node or service answers. A silent one holds up all that is requested with it, so whoever stores the
   * outputs fetches each of these lists by itself.
   */
  split = (inputs: Input[]): Input[][] => this.#share(inputs).map(share => share.inputs);

  async fetch(inputs: Input[], extra: Extra): Promise<Output[]> {
    const answers = await Promise.all(
      this.#share(inputs).map(async ({ dataSource, inputs: share, positions }) => ({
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
  #share(inputs: Input[]): Share<Source, Input>[] {
    const specs = this.getDataSourceSpecs();
    const shares = new Map<string, Share<Source, Input>>();
    for (const [position, input] of inputs.entries()) {
      const index = specs.findIndex(({ isSatisfiedBy }) => isSatisfiedBy(input));
      const spec = specs[index];
      if (!spec) throw new Error(`MultiSourceFetcher.fetch >>> no source takes ${JSON.stringify(input)}`);
      const key = `${index} ${spec.nodeOf?.(input) ?? ''}`;
      const share = shares.get(key) ?? { dataSource: spec.dataSource, inputs: [], positions: [] };
      shares.set(key, share);
      share.inputs.push(input);
      share.positions.push(position);
    }
    return [...shares.values()];
  }
}
