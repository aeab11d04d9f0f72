import { commonCode } from '../../market/assets'
import type { Channel } from '../channel'
import { findAccount } from './findAccount'

export const balancesChannel: Channel = {
  name: 'balances',
  isWhole: true,
  follow(exchange, _symbol, { token }) {
    const books = exchange.booksOf(findAccount(exchange, token))
    let sentEntries = 0

    const toRecord = ([asset, balance]: [string, string]) => ({
      asset: commonCode(asset),
      balance: Number(balance),
      wallets: [{ type: 'spot', id: 'main', balance: Number(balance) }],
    })
    return {
      snapshot() {
        sentEntries = books.entries.length
        return Array.from(books.balances, toRecord)
      },
      update() {
        const news = books.entries.slice(sentEntries)
        sentEntries = books.entries.length
        return news.map(({ id, ref_id, asset, amount, fee, balance, type, time }) => ({
          ledger_id: id,
          ref_id,
          asset: commonCode(asset),
          amount: Number(amount),
          fee: Number(fee),
          balance: Number(balance),
          type,
          wallet_type: 'spot',
          wallet_id: 'main',
          timestamp: new Date(time * 1000).toISOString(),
        }))
      },
    }
  },
}
