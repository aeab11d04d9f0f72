import { createSelector } from 'reselect'
import { canadaAcquisitionLimitSelector } from '@veltra/app-shared/flags/featureSelectors'
import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { shouldSubmitCanadaClientCertification } from '@veltra/margin/account/eligibility'
import { remainingAcquisitionLimitSelector } from '@veltra/portfolio/balances/selectors'

/** Without a limit, and while a new certification may still change it, there is nothing to show. */
export const acquisitionLimitItemIsHidden = createSelector(
  [canadaAcquisitionLimitSelector, shouldSubmitCanadaClientCertification, remainingAcquisitionLimitSelector],
  (isEnabled, mustCertify, remaining) =>
    !isEnabled ||
    mustCertify ||
    remaining === 0 ||
    syncStorageService.getBoolean(CANADA_CERTIFICATION_2MIN_DELAY) === true,
)
