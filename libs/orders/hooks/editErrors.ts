import { toCome } from '@veltra/framework/toCome'

// What the exchange says when it refuses the edit of an order.

export const isEditOrderTfaError = (code?: string | null) =>
  code === 'General:Permission denied:2FA authentication failed'
export const isEditOrderSuitabilityLimitExceededError = (code?: string | null) =>
  code === 'BM:limit exceeded:SL'

export interface TranslatedEditError {
  readonly errorTitle: string
  readonly errorMessage: string
  /** Both empty where there is nothing to read. */
  readonly errorLinkText: string
  readonly errorLink: string
}

interface Translation {
  readonly t: (key: string, values?: Record<string, unknown>) => string
  readonly exists: (key: string) => boolean
}

export const getTranslatedOrderEditError = toCome(
  'Why an order could not be edited, in the words of the user',
  (_code: string, _orderId: string, { t }: Translation): TranslatedEditError => ({
    errorTitle: t('Shared.error'),
    errorMessage: '',
    errorLinkText: '',
    errorLink: '',
  }),
)
