/*
 * Shows a stored NFT with its media, market links, description and details, and leads on to
 * sending it or opening it on a market. `NFTDetail` looks up the collection and the NFT by the
 * route's parameters and renders `Piece` if both are found, otherwise `NFTGone`. `Piece` and the
 * hooks it calls can therefore rely on both. Markets open in the dApp browser, videos in the plain
 * web view, and the send page receives identifiers instead of the NFT itself.
 */
import { StyleSheet, View } from 'react-native';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { ServiceType } from '@/features/sign/txTrackingData';
import { CoinUtils } from '@/services/coins/coinUtils';
import { trackEnteredServiceEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { type NFTCollection, type NFTItem, NFTTokenType } from '@/state/nft';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { DetailRows } from '@/ui/detail/DetailRows';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { Touchable } from '@/ui/touchable/Touchable';
import { RouteName } from '@/utils/routeName.table';
import { UrlUtils } from '@/utils/urlUtils';
import { nameOf } from '../list/sortNFTCollections';
import { NFTGone } from '../NFTGone';
import { FilmMark, isFilm, NFTAmount, NFTMediaContainer } from '../NFTMediaContainer';
import { useStoredNFT } from '../useNFTCollectionsUseCase';

/** The page of one NFT. */
export function NFTDetail() {
  const goBack = useGoBack();
  // Either one can be undefined, and a collection without the NFT isn't enough to render the page.
  // The header is outside of that choice, so the way back is there in both cases.
  const { collection, nft } = useStoredNFT(useRouteParams(RouteName.NFT_Detail));
  return (
    <BackgroundSafeAreaView>
      <BackHeader onBackPressed={goBack} />
      {collection && nft ? <Piece collection={collection} nft={nft} /> : <NFTGone />}
    </BackgroundSafeAreaView>
  );
}

function useNftDetailItems({ coinType, contractAddress }: NFTCollection, { tokenId, tokenType }: NFTItem) {
  const { t } = useTranslation();
  // The links below add their own slash. A base that ends in one would otherwise lead to a path
  // with a double slash, such as `//token/`.
  const explorer = CoinUtils.getExploreUrlByCoinType(coinType).replace(/\/$/, '');
  const items: UiDetailItem[] = [
    {
      title: t('ct_0_title_fieldContractAddr'),
      content: contractAddress,
      url: `${explorer}/token/${contractAddress}`,
    },
    { title: 'NFT ID', content: tokenId, url: `${explorer}/nft/${contractAddress}/${tokenId}` },
    { title: t('nftDetail_title_nftStandard'), content: tokenType },
    { title: t('cmm_blockChain'), content: CoinUtils.getCoinNameByCoinType(coinType) },
  ];
  // Drops the rows whose content is empty or missing, so that no title stands without a value. The
  // others keep their order.
  return items.filter(({ content }) => content);
}

/**
 * Names with a capital inside, which capitalizing the first letter can't produce: `opensea` would
 * become `Opensea`. The keys must be in lower case, because `nameOfMarket` looks them up that way.
 */
const MARKETS: Record<string, string> = { opensea: 'OpenSea', blur: 'Blur' };

/**
 * The spelling of the source doesn't matter: `OPENSEA` and `opensea` both give `OpenSea`. A source
 * that isn't in the table is put in lower case first, so one in capitals doesn't stay that way.
 */
const nameOfMarket = (source: string): string =>
  MARKETS[source.toLowerCase()] ?? UrlUtils.capitalizeFirstLetter(source.toLowerCase());

/** In the dApp browser, which connects to the wallet. Otherwise, the user couldn't sell there. */
function useOpenMarket() {
  const navigation = useRootNavigation();
  return (url: string, title: string) => {
    console.log('NFTDetail >>> openMarket url=', url);
    // Reported before the page changes. `toRouteName` must stay the same as the route that is
    // opened below, or the event would name a page that the user didn't enter.
    trackEnteredServiceEvent({
      eventName: EnteredEventName.NFT_DETAIL_CTA_BUTTON_ENTER_SERVICE,
      currentRouteName: RouteName.NFT_Detail,
      toRouteName: RouteName.WEB3_VIEW,
      serviceType: ServiceType.Web3View,
    });
    navigation.navigate(RouteName.WEB3_VIEW, { url, title });
  };
}

/**
 * Mounted only once both objects are found, which is why its hooks need no checks for undefined. A
 * picture tries the full image first and falls back to the thumbnail. For another content type,
 * such as `video/mp4`, the order is reversed, and `imageUrl` becomes what the play button opens.
 * An empty content type counts as a picture. The play button is left out if a video has no
 * `imageUrl`, as there would be nothing to open.
 */
function Piece({ collection, nft }: { collection: NFTCollection; nft: NFTItem }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const openMarket = useOpenMarket();
  // Handed to the web view along with the video, so that the page there has the theme of this
  // wallet.
  const walletMode = useWalletMode();
  const items = useNftDetailItems(collection, nft);
  const { coinType, contractAddress } = collection;
  // These `urls` are the NFT's market links, each with a source, and not the image addresses that
  // `NFTMediaContainer` takes under the same name.
  const { tokenId, tokenType, urls, description, name } = nft;
  // Videos and 3D models also have a preview image.
  const isPicture = !nft.contentType || nft.contentType.startsWith('image/');
  // An NFT of unknown standard can be viewed but not sent. The same flag disables the button and
  // shows the note above it, so the user sees the reason.
  const canSend = tokenType !== NFTTokenType.Unknown;
  return (
    <FormBody
      foot={
        <>
          {!canSend && (
            <Text variant="support" color="text3" style={styles.note}>
              {t('nft_des_cannotSend')}
            </Text>
          )}
          <ContainedButton
            testId="nft_send"
            text={t('cmm_send')}
            disabled={!canSend}
            onClicked={() => navigation.navigate(RouteName.NFT_Send, { coinType, contractAddress, tokenId })}
          />
        </>
      }
    >
      <NFTMediaContainer
        size="100%"
        urls={isPicture ? [nft.imageUrl, nft.thumbnailUrl] : [nft.thumbnailUrl, nft.imageUrl]}
      >
        <NFTAmount {...nft} />
        {isFilm(nft) && !!nft.imageUrl && (
          <Touchable
            aria-label={t('nft_btn_play')}
            style={StyleSheet.absoluteFill}
            testID="nft_play"
            onPress={() => RootNavigation.navigateToWebViewScreen(nft.imageUrl, walletMode, name)}
          >
            <FilmMark size={height.touch} />
          </Touchable>
        )}
      </NFTMediaContainer>
      <View>
        <Text variant="title" role="heading">
          {name || `#${tokenId}`}
        </Text>
        <Text color="text2" numberOfLines={1} ellipsizeMode="middle">
          {nameOf(collection)}
        </Text>
      </View>
      {urls.length > 0 && (
        <View style={styles.markets}>
          {urls.map(({ source, url }) => (
            <Touchable
              key={url}
              role="link"
              style={styles.market}
              testID={`nft_market_${source.toLowerCase()}`}
              onPress={() => openMarket(url, nameOfMarket(source))}
            >
              <Text variant="supportStrong">{nameOfMarket(source)}</Text>
              <Icon name="arrow-up-right" size={16} />
            </Touchable>
          ))}
        </View>
      )}
      {!!description.trim() && <Text color="text2">{description}</Text>}
      <Text variant="heading" role="heading">
        {t('cmm_details')}
      </Text>
      <View style={styles.card}>
        <DetailRows items={items} />
      </View>
    </FormBody>
  );
}

/**
 * The market links wrap onto further lines, because neither their number nor the length of their
 * names is fixed.
 */
const useStyles = makeStyles(({ colors }) => ({
  markets: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  market: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    minHeight: 36,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface,
  },
  card: { paddingHorizontal: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
  note: { textAlign: 'center' },
}));
