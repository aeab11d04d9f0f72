import { useSelector } from 'react-redux'
import { getNumberFormatter } from '@veltra/app-shared/formatting'
import { numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import { CANADA_ACQUISITION_TOTAL_LIMITS } from '@veltra/market-data/constants'
import type { CertificationStatusKey } from './eligibility'

/** How much a Canadian client of this kind may buy within a year: "30,000 CAD". Texts of who has no limit name none. */
export const useCanadaClientCertificationLimit = (option: CertificationStatusKey) => {
  const { format } = getNumberFormatter(useSelector(numberLocaleSelector))
  return `${format(CANADA_ACQUISITION_TOTAL_LIMITS[option] ?? 0)} CAD`
}
