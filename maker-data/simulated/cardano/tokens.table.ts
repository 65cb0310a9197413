/**
 * The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const TOKEN_TYPE = [
  {
    policyId: 'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad',
    assetName: '0014df105553444d',
    symbol: 'USDM',
    decimals: 6,
    signature:
      '003045022100e06d34846a84d8b2637eb86e224c6e8aca8f5f97fd34cfa84b0fa2700ca11cc602202d8cc094499d64084b975a568c3b941b53d6a0f3018564fac3fe1618e44c2fd0',
  },
  {
    policyId: 'f66d78b4a3cb3d37afa0ec36461e51ecbde00f26c8f0a68f94b69880',
    assetName: '69555344',
    symbol: 'iUSD',
    decimals: 6,
    signature:
      '000030440220324b8924ddae8b037446a610b17db0d16ef6a8ae0d7c8eb8a105b32cf3b0b9c502207571af2ca1cf25c24676216ecf89292e0ed814d84011b2c2e728d6b85a0f2e35',
  },
  {
    policyId: '29d222ce763455e3d7a09a665ce554f00ac89d2e99a1a83d267170c6',
    assetName: '4d494e',
    symbol: 'MIN',
    decimals: 6,
    signature:
      '003045022100e0328c288210780a158524d600bb84c97edb059d91c1b9612d3a5f02292959e302202692506e31f99f068a87a5b1c1bacdb90e2bdb39ce9d106a560cd0a6361c082d',
  },
  {
    policyId: '8db269c3ec630e06ae29f74bc39edd1f87c819f1056206e879a1cd61',
    assetName: '446a65644d6963726f555344',
    symbol: 'DJED',
    decimals: 6,
    signature:
      '00003044022021890735fb05847a8b168099e8b04f4eff3b6e6830fc34c25b32ed2a048a7dcb0220600b9910ce3ddeac269301d0c3452b8b9c2976e3bfcd07c7fc3f3295757e9c0d',
  },
];
