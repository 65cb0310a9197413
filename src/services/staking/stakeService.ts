/*
 * Fetches staking offers and positions through two composers, and keeps offers in the Redux store
 * and positions in the delegation repository. A question about positions first makes sure that the
 * offers of its coins are known, then asks the composer, compares the answer with the stored rows
 * and hands back a `store` function. No position is written until that function runs, and it
 * checks again whether the wallet is the same and whether `#answers` still accepts the answer.
 * Overlapping questions share `#answers`, which is why one service instance should serve the whole
 * app.
 */
import type { CoinType } from '@/coins/coinType.table';
import { findStakingInfoByCoinType } from '@/coins/lists';
import { getCardRepository } from '@/database/cards/cardRepository';
import {
  type DelegationRepository,
  getDelegationRepository,
} from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { selectStakingInfoMap, stakingActions } from '@/state/staking';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { getStore } from '@/state/store';
import { NewestAnswers } from '@/utils/newestAnswers';
import { lazy } from '@/utils/singleton';
import { DelegationComposer, StakeComposer } from './composers';
import { storeStakes } from './countStaked';
import type { DelegationRequest } from './dataSources';
import { DelegationGqlDataSource } from './delegationGqlDataSource';
import { STAKING_PARTNERS } from './partners';
import { selectListed } from './sentPositions';
import { sumStaked } from './stakeAssets';
import { getStakeEventTracker } from './stakeEvents';
import { StakeGqlDataSource } from './stakeGqlDataSource';

interface PositionQuestion {
  delegationRequests: DelegationRequest[];
  /**
   * Handed to the composer as it is. Nothing here catches what the composer throws, so the caller
   * gets the rejection and the stored positions stay untouched.
   */
  shouldThrowError?: boolean;
}

export interface FreshPositions {
  delegations: UserDelegation[];
  /** The coins whose staked amount has changed. */
  moved: CoinType[];
  /** The coins whose staked amount couldn't be fetched. */
  unknown: CoinType[];
  /** All but those of some coins. */
  store(except?: readonly CoinType[]): void;
}

/** Staking offers and positions. Screens read positions from the repository, which this service updates. */
export class StakeService {
  readonly #stakeComposer: StakeComposer;
  readonly #delegationComposer: DelegationComposer;
  readonly #delegationRepository: DelegationRepository;
  readonly #store: ReturnType<typeof getStore>;
  /**
   * Shared by all questions of this service, so that two overlapping ones for the same card, coin
   * and addresses can be weighed against each other.
   */
  readonly #answers = new NewestAnswers();

  constructor(
    stakeComposer: StakeComposer,
    delegationComposer: DelegationComposer,
    delegationRepository: DelegationRepository,
    store: ReturnType<typeof getStore>,
  ) {
    this.#stakeComposer = stakeComposer;
    this.#delegationComposer = delegationComposer;
    this.#delegationRepository = delegationRepository;
    this.#store = store;
  }

