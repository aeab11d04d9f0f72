import type { FeedMessage } from '../openConnection'

/** Data of a public channel: its id, the payload, the channel's name and the pair's. */
export type ChannelMessage<Payload = unknown> = readonly [
  id: number,
  payload: Payload,
  channelName: string,
  pairName: string,
]

/** Data of a private channel. */
export type PrivateChannelMessage = readonly [payload: unknown, channelName: string, ...unknown[]]

export const isChannelMessage = (message: FeedMessage): message is FeedMessage & ChannelMessage =>
  Array.isArray(message) && typeof message[2] === 'string'

export const isPrivateChannelMessage = (
  message: FeedMessage,
): message is FeedMessage & PrivateChannelMessage => Array.isArray(message) && typeof message[1] === 'string'

/** The newest message of each channel, newest first. */
export const getLatestOfEachChannel = (messages: readonly ChannelMessage[]): ChannelMessage[] => {
  const latest = new Map<number, ChannelMessage>()
  for (const message of messages) {
    const [channelId] = message
    latest.delete(channelId)
    latest.set(channelId, message)
  }
  return [...latest.values()].reverse()
}
