import type { Channel } from '../channel'

export const instrumentChannel: Channel = {
  name: 'instrument',
  isWhole: true,
  isRecord: true,
  follow: ({ market }) => ({
    snapshot: () => [
      {
        pairs: market.pairs.map(({ symbol, turnover }) => ({
          symbol,
          has_index: turnover > 5e6,
          status: 'online',
        })),
      },
    ],
    update: () => [],
  }),
}
