import { useSelector } from 'react-redux'
import { appErrorStatesEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isSumUnknown, type Sum } from '@veltra/framework/sum'

/** What a page shows of a total: where the flag asks for errors, no number of one with a part that couldn't be loaded. */
export const useShownTotal = (total: Sum<string>) => {
  const { value, lacks, outdated, isLoading } = total
  const hasError = useSelector(appErrorStatesEnabledSelector) && lacks.length + outdated.length > 0
  return {
    balance: hasError || isSumUnknown(total) ? undefined : value,
    isLoading: isLoading && !hasError,
    hasError,
  }
}
