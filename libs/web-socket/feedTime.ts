import { learnTime } from '@veltra/api/exchangeTime'
import type { FeedMessage } from './openConnection'

/** Messages of the futures exchange that are sent in the moment that they name. */
const SENT_AT_ONCE: readonly unknown[] = ['heartbeat', 'ticker', 'trade']

/** When a message was sent, if it tells. What a snapshot lists may be long past. */
const readTime = ({ feed, time, channel, type, data }: FeedMessage) => {
  if (typeof time === 'number' && SENT_AT_ONCE.includes(feed)) return time
  if (channel !== 'trade' || type !== 'update' || !Array.isArray(data)) return NaN
  return Date.parse((data.at(-1) as { timestamp?: string } | undefined)?.timestamp ?? '')
}

/** Browsers hide the time of answers from another address, but not that of the feeds. */
export const learnFeedTime = (message: FeedMessage) => learnTime(readTime(message))
