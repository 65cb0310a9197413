import { lazy } from '@/utils/singleton';
import { getRealm } from '../getRealm';
import { type Realm, RealmWriter, type Table } from '../realm';
import { RealmCustomNetwork } from '../records';
import type { RecordOf } from '../schema';

export type CustomNetwork = RecordOf<typeof RealmCustomNetwork>;

/** The EVM networks that the user added, one record for each chain ID with its EIP-155 prefix. */
export class CustomNetworkRepository {
  readonly #writer: RealmWriter;
  readonly #networks: Table<CustomNetwork>;
  #writeVersion = 0;

  constructor(realm: Realm) {
    this.#writer = new RealmWriter(realm, RealmCustomNetwork);
    this.#networks = realm.table(RealmCustomNetwork);
    this.#writer.subscribe(() => {
      this.#writeVersion += 1;
    });
  }

  get subscribe() {
    return this.#writer.subscribe;
  }

  findAll(): CustomNetwork[] {
    return this.#networks.select();
  }

  findOneByChainId(chainId: string): CustomNetwork | undefined {
    return this.#networks.find(chainId);
  }

  createOrUpdate(network: CustomNetwork): void {
    this.createMultiple([network]);
  }

  createMultiple(networks: CustomNetwork[]): void {
    this.#writer.write(() => {
      for (const network of networks) this.#networks.createOrUpdate(network);
    });
  }

  delete(chainIds: string[]): void {
    this.#writer.write(() => {
      for (const chainId of chainIds) this.#networks.delete(chainId);
    });
  }

  /** Changes with every write, and only then. Tells whether something derived from the networks is outdated. */
  getWriteVersion(): number {
    return this.#writeVersion;
  }
}

export const getCustomNetworkRepository = lazy(() => new CustomNetworkRepository(getRealm()));
