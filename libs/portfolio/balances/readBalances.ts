import { keyBy } from 'es-toolkit/array'
import { BalancesActions, cryptoBalancesSelector, fiatBalancesSelector } from '@veltra/api/apiSlice'
import type { BalanceEntry } from '@veltra/api/apiSlice/actions/balances'
import { getAccountBalance } from '@veltra/api/operations/account'
import type { AccountBalance } from '@veltra/api/operations/accountRecords'
import type { RootState } from '@veltra/framework/state'
import { assetsMapSelector, GetFiatCurrencies } from '@veltra/market-data/assets/selectors'

/** The feed tells of one wallet at a time, so what it has told of the others must stay. */
const takeWallets = (entry?: BalanceEntry) =>
  entry && { spotBalance: entry.spotBalance, liquidBalance: entry.liquidBalance }

export const getBalanceFromApi = async () => (await getAccountBalance()).data.result

/** An entry for every asset that there is, also for those that the user never held. */
export const createBalancesStore = (balances: readonly AccountBalance[], state: RootState) => {
  const records: Readonly<Record<string, AccountBalance | undefined>> = keyBy(balances, ({ asset }) => asset)
  const fiatCurrencies = GetFiatCurrencies(state)
  const known = { ...fiatBalancesSelector(state), ...cryptoBalancesSelector(state) }
  const fiat: Record<string, BalanceEntry> = {}
  const crypto: Record<string, BalanceEntry> = {}
  for (const asset of Object.keys(assetsMapSelector(state))) {
    const record = records[asset]
    const group = asset in fiatCurrencies ? fiat : crypto
    group[asset] = {
      ...takeWallets(known[asset]),
      ...record,
      asset,
      balance: record?.balance || '0',
      has_history: !!record,
    }
  }
  return BalancesActions.store(fiat, crypto)
}
