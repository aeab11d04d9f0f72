import { guarded, signedIn } from '../http/route'
import { invalidArgument } from '../http/Refusal'
import { readAmount } from '../trading/readTerms'
import { toStatusRecord } from './deposits'

/** Coins that secure futures, with the least that can be moved at once. */
const MOVABLE: Record<string, string> = {
  USD: '1',
  EUR: '1',
  GBP: '1',
  XBT: '0.0001',
  ETH: '0.001',
  USDT: '1',
  USDC: '1',
}

/** Money that moves between the spot wallet and the futures wallet. */
export const walletRoutes = [
  signedIn.get('/wallets/balances', ({ account, exchange }) => ({
    spot: Object.fromEntries(exchange.booksOf(account).balances),
    futures: Object.fromEntries(exchange.fundingOf(account).futuresWallet()),
  })),

  signedIn.get('/wallets/transfer/{wallet_type}/info', () =>
    Object.entries(MOVABLE).map(([asset, minimum_amount]) => ({ asset, minimum_amount })),
  ),

  // Newest first.
  signedIn.get('/wallets/transfer/{wallet_type}/statuses', ({ account, exchange }) =>
    exchange
      .fundingOf(account)
      .transfers.filter(({ kind }) => kind === 'transfer')
      .map(transfer => ({ ...toStatusRecord(transfer), direction: 'SpotToFutures' }))
      .reverse(),
  ),

  // Nobody has opened an account at the futures venue, which would be signed in to with a session of its own.
  signedIn.get('/futures/account', () => ({ has_account: false })),
  signedIn.get('/session/futures', () => ({})),

  guarded('transfers').post('/wallets/transfer', ({ account, exchange, body }) => {
    const asset = String(body.asset)
    const minimum = MOVABLE[asset]
    if (minimum === undefined || body.from !== 'spot' || body.to !== 'futures')
      throw invalidArgument('asset', asset)
    const amount = readAmount(body, 'amount')
    if (Number(amount) < Number(minimum)) throw invalidArgument('amount', amount)
    const sent = exchange
      .fundingOf(account)
      .send({ kind: 'transfer', asset, method: 'futures', amount, fee: '0', time: exchange.seconds() })
    return { reference_id: sent.reference_id }
  }),
]
