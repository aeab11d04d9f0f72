import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import type { RootState } from '@veltra/framework/state'
import {
  certificationStatusKeySelector,
  shouldSubmitCanadaClientCertification,
} from '@veltra/margin/account/eligibility'
import { CANADA_ACQUISITION_TOTAL_LIMITS } from '@veltra/market-data/constants'
import { remainingAcquisitionLimitSelector } from '@veltra/portfolio/balances/selectors'
import { hasAcquisitionLimitSelector } from '@veltra/user-account/marginEligibility/selectors'

/**
 * Without a limit, and while a new certification may still change it, there is nothing to show. Not memoized, as what the
 * device stores is no part of the state.
 */
export const acquisitionLimitItemIsHidden = (state: RootState) =>
  !hasAcquisitionLimitSelector(state) ||
  shouldSubmitCanadaClientCertification(state) ||
  !(certificationStatusKeySelector(state) in CANADA_ACQUISITION_TOTAL_LIMITS) ||
  remainingAcquisitionLimitSelector(state) === 0 ||
  syncStorageService.getBoolean(CANADA_CERTIFICATION_2MIN_DELAY) === true
