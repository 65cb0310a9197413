/*
 * Sends one NFT, or several pieces of an ERC-1155 token, to a recipient that the user enters. The
 * outer component looks up the stored NFT and its owner and mounts the form once both are known.
 * Pressing the button runs `send`, which hands `prepare` to signAndSend; `prepare` asks the
 * network about ownership before it builds the raw data. Once the transaction is sent, the store
 * is told what left the address, and the user returns to the manage page.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Piece } from '@/chains/wallet/apiAdapter';
import { WalletFactory } from '@/chains/walletFactory';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { AddressInputView } from '@/features/recipient/address/AddressInputView';
import { useAddressInput } from '@/features/recipient/address/useAddressInput';
import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import { useFindAddressEntity } from '@/features/sign/confirmation/details/usePrepDetailItems';
import { ServiceType } from '@/features/sign/txTrackingData';
import { type PreparedRequest, useSignAndSend } from '@/features/sign/useSignAndSend';
import { insist } from '@/services/http/unanswered';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { requireCurrentCardId } from '@/state/currentCard';
import { type NFTCollection, type NFTItem, NFTTokenType, nftActions } from '@/state/nft';
import { getStore } from '@/state/store';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { DetailRows } from '@/ui/detail/DetailRows';
import { ErrorAlert, useErrorAlertControllerRef } from '@/ui/errors/ErrorAlert';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { localStringToNumber } from '@/ui/numbers/localNumbers';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { readDecimal } from '@/utils/amounts';
import { RouteName } from '@/utils/routeName.table';
import { isSameText } from '@/utils/texts';
import { nameOf } from '../list/sortNFTCollections';
import { NFTGone } from '../NFTGone';
import { NFTAmount, NFTMediaContainer } from '../NFTMediaContainer';
import { useStoredNFT } from '../useNFTCollectionsUseCase';
import { Erc1155SendingAmountError, getErc1155SendingAmountError, NftSendRawDataMapper } from './nftTransfer';

/** Sends one NFT. Stays empty if the NFT or the address that owns it is no longer in the wallet. */
export function NFTSendScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { collection, nft } = useStoredNFT(useRouteParams(RouteName.NFT_Send));
  // The sender is the address that the collection was stored for, which the user can't change
  // here.
  const sender = useOneAddressByFilter({
    coinType: collection && getMainCoin(collection.coinType),
    includeAllAddresses: true,
    address: collection?.userAddress ?? '',
  });
  // Keeps the last props: a token that was just sent disappears from the data before its page closes.
  const [last, setLast] = useState<Props>();
  // Setting state while rendering is allowed in React only under a condition that ends, here
  // `!last`; without it the component would render endlessly. The first complete set is kept, so
  // the form works on a snapshot and nft.amount stays the same while the page is open.
  if (!last && collection && nft && sender) setLast({ collection, nft, sender });
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('cmm_sendNft')} onBackPressed={goBack} />
      {last ? <NFTSendScreenContainer {...last} /> : <NFTGone />}
    </BackgroundSafeAreaView>
  );
}

interface Props {
  collection: NFTCollection;
  nft: NFTItem;
  sender: AddressEntity;
}

/**
 * An empty field gets no message, as the user may still be typing, but the button stays disabled
 * because the error isn't NoError.
 */
const AMOUNT_ERRORS = {
  [Erc1155SendingAmountError.NoError]: undefined,
  [Erc1155SendingAmountError.EmptyAmount]: undefined,
  [Erc1155SendingAmountError.Invalid]: 'nft_error_wholeAmount',
  [Erc1155SendingAmountError.NotEnough]: 'nft_error_notEnough',
} as const;

