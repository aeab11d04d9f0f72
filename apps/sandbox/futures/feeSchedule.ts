/** By which all contracts are charged: in percent, from a volume in US dollars on. */
export const FEE_SCHEDULE = {
  uid: '5b755fea-c5b0-4307-a66e-b392cd5bd931',
  name: 'Standard',
  tiers: [
    { usdVolume: 0, makerFee: 0.02, takerFee: 0.05 },
    { usdVolume: 100_000, makerFee: 0.015, takerFee: 0.04 },
    { usdVolume: 1_000_000, makerFee: 0.0125, takerFee: 0.03 },
    { usdVolume: 10_000_000, makerFee: 0, takerFee: 0.02 },
  ],
}
