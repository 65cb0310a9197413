/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '515343310c746f6e2f5452414e5346455200304502210080042023fa3035f76e426cde67942e8f59d19c1f7dc2f80cd4bd5ba6f89cd29f02207f9ce3b782cbfc8e5005af0a1614ec49db5f89fd6142210f6a31b69f0b94c973',
  JETTON:
    '515343310a746f6e2f4a4554544f4e003045022100b9a3789bbfe8b76a6472b68ac9eee3dd9630b36ccabb955436efb3284926b67402206cc1bf4f19fbe97831a5c7cb27b8b0b961bb091ad7cda462bf9f19f7f5abf145',
};
