/*
 * Checks how stored delegations become rows of the Bitcoin staking list. A table of cases feeds
 * one position at a time through the mapper and compares the status, and a last test covers the
 * order of several rows. The positions come from a helper with defaults, so each case states only
 * what matters to it.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { LombardDelegationPayloadType as Type } from '@/services/lombard/lombardSources';
import { UiBtcStakingItemStatus as Ui, UiBtcStakingListItemMapper } from './btcPositions';

/**
 * The given fields are spread last and override the defaults. There is no default `payloadType`,
 * so each case must name one, while the default status already suits deposits and listed
 * withdrawals.
 */
const position = (id: string, fields: Partial<UserDelegation>): UserDelegation => ({
  id,
  coinType: CoinType.BTC86,
  address: '0xAb',
  validatorAddress: '0xCd',
  validatorName: 'Lombard',
  validatorIconUrl: '',
  amount: '0.10',
  status: StakingStatus.UNCONFIRMED,
  ...fields,
});

/**
 * Expiry dates of signatures are in seconds, whereas the mapper's `now` and `claimedAt` are in
 * milliseconds.
 */
const now = Math.floor(Date.now() / 1000);
/**
 * An approval of the fee that holds for ten more minutes. The expired case sets its date 60
 * seconds back instead.
 */
const signed = { networkFeeSignature: { signature: '0x1', expirationDate: now + 600 } };
/**
 * What a deposit carries after the notaries signed it. Without it, a deposit with a valid approval
 * is still pending.
 */
const notarised = { rawPayload: '0x01', signature: '0x02' };

// Each entry holds a description, the fields to override and the expected status. An expected
// undefined means that the row is left out of the list.
test.each<[string, Partial<UserDelegation>, Ui | undefined]>([
  [
    'a payment on its way',
    { payloadType: Type.BtcSending, status: StakingStatus.LOCAL_PENDING },
    Ui.LocalPending,
  ],
  [
    'a payment that nobody saw',
    { payloadType: Type.BtcSending, status: StakingStatus.LOCAL_EXPIRED },
    Ui.LocalExpired,
  ],
  ['a payment that was seen', { payloadType: Type.Deposit, extra: signed }, Ui.Pending],
  [
    'one that the notaries signed, and the partner has not reported',
    { payloadType: Type.Deposit, payload: notarised, extra: { ...signed, basculeStatus: 'unreported' } },
    Ui.Pending,
  ],
  [
    'one that can be fetched',
    { payloadType: Type.Deposit, payload: notarised, extra: { ...signed, basculeStatus: 'reported' } },
    Ui.ManualClaim,
  ],
  [
    'one whose fee nobody allows any more',
    {
      payloadType: Type.Deposit,
      payload: notarised,
      extra: { networkFeeSignature: { signature: '0x1', expirationDate: now - 60 } },
    },
    Ui.Reauthorized,
  ],
  [
    'one that the partner refused',
    { payloadType: Type.Deposit, payload: notarised, extra: { ...signed, refusal: 'failed' } },
    Ui.Refused,
  ],
  [
    'one whose claim waits for its block',
    {
      payloadType: Type.Deposit,
      payload: notarised,
      extra: { ...signed, basculeStatus: 'reported', claimedAt: Date.now() },
    },
    Ui.Pending,
  ],
  [
    'LBTC',
    { payloadType: Type.LbtcBalance, status: StakingStatus.CONFIRMED, payload: { lbtcBalance: '0.1' } },
    Ui.Staked,
  ],
  [
    'no LBTC',
    { payloadType: Type.LbtcBalance, status: StakingStatus.CONFIRMED, payload: { lbtcBalance: '0' } },
    undefined,
  ],
  ['LBTC that was given back', { payloadType: Type.Unstake }, Ui.Unstake],
  [
    'LBTC that the partner never listed',
    { payloadType: Type.LbtcUnstaking, status: StakingStatus.LOCAL_EXPIRED },
    Ui.UnstakeNotSeen,
  ],
  ['a row of another kind', { payloadType: 'Other' }, undefined],
])('the state of %s', (_, fields, status) => {
  // A hidden position yields an empty array, so `item` is undefined and the optional access below
  // matches the undefined of the table.
  const [item] = UiBtcStakingListItemMapper.mapFromSingleAddressDelegations([position('1', fields)], {
    now: Date.now(),
    btcAddresses: [],
  });
  expect(item?.status).toBe(status);
});

test('positions that wait for the user come before the others', () => {
  // The input is in the reverse of the expected order, so a mapper that didn't sort would fail.
  const items = UiBtcStakingListItemMapper.mapFromSingleAddressDelegations(
    [
      position('there', {
        payloadType: Type.LbtcBalance,
        status: StakingStatus.CONFIRMED,
        payload: { lbtcBalance: '1' },
      }),
      position('seen', { payloadType: Type.Deposit, extra: signed }),
      position('sent', { payloadType: Type.BtcSending, status: StakingStatus.LOCAL_PENDING }),
    ],
    { now: Date.now(), btcAddresses: [] },
  );
  expect(items.map(({ id }) => id)).toEqual(['sent', 'seen', 'there']);
});
