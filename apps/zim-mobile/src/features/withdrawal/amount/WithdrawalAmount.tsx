import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { LoadNotice } from '@veltra/common-components/list-state'
import type { InputRef } from '@veltra/design/input'
import { Text } from '@veltra/design/text'
import { useWithdrawalAmount } from './useWithdrawalAmount'
import { WithdrawalAmountView } from './WithdrawalAmountView'

/** How much is withdrawn. */
export const WithdrawalAmount = () => {
  const { t } = useTranslation()
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)
  const { view, hint, hasFailed, load } = useWithdrawalAmount()
  return (
    <WithdrawalAmountView {...view} inputRef={field}>
      {hint && (
        <Text type="body2" tone="neutral">
          {hint}
        </Text>
      )}
      {hasFailed && <LoadNotice texts={[t('Funding.withdrawLimitNotLoaded')]} onRetry={load} />}
    </WithdrawalAmountView>
  )
}
