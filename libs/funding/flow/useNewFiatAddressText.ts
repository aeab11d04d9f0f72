import { toCome } from '@veltra/framework/toCome'

type TextOfField = (field: string) => string | undefined

/** What the chosen method calls a field of a bank account, and how it is explained. */
export const useNewFiatAddressText: () => Record<'label' | 'title' | 'subtitle' | 'error', TextOfField> =
  toCome('Texts of bank accounts', () => ({
    label: () => undefined,
    title: () => undefined,
    subtitle: () => undefined,
    error: () => undefined,
  }))
