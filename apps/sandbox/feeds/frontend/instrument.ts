import type { Channel } from './channel'

export const instrumentChannel: Channel = {
  name: 'instrument',
  isWhole: true,
  follow: (_symbol, _params, exchange) => ({
    snapshot: () => ({
      pairs: exchange.market.pairs.map(pair => ({
        symbol: pair.symbol,
        has_index: pair.turnover > 5e6,
        status: 'online',
      })),
    }),
    update: () => undefined,
  }),
}
