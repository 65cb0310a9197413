/*
 * Checks the answers of canHold, canSend and UiCoinItemStatusMapper for different wallets and
 * coins. The table passes COIN_MAP and a firmware version to the mapper, while the last test gives
 * only a coin and a flow, so the coin map comes from the config repository and no version is
 * compared.
 */
import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { expect, test } from 'vitest';
import { COIN_MAP } from '@/coins/coinConfig';
import { CoinType } from '@/coins/coinType.table';
import { CardTypeMapper, QDFlowType } from '@/utils/cardId';
import { canHold, canSend, UiAddCoinWalletItemStatus as Status, UiCoinItemStatusMapper } from './canHold';

const { ADA, ATOM, BASE, BNB, BSC, DOGE, ETH, ETH_USDT, XRP_RLUSD } = CoinType;
const { QDUFlow, QDRFlow, QDMFlow, SWFlow } = QDFlowType;

// The last four rows cover refusals that firmware can't lift. 'CustomEvm=5001' and 'new' both have
// no chain in COIN_MAP, and only the custom network's form tells NetworkGone from Unknown.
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
  [SWFlow, undefined, ATOM, Status.CannotSelect_CardOnly],
  [QDUFlow, 345, BNB, Status.CannotSelect_Retired],
  [QDUFlow, 345, 'CustomEvm=5001', Status.CannotSelect_NetworkGone],
  [QDUFlow, 345, 'new', Status.CannotSelect_Unknown],
])('%s with firmware %s can add %s: %s', (flowType, version, coinType, expected) => {
  // An undefined version leaves out the firmware object, so the version comparison is skipped.
  const firmware =
    version === undefined
      ? undefined
      : new CardVersionSupport(CardTypeMapper.mapFromQDFlowType(flowType), version);
  expect(UiCoinItemStatusMapper.fromCoin(coinType, [ETH], true, flowType, COIN_MAP, firmware)).toBe(expected);
});

test('a wallet of no known kind is refused', () => {
  // The mapper checks the flow itself before it looks for obstacles. ADA isn't selected here, so
  // that check is reached.
  const ask = () => UiCoinItemStatusMapper.fromCoin(ADA, [], false, 'new' as QDFlowType, COIN_MAP);
  expect(ask).toThrow('UiCoinItemStatusMapper not supported flowType=new');
});

test('a coin is offered if an update of the card is all that it needs, and sent only if it can be signed', () => {
  // The U card is offered XRP_RLUSD although firmware 344 is refused above, since canHold passes
  // no version. The M card fails because XRP isn't among its token chains. An undefined flow
  // returns before support is checked.
  expect([QDUFlow, QDRFlow, QDMFlow, SWFlow, undefined].map(flow => canHold(XRP_RLUSD, flow))).toEqual([
    true,
    true,
    false,
    true,
    true,
  ]);
  // A Terra stablecoin, which the QDRFlow wallet can receive but not sign for.
  const krw = 'LUNC:krw';
  expect([canSend(krw, QDUFlow), canHold(krw, QDRFlow), canSend(krw, QDRFlow)]).toEqual([true, true, false]);
});
