import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import { PERCENT_DECIMALS } from '@veltra/order-form/amounts'
import type { TrailingStopUnit } from '../symbols/records'

/** A price as it is sent: no finer than the market's. */
export const toSentPrice = (record: NumberRecord | null | undefined, priceDecimals: number) =>
  record ? new NumberValue(record).withDecimals(priceDecimals, true).toNumber() : null

/** A percentage is no price: 2.5 % stays that also where prices have no decimals. */
const getDeviationDecimals = (unit: TrailingStopUnit | null, priceDecimals: number) =>
  unit === 'percent' ? Math.max(PERCENT_DECIMALS, priceDecimals) : priceDecimals

export const toSentDeviation = (
  record: NumberRecord | null | undefined,
  unit: TrailingStopUnit | null,
  priceDecimals: number,
) => toSentPrice(record, getDeviationDecimals(unit, priceDecimals))

/** Contracts that trade in tens or hundreds have less than no decimals. */
export const toSentSize = (record: NumberRecord | null | undefined, quantityDecimals: number) =>
  new NumberValue(record ?? 0, Math.max(0, quantityDecimals)).toNumber()
