/** Stakes on Solana. The runtime holds the accounts and checks all changes; this reads them and lets time pass. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import {
  type Address,
  type EncodedAccount,
  getTransactionDecoder,
  lamports as lamportsOf,
} from '@solana/kit';
import { Keypair, PublicKey, Transaction, VoteInit, VoteProgram } from '@solana/web3.js';
import type { LiteSVM } from 'litesvm';
import { seededHash } from '../coin/random';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit } from '../nodes/units';
import type { StakedCoin, Stakes, StakingOffer } from './chain';

const STAKE_PROGRAM = 'Stake11111111111111111111111111111111111111';
const DECIMALS = 9;
const EPOCH_DAYS = 2;
/** The current epoch. High enough for stakes to be moved into the past. */
const EPOCH = 800n;
const NEVER = 2n ** 64n - 1n;
/** In lamports, for each epoch. */
const TIP = 12_345n;

const VALIDATORS = [
  { name: 'Everstake', estAPY: '6.41' },
  { name: 'P2P', estAPY: '6.12' },
];

/** Offsets in a stake account. It has 200 bytes, of which 196 are used. */
const AT = { state: 0, staker: 12, voter: 124, stake: 156, activation: 164, deactivation: 172 };
const DELEGATED = 2;

const keypairOf = (name: string) => Keypair.fromSeed(hexToBytes(seededHash(`solana validator ${name}`)));

export class SolanaStakes {
  readonly #runtime: LiteSVM;
  /** Stake accounts that were created here, with the rewards and the validators' tips that each got. */
  readonly #accounts = new Map<string, { rewards: bigint; tips: bigint }>();
  #voters: string[] | undefined;

  constructor(runtime: LiteSVM) {
    this.#runtime = runtime;
    const clock = runtime.getClock();
    clock.epoch = EPOCH;
    runtime.setClock(clock);
  }

  /** The accounts of a transaction that the runtime has just run. */
  noteStakes(addresses: readonly Address[]): void {
    for (const address of addresses) {
      const account = this.#runtime.getAccount(address);
      const isStake = account.exists && account.programAddress === STAKE_PROGRAM;
      if (isStake && !this.#accounts.has(address)) this.#accounts.set(address, { rewards: 0n, tips: 0n });
    }
  }

  of = (ledger: Ledger): StakedCoin => ({
    offer: () => this.#offer(),
    stakesOf: owner => this.#stakesOf(owner),
    passDays: (owner, days) => this.#passDays(owner, days, ledger),
  });

  /** Vote accounts that the vote program itself has made: stakes go to no others. */
  #getVoters(): string[] {
    this.#voters ??= VALIDATORS.map(({ name }) => {
      const [payer, vote] = [keypairOf(`${name} node`), keypairOf(name)];
      this.#runtime.airdrop(payer.publicKey.toBase58() as Address, lamportsOf(1_000_000_000n));
      const transaction = new Transaction({
        feePayer: payer.publicKey,
        recentBlockhash: PublicKey.default.toBase58(),
      });
      transaction.add(
        VoteProgram.createAccount({
          fromPubkey: payer.publicKey,
          votePubkey: vote.publicKey,
          voteInit: new VoteInit(payer.publicKey, payer.publicKey, payer.publicKey, 5),
          lamports: 30_000_000,
        }),
      );
      transaction.sign(payer, vote);
      this.#runtime.sendTransaction(getTransactionDecoder().decode(transaction.serialize()));
      return vote.publicKey.toBase58();
    });
    return this.#voters;
  }

  #offer(): StakingOffer {
    const voters = this.#getVoters();
    return {
      stakeRule: { entryAmount: '1' },
      validator: VALIDATORS.map((validator, index) => ({
        ...validator,
        address: [voters[index] ?? ''],
        lockedDays: 3,
        supportStake: true,
      })),
    };
  }

  #stakesOf(owner: string): Stakes {
    const { epoch } = this.#runtime.getClock();
    const stakes: Required<Pick<Stakes, 'delegations' | 'unbondings'>> = { delegations: [], unbondings: [] };
    for (const { address, lamports, voter, activation, deactivation } of this.#read(owner)) {
      const { rewards = 0n, tips = 0n } = this.#accounts.get(address) ?? {};
      const facts = { stakeAccount: address, validator: voter };
      const balance = toCoinUnit(lamports - tips, DECIMALS);
      if (deactivation === NEVER) {
        stakes.delegations.push({
          ...facts,
          amount: toCoinUnit(lamports - rewards - tips, DECIMALS),
          reward: toCoinUnit(rewards, DECIMALS),
          status: activation < epoch ? 'ACTIVE' : 'ACTIVATING',
        });
      } else {
        // Coins that never became active can be withdrawn at once.
        const isFree = deactivation < epoch || activation === deactivation;
        const status = isFree ? 'INACTIVE' : 'DEACTIVATING';
        stakes.unbondings.push({ ...facts, amount: balance, balance, status });
      }
    }
    return stakes;
  }

  /**
   * Moves the owner's stakes into the past by that many days, and adds the rewards. Validators also share their tips once an epoch is
   * over, when the stake may have ended. Lists don't have them yet.
   */
  #passDays(owner: string, days: number, ledger: Ledger): void {
    const epochs = BigInt(Math.ceil(days / EPOCH_DAYS));
    for (const { address, account, lamports, stake, activation, deactivation } of this.#read(owner)) {
      const data = Uint8Array.from(account.data);
      const view = new DataView(data.buffer);
      const reward = deactivation === NEVER ? (stake * BigInt(days) * 6n) / 36_500n : 0n;
      view.setBigUint64(AT.activation, activation - epochs, true);
      if (deactivation !== NEVER) view.setBigUint64(AT.deactivation, deactivation - epochs, true);
      view.setBigUint64(AT.stake, stake + reward, true);
      const tips = TIP * epochs;
      this.#runtime.setAccount({ ...account, data, lamports: lamportsOf(lamports + reward + tips) });
      const known = this.#accounts.get(address);
      if (known) {
        known.rewards += reward;
        known.tips += tips;
      }
      ledger.fund(address, toCoinUnit(reward + tips, DECIMALS));
    }
  }

  #read(owner: string) {
    return [...this.#accounts.keys()].flatMap(address => {
      const account = this.#runtime.getAccount(address as Address);
      if (!account.exists || account.programAddress !== STAKE_PROGRAM) return [];
      const { data, lamports } = account as EncodedAccount;
      const view = new DataView(data.buffer, data.byteOffset, data.length);
      const keyAt = (start: number) => base58.encode(data.slice(start, start + 32));
      if (view.getUint32(AT.state, true) !== DELEGATED || keyAt(AT.staker) !== owner) return [];
      const numberAt = (start: number) => view.getBigUint64(start, true);
      return [
        {
          address,
          account: account as EncodedAccount,
          lamports: BigInt(lamports),
          voter: keyAt(AT.voter),
          stake: numberAt(AT.stake),
          activation: numberAt(AT.activation),
          deactivation: numberAt(AT.deactivation),
        },
      ];
    });
  }
}
