export { isSMv2EnabledSelector } from './account/selectors'
export { certificationStatusKeySelector, type CertificationStatusKey } from './account/eligibility'
export { errorForBundledPositionsSelector } from './positions/selectors'
