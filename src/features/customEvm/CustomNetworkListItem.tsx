import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { BaseCustomEvmIcon } from '@/ui/coinIcon/BaseCustomEvmIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { WarningMessage } from '@/ui/status/WarningMessage';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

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
      <Touchable
        style={styles.button}
        aria-label={t('customNetworks_btn_edit', { name })}
        onPress={() => onPressEdit(coinType)}
      >
        <Icon name="pencil" size={20} color="text3" />
      </Touchable>
      <Touchable
        style={styles.button}
        aria-label={t('customNetworks_btn_delete', { name })}
        onPress={() => onPressDelete(coinType)}
      >
        <Icon name="trash-2" size={20} color="text3" />
      </Touchable>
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
  button: {
    width: height.touch,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
