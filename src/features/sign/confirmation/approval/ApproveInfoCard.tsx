/*
 * Shows what a contract may take: a title picked from the display type, then the token amount or
 * the NFT, then the requester if it is known. The card gets a finished ApproveInfo and holds no
 * state; editing is left to the caller through a callback. The NFT texts come from plain functions
 * that use i18n directly, so they need no component around them. The check for an unlimited amount
 * is exported as well, so that the amount editor follows the same rule as this card.
 */
import { StyleSheet, View } from 'react-native';
import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { TokenType } from '@/chains/wallet/assetChange';
import { UiDisplayType } from '@/chains/wallet/kinds';
import { DetailRows } from '@/ui/detail/DetailRows';
import { detailItem } from '@/ui/detail/detailItem';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { UserAssetIcon } from '../changes/UserAssetIcon';
import { EditButton } from '../fee/TransactionFeeField';
import { Card, CardHead, NetworkName } from '../Section';
import type { ApproveInfo, NftInfo } from './useApproveInfoUseCase';

/** Empty for collections without a name. */
const nameOf = ({ nftName, symbol }: NftInfo) => nftName || symbol || '';

/** Short text for one NFT or a whole collection. */
export function getNftDisplayInfoString(nft: NftInfo): string {
  const collection = nameOf(nft);
  // The ID takes priority over the collection: name "Apes" with ID "7" gives "Apes #7", and
  // without a name "NFT #7". The ID is a string, so "0" is truthy and token 0 isn't mistaken for a
  // whole collection.
  if (nft.nftTokenId) return `${collection || 'NFT'} #${nft.nftTokenId}`;
  return collection
    ? i18n.t('tx_con_allOfCollection', { collection })
    : i18n.t('tx_con_allOfCollection_unnamed');
}

/** The statement that the user must tick. */
export function getNftStatement(nft: NftInfo): string {
  const collection = nameOf(nft);
  if (nft.nftTokenId)
    return i18n.t('tx_des_checkNftApproveStatement', { nftDisplayInfo: getNftDisplayInfoString(nft) });
  return collection
    ? i18n.t('tx_des_checkNftCollectionStatement', { collection })
    : i18n.t('tx_des_checkNftCollectionStatement_unnamed');
}

/**
 * The amount is in token units, so the decimals have to go with it. For NFTs both are empty texts
 * and Number('') is 0, so callers rule out NFTs before they ask.
 */
export const isUnlimited = ({ amount, decimals }: ApproveInfo): boolean =>
  ERC20DecodeUtils.isMaxApprovalAmount(amount, Number(decimals));

interface Props {
  /** Undefined if the allowance couldn't be determined. */
  approveInfo?: ApproveInfo;
  /**
   * While true, a missing allowance doesn't bring up the warning yet.
   */
  isLoading?: boolean;
  uiDisplayType: UiDisplayType;
  /**
   * Without it, the card has no edit button.
   */
  onPressEditAmount?: () => void;
}

/**
 * Display types that aren't listed fall through to the token titles, where isIncrease decides
 * between "spend" and "spend more".
 */
const NFT_TITLES: Partial<Record<UiDisplayType, TextKey>> = {
  [UiDisplayType.RevokeSingleNFT]: 'tx_con_noLongerMayMove',
  [UiDisplayType.RevokeAllNFT]: 'tx_con_noLongerMayMove',
  [UiDisplayType.ApproveSingleNFT]: 'tx_con_mayMove',
  [UiDisplayType.ApproveAllNFT]: 'tx_con_mayMove',
};

/** What a contract may take without asking again. */
export function ApproveInfoCard({ approveInfo, isLoading = false, uiDisplayType, onPressEditAmount }: Props) {
  const { t } = useTranslation();
  const title =
    NFT_TITLES[uiDisplayType] ?? (approveInfo?.isIncrease ? 'tx_con_maySpendMore' : 'tx_con_maySpend');
  // Nothing can be edited until the allowance is known, even if the caller passes a handler.
  const isEditable = approveInfo && onPressEditAmount;
  return (
    <Card style={styles.card}>
      <CardHead
        title={t(title)}
        end={isEditable && <EditButton of={t('tx_con_maySpend')} onPress={onPressEditAmount} />}
      />
      {approveInfo && <Allowance {...approveInfo} />}
      {approveInfo?.requesterName && (
        <DetailRows items={[detailItem('tx_con_requester', approveInfo.requesterName)]} />
      )}
      {!approveInfo && !isLoading && (
        <Text variant="heading" color="warning">
          {t('tx_con_unknownAllowance')}
        </Text>
      )}
    </Card>
  );
}

function Allowance(info: ApproveInfo) {
  const { t } = useTranslation();
  const { coinType, nftInfo, amount, symbol } = info;
  // The NFT check comes first because NFTs have no amount to compare. The result picks both the
  // text and the warning colour.
  const isWithoutLimit = !nftInfo && isUnlimited(info);
  return (
    <View style={styles.asset}>
      <UserAssetIcon
        tokenType={nftInfo ? TokenType.NFT : TokenType.Coin}
        coinType={coinType}
        iconUrl={nftInfo?.nftImageUrl}
      />
      <View style={styles.texts}>
        <Text variant="heading" numeric={!nftInfo} color={isWithoutLimit ? 'warning' : 'text1'}>
          {nftInfo ? (
            getNftDisplayInfoString(nftInfo)
          ) : (
            <>
              {isWithoutLimit ? t('tx_con_unlimited') : stringToLocalForDisplay(amount)}{' '}
              <Text color="text2">{symbol}</Text>
            </>
          )}
        </Text>
        <NetworkName coinType={coinType} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: space.s, gap: space.xs },
  asset: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  texts: { flex: 1, gap: space.xxs },
});
