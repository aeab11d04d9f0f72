import { useParameterizedSelector } from '@veltra/framework/hooks'
import { CANADA_ACQUISITION_TOTAL_LIMITS } from '@veltra/market-data/constants'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

const CURRENCY = 'CAD'

/** How much a client of this kind may buy within a year: "30,000 CAD". */
export const useCanadaClientCertificationLimit = (option: string) => {
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: CURRENCY })
  const { formattedValue } = formatter.formatToParts(CANADA_ACQUISITION_TOTAL_LIMITS[option] ?? 0)
  return `${formattedValue} ${CURRENCY}`
}
