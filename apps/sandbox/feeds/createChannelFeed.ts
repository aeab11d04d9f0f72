import { isRecord } from '../isRecord'
import { FeedRefusal, INVALID_SESSION, type Channel, type Topic } from './channel'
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

    function acknowledge(method: string, channel: Channel, symbols: { symbol: string }[]) {
      const result = {
        channel: channel.name,
        ...(!channel.isWhole && { symbol: symbols.map(it => it.symbol) }),
      }
      client.send({ method, success: true, result })
    }

    function refuse(method: unknown, error: unknown): void {
      if (!(error instanceof FeedRefusal)) throw error
      client.send({ method, success: false, error: error.message })
    }

    const methods: Record<string, (params: Params) => void> = {
      ping: () => client.send({ method: 'pong' }),
      subscribe(params) {
        const { channel, symbols } = findTopics(params)
        const accepted: { symbol: string; topic: Topic }[] = []
        for (const { symbol, key } of symbols) {
          // One market that is gone must not cost the client the others of its list.
          try {
            const topic = channel.follow(exchange, symbol, params)
            followed.set(key, { channel, topic })
            accepted.push({ symbol, topic })
          } catch (error) {
            refuse('subscribe', error)
          }
        }
        if (accepted.length === 0) return
        acknowledge('subscribe', channel, accepted)
        const data = accepted.flatMap(({ topic }) => topic.snapshot())
        if (params.snapshot !== false) send(channel, 'snapshot', data)
      },
      unsubscribe(params) {
        const { channel, symbols } = findTopics(params)
        for (const { key } of symbols) followed.delete(key)
        acknowledge('unsubscribe', channel, symbols)
      },
    }

    tellSystem()
    return {
      receive({ method, params }) {
        try {
          const run = methods[String(method)]
          if (!run) throw new FeedRefusal(`Method not supported ${String(method)}`)
          run(isRecord(params) ? params : {})
        } catch (error) {
          refuse(method, error)
        }
      },
      beat() {
        tellSystem()
        if (++beats % BEATS_PER_SECOND === 0) client.send({ channel: 'heartbeat' })
        for (const [key, { channel, topic }] of followed) {
          if (topic.isOver?.()) {
            followed.delete(key)
            refuse('subscribe', new FeedRefusal(INVALID_SESSION))
            continue
          }
          const news = topic.update()
          if (news.length > 0) send(channel, 'update', news)
          for (const { type, data } of topic.others?.() ?? []) send(channel, type, data)
        }
      },
    }
  }
