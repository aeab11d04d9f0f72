import type { Feed } from '../feed'
import { FeedRefusal, type Topic } from './channel'
import { instrumentChannel } from './instrument'
import { tickerChannel } from './ticker'

/** Every channel of the frontend feed, one line each. */
const CHANNELS = [tickerChannel, instrumentChannel]

const HEARTBEAT_BEATS = 10

/** The version-2 feed of public market data. */
export const frontendFeed: Feed = (client, exchange) => {
  const topics = new Map<string, { channel: string; topic: Topic }>()
  let beats = 0
  client.send({ channel: 'status', type: 'update', data: [{ system: 'online', api_version: 'v2' }] })

  function subscribe(params: Record<string, unknown>) {
    const channel = CHANNELS.find(it => it.name === params.channel)
    if (!channel) throw new FeedRefusal(`Channel not supported ${String(params.channel)}`)
    const symbols = channel.isWhole ? [''] : symbolsOf(params)
    const followed = symbols.map(symbol => ({ symbol, topic: channel.follow(symbol, params, exchange) }))
    client.send({
      method: 'subscribe',
      success: true,
      result: { channel: channel.name, symbol: params.symbol },
    })
    for (const { symbol, topic } of followed)
      topics.set(`${channel.name} ${symbol}`, { channel: channel.name, topic })
    if (params.snapshot === false) return
    const data = followed.map(({ topic }) => topic.snapshot())
    client.send({ channel: channel.name, type: 'snapshot', data: channel.isWhole ? data[0] : data })
  }

  function unsubscribe(params: Record<string, unknown>) {
    const symbols = params.symbol === undefined ? [''] : symbolsOf(params)
    for (const symbol of symbols) topics.delete(`${String(params.channel)} ${symbol}`)
    client.send({
      method: 'unsubscribe',
      success: true,
      result: { channel: params.channel, symbol: params.symbol },
    })
  }

  return {
    receive({ method, params }) {
      try {
        if (method === 'ping') client.send({ method: 'pong' })
        else if (method === 'subscribe') subscribe(params as Record<string, unknown>)
        else if (method === 'unsubscribe') unsubscribe(params as Record<string, unknown>)
        else throw new FeedRefusal(`Method not supported ${String(method)}`)
      } catch (error) {
        if (!(error instanceof FeedRefusal)) throw error
        client.send({ method, success: false, error: error.message })
      }
    },
    beat() {
      if (++beats % HEARTBEAT_BEATS === 0) client.send({ channel: 'heartbeat' })
      for (const { channel, topic } of topics.values()) {
        const news = topic.update()
        if (news) client.send({ channel, type: 'update', data: [news] })
      }
    },
  }
}

function symbolsOf({ symbol }: Record<string, unknown>): string[] {
  const symbols = Array.isArray(symbol) ? symbol : [symbol]
  if (symbols.length === 0 || !symbols.every(it => typeof it === 'string'))
    throw new FeedRefusal('Invalid symbol')
  return symbols
}
