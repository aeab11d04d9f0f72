export { AccountClosureConfirmationView } from './screens/AccountClosureConfirmationView'
export { AccountClosureReasonView } from './screens/AccountClosureReasonView'
