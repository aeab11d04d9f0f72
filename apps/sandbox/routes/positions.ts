/*
 * Answers the request for an account's open margin positions, with either one record for each
 * position or one for each market. The handler takes the account's desk, keeps what is still open
 * and hands it to summarize, which adds up the amounts and gives them as text. Both forms go
 * through summarize, so a single position is simply a sum over a list of one.
 */
import { getOpenPositions } from '@veltra/api/operations/positions'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { signedIn } from '../http/route'
import { netNow, type Desk } from '../trading/desk'
import { pairLabel } from '../trading/orderRecords'
import {
  isOpenPosition,
  marginOf,
  openCostOf,
  openVolumeOf,
  sumOf,
  type Position,
} from '../trading/positions'

/** What several positions, or one, amount to. */
function summarize(desk: Desk, positions: [Position, ...Position[]], hasCommonNames: boolean, time: number) {
  // Pair, type and leverage are read from the first position alone. The tuple type keeps an empty
  // list out.
  const [{ pair, fill, leverage }] = positions
  const total = (amountOf: (position: Position) => string | NumberValue) => String(sumOf(positions, amountOf))
  return {
    pair: pairLabel(pair, hasCommonNames),
    type: fill.type,
    leverage: String(leverage),
    volume: total(({ fill }) => fill.volume),
    volume_closed: total(({ closedVolume }) => closedVolume),
    volume_open: total(openVolumeOf),
    cost: total(({ fill }) => fill.cost),
    cost_open: total(openCostOf),
    fee: total(({ fill }) => fill.fee),
    margin: total(marginOf),
    net: total(position => netNow(desk, position, time)),
  }
}

/** What is open on margin, one by one or summed up for each market. */
export const positionRoutes = [
  signedIn(getOpenPositions, ({ account, exchange, query }) => {
    const { desk } = exchange.tradingOf(account)
    // Read once, so that the net of each position in an answer is worked out for the same moment.
    const time = exchange.seconds()
    const isCommon = query.preferred_asset_name === 'new'
    const open = desk.positions.filter(isOpenPosition)
    if (query.consolidation === 'market') {
      const markets = new Set(open.map(({ pair }) => pair))
      return Array.from(markets).flatMap(market => {
        // With three open positions in a market, rest holds two and the record says 3.
        const [first, ...rest] = open.filter(({ pair }) => pair === market)
        return first
          ? { ...summarize(desk, [first, ...rest], isCommon, time), positions: rest.length + 1 }
          : []
      })
    }
    return open.map(position => ({
      ...summarize(desk, [position], isCommon, time),
      transaction_id: position.fill.transaction_id,
      order_transaction_id: position.fill.order_transaction_id,
      open_time: position.fill.time,
    }))
  }),
]
