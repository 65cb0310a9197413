/**
 * EVM chains by chain ID, with the coin symbol that cards display and the tokens that they know.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const chains = {
  10: {
    symbol: 'ETH',
    signature:
      '00003044022052d292054c283137d79e81cb06326dead27b7db0afd088ac21a6fcd9b31513f702205db578ad95c7cd57b5ea6e4750a3ab8b2865c68da268620fc10a63d0fd2f4cd6',
    tokens: {
      USDC: {
        contractAddress: '0x0b2c639c533813f4aa9d7837caf62653d097ff85',
        name: 'USD Coin',
        symbol: 'USDC',
        unit: '6',
        signature:
          '0604555344430000000b2c639c533813f4aa9d7837caf62653d097ff85003045022100e28f5bfbe7d212c31ea47e75ad9f6e0d5b9a4185d42ecd1cb029b9e11fc1cc0d02203ac33cab71b234a1ce27d5dbe7aacba5deb6250323f9d5ec1324e215a881df72',
      },
      gtLPQD: {
        contractAddress: '0x512e21714f68df79970d0ce3baa87227f3c1ffaa',
        name: 'Gauntlet USDC vault',
        symbol: 'gtLPQD',
        unit: '18',
        signature:
          '120667744c50514400512e21714f68df79970d0ce3baa87227f3c1ffaa00003044022077f7c541b3cbd1ca7d35bd8181148bef4c6518b3d809c7f1727825b169d708fc02206da0b450a8a12407d9a38ecdd12a183b3e1508cb1298cef68b638d8a26791521',
      },
      OP: {
        contractAddress: '0x4200000000000000000000000000000000000042',
        name: 'Optimism',
        symbol: 'OP',
        unit: '18',
        signature:
          '12024f5000000000004200000000000000000000000000000000000042003045022100ff43fd61793f5fdf2f98c0a939a3cf9e82c402edafd8947d5035ecad59758ca6022020a0ae955b83350d3fb3ef8924ae12050e0a057dec64f59b209505481a29c3f9',
      },
    },
  },
  14: {
    symbol: 'FLR',
    signature:
      '00304502210088848a475bd19a600a2fa3b84e0f5bd01741306b731817f36d6c37873ae8386a022019dd34b9a217056d482a6cc993f7461c162d93ce65aed22db63856e163f14ea8',
    tokens: {},
  },
  19: {
    symbol: 'SGB',
    signature:
      '003045022100aea5a50df185fd88cfad62dfe7f837c9fa58d1668cc4aeb779bcb03e5f1f534e0220550e6be53580b428eaa9e370da15484efd1d34b34b3fd0bd1a7523e918f72d6d',
    tokens: {},
  },
  56: {
    symbol: 'BNB',
    signature:
      '000030440220493beca75bd4daa9734103a4771b5ac06e219c3661b9e742ec1960bdc837daa502202fe3830f0ae4da76538c85e3cf47156beaafd534f2a804ed14e6eeb41f60a1c6',
    tokens: {
      USDT: {
        contractAddress: '0x55d398326f99059ff775485246999027b3197955',
        name: 'Tether USD',
        symbol: 'USDT',
        unit: '18',
        signature:
          '12045553445400000055d398326f99059ff775485246999027b31979550000304402206438a72a2c4769f42c487048be750f3e2bc0dab010ab4b6b262ea3e329eec466022004987d725f1b2cdac3a5b7274a40d7815d7bdecae1beb4f8333e25ac0d25e0d2',
      },
      USDC: {
        contractAddress: '0x8ac76a51cc950d9822d68b83fe1ad97b32cd580d',
        name: 'USD Coin',
        symbol: 'USDC',
        unit: '18',
        signature:
          '1204555344430000008ac76a51cc950d9822d68b83fe1ad97b32cd580d000030440220730b022644345f2ac99052924872e98953e8023a9795bbbb6f952c6750c8c2f802201d420f31f07010411fb36548364e0324754cf431a5d641037e0188dd05f38265',
      },
      CAKE: {
        contractAddress: '0x0e09fabb73bd3ade0a17ecc321fd13a19e81ce82',
        name: 'PancakeSwap Token',
        symbol: 'CAKE',
        unit: '18',
        signature:
          '120443414b450000000e09fabb73bd3ade0a17ecc321fd13a19e81ce820000304402200a7244b7d12021fa015e1ca89bd8b3b16ee388a29e138a7b424fb0eb9df53928022053b633f72b27afa3b926908a57df31f551d42deea422ac7e98ad6b542a399944',
      },
    },
  },
  61: {
    symbol: 'ETC',
    signature:
      '00003044022073d7b6c34245afd173a6c59b861eb5d9e18160167404c9ed227185028cb7750502204e246247d170acf13982d19bbc748aaee366ec412a14f43f6fe0e2d46a1f912d',
    tokens: {},
  },
  108: {
    symbol: 'TT',
    signature:
      '003045022100c99cf7f457a29eb1a34d70bf73addaa27c75c3735aa075b1da0462b96bc192e0022062ec90589628224fbdbfbb3ee3223da61530c4fa163b8fb76c8481ba982f18fc',
    tokens: {},
  },
  137: {
    symbol: 'POL',
    signature:
      '00003044022078ddfd76a8f0816be664208174363088683439dee590e7f3b86e1db5c5dbc94702203784c9c2d6dd48612fa08ce814cf437b8d28486a16b765640f0839247490092c',
    tokens: {
      USDT0: {
        contractAddress: '0xc2132d05d31c914a87c6611c10748aeb04b58e8f',
        name: 'USDT0',
        symbol: 'USDT0',
        unit: '6',
        signature:
          '060555534454300000c2132d05d31c914a87c6611c10748aeb04b58e8f000030440220319b907d364e822d1b3cc8bfd601f31a5689d5572b5738c7ad652c81171b2fa20220369aef3480c28e3adac6dd8957259d550392ebad270fc8377f1e014b64b2222a',
      },
      USDC: {
        contractAddress: '0x3c499c542cef5e3811e1192ce70d8cc03d5c3359',
        name: 'USD Coin',
        symbol: 'USDC',
        unit: '6',
        signature:
          '0604555344430000003c499c542cef5e3811e1192ce70d8cc03d5c3359003045022100ebdd3e4ebc0ed8157a67a8fa5b31ba98e261a76fceb9479b1aaa25411e29e34a02207b3e22d6bca13f301fa12c595bf37f7ce3526d78fa3615cd97224e69cc0590c2',
      },
    },
  },
  250: {
    symbol: 'FTM',
    signature:
      '0000304402207a8c8561effdbb88433e9aa11a9833074daa16dd1d8caee9165ac6cb371c8a2502205ab94932998a1de02bf8f623882b9787873da27e05096b4dcbede1b3099c48b4',
    tokens: {},
  },
  324: {
    symbol: 'ETH',
    signature:
      '0000304402204a6b4a04be4b2378c399e3c2427aeb3b31988629b1f40ff6b476947a739cc7fe022072c065e99078c020a4417ebf87ba732980f53110bdb2db9379060e24e35bc488',
    tokens: {},
  },
  1116: {
    symbol: 'CORE',
    signature:
      '0000304402201192fd53f2e327b7418fb2ce9f86a9107846c09f1d8aec1bbffc056dcc2354980220331c40df4d5ce273f95018fe35a7d2da8ad474cbb2fb28e3bb9aacf5f880b047',
    tokens: {
      stCORE: {
        name: 'Liquid staked CORE',
        symbol: 'stCORE',
        unit: '18',
        contractAddress: '0xb3a8f0f0da9ffc65318aa39e55079796093029ad',
        signature:
          '12067374434f524500b3a8f0f0da9ffc65318aa39e55079796093029ad0000304402205faf9b3959961a01918d5eba513f87cf258ab50dd32681d1153b6e0ccee0206f0220273a1f989935751383d5a277009855e140909ff9a70fe0e9a94d22bb79decaff',
      },
      USDT: {
        name: 'Tether USD',
        symbol: 'USDT',
        unit: '6',
        contractAddress: '0x900101d06a7426441ae63e9ab3b9b0f63be145f1',
        signature:
          '060455534454000000900101d06a7426441ae63e9ab3b9b0f63be145f1003045022100869193a6fe1b9f364478febad9afc397a19f8378b2ed0d26716739867d66913c022002b80fd81086536ecbfd06b2c12fb57f19dcd1c9dae929ddb8a1ccf45fa09306',
      },
      USDC: {
        name: 'USD Coin',
        symbol: 'USDC',
        unit: '6',
        contractAddress: '0xa4151b2b3e269645181dccf2d426ce75fcbdeca9',
        signature:
          '060455534443000000a4151b2b3e269645181dccf2d426ce75fcbdeca9003045022100f8c8e37459f47eb73a19fa1bfb4fc575e0a045e70d6119c36dba5f33dff58c2b02207798b282565313468e2c7129a04d569bde8e9b89fd8f6ba573aa7be006df6919',
      },
    },
  },
  8453: {
    symbol: 'ETH',
    signature:
      '003045022100b3006a4d554a1be7b907461e5138adccf75f679d611deacb7f42a83e92e2606602200b012f9833c9490ae49554a19c2c0bbfeb85cf6f00068a3e2f02951240c94109',
    tokens: {
      USDC: {
        contractAddress: '0x833589fcd6edb6e08f4c7c32d4f71b54bda02913',
        name: 'USD Coin',
        symbol: 'USDC',
        unit: '6',
        signature:
          '060455534443000000833589fcd6edb6e08f4c7c32d4f71b54bda029130000304402200b481141bb9ede8a9d227a260724b42ef8580283fc0b1e1d66a9a0ed08207c3d02202a97dd18f037962adc8e298bfaa6fb61083f2f2cd1dcf2b6a2a3e89b340401e6',
      },
      gtLPQD: {
        contractAddress: '0x84768849e1d720a1f5e434016d65cbf00ea7f414',
        name: 'Gauntlet USDC vault',
        symbol: 'gtLPQD',
        unit: '18',
        signature:
          '120667744c5051440084768849e1d720a1f5e434016d65cbf00ea7f41400003044022045f355385d7833d13933238eb78bcda7c7b18f6711ccfcd7ecbefef90f49d83b0220224ffc1ae2b932f23590e1488313250efc94070776ba9f27e6188eded8e387ee',
      },
    },
  },
  42161: {
    symbol: 'ETH',
    signature:
      '0000304402201a2020d7e8b9973f3118f96ab69e65b7b50a9868778722af7bbf4b5b66a76a9702205cd9b9546178b99d34d8f5cb54e4e3bd8f139241b4a1f8e521a1b4c97dd1d928',
    tokens: {
      USDC: {
        contractAddress: '0xaf88d065e77c8cc2239327c5edb3a432268e5831',
        name: 'USD Coin',
        symbol: 'USDC',
        unit: '6',
        signature:
          '060455534443000000af88d065e77c8cc2239327c5edb3a432268e5831003045022100a3bad288d2c91ef11c43503b13df6ad54a60c6a8b766d18e68b274012b9e014d022001c17ef2790b4eabfefface2531fabc85039e43df502a24a714b42aecd602c2c',
      },
      USDT0: {
        contractAddress: '0xfd086bc7cd5c481dcc9c85ebe478a1c0b69fcbb9',
        name: 'USDT0',
        symbol: 'USDT0',
        unit: '6',
        signature:
          '060555534454300000fd086bc7cd5c481dcc9c85ebe478a1c0b69fcbb9003045022100f56e268ce88f684200c1d23749060f456ea9c15122892f11ddf775623e11241202204104878318b4b10cc041c280c232f39a603eaae2c3ef15676e2131ee45f3cdee',
      },
      gtLPQD: {
        contractAddress: '0x640a0e5672ac376fd852132fbf00dfa97b215c87',
        name: 'Gauntlet USDC vault',
        symbol: 'gtLPQD',
        unit: '18',
        signature:
          '120667744c50514400640a0e5672ac376fd852132fbf00dfa97b215c870000304402205a951268b8c64a3e7f9cc68f6b22160993d9e4a0cdc6fcaa8a1433137a98e84902202187a9efcab6881650c1f3bdc49c1cabfc8016ce1c284b94536f052de979cc8b',
      },
      ARB: {
        contractAddress: '0x912ce59144191c1204e64559fe8253a0e49e6548',
        name: 'Arbitrum',
        symbol: 'ARB',
        unit: '18',
        signature:
          '120341524200000000912ce59144191c1204e64559fe8253a0e49e65480030450221008db639bc8bdf5673e0817db8bd2a1281276ea15ae88641a1224cc515a0e4f5a10220620ea8af6f3cab597430f51c533f6cc65e4dedcc97a1b6801cad834d6b110888',
      },
    },
  },
  43114: {
    symbol: 'AVAX',
    signature:
      '000030440220553f4cf625b60206bac63a4360eff034756774342b900efd05e7286e350787f302200e9c75376c4df8757d54315335b1b71a34fd461d3fe6365626564742aa6c50b4',
    tokens: {
      USDT: {
        contractAddress: '0x9702230a8ea53601f5cd2dc00fdbc13d4df4a8c7',
        name: 'Tether USD',
        symbol: 'USDT',
        unit: '6',
        signature:
          '0604555344540000009702230a8ea53601f5cd2dc00fdbc13d4df4a8c700003044022020d67951334642c4132c97d02367f16e5f7cbdf5f295b4f5c082e79877c94b6c022067a489aef1d884611c3f43640c37b22ed87b0d10f43b52d5cc5a1baaaed4faee',
      },
      USDC: {
        contractAddress: '0xb97ef9ef8734c71904d8002f8b6bc66dd9c48a6e',
        name: 'USD Coin',
        symbol: 'USDC',
        unit: '6',
        signature:
          '060455534443000000b97ef9ef8734c71904d8002f8b6bc66dd9c48a6e003045022100f7279c3e8e4af93b1ed896c85685595a6cad433b1319e7db7dd6a3f40902a97d02203cb2716b262dfcf219c8454930488d1ff64a909e43b03659eb375da702041c30',
      },
    },
  },
  59144: {
    symbol: 'ETH',
    signature:
      '00003044022054d483e47ded3f5acb6edc65b12cdf5df9089a58116cc0b11ed424bd874477c502206e2aa65381250d4ba1ef03d1e39fdf2fa809c445748f00a4b0739c3271c46060',
    tokens: {},
  },
  421614: {
    symbol: 'ETH',
    signature:
      '003045022100f8b295e58359de0380d04fb899df8f5e0468aef9155911723bc75b453c27ec7e022016b9c2577b9158d417305d5c3eff286082492bebce1813dd1bfebb8a3c1768c1',
    tokens: {},
  },
};
