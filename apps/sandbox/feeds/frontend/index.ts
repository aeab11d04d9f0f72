import { createChannelFeed } from '../createChannelFeed'
import { bookChannel } from './book'
import { instrumentChannel } from './instrument'
import { portfolioDetailChannel, portfolioSummaryChannel } from './portfolio'
import { tickerChannel } from './ticker'
import { tradeChannel } from './trade'

/** Market data, and what a user's portfolio is worth by it. Every channel takes one line. */
export const frontendFeed = createChannelFeed([
  bookChannel,
  instrumentChannel,
  portfolioDetailChannel,
  portfolioSummaryChannel,
  tickerChannel,
  tradeChannel,
])
