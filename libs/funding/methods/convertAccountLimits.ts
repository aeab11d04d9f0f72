import { mapValues } from 'es-toolkit/object'
import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { readDecimal } from './decimals'

/** How the exchange writes that there is none, whatever the limits are counted in. */
export const NO_MAXIMUM = '99999999.99999999'

type Amounts = Partial<Record<string, string>>

const convert = (amounts: Amounts | undefined, price: number) =>
  amounts &&
  mapValues(amounts, amount =>
    amount === NO_MAXIMUM ? undefined : readDecimal(amount)?.multiply(price).toString(),
  )

/**
 * Limits that are counted in another asset, such as dollars, in the asset that is moved. Without a price they bind nobody:
 * the exchange knows better.
 */
export const convertAccountLimits = (
  { tier, limit, used, remaining }: AccountLimits,
  price: number | null,
): AccountLimits => {
  if (price === 1) return { tier, limit, used, remaining }
  if (!price) return { tier }
  return {
    tier,
    limit: convert(limit, price),
    used: convert(used, price),
    remaining: convert(remaining, price),
  }
}
