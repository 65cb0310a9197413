import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import type { ServiceAction } from '@/chains/wallet/stakeAction';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { ProviderName } from '@/services/staking/providers';
import { detailItem } from '@/ui/detail/detailItem';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { BigNumber } from '@/utils/decimal';

/** What the owner of an Ethereum address signs for the partner. Each answers nothing when the person refused or left. */
export function useLombardSigning(action: ServiceAction) {
  const { t } = useTranslation();
  const { signAndSend, element } = useSignAndSend({
    coinType: CoinType.ETH,
    defaultTrackingData: { serviceType: ServiceType.Earn, action },
  });
  const fromOwner = ({ address, index }: AddressEntity): EvmRawData => ({
    coinType: CoinType.ETH,
    index,
    fromAddress: address,
    toAddress: address,
    amount: '0',
  });
  const client = getLombardClient();
  return {
    element,

    /**
     * Lets the partner take its fee from the LBTC that it sends for an amount of Bitcoin. Without an address for deposits
     * yet, one is opened. Nobody signs for a fee that would take all of it.
     */
    async authoriseFee(owner: AddressEntity, fee: string, btcAmount: string): Promise<boolean> {
      if (new BigNumber(fee).gte(btcAmount)) throw new Error(t('sk_btc_error_fee', { fee }));
      const typedData = client.buildNetworkFee(fee);
      const request = { ...fromOwner(owner), dataType: EthDataType.TypedData, data: typedData };
      const signed = await signAndSend(request, {
        isBlockSendTx: true,
        topContentElement: (
          <RequestFigures
            items={[
              detailItem('sk_title_serviceProvider', ProviderName.Lombard),
              detailItem('sk_btc_label_mostFee', `${toShownFee(fee)} BTC`),
            ]}
          />
        ),
      });
      if (!signed) return false;
      await client.getOrGenerateDepositBtcAddress(owner.address, signed.signedData, typedData);
      return true;
    },

    async confirmDestination(owner: AddressEntity): Promise<boolean> {
      const data = client.buildDestination(owner.address);
      const request = { ...fromOwner(owner), dataType: EthDataType.Message, data };
      const signed = await signAndSend(request, { isBlockSendTx: true });
      if (!signed) return false;
      await client.generateDepositBtcAddressByDestinationSignature(owner.address, signed.signedData);
      return true;
    },

    /**
     * A call of the LBTC contract, as this application writes it. Answers whether it was sent: also to who doesn't wait
     * for its block, and would else be asked to send it again.
     */
    async callContract(
      owner: AddressEntity,
      call: { to: string; data: string },
      /** What it brings, with its unit: the contract alone knows that. */
      received: string | undefined,
      onTxSent?: (txId: string) => void,
    ): Promise<boolean> {
      let isSent = false;
      const request: EvmRawData = {
        ...fromOwner(owner),
        toAddress: call.to,
        data: call.data,
        dataType: EthDataType.SmartContract,
        waitForTransactionConfirmed: true,
      };
      await signAndSend(request, {
        topContentElement: (
          <RequestFigures
            items={[
              detailItem('sk_title_serviceProvider', ProviderName.Lombard),
              ...(received ? [detailItem('launchpadSubscription_label_expectValue', received)] : []),
            ]}
          />
        ),
        onTxSent(txId) {
          isSent = true;
          onTxSent?.(txId);
        },
      });
      return isSent;
    },
  };
}
