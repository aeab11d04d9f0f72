/*
 * Tells an account's balances and each ledger entry that changes them, split over a spot and an
 * earning wallet. The snapshot reads the balances and notes how many entries exist; update then
 * gives the entries added since, so the snapshot has to come first. Beside these runs the
 * acquisition limit, which others tells as a message of its own kind when it changes.
 */
import type { LedgerEntry } from '../../accounts/books'
import { commonCode } from '../../market/assets'
import type { Channel } from '../channel'
import { acquisitionLimitOf } from '../../trading/regionalRules'
import { openAccount } from './openAccount'

const SPOT = { type: 'spot', id: 'main' }
/** Holds balances that earn by themselves and stay free to spend. */
const LIQUID = { type: 'earn', id: 'liquid' }

export const balancesChannel: Channel = {
  name: 'balances',
  isWhole: true,
  follow(exchange, _symbol, { token }) {
    const { account, isOver } = openAccount(exchange, token)
    const books = exchange.booksOf(account)
    const earn = exchange.earnOf(account)
    let sentEntries = 0
    let sentLimit = acquisitionLimitOf(exchange, account)?.toNumber()

    /** An asset's balance lies in one wallet at a time; the other is empty. */
    const walletsOf = (asset: string, balance: string) => {
      // The whole balance goes to one side: 5 of an asset with an automatic strategy gives 0 in
      // spot and 5 in liquid.
      const amounts = earn.autoStrategy(asset) ? [0, Number(balance)] : [Number(balance), 0]
      return [SPOT, LIQUID].map((wallet, index) => ({ ...wallet, balance: amounts[index] }))
    }
    // One entry makes two updates, one for each wallet, so the empty wallet is told as 0 too.
    const toUpdates = ({ id, ref_id, asset, amount, fee, balance, type, subtype, time }: LedgerEntry) =>
      walletsOf(asset, balance).map(wallet => ({
        ledger_id: id,
        ref_id,
        asset: commonCode(asset),
        amount: Number(amount),
        fee: Number(fee),
        balance: wallet.balance,
        type,
        subtype,
        wallet_type: wallet.type,
        wallet_id: wallet.id,
        timestamp: new Date(time * 1000).toISOString(),
      }))
    return {
      isOver,
      snapshot() {
        // Noted together with the balances, so entries already contained in them are not told
        // again as updates.
        sentEntries = books.entries.length
        // A copy, so that adding CAD below leaves the account's books alone.
        const balances = new Map(books.balances)
        // Canadians learn their limit from this balance, so it is there even if it is empty.
        if (sentLimit !== undefined && !balances.has('CAD')) balances.set('CAD', '0')
        return Array.from(balances, ([asset, balance]) => ({
          asset: commonCode(asset),
          balance: Number(balance),
          wallets: walletsOf(asset, balance),
          ...(asset === 'CAD' && { ral: sentLimit }),
        }))
      },
      update() {
        const news = books.entries.slice(sentEntries)
        sentEntries = books.entries.length
        return news.flatMap(toUpdates)
      },
      others() {
        const limit = acquisitionLimitOf(exchange, account)?.toNumber()
        // Silent where no limit applies, and while it stays the same.
        if (limit === undefined || limit === sentLimit) return []
        sentLimit = limit
        return [{ type: 'ral', data: [{ amount: limit }] }]
      },
    }
  },
}
