import { FundingWarningView } from './FundingWarningView'
import { useFundingWarning } from './useFundingWarning'

/** Stands before the details of a deposit or a withdrawal. */
export const FundingWarning = () => <FundingWarningView {...useFundingWarning()} />
