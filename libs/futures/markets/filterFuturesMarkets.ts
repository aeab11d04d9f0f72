import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { FuturesMaturity } from '@veltra/market-data/homeFilters/filters'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'

export const filterFuturesMarkets = (
  instruments: readonly FuturesInstrument[] | null | undefined,
  maturity: FuturesMaturity,
): readonly FuturesInstrument[] => {
  if (!instruments) return EMPTY_ARRAY
  if (maturity === 'all') return instruments
  return instruments.filter(instrument =>
    maturity === 'perpetuals' ? instrument.perpetual : instrument.maturity !== undefined,
  )
}
