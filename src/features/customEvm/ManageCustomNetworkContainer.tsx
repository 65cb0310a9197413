/*
 * Connects the stored custom networks to the page that lists them and to the form that adds or
 * edits one. Stored networks are joined with the results of the node check, filtered by the search
 * text and passed to the view. The view's buttons lead back here, to open the form or to delete
 * after a question.
 */
import { useMemo, useState } from 'react';
import { parseCustomEvmChainId } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { getCustomEvmService, useCustomEvm, useCustomEvms } from '@/services/coins/customEvmService';
import { useAsk } from '@/ui/alert/useAsk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFoundItems } from '@/ui/search/useFoundItems';
import { AddCustomEvmModalContainer } from './AddCustomEvmModalContainer';
import { ManageCustomNetworkView, SEARCHED } from './ManageCustomNetworkView';
import { useValidateRpcUrlEffect } from './useValidateRpcUrlEffect';

/** Manages custom networks. The coin of a new one is added to the current wallet. */
export function ManageCustomNetworkContainer() {
  const { t } = useTranslation();
  const isGuest = useIsGuestForWallet();
  const customEvms = useCustomEvms();
  // The hook checks only the URLs of the first render, so a network added later has no entry in
  // the result.
  const reachability = useValidateRpcUrlEffect(customEvms.map(({ rpcUrl }) => rpcUrl));
  // A network is only saved if its node has responded, which may be later than the check.
  const [savedUrls, setSavedUrls] = useState<readonly string[]>([]);
  const [searchText, setSearchText] = useState('');
  const [isFormVisible, setIsFormVisible] = useState(false);
  const [editedCoinType, setEditedCoinType] = useState<CoinType>('');
  const { ask, question } = useAsk();
  const edited = useCustomEvm(editedCoinType);

  // A URL without a result counts as valid, so no warning shows while the checks are running. With
  // `{ [rpcUrl]: false }` the network is marked, until a save puts that URL into `savedUrls`,
  // which outweighs the failed check.
  const networks = useMemo(
    () =>
      customEvms.map(({ chainId, name, symbol, rpcUrl }) => ({
        chainId,
        name,
        symbol,
        rpcUrl,
        isRpcUrlValid: savedUrls.includes(rpcUrl) || (reachability[rpcUrl] ?? true),
      })),
    [customEvms, reachability, savedUrls],
  );
  const found = useFoundItems(networks, SEARCHED, searchText);
  // Sets the network together with the visibility, so the form opens with the right one already
  // looked up.
  const openForm = (coinType: CoinType) => {
    setEditedCoinType(coinType);
    setIsFormVisible(true);
  };

  const askToDelete = async (coinType: CoinType) => {
    const chainId = parseCustomEvmChainId(coinType);
    const isSure = await ask({
      title: t('customNetworks_title_delete', { name: networks.find(n => n.chainId === chainId)?.name }),
      message: t('customNetworks_des_delete'),
      yes: t('customNetworks_btn_confirmDelete'),
      isDestructive: true,
    });
    // The service takes a list of chain IDs, hence the parsing above and the array around a single
    // one.
    if (isSure) getCustomEvmService().delete([chainId]);
  };

  return (
    <>
      <ManageCustomNetworkView
        handleAddNetwork={() => openForm('')}
        allCustomNetworks={networks}
        filteredNetworks={found}
        searchText={searchText}
        onChangeSearchText={setSearchText}
        handleEditNetwork={openForm}
        handleDeleteNetwork={askToDelete}
      />
      <AddCustomEvmModalContainer
        isVisible={isFormVisible}
        setVisible={setIsFormVisible}
        customEvm={edited}
        onSaved={coinType => {
          // Read from the service, because `edited` comes from the last render and may still hold
          // the URL from before this save.
          const { rpcUrl = '' } = getCustomEvmService().getCustomEvm(coinType) ?? {};
          setSavedUrls(known => [...known, rpcUrl]);
          // `edited` is set when an existing network was changed, and its coin isn't added again.
          // The result isn't awaited.
          if (!edited && !isGuest) void callAddCoins([coinType], {}, { isQuiet: true });
        }}
      />
      {question}
    </>
  );
}
