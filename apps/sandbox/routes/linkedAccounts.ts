import {
  activatePlaidTokenLink,
  createPlaidDepositRequest,
  createPlaidTokenLink,
  deletePlaidAccount,
  directFundingConfirmAccount,
  directFundingCreateDepositRequest,
  directFundingDeleteAccount,
  directFundingInitializeAccount,
  getPlaidInstitutionLogos,
} from '@veltra/api/operations/deposits'
import { checkCode } from '../accounts/security'
import { INSTITUTIONS } from '../funding/institutions'
import { readList, readNumber } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type SignedInCall } from '../http/route'
import { isRecord } from '../isRecord'
import { Rejection } from '../Rejection'
import { readAmount } from '../trading/readTerms'
import { findMethod, toDepositRecord } from './deposits'

const PAGE = 50

function receive(call: SignedInCall, name: unknown) {
  const { account, exchange, body } = call
  const amount = readAmount(body, 'amount')
  const method = findMethod(call, body.asset, name)
  return toDepositRecord(call, exchange.fundingOf(account).fetch(method, amount, exchange.seconds()))
}

function preparePayment(call: SignedInCall) {
  const { account, exchange, body } = call
  if (!INSTITUTIONS.some(({ institution_id }) => institution_id === body.institution_id)) {
    throw invalidArgument('institution_id', body.institution_id)
  }
  const method = findMethod(call, body.asset, body.method)
  const amount = readAmount(body, 'amount')
  const funding = exchange.fundingOf(account)
  funding.checkDeposit(method, amount, exchange.seconds())
  return exchange
    .linkedAccountsOf(account)
    .preparePayment(() => funding.receive(method, amount, exchange.seconds()))
}

const readNonce = (payload: unknown) =>
  isRecord(payload) && isRecord(payload.data) ? payload.data.nonce_token : undefined

/** Deposits from accounts elsewhere: at a bank through Plaid, or at another service such as PayPal. */
export const linkedAccountRoutes = [
  signedIn(createPlaidTokenLink, ({ account, exchange }) => ({
    link_token: exchange.linkedAccountsOf(account).newClientToken(),
  })),

  signedIn(activatePlaidTokenLink, ({ account, exchange, body }) => {
    const bank = exchange.linkedAccountsOf(account).linkBank(body.item_id)
    const balances = bank.accounts.map(({ account_id }) => ({ account_id, available: 2500, current: 2500 }))
    return { bank, balances }
  }),

  signedIn(createPlaidDepositRequest, call => {
    const { account, body, exchange } = call
    const linked = exchange.linkedAccountsOf(account)
    // In Europe the user pays at their bank, so that no account needs to be linked. The bank asks for the codes.
    if (body.institution_id !== undefined) return { deposit: { link_token: preparePayment(call) } }
    checkCode(account, 'tfa_funds_add', body.otp)
    if (!linked.findOpenAccount(body.item_id, body.account_id)) {
      throw new Rejection('Funding:Invalid transaction')
    }
    return receive(call, 'Plaid US')
  }),

  signedIn(deletePlaidAccount, ({ account, exchange, params }) => {
    exchange.linkedAccountsOf(account).unlinkBank(params.item_id)
    return { status: true }
  }),

  signedIn(getPlaidInstitutionLogos, ({ query }) => {
    const ids = readList(query, 'institution_ids')
    // Invented banks have no logo.
    if (ids.length > 0) return { logos: [] }
    const page = readNumber(query, 'page', 1)
    const institutions = INSTITUTIONS.slice((page - 1) * PAGE, page * PAGE)
    return { institutions, page, total_pages: Math.ceil(INSTITUTIONS.length / PAGE) }
  }),

  signedIn(directFundingInitializeAccount, call => {
    const { account, exchange, body } = call
    findMethod(call, body.asset, body.method)
    return {
      payload: {
        client_token: exchange.linkedAccountsOf(account).newClientToken(),
        risk_correlation_id: null,
      },
    }
  }),

  signedIn(directFundingConfirmAccount, ({ account, exchange, body }) => {
    const linked = exchange.linkedAccountsOf(account)
    linked.linkWallet(readNonce(body.payload), exchange.seconds())
    return { payload: { accounts: linked.wallets } }
  }),

  signedIn(directFundingCreateDepositRequest, call => {
    checkCode(call.account, 'tfa_funds_add', call.body.otp)
    if (!call.exchange.linkedAccountsOf(call.account).hasWallet(call.body.account_id)) {
      throw new Rejection('Funding:Invalid transaction')
    }
    return receive(call, call.body.method)
  }),

  signedIn(directFundingDeleteAccount, ({ account, exchange, params }) =>
    exchange.linkedAccountsOf(account).unlinkWallet(params.account_id),
  ),
]
