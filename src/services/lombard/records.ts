/** The partner's responses. All amounts are in satoshi. */
import * as v from 'valibot';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { networkNow } from '@/services/backend/networkTime';
import { BigNumber } from '@/utils/decimal';
import {
  amount,
  decimal,
  figure,
  hexId,
  id,
  listOf,
  maybe,
  orNothing,
  type Read,
  renamed,
} from '@/utils/schema';
import { isSameText } from '@/utils/texts';

export const ETHEREUM = 'DESTINATION_BLOCKCHAIN_ETHEREUM';
/** The partner names a chain in two ways, and leaves out the usual one. */
const isChain = (name: string, told: string | undefined): boolean =>
  !told || told.replace('DESTINATION_', '') === `BLOCKCHAIN_${name}`;

/** The service leaves out fields that are empty, zero or false. */
const flag = v.optional(v.nullable(v.boolean(), false), false);
const text = maybe(v.string());

/** The partner has other tokens, too. */
const isLbtc = (token: string | undefined): boolean =>
  !token || isSameText(token, getTokenAddress(CoinType.ETH_LBTC));

/**
 * `BTCTokenRatio` is the BTC for one LBTC, the other field the LBTC for one BTC. The two must match, so a wrong figure
 * is noticed.
 */
export const exchangeRatio = v.pipe(
  v.object({ BTCTokenRatio: amount, tokenBTCRatio: amount }),
  v.check(
    ({ BTCTokenRatio, tokenBTCRatio }) =>
      new BigNumber(BTCTokenRatio).times(tokenBTCRatio).minus(1).abs().lt(0.01),
    'two ratios that contradict each other',
  ),
);
export type ExchangeRatio = Read<typeof exchangeRatio>;
export const ratios = v.object({
  token_ratio: listOf('ratios', v.object({ name: v.string(), ratio: amount, price: amount })),
});

/** A fraction: 0.012 is 1.2 %. */
export const yieldAnswer = v.object({ lbtc_estimated_apy: maybe(decimal) });

/** Until when the partner may take its fee for sending LBTC, in seconds since 1970. Empty without a signature. */
export const networkFeeSignature = v.pipe(
  v.object({ has_signature: flag, expiration_date: maybe(v.union([v.string(), v.number()])) }),
  v.transform(({ has_signature, expiration_date }) => ({
    expirationDate: has_signature ? expiration_date : undefined,
  })),
);
export type NetworkFeeSignature = Read<typeof networkFeeSignature>;
export const savedSignature = v.object({ status: v.literal('success') });

const depositAddress = v.object({
  btc_address: v.string(),
  created_at: maybe(id),
  deprecated: flag,
  deposit_metadata: v.object({
    to_address: v.string(),
    to_blockchain: v.string(),
    token_address: text,
    /** What else the address is derived from. */
    referral: text,
    nonce: maybe(figure),
    aux_version: maybe(figure),
  }),
});
export type DepositAddress = Read<typeof depositAddress>;
export const depositAddresses = v.object({
  addresses: orNothing(listOf('deposit addresses', depositAddress)),
});

/** The address that Bitcoin for an Ethereum address is sent to. Undefined if a new one has to be generated. */
export function findDepositAddress(
  { addresses = [] }: Read<typeof depositAddresses>,
  evmAddress: string,
): DepositAddress | undefined {
  const [newest] = addresses
    .filter(
      ({ deposit_metadata: { to_address, to_blockchain, token_address } }) =>
        to_blockchain === ETHEREUM && isSameText(to_address, evmAddress) && isLbtc(token_address),
    )
    .sort((a, b) => (b.created_at ?? '').localeCompare(a.created_at ?? ''));
  return newest?.deprecated ? undefined : newest;
}

export const generatedAddress = v.object({ address: v.string() });

/** The partner issues no LBTC for less. */
export const MIN_STAKE_SATOSHI = 20_000;

/** Why there will be no LBTC for a deposit. Stored, so the texts can't change. */
export enum DepositRefusal {
  Sanctioned = 'sanctioned',
  TooSmall = 'tooSmall',
  Failed = 'failed',
}

