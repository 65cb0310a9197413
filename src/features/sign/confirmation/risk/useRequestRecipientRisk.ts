/*
 * Gathers what speaks against whoever receives something through a request: one text for a loss
 * and a list of doubts. The recipient found in the request goes through the general recipient
 * check, while receivers from the simulation, signed takings and signed orders are only tested
 * with `isNobodys`. The simulation may still be missing, so its receivers count as soon as `trial`
 * has them.
 */
import { readSignedTakings } from '@/chains/ethereum/givingSignatures';
import type { SimulateTxResult } from '@/chains/wallet/assetChange';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import { isEvmSignTypedData, type Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { isNobodys } from '@/features/recipient/address/nobodysAddress';
import { useRecipientRisk } from '@/features/recipient/address/useRecipientRisk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useSmartContractAddress } from '../details/detailItems';
import { findRecipient } from '../request/findRecipient';
import { usePatience } from './usePatience';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
  trial?: Partial<SimulateTxResult>;
}

/** The same questions as in the wallet's own forms, also for recipients that an app has chosen. */
export function useRequestRecipientRisk({ coinType, wallet, rawData, trial }: Request) {
  const { t } = useTranslation();
  const contract = useSmartContractAddress(coinType, rawData);
  const { loss, doubts, isLoading } = useRecipientRisk({
    coinType,
    address: findRecipient(wallet, rawData),
    contract: wallet.getTokenTransferToAddress(rawData) && contract,
    payer: rawData.fromAddress,
  });
  const { takings, orders = [] } = isEvmSignTypedData(rawData, wallet)
    ? readSignedTakings(rawData.data, rawData.fromAddress)
    : { takings: [] };
  // Takings marked as allowances are left out. An order's receiver is tested with both the bought
  // token and the first sold one.
  const isLost =
    trial?.receivers?.some(receiver => isNobodys(receiver.coinType, receiver.address)) ||
    takings.some(({ isAllowance, to, token }) => !isAllowance && isNobodys(coinType, to, token)) ||
    orders.some(({ to = '', bought, sold }) =>
      [bought, sold[0]?.token].some(token => isNobodys(coinType, to, token)),
    );
  // The address of an order comes from its provider, and is often a contract.
  const isOrder = rawData.txOrigin === TxOrigin.Order;
  // The general check's own text wins over the one for nobody's address. An order drops its doubts
  // and isn't waited for, but a loss is still told.
  return {
    loss: loss ?? (isLost ? t('send_des_nobody') : undefined),
    doubts: isOrder ? [] : doubts,
    isAwaited: usePatience(isLoading && !isOrder),
  };
}
