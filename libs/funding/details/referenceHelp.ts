import type { TFunction } from 'i18next'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { METHOD_NAMES } from '../methods/names'
import { getFiatDepositAddressDetails, type FiatDepositDetailRow } from './fiatDepositDetails'

/** The exchange knows the money by the account that it comes to, which nobody else has. */
const OWN_ACCOUNTS: readonly string[] = Object.entries(METHOD_NAMES).flatMap(([key, name]) =>
  key.startsWith('BANKING_CIRCLE') ? name : [],
)

/** Why the reference has to stand on the transfer; nothing for methods that go without. */
export const getReferenceHelp = (
  asset: string,
  fields: readonly FiatDepositDetailRow[],
  method: string,
  t: TFunction,
) =>
  fields.some(({ hasReference }) => hasReference) && !OWN_ACCOUNTS.includes(method)
    ? t('DEPOSITS.DETAILS.REFERENCE_HELP', { asset })
    : undefined

/** Whether the user has to be told so before they see the details. */
export const shouldDisplayReferenceWarning = (
  method: Pick<DepositMethod, 'name' | 'information'> | undefined,
  asset: string,
  t: TFunction,
) => {
  const info = method?.information?.[0]
  if (!info) return false
  const fields = getFiatDepositAddressDetails(asset, info, method.name)
  return getReferenceHelp(asset, fields, method.name, t) !== undefined
}