function NFTSendScreenContainer({ collection, nft, sender }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const [{ toAddress, source }, setRecipient] = useState<{ toAddress: string; source?: ToAddressSource }>({
    toAddress: '',
  });
  // The field shows exactly what was typed, while checks and sending use the value derived from
  // it. If that reading yields nothing, the typed text itself is passed on, so the check can still
  // tell empty from invalid input.
  const [typedAmount, setTypedAmount] = useState('1');
  // Pieces can't be divided, so "1.000" is a thousand where numbers are written like that.
  const amount = localStringToNumber(typedAmount) || typedAmount;
  const coinType = getMainCoin(collection.coinType);
  const { label } = useFindAddressEntity(coinType, sender.address);
  // Decides whether the amount field is shown. Other tokens are sent as one piece, whatever
  // `typedAmount` holds.
  const isEdition = nft.tokenType === NFTTokenType.ERC1155;
  const amountError = isEdition
    ? getErc1155SendingAmountError(amount, nft.amount)
    : Erc1155SendingAmountError.NoError;
  // Normalises the number: "2.0" is valid, too.
  const count = (isEdition && readDecimal(amount)?.toFixed()) || '1';
  const { isValid, props } = useAddressInput({
    coinType,
    address: toAddress,
    contract: collection.contractAddress,
    payer: sender.address,
    // Address and source are set together, so the tracking data can't name the source of an
    // earlier address.
    setAddress: (address, from) => setRecipient({ toAddress: address, source: from }),
  });
  const refusal = useErrorAlertControllerRef();
  const { signAndSend, element } = useSignAndSend({
    coinType,
    defaultTrackingData: { serviceType: ServiceType.SendNft, toAddressSource: source },
  });

  /** The backend's data may be outdated, so the network is asked who owns the NFT. */
  const prepare = async (): Promise<PreparedRequest> => {
    const wallet = WalletFactory.createWallet(
      coinType,
      requireCurrentCardId(getStore().getState(), 'NFTSendScreen'),
    );
    // Uses the same `count` as the raw data below, so the amount that is checked is the amount
    // that is sent.
    const piece: Piece = {
      contractAddress: collection.contractAddress,
      standard: isEdition ? 'ERC1155' : 'ERC721',
      tokenId: nft.tokenId,
      owner: sender.address,
      amount: count,
    };
    // No answer and a negative answer are different errors. A failed request is reported as not
    // checked, with the original error as its cause; only a clear "no" says that the NFT isn't the
    // user's.
    const isOwner = await insist(() => wallet.ownsPiece(piece)).catch(cause => {
      throw new Error(t('nft_error_notChecked'), { cause });
    });
    if (!isOwner) throw new Error(t('nft_error_notYours'));
    // Reached only after the network has confirmed the owner. addressIndex and fromAddress both
    // come from `sender`, so they describe the same address.
    return {
      rawData: NftSendRawDataMapper.fromNftSendUi({
        collection,
        nft,
        toAddress,
        addressIndex: sender.index,
        fromAddress: sender.address,
        tokenAmountToSendForErc1155: count,
      }),
    };
  };

  const send = async () => {
    // A silent network may answer after another wallet was selected.
    const cardId = requireCurrentCardId(getStore().getState(), 'NFTSendScreen');
    // The card ID was read before this call and is used in onTxSent, so the sent NFT is recorded
    // for the wallet that was current when sending began.
    const sent = await signAndSend(prepare, {
      onTxSent: () => {
        // A transfer to the own address changes no holdings. Recording it would hide pieces that
        // are still there.
        if (isSameText(toAddress, sender.address)) return;
        // Sending two of five editions records an amount of 2 and an amountBefore of 5, which
        // leaves 3 in the lists. For other tokens the whole amount is recorded, so nothing of them
        // remains. The coin type is the collection's own and not the main coin used for signing.
        getStore().dispatch(
          nftActions.nftSent({
            cardId,
            coinType: collection.coinType,
            userAddress: sender.address,
            contractAddress: collection.contractAddress,
            tokenId: nft.tokenId,
            amount: isEdition ? count : nft.amount,
            amountBefore: nft.amount,
            sentAt: Date.now(),
          }),
        );
      },
    });
    // If nothing was sent, the form stays open with its entries.
    if (!sent) return;
    // Keeps the other parameters, so that the same collection stays expanded.
    navigation.popTo(RouteName.NFT_Manage, { txCompletedTimestamp: Date.now() }, { merge: true });
  };

  const errorKey = AMOUNT_ERRORS[amountError];
  // `send` doesn't catch errors itself; the button's handler passes them to the ErrorAlert below
  // the form. The element from useSignAndSend is rendered outside the form body as well.
  return (
    <>
      <FormBody
        foot={
          <ContainedButton
            testId="nft_next"
            textKey="btn_next"
            disabled={!isValid || amountError !== Erc1155SendingAmountError.NoError}
            onClicked={() => send().catch(error => refusal.current?.showAlert(error))}
          />
        }
      >
        <AddressInputView {...props} />
        <View style={styles.piece}>
          <NFTMediaContainer size={72} urls={[nft.thumbnailUrl, nft.imageUrl]}>
            <NFTAmount {...nft} />
          </NFTMediaContainer>
          <View style={styles.fill}>
            <Text variant="bodyStrong" numberOfLines={2}>
              {nft.name || `#${nft.tokenId}`}
            </Text>
            <Text variant="support" color="text3" numberOfLines={1} ellipsizeMode="middle">
              {nameOf(collection)}
            </Text>
          </View>
        </View>
        {isEdition && (
          <TextField
            label={t('nft_label_amount', { count: nft.amount })}
            value={typedAmount}
            onChangeText={setTypedAmount}
            inputMode="numeric"
            error={errorKey ? t(errorKey) : ''}
            testID="nft_amount"
          />
        )}
        <View style={styles.sender}>
          <DetailRows
            items={[
              {
                title: t('exchange_overlay_title_payAddress'),
                content: sender.address,
                isAddress: true,
                label,
              },
            ]}
          />
        </View>
      </FormBody>
      <ErrorAlert errorAlertControllerRef={refusal} />
      {element}
    </>
  );
}

/**
 * `fill` limits the texts to the width beside the image. Without it a long token ID would run out
 * of the row instead of being shortened.
 */
const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1 },
  piece: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.s,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  // In line with the labels of the fields.
  sender: { paddingHorizontal: edge.text - edge.card },
}));