const output = v.object({
  /** A Bitcoin transaction. */
  txid: hexId,
  index: maybe(figure),
  value: amount,
  /** The LBTC that is issued for it. */
  token_amount: maybe(amount),
  to_chain: text,
  token_address: text,
  claim_tx: text,
  notarization_status: text,
  /** Seconds. */
  notarization_wait_dur: maybe(figure),
  session_state: text,
  sanctioned: flag,
  /** What the contract needs before it issues LBTC. */
  raw_payload: text,
  proof: text,
});

const deposit = v.pipe(
  output,
  v.transform(({ txid, index, value, ...told }) => {
    const status = told.notarization_status?.replace('NOTARIZATION_STATUS_', '');
    const isClaimed = !!told.claim_tx || status === 'GMP_HANDLED';
    const refusal = told.sanctioned
      ? DepositRefusal.Sanctioned
      : new BigNumber(value).lt(MIN_STAKE_SATOSHI)
        ? DepositRefusal.TooSmall
        : status === 'FAILED'
          ? DepositRefusal.Failed
          : undefined;
    return {
      /**
       * One transaction can pay for several deposits. Those of this app are its first output, so they have the ID under
       * which the payment was stored when it was sent.
       */
      id: index ? `${txid}:${index}` : txid,
      txHash: txid,
      amount: value,
      lbtcAmount: told.token_amount,
      isClaimed,
      ...(!isClaimed && { refusal }),
      notarizationWaitDur: told.notarization_wait_dur,
      /** Only once the notaries have signed. */
      ...(status === 'SESSION_APPROVED' &&
        !refusal && {
          rawPayload: told.raw_payload,
          // Their approval can run out, and then a claim fails. The owner signs for the fee again.
          proof: told.session_state === 'SESSION_STATE_EXPIRED' ? undefined : told.proof,
        }),
      isForLbtc: isChain('ETHEREUM', told.to_chain) && isLbtc(told.token_address),
    };
  }),
);
export type LombardDeposit = Read<typeof deposit>;

const unstake = v.pipe(
  v.object({
    /** An Ethereum transaction. */
    tx_hash: hexId,
    from_address: v.string(),
    amount,
    output_script: text,
    payout_txid: text,
    sanctioned: flag,
    /** Where the LBTC were. */
    blockchain: text,
    from_token_address: text,
    to_chain: text,
    to_address: text,
  }),
  v.transform(told => ({
    txHash: told.tx_hash.replace(/^(?!0x)/, '0x'),
    fromAddress: told.from_address,
    /** After the fees. */
    amount: told.amount,
    /** The script of the Bitcoin address that is paid. */
    outputScript: told.output_script?.replace(/^0x/, ''),
    isPaid: !!told.payout_txid,
    ...(told.sanctioned && { refusal: DepositRefusal.Sanctioned }),
    /** The list also has other tokens, and LBTC that were exchanged for another one. */
    isLbtcForBtc:
      isChain('ETHEREUM', told.blockchain) &&
      isLbtc(told.from_token_address) &&
      (isChain('BITCOIN', told.to_chain) || !told.to_address),
  })),
);
export type LombardUnstake = Read<typeof unstake>;

/** If one entry is unreadable, the whole list is rejected: otherwise somebody's money would seem to be gone. */
const pageOf = <S extends v.GenericSchema>(name: string, entry: S) =>
  renamed(
    answer => ({ ...answer, entries: answer[name] }),
    v.object({ entries: orNothing(v.array(entry)), has_more: flag }),
  );
export const depositPage = pageOf('outputs', deposit);
export const unstakePage = pageOf('unstakes', unstake);

/** Still valid in its last second. */
export function isNetworkFeeSignatureExpired({ expirationDate }: NetworkFeeSignature): boolean {
  if (!expirationDate) return true;
  return Math.floor(networkNow() / 1000) > Number.parseInt(String(expirationDate), 10);
}
