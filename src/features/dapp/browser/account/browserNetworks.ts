/** The chains for web pages, and the user's accounts on a chain. */
import { useMemo } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { isCustomEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { Web3BrowserSupportedCoinTypes } from '@/coins/featureCoins';
import { useSeVersion } from '@/database/cards/cardHooks';
import { Config } from '@/platform/config/config';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { canHold } from '@/services/wallets/canHold';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import type { BrowserTab } from '@/state/browser';
import { useCardIdV2, useQDFlowType } from '@/state/currentCard';
import { useMapAddressProps } from '@/ui/addressPicker/useMapAddressProps';
import { QDFlowType } from '@/utils/cardId';
import { useShouldShowFirmwareUpdateModal } from './firmwareGate';

const { M, Uvo, UvoDeveloping } = Web3BrowserSupportedCoinTypes;

/** The chains for each type of wallet. */
const SUPPORT: Readonly<
  Record<
    QDFlowType,
    { chains: readonly CoinType[]; developing: readonly CoinType[]; hasOwnNetworks: boolean }
  >
> = {
  [QDFlowType.QDUFlow]: { chains: Uvo, developing: UvoDeveloping, hasOwnNetworks: true },
  [QDFlowType.QDRFlow]: { chains: Uvo, developing: [], hasOwnNetworks: true },
  [QDFlowType.SWFlow]: { chains: Uvo, developing: [], hasOwnNetworks: true },
  [QDFlowType.QDMFlow]: { chains: M, developing: [], hasOwnNetworks: false },
};

/** Whether pages can use networks that the user adds. */
export const hasOwnNetworks = (flow: QDFlowType): boolean => SUPPORT[flow].hasOwnNetworks;

/** Also works without a wallet. */
export function useBrowserSupportChains() {
  // Without a wallet the page offers what `QDUFlow` supports.
  const flowType = useQDFlowType() ?? QDFlowType.QDUFlow;
  const support = SUPPORT[flowType];
  // Read for each type of wallet, as a hook can't be called conditionally. The result is used only
  // where `hasOwnNetworks` is set.
  const ownNetworks = useCustomEvmCoinTypes();
  // Keeps the same object and lists until the wallet type or the custom networks change, so that
  // code which depends on them doesn't run again on each render.
  return useMemo(() => {
    // The support table alone isn't enough: a chain that this type of wallet can't hold is removed
    // from the toolbar and from the help.
    const chains = support.chains.filter(coinType => canHold(coinType, flowType));
    return {
      toolbarSelectableCoinTypes: [
        ...chains,
        ...(support.hasOwnNetworks ? ownNetworks : []),
        ...(Config.isTestingEnabled() ? [CoinType.XRP] : []),
      ],
      helpModalSupportedCoinTypes: chains,
      helpModalDevelopingCoinTypes: support.developing,
    };
  }, [support, flowType, ownNetworks]);
}

/** A tab's chain: the one that it was left with, or that its site needs, if this wallet can use it there. */
export function useTabNetwork({ network = CoinType.ETH }: Pick<BrowserTab, 'network'> = {}): CoinType {
  const { toolbarSelectableCoinTypes } = useBrowserSupportChains();
  const needsFirmware = useShouldShowFirmwareUpdateModal();
  // The firmware check is separate from the list below, because an old card still lists SOL
  // although it can't sign for its pages.
  const isOld = needsFirmware(network, useQDFlowType(), useSeVersion(useCardIdV2() ?? ''));
  // A tab left on SOL opens on ETH if the current wallet doesn't list SOL. The stored chain of the
  // tab isn't changed here, so the tab is on SOL again once a wallet that can use it is selected.
  return toolbarSelectableCoinTypes.includes(network) && !isOld ? network : CoinType.ETH;
}

/**
 * Custom networks count without a look at the lists. A chain in both lists gives false, and so
 * does one in neither.
 */
export const isUvoOnly = (coinType: CoinType): boolean =>
  isCustomEvm(coinType) || (Uvo.includes(coinType) && !M.includes(coinType));

export interface BrowserAccount extends AddressEntity {
  symbol: string;
  fiatBalance?: string;
}

/** The visible addresses of the current card. */
export function useBrowserAddresses(coinType: CoinType): BrowserAccount[] {
  // Without a matching wallet the result below is an empty list, not undefined.
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  const toRow = useMapAddressProps(wallet);
  // The mapped values are spread last, so they win over fields of the address with the same name.
  return useMemo(
    () => (wallet?.addresses ?? []).map(address => ({ ...address, ...toRow(address) })),
    [wallet, toRow],
  );
}
