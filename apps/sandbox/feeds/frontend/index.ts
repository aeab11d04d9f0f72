import { createChannelFeed } from '../createChannelFeed'
import { bookChannel } from './book'
import { instrumentChannel } from './instrument'
import { tickerChannel } from './ticker'
import { tradeChannel } from './trade'

/** Public market data. Every channel takes one line. */
export const frontendFeed = createChannelFeed([bookChannel, instrumentChannel, tickerChannel, tradeChannel])
