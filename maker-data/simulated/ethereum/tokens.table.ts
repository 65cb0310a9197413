/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKENTYPE = [
  {
    contractAddress: '0xdac17f958d2ee523a2206206994597c13d831ec7',
    name: 'Tether USD',
    symbol: 'USDT',
    unit: '6',
    signature:
      '060455534454000000dac17f958d2ee523a2206206994597c13d831ec7003045022100b1f70518b7768b8dbfc477a9a07ee0a48a093ae2de1aa2588b15aa18072d5e4702201c1c813ff7fcf03380377b3d4bca58e53415729c127647c2d7c40aef81f4da73',
  },
  {
    contractAddress: '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48',
    name: 'USD Coin',
    symbol: 'USDC',
    unit: '6',
    signature:
      '060455534443000000a0b86991c6218b36c1d19d4a2e9eb0ce3606eb48000030440220248e748eae70bf3dc64af54411b5d6aa9eb359eedaf3beee6dd85b90708b13ad02206fe5e55bfcc1c0382a459f90a41c4d63af2320367be7965a809f61fe29518fda',
  },
  {
    contractAddress: '0x6b175474e89094c44da98b954eedeac495271d0f',
    name: 'Dai Stablecoin',
    symbol: 'DAI',
    unit: '18',
    signature:
      '1203444149000000006b175474e89094c44da98b954eedeac495271d0f000030440220785a8028e46783d42d28027ccf93508543d3c70d830b92a5960fea51ccead72a0220517aa988e745de71d0062588896c7744380c1d5d0240cd3fef6b298e53fdb10e',
  },
  {
    contractAddress: '0x8292bb45bf1ee4d140127049757c2e0ff06317ed',
    name: 'Ripple USD',
    symbol: 'RLUSD',
    unit: '18',
    signature:
      '1205524c55534400008292bb45bf1ee4d140127049757c2e0ff06317ed00003044022028e14726341b14d2b51e63ed8362e6897165f3654386f501a75aad34960c5de0022063a24ddec14fd8c254bdacf87e6341b917aa6c0719c345126b6676cdb17019b3',
  },
  {
    contractAddress: '0x8236a87084f8b84306f72007f36f2618a5634494',
    name: 'Lombard Staked BTC',
    symbol: 'LBTC',
    unit: '8',
    signature:
      '08044c4254430000008236a87084f8b84306f72007f36f2618a56344940030450221008e0182a124180e721a058a41f40cfe243de93468954595d3081c2397004cbff30220410f63787b9af777c6ee01e5fdb36c1b06d7e544cd36f1df49e615486f74781a',
  },
  {
    contractAddress: '0x690a3c862bab58563618dbd94214272ab15a64a7',
    name: 'Gauntlet USDC vault',
    symbol: 'gtLPQD',
    unit: '18',
    signature:
      '120667744c50514400690a3c862bab58563618dbd94214272ab15a64a7003045022100ea80741f6960294036cba9722f26bb4c511bffce6b49a303a90fe8125830188f02201e37e76ebbaecdebe90bcbd1dd7dca0300078c1b40f29e22e4b1068818d6ef08',
  },
  {
    contractAddress: '0x2260fac5e5542a773aa44fbcfedf7c193bc2c599',
    name: 'Wrapped BTC',
    symbol: 'WBTC',
    unit: '8',
    signature:
      '0804574254430000002260fac5e5542a773aa44fbcfedf7c193bc2c599000030440220539fea2cd5d26ed7c8796d83f608405c7fd7995639e9e0c9427580c9f49533da022047623554b961e384ef945bb7d3515896ef2993e2352d0d94b2707af22a4b899c',
  },
  {
    contractAddress: '0xc02aaa39b223fe8d0a0e5c4f27ead9083c756cc2',
    name: 'Wrapped Ether',
    symbol: 'WETH',
    unit: '18',
    signature:
      '120457455448000000c02aaa39b223fe8d0a0e5c4f27ead9083c756cc20000304402204bc93d1e4426ea0e3232fceb579f266209f2ad0d37d8d620ab4f816cefa4dd5902207ce917cfdd0fcaf6f1c29b0f9c9e3df38117650367b72feb2a35eb08c67aae5e',
  },
  {
    contractAddress: '0x514910771af9ca656af840dff83e8264ecf986ca',
    name: 'ChainLink Token',
    symbol: 'LINK',
    unit: '18',
    signature:
      '12044c494e4b000000514910771af9ca656af840dff83e8264ecf986ca003045022100e3c4d26f843481375aa60dcf9683b3b48d0fe005382e11ca817b01e521a3e0c002204171eddaddcda33a5b28349e874f1310a2ba8dd5a5461641ad7e39273044224e',
  },
  {
    contractAddress: '0x1f9840a85d5af5bf1d1762f925bdaddc4201f984',
    name: 'Uniswap',
    symbol: 'UNI',
    unit: '18',
    signature:
      '1203554e49000000001f9840a85d5af5bf1d1762f925bdaddc4201f9840000304402200359072e9c0e870e04dd2ba20a992fae7494ed86b0e384f46aeff843a50490b502204fa606f7c2a91f4b9850ee20b2aa8cfdce834a5c4da8ff573cc643d97bfd4a8e',
  },
  {
    contractAddress: '0x95ad61b0a150d79219dcf64e1e6cc01f0b64c4ce',
    name: 'SHIBA INU',
    symbol: 'SHIB',
    unit: '18',
    signature:
      '12045348494200000095ad61b0a150d79219dcf64e1e6cc01f0b64c4ce003045022100d776366d23ccd70deac1c7d6228c049a481a094b127cf36de5e16b870ac2da17022040905d8c5f2a375c6f654c483047e8e63781a45cf84e4f618c51e538d75b40f3',
  },
];
