export { ConfirmationView, type ConfirmationViewProps, type TransferDetail } from './ConfirmationView'
export { SuccessView, type SuccessViewProps } from './SuccessView'
