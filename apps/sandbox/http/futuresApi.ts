import type { FastifyInstance } from 'fastify'
import { FEE_SCHEDULE } from '../futures/feeSchedule'
import { sizeDecimalsOf } from '../market/createFutures'
import { Rejection } from '../Rejection'
import { addFaultHooks, type ServiceOptions } from './faultHooks'
import { serveFuturesAccount } from './futuresAccount'
import { serveFuturesCharts } from './futuresCharts'
import { Refusal } from './Refusal'

const HOUR = 3600
/** About three months. */
const FUNDING_HOURS = 90 * 24

/** Those between the wallets get the reason as it stands. */
const TRANSFERS = '/derivatives/api/v4/crossexchangetransfer/'

/** What the venue won't do, it names with one word. */
const describe = (error: unknown): [status: number, message: string] => {
  if (error instanceof Rejection) return [400, error.reason]
  return error instanceof Refusal ? [error.status, error.message] : [500, 'Failed']
}

/** The futures venue is a service of its own: it answers plain records, without the envelope of the exchange. */
export async function serveFuturesApi(server: FastifyInstance, { exchange, lateReads }: ServiceOptions) {
  const { market } = exchange
  server.setErrorHandler((error, { url }, reply) => {
    const [status, message] = describe(error)
    if (status === 500) console.error(error)
    if (url.startsWith(TRANSFERS)) return reply.code(status).type('text/plain').send(message)
    return reply.code(status).send({ errors: [{ message }] })
  })
  addFaultHooks(server, { exchange, lateReads })
  serveFuturesAccount(server, exchange)
  serveFuturesCharts(server, exchange)

  const listContracts = () => market.futures.contracts(exchange.seconds())

  server.get('/derivatives/api/v4/instruments', () => ({
    instruments: listContracts().map(contract => ({
      symbol: contract.symbol,
      tickSize: 10 ** -contract.pair.decimals,
      contractValueTradePrecision: sizeDecimalsOf(contract),
      marginLevels: [
        { contracts: 0, initialMargin: 0.02, maintenanceMargin: 0.01 },
        { contracts: Math.round(1e6 / contract.pair.base.usd), initialMargin: 0.1, maintenanceMargin: 0.05 },
      ],
      feeScheduleUid: FEE_SCHEDULE.uid,
      postOnly: false,
    })),
  }))

  server.get('/derivatives/api/v4/feeschedules', () => ({
    feeSchedules: [FEE_SCHEDULE],
  }))

  // Oldest first, one an hour.
  server.get<{ Querystring: { symbol?: string } }>(
    '/derivatives/api/v4/historicalfundingrates',
    ({ query }) => {
      const contract = listContracts().find(({ symbol }) => symbol === query.symbol)
      if (!contract || contract.maturity) return { rates: [] }
      const lastHour = Math.floor(exchange.seconds() / HOUR) * HOUR
      const rates = Array.from({ length: FUNDING_HOURS }, (_, index) => {
        const time = lastHour - (FUNDING_HOURS - 1 - index) * HOUR
        const { funding, mark } = market.futures.ticker(contract, time)
        return {
          timestamp: new Date(time * 1000).toISOString(),
          fundingRate: funding * mark,
          relativeFundingRate: funding,
        }
      })
      return { rates }
    },
  )

  server.get('/derivatives/api/v3/tickers', () => ({
    tickers: listContracts().map(contract => {
      const ticker = market.futures.ticker(contract, exchange.seconds())
      return {
        symbol: contract.symbol,
        bid: ticker.bid,
        ask: ticker.ask,
        last: ticker.last,
        markPrice: ticker.mark,
        indexPrice: ticker.index,
        change24h: ticker.change,
        vol24h: ticker.volume,
        volumeQuote: ticker.volumeQuote,
        openInterest: ticker.openInterest,
        fundingRate: ticker.funding * ticker.mark,
        fundingRatePrediction: ticker.fundingPrediction * ticker.mark,
      }
    }),
  }))
}
