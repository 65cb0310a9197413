import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import type { ServiceAction } from '@/chains/wallet/stakeAction';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { type SignAndSendOptions, useSignAndSend } from '@/features/sign/useSignAndSend';
import { insist } from '@/services/http/unanswered';
import { getLombardClient, SanctionedAddressError } from '@/services/lombard/lombardClient';
import { ProviderName } from '@/services/staking/providers';
import type { SentRow } from '@/services/staking/sentPositions';
import { detailItem } from '@/ui/detail/detailItem';
import { ToldError } from '@/ui/errors/toldError';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { BigNumber } from '@/utils/decimal';

/** What the caller does with a call that was sent, and the row that stands for it. */
interface CallNotes extends Pick<SignAndSendOptions, 'onTxSent' | 'onTxUnsent'> {
  position?: SentRow;
}

interface ContractCall {
  to: string;
  data: string;
}

const fromOwner = ({ address, index }: AddressEntity): EvmRawData => ({
  coinType: CoinType.ETH,
  index,
  fromAddress: address,
  toAddress: address,
  amount: '0',
});

/** Converts a call of the LBTC contract into a request. */
export const mapContractCall = (owner: AddressEntity, { to, data }: ContractCall): EvmRawData => ({
  ...fromOwner(owner),
  toAddress: to,
  data,
  dataType: EthDataType.SmartContract,
  waitForTransactionConfirmed: true,
});

/** What the owner of an Ethereum address signs for the partner. False if they refused or left. */
export function useLombardSigning(action: ServiceAction) {
  const { t } = useTranslation();
  const { signAndSend, element } = useSignAndSend({
    coinType: CoinType.ETH,
    defaultTrackingData: { serviceType: ServiceType.Earn, action },
    stakedCoinType: CoinType.BTC86,
  });
  const client = getLombardClient();
  const requireAccepted = (answer: Promise<string>) =>
    answer.catch(error => {
      throw error instanceof SanctionedAddressError ? new ToldError(t('sk_btc_error_sanctioned')) : error;
    });
  const partner = detailItem('sk_title_serviceProvider', ProviderName.Lombard);
  return {
    element,

    /**
     * Allows the partner to deduct its fee from the LBTC. If there is no deposit address yet, one is created.
     * Throws if the fee would be most of the amount.
     */
    async authoriseFee(owner: AddressEntity, fee: string, btcAmount: string): Promise<boolean> {
      if (new BigNumber(fee).times(2).gt(btcAmount)) throw new ToldError(t('sk_btc_error_fee', { fee }));
      const typedData = await insist(() => client.buildNetworkFee(owner.address, fee));
      const request = { ...fromOwner(owner), dataType: EthDataType.TypedData, data: typedData };
      const signed = await signAndSend(request, {
        isBlockSendTx: true,
        topContentElement: (
          <RequestFigures items={[partner, detailItem('sk_btc_label_mostFee', `${toShownFee(fee)} BTC`)]} />
        ),
      });
      if (!signed) return false;
      await requireAccepted(
        client.getOrGenerateDepositBtcAddress(owner.address, signed.signedData, typedData),
      );
      return true;
    },

    async confirmDestination(owner: AddressEntity): Promise<boolean> {
      const data = client.buildDestination();
      const request = { ...fromOwner(owner), dataType: EthDataType.Message, data };
      const signed = await signAndSend(request, {
        isBlockSendTx: true,
        topContentElement: <RequestFigures items={[partner]} />,
      });
      if (!signed) return false;
      await requireAccepted(
        client.generateDepositBtcAddressByDestinationSignature(owner.address, signed.signedData),
      );
      return true;
    },

    /** True once it was sent, even if the user doesn't wait for the block: they must not send it again. */
    async callContract(
      owner: AddressEntity,
      call: ContractCall | Promise<ContractCall>,
      /** The received amount with its unit, which only the contract knows. */
      received: string | undefined,
      { position, ...note }: CallNotes = {},
    ): Promise<boolean> {
      let isSent = false;
      await signAndSend(
        async () => ({
          rawData: { ...mapContractCall(owner, await call), ...(position && { position }) },
        }),
        {
          ...note,
          sentHint: received && `${t('launchpadSubscription_label_expectValue')} ${received}`,
          topContentElement: (
            <RequestFigures
              items={
                received
                  ? [detailItem('launchpadSubscription_label_expectValue', received), partner]
                  : [partner]
              }
            />
          ),
          onTxSent(txId) {
            isSent = true;
            note.onTxSent?.(txId);
          },
        },
      );
      return isSent;
    },
  };
}
