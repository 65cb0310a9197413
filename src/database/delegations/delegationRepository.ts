import type { CoinType } from '@/coins/coinType.table';
import { lazy } from '@/utils/singleton';
import { getRealm } from '../getRealm';
import { isAnyOf, type Realm, RealmWriter, type Table } from '../realm';
import { RealmDelegation } from '../records';
import {
  DEFAULT_LOCAL_PENDING_LIFETIME_MS,
  type DelegationRecord,
  fromRecord,
  isLocal,
  StakingStatus,
  toRecords,
  type UserDelegation,
} from './userDelegation';

export interface DelegationFilter {
  cardId: string;
  /** All coins by default. */
  coinTypes?: CoinType[];
  addresses?: string[];
}

/** Staked positions: the last ones from the data sources, and those sent from this phone since. */
export class DelegationRepository {
  static readonly DEFAULT_LOCAL_PENDING_LIFETIME_MS = DEFAULT_LOCAL_PENDING_LIFETIME_MS;

  readonly #writer: RealmWriter;
  readonly #delegations: Table<DelegationRecord>;

  constructor(realm: Realm) {
    this.#writer = new RealmWriter(realm, RealmDelegation);
    this.#delegations = realm.table(RealmDelegation);
  }

  get subscribeDataSetChanged() {
    return this.#writer.subscribe;
  }

  queryDelegationsByFilter(filter: DelegationFilter): UserDelegation[] {
    return this.#select(filter).map(fromRecord);
  }

  /**
   * Replaces all rows that match the filter. A row sent from this phone stays until a source returns it with the same
   * ID.
   */
  refreshDelegationsByFilter(filter: DelegationFilter, delegations: UserDelegation[]): void {
    const records = toRecords(filter.cardId, delegations);
    this.#writer.write(() => {
      for (const record of this.#select(filter)) {
        const { status } = fromRecord(record);
        if (status === StakingStatus.LOCAL_DIFFERENCE) continue;
        if (!isLocal(status)) this.#delegations.delete(record.delegationId);
        // It has expired. Stored again, so that subscribers are notified.
        else if (status !== record.status) this.#delegations.createOrUpdate({ ...record, status });
      }
      for (const record of records) this.#delegations.createOrUpdate(record);
    });
  }

  saveDelegation(cardId: string, delegation: UserDelegation): void {
    const records = toRecords(cardId, [delegation]);
    this.#writer.write(() => {
      for (const record of records) this.#delegations.createOrUpdate(record);
    });
  }

  deleteDelegation(cardId: string, id: string): void {
    this.#writer.write(() => this.#delegations.delete(`${cardId}-${id}`));
  }

  #select({ cardId, coinTypes, addresses }: DelegationFilter): DelegationRecord[] {
    const lists = Object.entries({ coinType: coinTypes, address: addresses }).filter(([, list]) => list);
    return this.#delegations.select({
      where: ['cardId = ?', ...lists.map(([column]) => isAnyOf(column))].join(' AND '),
      args: [cardId, ...lists.map(([, list]) => JSON.stringify(list))],
    });
  }
}

export const getDelegationRepository = lazy(() => new DelegationRepository(getRealm()));
