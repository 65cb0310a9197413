import { useEffect, useMemo, useState } from 'react';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { useSimulateTxUseCase } from '@/chains/wallet/useSimulateTxUseCase';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { useIsConfirmButtonEnabled } from './confirmRules';
import { EvmApproveRawDataModifier } from './evmApproveRawDataModifier';
import { UiTxRiskInfoMapper } from './txRiskInfo';
import { useApproveInfoUseCase } from './useApproveInfoUseCase';
import { useAssetChangeItems, useAssetChangeItemsMap } from './useAssetChangeItems';
import { useAssetChanges } from './useAssetChanges';
import { useConfirmationFee } from './useConfirmationFee';
import { useFundsCheck } from './useFundsCheck';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  defaultRawData: RawData;
  shouldCheckBalance: boolean;
}

/** Everything that is learnt of a request while its sheet is open. What can be asked together is. */
export function useConfirmation({ coinType, wallet, defaultRawData, shouldCheckBalance }: Request) {
  const uiDisplayType = wallet.getUiDisplayType(defaultRawData);
  const needsFee = uiDisplayType !== UiDisplayType.Message;

  const [userInputApproveAmount, setApproveAmount] = useState<string>();
  const approval = useApproveInfoUseCase({ coinType, wallet, defaultRawData, userInputApproveAmount });
  const decimals = approval.approveInfo?.decimals;
  const rawData = useMemo<EvmRawData>(
    () =>
      userInputApproveAmount && decimals
        ? EvmApproveRawDataModifier.modifyApproveRawData(defaultRawData, userInputApproveAmount, decimals)
        : defaultRawData,
    [defaultRawData, userInputApproveAmount, decimals],
  );

  const fee = useConfirmationFee(wallet, rawData, needsFee);
  const isSimulated = useFeatureOn(FeatureKey.FeaturesOnTxModalTxSimulation);
  const { data: simulation, fetch: simulate } = useSimulateTxUseCase({ coinType, wallet });
  useEffect(() => {
    if (isSimulated) simulate(rawData);
  }, [isSimulated, simulate, rawData]);
  const derivedChanges = useAssetChanges({ coinType, wallet, rawData });
  const assetChanges = simulation?.assetChanges?.length ? simulation.assetChanges : derivedChanges;

  const funds = useFundsCheck({
    coinType,
    wallet,
    fromAddress: rawData.fromAddress,
    assetChanges,
    fee: fee.data,
    isPaid: needsFee,
    shouldCheckBalance,
  });
  const isAllowed = useIsConfirmButtonEnabled({ ...funds, wallet, rawData, error: fee.error });
  const isFeeKnown = !needsFee || (!!fee.data && !fee.loading);

  return {
    uiDisplayType,
    needsFee,
    approval,
    setApproveAmount,
    /** As it will be signed, but for the fee. */
    rawData,
    fee,
    funds,
    assetChangeItems: useAssetChangeItems(assetChanges, funds.walletInfoMap, shouldCheckBalance),
    itemsByAddress: useAssetChangeItemsMap(simulation?.assetChangesMap, funds.walletInfoMap),
    riskInfo: UiTxRiskInfoMapper.fromTokenRiskInfo(simulation?.riskInfo, simulation?.revertedError),
    canBeConfirmed: isAllowed && isFeeKnown && !approval.loading,
  };
}
