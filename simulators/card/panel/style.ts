/** As wide as a phone and the panel beside it, with some room. */
export const WIDE = '(min-width: 800px)';

/** If there is room for both, the application becomes a phone next to the cards. */
export const pageStyle = `
@media ${WIDE} {
  body { display: flex; justify-content: center; align-items: center; gap: 32px; background: #77777c; }
  #root { flex: 0 0 390px; height: min(100%, 844px); overflow: hidden; border-radius: 24px; transform: translateZ(0); }
}`;

/**
 * Rules for the panel's shadow root, so `*` and `button` do not touch the application. `draw` sets
 * `folded` on narrow windows, where the panel lies over the phone at the right edge. Its width
 * leaves a strip of `.beside` to press: on 360 px, 92vw is 331 px and 29 px stay free; on 390 px
 * the limit of 340 px leaves 50. The handle precedes the content in the tree and needs its
 * `z-index` to stay above these layers. The last rule hides it at the same width at which `draw`
 * always shows the panel.
 */
export const panelStyle = `
:host { direction: ltr; font: 14px/20px Inter, system-ui, sans-serif; color: #f7f7f8; }
* { box-sizing: border-box; margin: 0; padding: 0; }
aside { width: 340px; max-height: 100vh; overflow: auto; padding: 16px 4px; }
.card { margin-bottom: 16px; padding: 16px; border-radius: 16px; background: linear-gradient(150deg, #2a2a2f, #151518);
  border: 1px solid #3c3c43; }
.off { opacity: 0.6; }
.held { border-color: #ffc71c; box-shadow: 0 0 0 1px #ffc71c; }
.chip { width: 40px; height: 30px; border: 2px solid #77777c; border-radius: 6px; }
.face { display: flex; gap: 16px; align-items: center; }
.screen { flex: 1; min-height: 112px; padding: 8px 10px; border-radius: 4px; background: #dfe6da; color: #17171a;
  font: 600 12px/17px ui-monospace, monospace; overflow-wrap: anywhere; }
.screen .title { font-size: 14px; line-height: 20px; }
.screen .small { font-size: 10px; }
.words { columns: 2; list-style-position: inside; }
.boxes { display: grid; grid-template-columns: repeat(5, 1fr); gap: 4px; list-style: none; margin-top: 4px; }
.boxes li { border: 1px solid; text-align: center; }
.buttons { display: grid; gap: 12px; }
button, select { font: inherit; color: inherit; cursor: pointer; }
.round { width: 44px; height: 44px; border-radius: 50%; border: 2px solid #77777c; background: none; }
.round.press { border-color: #ffc71c; color: #ffc71c; }
.foot { display: flex; justify-content: space-between; align-items: center; margin-top: 12px; color: #c9c9cf; }
.plain { min-height: 32px; padding: 0 12px; border: 0; border-radius: 8px; background: #35353b; }
select { width: 100%; min-height: 44px; padding: 0 12px; border: 0; border-radius: 12px; background: #2a2a2f; }
.handle { position: fixed; z-index: 1; right: 0; top: 50%; width: 16px; height: 64px; border: 0; border-radius: 6px 0 0 6px;
  background: #ffc71c; color: #17171a; font: 600 11px/16px Inter, system-ui, sans-serif; writing-mode: vertical-rl; }
.folded .beside { position: fixed; inset: 0; }
.folded aside { position: fixed; inset: 0 0 0 auto; width: min(340px, 92vw); padding: 16px; background: #0e0e10;
  box-shadow: 0 0 48px #000; }
@media ${WIDE} { .handle { display: none; } }
`;
