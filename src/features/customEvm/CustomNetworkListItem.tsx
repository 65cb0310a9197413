/*
 * Draws one custom network as a row with its name, its chain ID, an optional warning about its
 * node and buttons to edit or delete it. The row decides nothing itself: the caller works out
 * whether the warning is due, and both buttons hand back the coin type, from which the caller
 * finds the network.
 */
import type { CoinType } from '@/coins/coinType.table';
import { IconButton } from '@/ui/button/IconButton';
import { BaseCustomEvmIcon } from '@/ui/coinIcon/BaseCustomEvmIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { WarningMessage } from '@/ui/status/WarningMessage';

interface Props {
  coinType: CoinType;
  name: string;
  chainId: number;
  rpcUrlWarningIsVisible: boolean;
  /**
   * Both handlers get the coin type, not the chain ID, so one that needs the ID has to parse it.
   */
  onPressEdit: (coinType: CoinType) => void;
  onPressDelete: (coinType: CoinType) => void;
}

export function CustomNetworkListItem({
  coinType,
  name,
  chainId,
  rpcUrlWarningIsVisible,
  onPressEdit,
  onPressDelete,
}: Props) {
  const { t } = useTranslation();
  return (
    <Row
      icon={<BaseCustomEvmIcon coinType={coinType} size={40} borderGapWidth={0} />}
      title={name}
      detail={`chain ID: ${chainId}`}
      note={rpcUrlWarningIsVisible && <WarningMessage textKey="customNetworks_errorMessage_rpcIsAbnormal" />}
      buttons={
        <>
          <IconButton
            icon="pencil"
            label={t('customNetworks_btn_edit', { name })}
            onPress={() => onPressEdit(coinType)}
          />
          <IconButton
            icon="trash-2"
            label={t('customNetworks_btn_delete', { name })}
            isLast
            onPress={() => onPressDelete(coinType)}
          />
        </>
      }
    />
  );
}
