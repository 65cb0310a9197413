import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { QrCode } from './QrCode';

/** People compare the ends. */
const END = 6;

interface Props {
  address: string;
  chainName: string;
}

/** An address for a camera, and whole for the eye. */
export function QRCodeReceiveInfoView({ address, chainName }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <>
      <QrCode text={address} label={t('receive_label_code')} />
      <TextContent text={address} color="text2" style={styles.address}>
        <Text style={styles.end}>{address.slice(0, END)}</Text>
        {address.slice(END, -END)}
        <Text style={styles.end}>{address.slice(-END)}</Text>
      </TextContent>
      <View style={[styles.note]}>
        <Icon name="triangle-alert" size={20} color="warning" />
        <Text variant="support" color="warning" style={sheet.text}>
          {t('receive_des_onlyThisNetwork', { network: chainName })}
        </Text>
      </View>
    </>
  );
}

const sheet = StyleSheet.create({ text: { flex: 1 } });

const useStyles = makeStyles(({ colors }) => ({
  address: { maxWidth: 272, textAlign: 'center', writingDirection: 'ltr' },
  end: { ...face.bold, color: colors.text1 },
  note: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: space.s,
    padding: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.statusBarBgWarning,
  },
}));
