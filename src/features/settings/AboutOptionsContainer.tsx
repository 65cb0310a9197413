/*
 * Draws four rows of information and support, and runs the matching action when one is pressed.
 * The keys of `open` are the type parameter of the list, so a row's key has to name a function
 * there; a new row needs an entry in both places. The component keeps no state of its own: the
 * badge and the visibility of the affiliate row come from the feature hint and from the caller's
 * flag.
 */
import { useRootNavigation } from '@/features/navigation/hooks';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { openExternalUrl } from '@/platform/links';
import { useDispatchNewFeatureHintHidden, useNewFeatureHintVisible } from '@/state/featureVersion';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';

const rightIcon = { iconType: SettingIconType.ARROW };

/** The settings section with information and support. */
export function AboutOptionsContainer({
  featuresOnAfterAppReview = false,
}: {
  /**
   * Without this flag the affiliate row stays hidden; the other three rows don't depend on it.
   */
  featuresOnAfterAppReview?: boolean;
}) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const { navigateToAffiliateProgram, navigateToTwitter } = useWalletPageActions();
  // This has to be the same hint name as the one that the row's badge reads below. With another
  // name, the badge would stay after the row was pressed.
  const hideHint = useDispatchNewFeatureHintHidden('Setting_AffiliateProgram');
  const open = {
    AffiliateProgram() {
      hideHint();
      navigateToAffiliateProgram();
    },
    SelfDiagnosis: () => navigation.navigate(RouteName.SELF_ANALYTIC),
    Twitter: navigateToTwitter,
    // The address is itself a translation, so it can differ by language. A rejected promise ends
    // in a console warning here instead of going unhandled.
    PrivacyPolicy: () =>
      void openExternalUrl(t('cmm_privacyPolicyUrl')).catch(error =>
        console.warn('Failed to open privacy policy URL', error),
      ),
  };
  // The badge's hook is called inside the options, which works because nothing returns before it.
  // Keep the affiliate row in the array and use `hidden`: adding the row conditionally would
  // change the number of hooks between renders.
  return (
    <SettingOptionListView<keyof typeof open>
      options={{
        titleKey: 'set_title_about',
        items: [
          {
            key: 'AffiliateProgram',
            titleKey: 'settings_title_affiliateprogram',
            leftIcon: { iconType: SettingIconType.AFFILIATE_PROGRAM },
            rightIcon,
            isNewWithBadge: useNewFeatureHintVisible('Setting_AffiliateProgram'),
            hidden: !featuresOnAfterAppReview,
          },
          {
            key: 'SelfDiagnosis',
            titleKey: 'settings_title_selfDiagnosis',
            contentKey: 'settings_des_selfDiagnosis',
            leftIcon: { iconType: SettingIconType.SELF_DIAGNOSIS },
            rightIcon,
          },
          {
            key: 'Twitter',
            title: 'Twitter',
            leftIcon: { iconType: SettingIconType.TWITTER },
            rightIcon,
          },
          {
            key: 'PrivacyPolicy',
            titleKey: 'cmm_privacyPolicy',
            leftIcon: { iconType: SettingIconType.PRIVACY_POLICY },
            rightIcon,
          },
        ],
      }}
      onOptionClicked={({ key }) => open[key]()}
    />
  );
}
