import { NumberValue } from '@veltra/framework/NumberValue'
import { sizeDecimalsOf, type Contract } from '../market/createFutures'
import { Rejection } from '../Rejection'
import { ZERO, type Order, type OrderType, type Terms } from '../trading/order'

export type Signal = 'last' | 'spot' | 'mark'

/** An order as the spot markets have it, with what only futures know. */
export type FuturesOrder = Order & {
  contract: Contract
  /** The client's own name for it, by which it is taken only once. */
  clientId?: string
  /** Which price sets it off. */
  signal: Signal
}

export type Body = Record<string, unknown>

const SIGNALS: readonly unknown[] = ['last', 'spot', 'mark']

const WITHOUT_LIMIT: Readonly<Record<string, OrderType>> = {
  market: 'market',
  ioc: 'market',
  stop: 'stop-loss',
  take_profit: 'take-profit',
  trailing_stop: 'trailing-stop',
}
const WITH_LIMIT: Readonly<Record<string, OrderType>> = {
  limit: 'limit',
  post: 'limit',
  ioc: 'limit',
  stop: 'stop-loss-limit',
  take_profit: 'take-profit-limit',
}

/** A number above zero with so many decimals, as a text. Below zero they ask for tens, hundreds and so on. */
function readDecimal(value: unknown, decimals: number, refusal: string): string {
  const amount = new NumberValue(typeof value === 'number' || typeof value === 'string' ? value : NaN)
  const steps = amount.multiply(Number(`1e${decimals}`))
  if (!amount.gt(0) || !amount.isFinite() || !steps.eq(steps.withDecimals(0))) {
    throw new Rejection(refusal)
  }
  return amount.toString()
}

export const readSize = (value: unknown, contract: Contract) =>
  readDecimal(value, sizeDecimalsOf(contract), 'QUANTITY_NOT_RESPECTED')

function readOffset({ trailingStopMaxDeviation, trailingStopDeviationUnit: unit }: Body, decimals: number) {
  const isPercent = unit === 'percent'
  const offset = readDecimal(trailingStopMaxDeviation, isPercent ? 8 : decimals, 'BAD_PRICE')
  return `+${offset}${isPercent ? '%' : ''}`
}

/** The prices that an order of this type has, in the places where the spot markets keep them. */
export function readPrices(body: Body, type: OrderType, { pair }: Contract): Pick<Terms, 'price' | 'price2'> {
  const read = (field: string) => readDecimal(body[field], pair.decimals, 'BAD_PRICE')
  if (type === 'market') return {}
  if (type === 'limit') return { price: read('limitPrice') }
  if (type === 'trailing-stop') return { price: readOffset(body, pair.decimals) }
  const price = read('stopPrice')
  return type.endsWith('-limit') ? { price, price2: read('limitPrice') } : { price }
}

/** Reads the form of a new order. */
export function readOrder(body: Body, contract: Contract, id: string, time: number): FuturesOrder {
  const { orderType, side, limitPrice, cliOrdId, triggerSignal } = body
  const types = limitPrice === undefined || limitPrice === null ? WITHOUT_LIMIT : WITH_LIMIT
  const type = types[String(orderType)]
  if (!type || (side !== 'buy' && side !== 'sell')) throw new Rejection('INVALID_ARGUMENT')
  return {
    id,
    contract,
    clientId: cliOrdId ? String(cliOrdId) : undefined,
    signal: SIGNALS.includes(triggerSignal) ? (triggerSignal as Signal) : 'mark',
    terms: {
      pair: contract.pair,
      side,
      type,
      volume: readSize(body.size, contract),
      isInQuote: false,
      ...readPrices(body, type, contract),
      isReduceOnly: body.reduceOnly === true,
      isPostOnly: orderType === 'post',
      isImmediate: orderType === 'ioc',
      feeIn: 'quote',
      signal: 'last',
    },
    openTime: time,
    status: 'open',
    isTriggered: false,
    executed: ZERO,
    cost: ZERO,
    fee: ZERO,
    feeAsset: 'USD',
  }
}

/** The prices of an order in the words of the venue. */
export function describePrices({ terms: { type, price, price2 } }: FuturesOrder): Body {
  if (type === 'trailing-stop') {
    return {
      trailingStopMaxDeviation: price?.replace(/[+%]/g, ''),
      trailingStopDeviationUnit: price?.endsWith('%') ? 'percent' : 'quote_currency',
    }
  }
  return type === 'limit' ? { limitPrice: price } : { stopPrice: price, limitPrice: price2 }
}
