/*
 * Decides what a tab of the customer's page shows, and checks the cases in a fixed order. A failed
 * load without known accounts offers a retry, an unfinished load shows placeholder rows, and a
 * customer known to have no account gets the introduction. In the remaining cases the tab's
 * content appears in a list that can be pulled to refresh. The caller owns the data and supplies
 * `refresh`; only the two flags for the introduction and the pull live here.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { RefreshControl } from '@/ui/refresh/RefreshControl';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useIntroductions } from '../entry/introductions';
import { SunsetBridgeXyzBanner } from '../entry/SunsetNoticeProvider';
import { BridgeXyzContentView } from '../shared/BridgeXyzContentView';
import { Tabs } from '../tabs';

const START = {
  [Tabs.Onramp]: 'bridgeXyz_profile_onramp_btn_start',
  [Tabs.Offramp]: 'bridgeXyz_profile_offramp_btn_start',
} as const;

interface Props {
  tab: Tabs;
  children: ReactNode;
  /** The customer could have accounts here, and has none. */
  hasNone: boolean;
  /** Why the accounts couldn't be loaded. */
  failure: unknown;
  /**
   * Until this is true, `hasNone` may just mean that nothing has arrived yet.
   */
  wasLoaded: boolean;
  refresh: () => Promise<unknown>;
}

/** Customers without an account read first what the tab is for. */
export function ProfileTab({ tab, children, hasNone, failure, wasLoaded, refresh }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const introductions = useIntroductions();
  // Lasts only while the tab is mounted, so a customer still without an account reads the
  // introduction again after a remount.
  const [isIntroduced, setIsIntroduced] = useState(false);
  // Set by pulls only, so a refresh started elsewhere doesn't show the spinner.
  const [isPulled, setIsPulled] = useState(false);
  // It's unknown whether the customer has accounts, so don't show the introduction.
  if (hasNone && failure) return <FailedState onRetry={() => void refresh()} />;
  const isNew = hasNone && !isIntroduced;
  if (isNew && !wasLoaded) return <LoadingRows />;
  if (isNew) {
    return (
      <BridgeXyzContentView
        markdownTexts={introductions[tab]}
        btnText={t(START[tab])}
        onPressedBtn={() => setIsIntroduced(true)}
      />
    );
  }
  const pull = () => {
    setIsPulled(true);
    // `finally` also stops the spinner if the refresh fails.
    void refresh().finally(() => setIsPulled(false));
  };
  return (
    <ScrollView
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={pull} />}
    >
      <SunsetBridgeXyzBanner />
      {children}
    </ScrollView>
  );
}

const useStyles = makeStyles(() => ({
  page: { gap: space.m, paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.l },
}));
