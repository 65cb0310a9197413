import { StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  hideSkipButton: boolean;
  recoverMnemonic: () => void;
  addNewAccount: () => void;
  visitMode: () => void;
  onPressTermOfUse: () => void;
}

export function SetupSoftwareWalletMainView({
  hideSkipButton,
  recoverMnemonic,
  addNewAccount,
  visitMode,
  onPressTermOfUse,
}: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.page}>
      <View style={styles.choices}>
        <Text variant="title" role="heading" style={styles.heading}>
          {t('activateSoftwareWallet_heading')}
        </Text>
        <Choice
          icon="plus"
          title={t('activateSoftwareWallet_btn_create')}
          description={t('activateSoftwareWallet_des_create')}
          testID={SetupInputTestIds.create_new_wallet_btn}
          onPress={addNewAccount}
        />
        <Choice
          icon="key-round"
          title={t('activateSoftwareWallet_btn_restore')}
          description={t('activateSoftwareWallet_des_restore')}
          testID={SetupInputTestIds.import_wallet_with_mnemonic_btn}
          onPress={recoverMnemonic}
        />
      </View>
      <View style={styles.foot}>
        {!hideSkipButton && <TextButton textKey="activateSoftwareWallet_btn_guest" onClicked={visitMode} />}
        <TextButton
          textKey="activateSoftwareWallet_btn_terms"
          onColor="text3"
          textStyle={styles.terms}
          onClicked={onPressTermOfUse}
        />
      </View>
    </View>
  );
}

interface ChoiceProps {
  icon: IconName;
  title: string;
  description: string;
  testID: string;
  onPress: () => void;
}

function Choice({ icon, title, description, testID, onPress }: ChoiceProps) {
  const choiceStyles = useChoiceStyles();
  return (
    <Touchable testID={testID} onPress={onPress} style={choiceStyles.card}>
      <View style={choiceStyles.icon}>
        <Icon name={icon} color="onPrimary" />
      </View>
      <View style={choiceStyles.texts}>
        <Text variant="bodyStrong">{title}</Text>
        <Text variant="support" color="text3">
          {description}
        </Text>
      </View>
      <Icon name="chevron-right" size={20} color="text3" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', paddingHorizontal: edge.card },
  choices: { gap: space.s, paddingTop: space.m },
  heading: { paddingHorizontal: space.xs, marginBottom: space.s },
  foot: { alignItems: 'center', gap: space.l, paddingBottom: space.l },
  terms: { fontSize: 13 },
});

const useChoiceStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row + space.m,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: corner.round,
    backgroundColor: colors.primary,
  },
  texts: { flex: 1, gap: 2 },
}));
