import { FeedRefusal, type Channel, type Topic } from './channel'
import { BEATS_PER_SECOND, type Feed } from './feed'

type Params = Record<string, unknown>

function symbolsOf({ symbol }: Params): string[] {
  const symbols = Array.isArray(symbol) ? symbol : [symbol]
  if (symbols.length === 0 || !symbols.every(it => typeof it === 'string'))
    throw new FeedRefusal('Invalid symbol')
  return symbols
}

/** A feed of protocol version 2: clients subscribe to channels and get a snapshot, then updates. */
export const createChannelFeed =
  (channels: Channel[]): Feed =>
  (client, exchange) => {
    const followed = new Map<string, { channel: Channel; topic: Topic }>()
    let beats = 0
    let toldSystem: string | undefined

    function tellSystem() {
      const { system } = exchange.faults
      if (system === toldSystem) return
      toldSystem = system
      client.send({ channel: 'status', type: 'update', data: [{ system, api_version: 'v2' }] })
    }

    function findTopics(params: Params) {
      const channel = channels.find(it => it.name === params.channel)
      if (!channel) throw new FeedRefusal(`Channel not supported ${String(params.channel)}`)
      const symbols = channel.isWhole ? [''] : symbolsOf(params)
      return { channel, symbols: symbols.map(symbol => ({ symbol, key: `${channel.name} ${symbol}` })) }
    }

    const send = (channel: Channel, type: string, data: object[]) =>
      client.send({ channel: channel.name, type, data: channel.isRecord ? data[0] : data })

    const methods: Record<string, (params: Params) => void> = {
      ping: () => client.send({ method: 'pong' }),
      subscribe(params) {
        const { channel, symbols } = findTopics(params)
        const topics = symbols.map(({ symbol, key }) => ({
          key,
          topic: channel.follow(exchange, symbol, params),
        }))
        for (const { key, topic } of topics) followed.set(key, { channel, topic })
        client.send({
          method: 'subscribe',
          success: true,
          result: { channel: channel.name, symbol: params.symbol },
        })
        const data = topics.flatMap(({ topic }) => topic.snapshot())
        if (params.snapshot !== false) send(channel, 'snapshot', data)
      },
      unsubscribe(params) {
        const { channel, symbols } = findTopics(params)
        for (const { key } of symbols) followed.delete(key)
        client.send({
          method: 'unsubscribe',
          success: true,
          result: { channel: channel.name, symbol: params.symbol },
        })
      },
    }

    tellSystem()
    return {
      receive({ method, params }) {
        try {
          const run = methods[String(method)]
          if (!run) throw new FeedRefusal(`Method not supported ${String(method)}`)
          run(typeof params === 'object' && params !== null ? (params as Params) : {})
        } catch (error) {
          if (!(error instanceof FeedRefusal)) throw error
          client.send({ method, success: false, error: error.message })
        }
      },
      beat() {
        tellSystem()
        if (++beats % BEATS_PER_SECOND === 0) client.send({ channel: 'heartbeat' })
        for (const { channel, topic } of followed.values()) {
          const news = topic.update()
          if (news.length > 0) send(channel, 'update', news)
        }
      },
    }
  }
