import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { LoadNotice } from '@veltra/common-components/list-state'
import type { InputRef } from '@veltra/design/input'
import { useWithdrawalAmount } from './useWithdrawalAmount'
import { WithdrawalAmountView } from './WithdrawalAmountView'

/** How much is withdrawn. */
export const WithdrawalAmount = () => {
  const { t } = useTranslation()
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)
  const { view, hasFailed, load } = useWithdrawalAmount()
  return (
    <WithdrawalAmountView {...view} inputRef={field}>
      {hasFailed && <LoadNotice texts={[t('Funding.withdrawLimitNotLoaded')]} onRetry={load} />}
    </WithdrawalAmountView>
  )
}
