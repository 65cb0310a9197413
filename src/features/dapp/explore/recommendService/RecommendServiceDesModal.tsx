import { useEffect, useState } from 'react';
import { asyncStore } from '@/platform/asyncStore';
import { useCurrentRoute } from '@/state/route';
import type { ExplorerMenuItem } from '../explorerMenu';
import { RecommendServiceDesModalView } from './RecommendServiceDesModalView';
import type { ShowRecommendServiceDesModal } from './recommendServiceContext';

/** Enough time for the closing animation. */
const OPEN_AFTER_MS = 500;

const flagOf = ({ key }: ExplorerMenuItem) => `${key}_pass_intro_has_checked`;

interface Props {
  /** A new object for each press, so that the same service can be opened again. */
  wish: Parameters<ShowRecommendServiceDesModal>;
}

export function RecommendServiceDesModal({ wish }: Props) {
  const [menuItem] = wish;
  const [isVisible, setIsVisible] = useState(false);

  const proceed = ([item, checkSupportedCoin]: Props['wish'], doNotShowAgain = false) => {
    setIsVisible(false);
    setTimeout(() => {
      if (doNotShowAgain) void asyncStore.setItem(flagOf(item), 'true');
      if (!checkSupportedCoin || checkSupportedCoin(item)) item.onItemClicked(item);
    }, OPEN_AFTER_MS);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each press
  useEffect(() => {
    const flag = flagOf(menuItem);
    asyncStore.getItem(flag).then(
      value => {
        console.log(`RecommendServiceDesModal >>> AsyncStorage getItem ${flag}: ${value}`);
        if (value === 'true') proceed(wish);
        else setIsVisible(true);
      },
      error => console.warn('RecommendServiceDesModal >>>', error),
    );
  }, [wish]);

  // It lies above all pages, and would hide one that a link or a notification opens.
  const pageName = useCurrentRoute()?.routeName;
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever another page comes
  useEffect(() => () => setIsVisible(false), [pageName]);

  return (
    <RecommendServiceDesModalView
      menuItem={menuItem}
      isModalVisible={isVisible}
      dismiss={() => setIsVisible(false)}
      onPressGo={doNotShowAgain => proceed(wish, doNotShowAgain)}
    />
  );
}
