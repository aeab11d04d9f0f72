import type { Market } from '../market/createMarket'
import type { Account } from './demoAccounts'
import { perAccount } from './perAccount'

/** Settings that follow a user from device to device. */
export const preferencesOf = perAccount((): Record<string, unknown> => ({}))

/** The currency that the user has chosen to count in. */
export function displayCurrency({ findAsset }: Market, account: Account) {
  const asset = findAsset(preferencesOf(account)['global.display_currency']) ?? findAsset('USD')
  if (!asset) throw new Error('The exchange has no US dollars')
  return asset
}
