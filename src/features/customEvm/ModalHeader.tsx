import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { HelpButton } from '@/ui/icon/HelpButton';
import { textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  title: string;
  onPressClose: () => void;
  onPressRightBtn: () => void;
}

/** Of the sheets about networks: closes them, and explains what a network is. */
export function ModalHeader({ title, onPressClose, onPressRightBtn }: Props) {
  const styles = useStyles();
  return (
    <ThemeHeader
      title={title}
      headerStyle={styles.header}
      titleStyle={styles.title}
      headerBtnType={HeaderBtnType.close}
      onPressed={onPressClose}
      rightButton={<HelpButton onPress={onPressRightBtn} />}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  header: { backgroundColor: colors.transparent },
  title: { ...textStyle.heading, color: colors.text1 },
}));
