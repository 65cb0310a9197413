/*
 * Checks which status UiCoinItemStatusMapper gives a coin in four kinds of wallet, using COIN_MAP
 * and CardVersionSupport. The table's cases share one call, in which ETH is already selected and a
 * Cardano reset is needed. A separate test covers a flow that has no entry.
 */
import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { expect, test } from 'vitest';
import { COIN_MAP } from '@/coins/coinConfig';
import { CoinType } from '@/coins/coinType.table';
import { CardTypeMapper, QDFlowType } from '@/utils/cardId';
import { UiAddCoinWalletItemStatus as Status, UiCoinItemStatusMapper } from './addCoinStatus';

const { ADA, BASE, BSC, DOGE, ETH, ETH_USDT, XRP_RLUSD } = CoinType;
const { QDUFlow, QDRFlow, QDMFlow, SWFlow } = QDFlowType;

// Neighbouring versions pin down a minimum: 344 is refused for XRP_RLUSD and 345 accepted. ADA is
// held back only in the QDUFlow row, though the reset flag is set in the other ADA rows too.
test.each([
  [QDUFlow, 344, XRP_RLUSD, Status.CannotSelect_NeedFirmwareUpdate],
  [QDUFlow, 345, XRP_RLUSD, Status.CanSelect_Unselected],
  [QDUFlow, undefined, XRP_RLUSD, Status.CanSelect_Unselected],
  [QDUFlow, 310, BASE, Status.CannotSelect_NeedFirmwareUpdate],
  [QDUFlow, 311, BASE, Status.CanSelect_Unselected],
  [QDUFlow, 345, ADA, Status.CannotSelect_NeedResetCard],
  [QDRFlow, 15, XRP_RLUSD, Status.CannotSelect_NeedFirmwareUpdate],
  [QDRFlow, 16, ADA, Status.CanSelect_Unselected],
  [QDMFlow, 1, DOGE, Status.CannotSelect_UvoOnly],
  [QDMFlow, 111, XRP_RLUSD, Status.CannotSelect_UvoOnly],
  [QDMFlow, 111, ETH_USDT, Status.CanSelect_Unselected],
  [QDMFlow, 107, BSC, Status.CannotSelect_NeedFirmwareUpdate],
  [QDMFlow, 108, BSC, Status.CanSelect_Unselected],
  [SWFlow, undefined, ADA, Status.CanSelect_Unselected],
  [QDMFlow, 1, ETH, Status.CanSelect_Selected],
])('%s with firmware %s can add %s: %s', (flowType, version, coinType, expected) => {
  // Without a version there is no firmware object, and the mapper then skips its firmware checks.
  const firmware =
    version === undefined
      ? undefined
      : new CardVersionSupport(CardTypeMapper.mapFromQDFlowType(flowType), version);
  expect(UiCoinItemStatusMapper.fromCoin(coinType, [ETH], true, flowType, COIN_MAP, firmware)).toBe(expected);
});

test('a wallet of no known kind is refused', () => {
  // The selection must not contain ADA: a selected coin returns before the flow is looked up, and
  // nothing would be thrown.
  const ask = () => UiCoinItemStatusMapper.fromCoin(ADA, [], false, 'new' as QDFlowType, COIN_MAP);
  expect(ask).toThrow('UiCoinItemStatusMapper not supported flowType=new');
});
