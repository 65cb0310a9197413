import { View } from 'react-native';
import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { TokenType } from '@/chains/wallet/assetChange';
import { UiDisplayType } from '@/chains/wallet/kinds';
import { getMainCoin } from '@/coins/coinType';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { i18n } from '@/ui/i18n/i18n';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { UserAssetIcon } from '../changes/UserAssetIcon';
import { EditButton } from '../fee/TransactionFeeField';
import { DappRiskInfoCard } from '../request/DappCards';
import type { UiDappRiskInfo } from '../request/requestTexts';
import { TxRiskInfoCard } from '../risk/TxRiskInfoCard';
import type { UiTxRiskInfo } from '../risk/txRiskInfo';
import { Card } from '../Section';
import type { ApproveInfo, NftInfo } from './useApproveInfoUseCase';

/** Empty for collections without a name. */
const nameOf = ({ nftName, symbol }: NftInfo) => nftName || symbol || '';

/** Short text for one NFT or a whole collection. */
export function getNftDisplayInfoString(nft: NftInfo): string {
  const collection = nameOf(nft);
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

export const isUnlimited = ({ amount, decimals }: ApproveInfo): boolean =>
  ERC20DecodeUtils.isMaxApprovalAmount(amount, Number(decimals));

interface Props {
  riskInfo?: UiTxRiskInfo;
  /** Undefined if the allowance couldn't be determined. */
  approveInfo?: ApproveInfo;
  isLoading?: boolean;
  dappInfo?: UiDappRiskInfo;
  uiDisplayType: UiDisplayType;
  onPressEditAmount?: () => void;
}

/** What a contract may take without asking again, and who requests it. */
export function ApproveInfoCard({
  riskInfo,
  approveInfo,
  isLoading = false,
  dappInfo,
  uiDisplayType,
  onPressEditAmount,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const isRevoked =
    uiDisplayType === UiDisplayType.RevokeSingleNFT || uiDisplayType === UiDisplayType.RevokeAllNFT;
  const nftInfo = approveInfo?.nftInfo;
  return (
    <View style={styles.all}>
      {dappInfo && <DappRiskInfoCard dappInfo={dappInfo} />}
      {riskInfo && <TxRiskInfoCard riskInfo={riskInfo} />}
      <Card style={styles.card}>
        {uiDisplayType !== UiDisplayType.Approve ? (
          <>
            <Text variant="support" color="text3">
              {t(isRevoked ? 'tx_con_noLongerMayMove' : 'tx_con_mayMove')}
            </Text>
            {nftInfo && (
              <View style={styles.asset}>
                <UserAssetIcon tokenType={TokenType.NFT} iconUrl={nftInfo.nftImageUrl} />
                <Text variant="heading" style={styles.amount}>
                  {getNftDisplayInfoString(nftInfo)}
                </Text>
              </View>
            )}
          </>
        ) : (
          <>
            <View style={styles.head}>
              <Text variant="support" color="text3" style={styles.amount}>
                {t(approveInfo?.isIncrease ? 'tx_con_maySpendMore' : 'tx_con_maySpend')}
              </Text>
              {approveInfo && onPressEditAmount && (
                <EditButton of={t('tx_con_maySpend')} onPress={onPressEditAmount} />
              )}
            </View>
            {approveInfo && (
              <View style={styles.asset}>
                <UserAssetIcon tokenType={TokenType.Coin} coinType={approveInfo.coinType} />
                <Text
                  variant="heading"
                  numeric
                  color={isUnlimited(approveInfo) ? 'warning' : 'text1'}
                  style={styles.amount}
                >
                  {isUnlimited(approveInfo)
                    ? t('tx_con_unlimited')
                    : stringToLocalForDisplay(approveInfo.amount)}{' '}
                  <Text color="text2">{approveInfo.symbol}</Text>
                </Text>
              </View>
            )}
            {!approveInfo && !isLoading && (
              <Text variant="heading" color="warning">
                {t('tx_con_unknownAllowance')}
              </Text>
            )}
          </>
        )}
        {approveInfo && (
          <>
            {!!approveInfo.requesterName && (
              <Fact title={t('tx_con_requester')} content={approveInfo.requesterName} />
            )}
            <Fact
              title={t('tx_con_network')}
              content={CoinUiUtils.getUiChainLabelDefaultCoin(getMainCoin(approveInfo.coinType))}
            />
          </>
        )}
      </Card>
    </View>
  );
}

function Fact({ title, content }: { title: string; content: string }) {
  const styles = useStyles();
  return (
    <View style={styles.fact}>
      <Text variant="support" color="text3">
        {title}
      </Text>
      <Text variant="supportStrong" style={styles.factText}>
        {content}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  all: { gap: space.xs },
  card: { paddingVertical: space.m, gap: space.xs },
  head: { flexDirection: 'row', alignItems: 'center' },
  asset: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  amount: { flex: 1 },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m, paddingTop: space.xxs },
  factText: { flexShrink: 1 },
}));
