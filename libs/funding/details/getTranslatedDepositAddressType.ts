import type { i18n } from 'i18next'
import { NETWORK_NAMES } from '../methods/names'
import type { FundingSDKMethod } from '../methods/types'

/** Networks that people know by the standard of their addresses. */
const STANDARDS: Readonly<Record<string, string>> = { [NETWORK_NAMES.TRON]: 'TRC20' }

/** What kind of address a method has, in the user's language where that has a word of its own: "TRC20", "Ethereum". */
export const getTranslatedDepositAddressType = (
  { exists, t }: Pick<i18n, 'exists' | 't'>,
  { crypto }: Pick<FundingSDKMethod, 'crypto'>,
) => {
  const network = crypto?.networkName
  if (!network) return undefined
  const type = STANDARDS[network] ?? network
  const key = `Funding.depositAddressTypes.${type}`
  return exists(key) ? t(key) : type
}
