export { CanadaClientCertificationDescriptionPanel } from './CanadaClientCertificationDescriptionPanel'
export { ConfirmCanadaClientCertificationPanel } from './ConfirmCanadaClientCertificationPanel'
export { SubmitCanadaClientCertification } from './SubmitCanadaClientCertification'
