import { NumberValue } from '@veltra/framework/NumberValue'
import { isRecord } from '../isRecord'
import type { Market } from '../market/createMarket'
import { isRestricted, type Pair } from '../market/pairs'
import { Rejection } from '../Rejection'
import { isOrderType, shapeOf, type FollowUp, type OrderType, type Terms } from './order'

type Body = Record<string, unknown>

const AMOUNT = /^\d+(\.\d+)?$/
const OFFSET = /^[-+]\d+(\.\d+)?%?$/

const invalid = (field: string) => new Rejection('General:Invalid arguments', field)

/** A decimal text above zero; some clients send numbers. */
export function readAmount(body: Body, field: string): string {
  const text = String(body[field] ?? '')
  if (!AMOUNT.test(text) || new NumberValue(text).isZero()) throw invalid(field)
  return text
}

const readOptional = (body: Body, field: string) =>
  body[field] === undefined || body[field] === null ? undefined : readAmount(body, field)

/** The prices that an order of this type has. */
function readPrices(body: Body, type: OrderType): Pick<Terms, 'price' | 'price2'> {
  const { trigger, limit } = shapeOf(type)
  if (trigger === 'trail') {
    if (!OFFSET.test(String(body.price))) throw invalid('price')
    // The side already says in which direction it trails.
    return { price: String(body.price).replace('-', '+') }
  }
  return {
    price: trigger || limit === 'price' ? readAmount(body, 'price') : undefined,
    price2: limit === 'price2' ? readAmount(body, 'price2') : undefined,
  }
}

function readFollowUp({ close }: Body): FollowUp | undefined {
  if (close === undefined || close === null) return undefined
  if (!isRecord(close) || !isOrderType(close.order_type)) throw invalid('close')
  return { type: close.order_type, ...readPrices(close, close.order_type) }
}

/** "3:1" is 3. Without a number it is as much as there is; positions can only be closed on margin. */
function readLeverage(body: Body, { leverages }: Pair): number | undefined {
  const { leverage, margin, reduce_only, order_type } = body
  if (!leverage && !margin && !reduce_only && order_type !== 'settle-position') return undefined
  const wanted = leverage ? Number.parseInt(String(leverage), 10) : leverages.at(-1)
  if (!wanted || !leverages.includes(wanted)) throw invalid('leverage')
  return wanted
}

function readPair({ pair: name }: Body, market: Market, country: string): Pair {
  const pair = market.findPair(String(name))
  if (!pair) throw invalid('pair')
  if (!isRestricted(pair)) return pair
  const detail = `${pair.base.code} trading restricted for ${country}.`
  throw new Rejection('Account:Invalid permissions', detail)
}

/** Reads the form of a new order. */
export function readTerms(body: Body, market: Market, country: string): Terms {
  const pair = readPair(body, market, country)
  const { direction: side, order_type: type } = body
  if (side !== 'buy' && side !== 'sell') throw invalid('direction')
  if (!isOrderType(type)) throw invalid('order_type')
  const expireTime = readOptional(body, 'expire_time')
  return {
    pair,
    side,
    type,
    volume: readAmount(body, 'volume'),
    isInQuote: body.volume_in_quote === true,
    ...readPrices(body, type),
    displayVolume: readOptional(body, 'display_volume'),
    leverage: readLeverage(body, pair),
    isReduceOnly: body.reduce_only === true || type === 'settle-position',
    isPostOnly: body.post_only === true,
    isImmediate: String(body.time_in_force).toUpperCase() === 'IOC',
    feeIn: body.fee_in_base === true ? 'base' : 'quote',
    signal: body.trigger === 'index' ? 'index' : 'last',
    expireTime: expireTime ? Number(expireTime) : undefined,
    followUp: readFollowUp(body),
  }
}

/** Reads what an edited order is to have instead. */
export function readChanges(body: Body, { type }: Terms): Partial<Terms> {
  return {
    volume: readAmount(body, 'volume'),
    ...readPrices(body, type),
    displayVolume: readOptional(body, 'display_volume'),
    isPostOnly: body.post_only === true,
  }
}