  /** Never rejects. Doesn't store anything. */
  fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    return this.#stakeComposer.fetchCoinListNoThrow(coinTypes);
  }

  /** The coins whose offers one partner, or the backend, has. */
  splitCoins = (coinTypes: CoinType[]): CoinType[][] => this.#stakeComposer.split(coinTypes);

  /** The requests that one partner, or the backend, answers. */
  split = (requests: DelegationRequest[]): DelegationRequest[][] => this.#delegationComposer.split(requests);

  /** Updates a wallet's stored positions. Those of failed requests stay as they were. */
  async fetchDelegationList(cardId: string, question: PositionQuestion): Promise<UserDelegation[]> {
    if (!question.delegationRequests.length) return [];
    const { delegations, store } = await this.askDelegationList(cardId, question);
    store();
    return delegations;
  }

  /** Like `fetchDelegationList`, but the caller decides when the result is stored. */
  async askDelegationList(
    cardId: string,
    { delegationRequests, shouldThrowError }: PositionQuestion,
  ): Promise<FreshPositions> {
    // Nothing was asked, so `store` does nothing, and callers can run it without checking for this
    // case.
    if (!delegationRequests.length) return { delegations: [], moved: [], unknown: [], store() {} };
    // The question is registered and the time taken before the first `await`. Both stand for the
    // moment of asking, not for that of the answer, which can come much later.
    const question = this.#answers.ask();
    const askedAt = Date.now();
    // A function, because the digest is read twice: now, and again when the result is stored. A
    // card deleted in between gives undefined, which differs from the digest read here.
    const readSeed = () => getCardRepository().findOneById(cardId)?.accountDigest;
    const seed = readSeed();
    // Has to finish before the composer is asked, since `selectStakingInfoOfRequests` below reads
    // the offers from the store.
    await this.#learnOffers(delegationRequests.map(({ coinType }) => coinType));
    const outputs = await this.#delegationComposer.fetchDelegationList({
      cardId,
      delegationRequests,
      posCoinList: this.selectStakingInfoOfRequests(delegationRequests),
      shouldThrowError,
    });
    // Outputs are matched to requests by position, so the composer must return one for each
    // request, in the same order. A failed output has no `delegations` and is dropped here. An
    // empty list is an answer: it says that nothing is staked, and is stored as such.
    const answers = outputs.flatMap(({ coinType, delegations }, position) =>
      delegations
        ? [{ coinType, delegations, addresses: delegationRequests[position]?.addresses ?? [] }]
        : [],
    );
    // Without what was only noted here, and isn't listed yet.
    const stored = ({ coinType, addresses }: DelegationRequest) =>
      selectListed(
        this.#delegationRepository.queryDelegationsByFilter({ cardId, coinTypes: [coinType], addresses }),
      );
    // A partial output is in both lists: its delegations are returned and stored, while its coin
    // is also reported as unknown.
    const unknown = outputs
      .filter(({ delegations, isPartial }) => !delegations || isPartial)
      .map(({ coinType }) => coinType);
    // `moved` is worked out here, before `store` can replace the rows that it compares with.
    // Totals are compared, not rows: a stored 5 that now comes as 2 and 3, all confirmed, hasn't
    // moved.
    return {
      delegations: answers.flatMap(({ delegations }) => delegations),
      moved: answers
        .filter(answer => sumStaked(answer.delegations) !== sumStaked(stored(answer)))
        .map(({ coinType }) => coinType),
      unknown,
      store: (except = []) => {
        // The wallet was deleted or replaced in the meantime.
        if (readSeed() !== seed) return;
        // Left-out coins go first, so that `accept` is never called for an answer that won't be
        // stored.
        const wanted = answers.filter(({ coinType }) => !except.includes(coinType));
        // The key consists of the card, the coin and the addresses in the order of the request.
        // The same addresses in another order make another key.
        const fresh = wanted.filter(({ coinType, addresses }) =>
          this.#answers.accept(question, [cardId, coinType, ...addresses].join('/')),
        );
        const coinTypes = fresh.map(({ coinType }) => coinType);
        const addresses = fresh.flatMap(answer => answer.addresses);
        // Ends here when no answer was accepted, and also when the accepted ones were asked
        // without addresses.
        if (!addresses.length) return;
        const rows = fresh.flatMap(({ delegations }) => delegations);
        storeStakes({ cardId, coinTypes, addresses }, rows, askedAt, unknown);
      },
    };
  }

  /** The names of validators in positions come from the offers. */
  async #learnOffers(coinTypes: CoinType[]): Promise<void> {
    const known = selectStakingInfoMap(this.#store.getState());
    // Only coins without a known offer are fetched. Once all of them are in the store, a question
    // costs no extra request.
    const unknown = coinTypes.filter(coinType => !findStakingInfoByCoinType(known, coinType));
    if (!unknown.length) return;
    // This call never rejects, so offers that can't be had don't keep the positions from being
    // fetched. A coin that is still missing is asked for again with the next question.
    const offers = await this.fetchCoinListNoThrow(unknown);
    this.#store.dispatch(
      stakingActions.stakingInfoMapUpdated(Object.fromEntries(offers.map(offer => [offer.coinType, offer]))),
    );
  }

  /**
   * Coins without a known offer are left out, so the result can be shorter than `requests` and
   * mustn't be matched to them by position.
   */
  selectStakingInfoOfRequests(requests: DelegationRequest[]): CoinStakingInfo[] {
    const offers = selectStakingInfoMap(this.#store.getState());
    return requests
      .map(({ coinType }) => findStakingInfoByCoinType(offers, coinType))
      .filter(offer => offer !== undefined);
  }

  /**
   * Returns the function that ends the subscription. The listener hears of changes in the
   * repository, whoever wrote them.
   */
  subscribeDelegationsChanged(listener: () => void): () => void {
    return this.#delegationRepository.subscribeDataSetChanged(listener);
  }
}

export const getStakeService = lazy(() => {
  const tracker = getStakeEventTracker();
  const client = getCoinGqlClient();
  // A partner without `makeSources` adds nothing here. For the others, `makeSources` is called
  // once, and its two sources are split below: `offers` for the one composer, `positions` for the
  // other, both under the same coins.
  const partners = Object.values(STAKING_PARTNERS).flatMap(({ coinTypes, makeSources }) =>
    makeSources ? [{ coinTypes, ...makeSources() }] : [],
  );
  return new StakeService(
    new StakeComposer(
      new StakeGqlDataSource(client),
      partners.map(({ coinTypes, offers }) => ({ coinTypes, dataSource: offers })),
      tracker,
    ),
    new DelegationComposer(
      new DelegationGqlDataSource(client),
      partners.map(({ coinTypes, positions }) => ({ coinTypes, dataSource: positions })),
      tracker,
    ),
    getDelegationRepository(),
    getStore(),
  );
});
