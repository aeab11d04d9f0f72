import { percentFormatterSelector } from '@veltra/app-shared/formatting'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { BASIS_DECIMALS, FUNDING_RATE_DECIMALS } from '../constants'
import { writeTimeLeft } from '../writeTimeLeft'

/** Writes what only futures have. What isn't known stays undefined. */
export const useFuturesFigures = () => {
  const rateFormatter = useParameterizedSelector(percentFormatterSelector, {
    numDecimals: FUNDING_RATE_DECIMALS,
  })
  const basisFormatter = useParameterizedSelector(percentFormatterSelector, { numDecimals: BASIS_DECIMALS })
  return {
    formatRate: (rate?: number) => (rate === undefined ? undefined : rateFormatter.format(rate)),
    /** How far the future's price is above that of its index. */
    formatBasis: (markPrice?: number, indexPrice?: number) =>
      markPrice && indexPrice ? basisFormatter.format(markPrice / indexPrice - 1) : undefined,
    formatTimeLeft: (maturityInMs?: number) => (maturityInMs ? writeTimeLeft(maturityInMs) : undefined),
  }
}
