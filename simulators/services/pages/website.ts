/** The pages of the maker's website that the application links to. */
import { pageOf } from './page';

/**
 * Builds a fixed list of routes for one site, one pageOf call for each page with its path, title
 * and body. It keeps no state and hands over no script, so the texts are all there is to change. A
 * browser reaches the pages by the site's name as host: the server turns a request for /cards at
 * quendalion.localhost into /pages/quendalion/cards before it looks for a route. A new SITE
 * therefore moves the whole list to another host.
 */
const SITE = 'quendalion';

/**
 * Links within these pages have no leading slash, so that the browser resolves them against the
 * current address. From /for/a/ the link "cards" leads to /for/a/cards and stays with that
 * caller's log and faults; "/cards" would drop the prefix. This works because the links stand on
 * the root page: from /help/pairing, the same link would lead to /help/cards, which isn't in the
 * list.
 */
export const websiteRoutes = [
  pageOf(SITE, '/', {
    title: 'Quendalion',
    body: `<h1>Keep your coins yourself</h1>
<p>A wallet on a card, and one on your phone.</p>
<p><a href="cards">What a card does</a></p>
<p><a href="software-wallet">The wallet on your phone</a></p>`,
  }),
  pageOf(SITE, '/cards', {
    title: 'Cards · Quendalion',
    body: `<h1>Your key lives in a card</h1>
<p>The key that opens your coins is made inside of the card and never leaves it. Your phone shows what is to be signed; the card signs it.</p>
<p>Lose the phone, and nothing is lost. Lose the card, and your recovery phrase or a backup card brings everything back.</p>`,
  }),
  pageOf(SITE, '/software-wallet', {
    title: 'Software wallet · Quendalion',
    body: `<h1>Begin with your phone alone</h1>
<p>The wallet on your phone keeps its key in the phone’s own safe. It suits small amounts, and can move to a card later.</p>`,
  }),
  pageOf(SITE, '/terms', {
    title: 'Terms of use · Quendalion',
    body: `<h1>Terms of use</h1>
<p>You alone hold your keys. Nobody can bring them back for you, and nobody can take them from you.</p>`,
  }),
  pageOf(SITE, '/privacy', {
    title: 'Privacy policy · Quendalion',
    body: `<h1>Privacy policy</h1>
<p>Your keys and your recovery phrase stay with you. To show your balances, the application asks for them by your addresses.</p>`,
  }),
  pageOf(SITE, '/affiliates', {
    title: 'Recommend us · Quendalion',
    body: `<h1>Recommend us and earn</h1>
<p>Share your link. For each card that a friend buys with it, both of you get something.</p>`,
  }),
  pageOf(SITE, '/loyalty', {
    title: 'For owners of an M card · Quendalion',
    body: `<h1>You were among the first</h1>
<p>Owners of an M card get a newer one for less. It can do all that this service needs.</p>`,
  }),
  pageOf(SITE, '/m-for-ro', {
    title: 'An M card for a Ro card · Quendalion',
    body: `<h1>Change your M card for a Ro card</h1>
<p>Move your coins first. Then send us the old card, and pay less for the new one.</p>`,
  }),
  pageOf(SITE, '/swap-offer', {
    title: 'Swap · Quendalion',
    body: '<h1>Swap for less</h1><p>This month, we take no fee of our own.</p>',
  }),
  pageOf(SITE, '/help/pairing', {
    title: 'Help with pairing · Quendalion',
    body: `<h1>The card and the phone don’t find each other</h1>
<p>Turn the card on, keep it close to the phone, and type the numbers that the card shows.</p>`,
  }),
  pageOf(SITE, '/help/pairing-video', {
    title: 'Pairing, as a film · Quendalion',
    body: '<h1>How to pair a card</h1><p>The film would be here.</p>',
  }),
  pageOf(SITE, '/help/numbers', {
    title: 'Words and numbers · Quendalion',
    body: `<h1>How words become numbers</h1>
<p>Each word of a recovery phrase stands in a public list of 2,048 words (BIP-39). Its number is its place in that list.</p>`,
  }),
  pageOf(SITE, '/social', {
    title: 'Quendalion',
    body: '<h1>Quendalion</h1><p>What is new, a few times a month.</p>',
  }),
];
