/*
 * Lays out the connection checks as rows between two tips: the backend's row is there in every
 * case, the card's row only if a card status was passed. It holds no state; statuses and retry
 * functions come from the caller and go to `TaskList` unchanged, so pressing retry in a row runs
 * the caller's check and the new status comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import type { ConnectStatus } from './connectStatus';
import { TaskList } from './TaskList';

interface Props {
  serverConnection: ConnectStatus;
  serverReconnect: () => void;
  /** Undefined if the wallet has no card. */
  cardConnection?: ConnectStatus;
  /**
   * Reaches the card's row alone, so it has no effect without `cardConnection`.
   */
  cardReconnect?: () => void;
}

/** The list of checks with their results. */
export function AnalyticTasks({ serverConnection, serverReconnect, cardConnection, cardReconnect }: Props) {
  return (
    <View>
      <Tip textKey="ana_0_des_testTasks" />
      <SettingGroup>
        <TaskList titleKey="ana_0_title_taskNodeAPI" status={serverConnection} onRetry={serverReconnect} />
        {!!cardConnection && (
          <TaskList titleKey="ana_0_title_taskCard" status={cardConnection} onRetry={cardReconnect} />
        )}
      </SettingGroup>
      <Tip textKey="ana_0_des_riskAnnounce" />
    </View>
  );
}

function Tip({ textKey }: { textKey: TextKey }) {
  const { t } = useTranslation();
  return (
    <Text color="text2" style={styles.tip}>
      {t(textKey)}
    </Text>
  );
}

const styles = StyleSheet.create({ tip: { marginHorizontal: edge.text, marginTop: space.m } });
