import { randomBytes } from 'node:crypto'
import {
  addWeb3Wallet,
  deleteWeb3Wallet,
  getNftWallet,
  listWeb3Wallets,
  updateWeb3Wallet,
} from '@veltra/api/operations/wallet'
import { cancelOffer, getUserOffers, placeOffer } from '@veltra/api/operations/auction'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { collectiblesOf } from '../accounts/collectibles'
import { perAccount } from '../accounts/perAccount'
import { invalidArgument } from '../http/Refusal'
import { readNumber, readText } from '../http/read'
import { signedIn } from '../http/route'
import { readAmount } from '../trading/readTerms'

type Offer = {
  id: string
  nft_id: string
  status: 'open' | 'cancelled'
  amount: { amount: string; asset_name: string }
}

const offersOf = perAccount((): Offer[] => [])

const walletsOf = perAccount((): Record<string, unknown>[] => [])

const newId = () => randomBytes(8).toString('hex')

/** Collectibles, and offers for those of others, which bind money. */
export const nftRoutes = [
  signedIn(getNftWallet, ({ account, exchange, query }) => {
    const { market } = exchange
    const currency = market.findAsset(query.currency ?? 'USD')
    if (!currency) throw invalidArgument('currency', query.currency)
    const { items, total } = collectiblesOf(account, market, currency, exchange.seconds())
    const toValue = (amount: NumberValue) => ({ amount: String(amount), currency: currency.code })
    return {
      total_value: toValue(total),
      items: items.map(({ value, ...item }) => ({ ...item, value: toValue(value) })),
    }
  }),

  signedIn(getUserOffers, ({ account, query }) => {
    const offers = offersOf(account).filter(({ status }) => status === (query.status ?? status))
    const sorted = query.sort === 'asc' ? offers : offers.toReversed()
    const from = readNumber(query, 'pos', 0)
    return { offers: sorted.slice(from, from + readNumber(query, 'count', 50)), total: offers.length }
  }),

  signedIn(placeOffer, ({ account, body }) => {
    const amount = { amount: readAmount(body, 'amount'), asset_name: readText(body, 'asset_name') }
    const offer: Offer = { id: newId(), nft_id: readText(body, 'nft_id'), status: 'open', amount }
    offersOf(account).push(offer)
    return offer
  }),

  signedIn(cancelOffer, ({ account, body }) => {
    const offer = offersOf(account).find(({ id }) => id === body.id)
    if (!offer) throw invalidArgument('id', body.id)
    offer.status = 'cancelled'
    return offer
  }),

  // Wallets of the user's own

  signedIn(listWeb3Wallets, ({ account }) => ({ wallets: walletsOf(account) })),

  signedIn(addWeb3Wallet, ({ account, body }) => {
    const wallet = { ...body, id: newId(), address: readText(body, 'address') }
    walletsOf(account).push(wallet)
    return wallet
  }),

  signedIn(updateWeb3Wallet, ({ account, body }) => {
    const wallet = walletsOf(account).find(({ id }) => id === body.id)
    if (!wallet) throw invalidArgument('id', body.id)
    return Object.assign(wallet, body)
  }),

  signedIn(deleteWeb3Wallet, ({ account, params }) => {
    const wallets = walletsOf(account)
    const index = wallets.findIndex(({ id }) => id === params.id)
    if (index < 0) throw invalidArgument('id', params.id)
    wallets.splice(index, 1)
  }),
]
