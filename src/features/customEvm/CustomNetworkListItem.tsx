import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { IconButton } from '@/ui/button/IconButton';
import { BaseCustomEvmIcon } from '@/ui/coinIcon/BaseCustomEvmIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningMessage } from '@/ui/status/WarningMessage';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  coinType: CoinType;
  name: string;
  chainId: number;
  rpcUrlWarningIsVisible: boolean;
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
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <BaseCustomEvmIcon coinType={coinType} size={36} borderGapWidth={0} />
      <View style={styles.texts}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="support" color="text3">{`chain ID: ${chainId}`}</Text>
        {rpcUrlWarningIsVisible && <WarningMessage textKey="customNetworks_errorMessage_rpcIsAbnormal" />}
      </View>
      <IconButton
        icon="pencil"
        label={t('customNetworks_btn_edit', { name })}
        onPress={() => onPressEdit(coinType)}
      />
      <IconButton
        icon="trash-2"
        label={t('customNetworks_btn_delete', { name })}
        onPress={() => onPressDelete(coinType)}
      />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.row,
    paddingVertical: space.s,
    paddingStart: edge.text,
    paddingEnd: edge.card,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  texts: { flex: 1, gap: 2, marginHorizontal: space.s },
}));
