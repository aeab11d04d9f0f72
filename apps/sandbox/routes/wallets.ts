/*
 * Shows the balances of the spot and futures wallets, lists earlier transfers between them, and
 * moves money from spot to futures. Balances and transfers belong to the exchange's books and
 * funding for the account; the only thing kept here is the table of movable coins, which serves
 * both the info route and the check of a new transfer. A session for the futures venue is issued
 * here too.
 */
import {
  getBalancesByWallet,
  getWalletTransferInfo,
  getWalletTransferStatuses,
  walletTransfer,
} from '@veltra/api/operations/wallets'
import { getFuturesAccountInfo } from '@veltra/api/operations/futures'
import { getFuturesApiSession } from '@veltra/api/operations/sessions'
import { signedIn } from '../http/route'
import { invalidArgument } from '../http/Refusal'
import { readAmount } from '../trading/readTerms'
import { readAsset } from './deposits'
import { toWithdrawalRecord } from './withdrawals'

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
  signedIn(getBalancesByWallet, ({ account, exchange }) => ({
    spot: Object.fromEntries(exchange.booksOf(account).balances),
    futures: Object.fromEntries(exchange.fundingOf(account).futuresWallet()),
  })),

  signedIn(getWalletTransferInfo, () =>
    Object.entries(MOVABLE).map(([asset, minimum_amount]) => ({ asset, minimum_amount })),
  ),

  // Newest first.
  signedIn(getWalletTransferStatuses, call =>
    call.exchange
      .fundingOf(call.account)
      .transfers.filter(({ kind }) => kind === 'transfer')
      .map(transfer => ({
        ...toWithdrawalRecord(call, transfer),
        direction: transfer.method === 'spot' ? 'FuturesToSpot' : 'SpotToFutures',
      }))
      .reverse(),
  ),

  signedIn(getFuturesAccountInfo, ({ account }) => ({ has_account: account.futures !== undefined })),

  // What the futures venue wants to see of those who sign in there, be it for the first time.
  signedIn(getFuturesApiSession, ({ account, exchange, request }) => {
    // Built from the request, so that the user is led back to the host by which the client reached
    // the sandbox.
    const redirect_url = `${request.protocol}://${request.host}/api/auth/v1/sso`
    return {
      ...exchange.futuresSessions.issueKey(account),
      redirect_url,
      iiban: account.id,
      profile_hash: '',
    }
  }),

  signedIn(walletTransfer, ({ account, exchange, body }) => {
    const asset = readAsset(body.asset) ?? ''
    // An asset that could not be read, or that is not in the table, has no minimum and is refused
    // by the next check.
    const minimum = MOVABLE[asset]
    if (minimum === undefined || body.from !== 'spot' || body.to !== 'futures')
      throw invalidArgument('asset', asset)
    const amount = readAmount(body, 'amount')
    // Both are strings and have to be compared as numbers. The minimum itself passes: 0.001 ETH
    // may be moved, 0.0005 may not.
    if (Number(amount) < Number(minimum)) throw invalidArgument('amount', amount)
    // Comes after all checks, so a refused transfer moves nothing.
    const sent = exchange.fundingOf(account).moveToFutures(asset, amount, exchange.seconds())
    return { reference_id: sent.reference_id }
  }),
]
