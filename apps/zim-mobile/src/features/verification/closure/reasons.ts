import { useTranslation } from 'react-i18next'
import { getTranslations } from '@veltra/app-shared/intl/getTranslations'

export interface ClosureReason {
  label: string
  /** Names it for the people of the exchange, whatever language the user speaks. */
  tag: string
}

/** Why users leave. */
export const useClosureReasons = (): readonly ClosureReason[] => {
  const { i18n } = useTranslation()
  const reasons = getTranslations(i18n, 'ONBOARDING.ACCOUNT_CLOSURE.REASONS')
  return Object.entries(reasons).map(([tag, label]) => ({ tag, label: String(label) }))
}
