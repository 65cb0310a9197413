/*
 * Shows the partner's vault page in the app's web view and explains its signing requests. For each
 * request, the signer's address is determined first, then the request is matched to a deposit or
 * withdrawal, and the result is turned into notes for the confirmation. Deposit addresses are
 * looked up beforehand for all owners, because the matching needs them.
 */
import type { RawData } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin, isEvmToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import DappWebView from '@/features/dapp/browser/view/DappWebView';
import { useRouteParams } from '@/features/navigation/hooks';
import type { RequestNotes } from '@/features/requests/useForeignRequests';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getSymbol } from '@/services/coins/coinLookup';
import { getDopplerApiClient, getDopplerCoinConfig } from '@/services/doppler/dopplerClient';
import { ProviderName } from '@/services/staking/providers';
import { isDeposit, type SentRow } from '@/services/staking/sentPositions';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { detailItem } from '@/ui/detail/detailItem';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { findPosition } from './dopplerPositions';

/**
 * Adds the amount where the payment doesn't show it: a withdrawal only pays a minimal amount, and on Ethereum, both are calls of
 * the vault.
 */
function describe(position: SentRow | undefined): RequestNotes | undefined {
  // A request that matches no deposit or withdrawal gets no notes.
  if (!position) return undefined;
  const { coinType, amount } = position;
  const isPaidIn = isDeposit(position);
  // A deposit outside the EVM chains pays the amount itself, so the position alone is enough. A
  // withdrawal, or any call on an EVM chain, continues below and gets the amount and provider as
  // extra figures.
  if (isPaidIn && !isEvmToken(coinType)) return { position };
  const moved = detailItem(
    isPaidIn ? 'history_deed_deposit' : 'sk_doppler_subtitle_unstaked',
    `${toShownAmount(amount)} ${getSymbol(coinType)}`,
  );
  return {
    position,
    topContentElement: (
      <RequestFigures items={[moved, detailItem('sk_title_serviceProvider', ProviderName.Doppler)]} />
    ),
    sentHint: `${moved.title} ${moved.content}`,
  };
}

/** Where the partner takes deposits of some accounts, in place of the usual address. */
function useVaultAddresses(coinType: CoinType, owners: readonly AddressEntity[]): readonly string[] {
  // The addresses are joined into one string for the dependencies, since `map` returns a new array
  // on every render and would look like a change each time. `Promise.all` fails as a whole if a
  // single lookup fails.
  const { apiToken, apiChain } = getDopplerCoinConfig(coinType);
  const { data = [] } = useAnswer(
    () =>
      Promise.all(
        owners.map(({ address }) => getDopplerApiClient().getUserStakingInfo(apiToken, apiChain, address)),
      ),
    [apiToken, apiChain, owners.map(({ address }) => address).join()],
  );
  // Accounts without an address of their own drop out: 'a', undefined and 'b' become ['a', 'b'].
  // The list is also empty before the first answer.
  return data.flatMap(({ depositAddress }) => depositAddress || []);
}

/** The partner's web page for one vault. It requests deposits and withdrawals, which the user signs here. */
export function DopplerVaultScreen() {
  // The tab depends on the way here: deposit after selecting an address, withdrawal from the list
  // of positions.
  const { coinType, defaultAddress, tab } = useRouteParams('DOPPLER');
  const { vaultSlug, validatorAddress, apiChain } = getDopplerCoinConfig(coinType);
  const mainCoin = getMainCoin(coinType);
  const wallets = useCurrentWalletsByFilter({ isMainCoin: true, includeAllAddresses: false });
  // Tokens are held at addresses of their main coin, so that coin's wallet supplies the owners. If
  // it isn't found, the address from the route is the only one.
  const owners = wallets.find(wallet => wallet.coinType === mainCoin)?.addresses ?? [defaultAddress];
  const vaults = useVaultAddresses(coinType, owners);
  /** Another address, or another network, can be selected below the page. */
  const findSigner = ({ fromAddress }: RawData) =>
    wallets
      .flatMap(({ addresses }) => addresses)
      .find(({ address }) => equalIgnoreCase(address, fromAddress)) ?? defaultAddress;
  return (
    <DappWebView
      url={getDopplerApiClient().getStakingWebViewUrl(vaultSlug, validatorAddress, apiChain, tab)}
      defaultCoinType={mainCoin}
      defaultAddress={defaultAddress}
      defaultTrackingData={{ serviceType: ServiceType.Doppler }}
      describeRequest={rawData =>
        describe(findPosition(coinType, findSigner(rawData).address, rawData, vaults))
      }
    />
  );
}
