import { useMemo, useState } from 'react';
import { parseCustomEvmChainId } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { callAddCoins, useAddCoinsRef } from '@/features/coinRecovery/addCoinsRef';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { getCustomEvmService, useCustomEvm, useCustomEvms } from '@/services/coins/customEvmService';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { AddCustomEvmModalContainer } from './AddCustomEvmModalContainer';
import { ManageCustomNetworkView } from './ManageCustomNetworkView';
import { useValidateRpcUrlEffect } from './useValidateRpcUrlEffect';

/** Manages custom networks. The coin of a new one is added to the current wallet. */
export function ManageCustomNetworkContainer() {
  const { t } = useTranslation();
  const isGuest = useIsGuestForWallet();
  const addCoinsRef = useAddCoinsRef();
  const customEvms = useCustomEvms();
  const reachability = useValidateRpcUrlEffect(customEvms.map(({ rpcUrl }) => rpcUrl));
  const [searchText, setSearchText] = useState('');
  const [foundChainIds, setFoundChainIds] = useState<number[]>([]);
  const [isFormVisible, setIsFormVisible] = useState(false);
  const [editedCoinType, setEditedCoinType] = useState<CoinType>('');
  const [deletedCoinType, setDeletedCoinType] = useState<CoinType>('');
  const [isDeleting, setIsDeleting] = useState(false);
  const edited = useCustomEvm(editedCoinType);
  const deleted = useCustomEvm(deletedCoinType);

  const networks = useMemo(
    () =>
      customEvms.map(({ chainId, name, symbol, rpcUrl }) => ({
        chainId,
        name,
        symbol,
        rpcUrl,
        isRpcUrlValid: reachability[rpcUrl] ?? true,
      })),
    [customEvms, reachability],
  );
  const openForm = (coinType: CoinType) => {
    setEditedCoinType(coinType);
    setIsFormVisible(true);
  };

  return (
    <>
      <ManageCustomNetworkView
        handleAddNetwork={() => openForm('')}
        allCustomNetworks={networks}
        filteredNetworks={
          searchText ? networks.filter(({ chainId }) => foundChainIds.includes(chainId)) : networks
        }
        searchText={searchText}
        onChangeSearchText={setSearchText}
        onChangeSearchResult={found => setFoundChainIds(found.flatMap(({ chainId }) => chainId ?? []))}
        handleEditNetwork={openForm}
        handleDeleteNetwork={coinType => {
          setDeletedCoinType(coinType);
          setIsDeleting(true);
        }}
      />
      <AddCustomEvmModalContainer
        isVisible={isFormVisible}
        setVisible={setIsFormVisible}
        customEvm={edited}
        onSaved={coinType => {
          if (!edited && !isGuest) callAddCoins(addCoinsRef, [coinType]);
        }}
      />
      <RecoverCoinsTokensContainer addCoinsRef={addCoinsRef} isCoinAddedToastDisabled />
      <Alert
        isVisible={isDeleting}
        title={t('customNetworks_title_delete', { name: deleted?.name ?? '' })}
        message={t('customNetworks_des_delete')}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={() => setIsDeleting(false)}
        isDestructive
        rightButtonText={t('customNetworks_btn_confirmDelete')}
        onRightButtonClicked={() => {
          setIsDeleting(false);
          getCustomEvmService().delete([parseCustomEvmChainId(deletedCoinType)]);
        }}
      />
    </>
  );
}
