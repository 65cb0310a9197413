/** The pages of the maker's website that the application links to. */
import { pageOf } from './page';

const SITE = 'quendalion';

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
  pageOf(SITE, '/social', {
    title: 'Quendalion',
    body: '<h1>Quendalion</h1><p>What is new, a few times a month.</p>',
  }),
];
