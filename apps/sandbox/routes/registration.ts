import { randomInt } from 'node:crypto'
import {
  activateAccount,
  beginResetPassword,
  createAccount,
  createAccountCancel,
  getUsernameByEmail,
  resetPassword,
  resetPasswordCheck,
} from '@veltra/api/operations/account'
import { getAccountSecretKeyInfo } from '@veltra/api/operations/secondFactors'
import type { Account } from '../accounts/demoAccounts'
import { securityOf, checkFactor } from '../accounts/security'
import { readText } from '../http/read'
import { refusal } from '../http/Refusal'
import { anyone, type Call } from '../http/route'
import type { Exchange } from '../createExchange'
import { pastRequest, readPassword } from './credentials'
import { checkWork, findAccount, signIn } from './signIn'

const newAccountId = () => `AA${String(randomInt(100_000_000)).padStart(8, '0')}TRADER`

function openAccount({ accounts, seconds }: Exchange, body: Record<string, unknown>): Account {
  const account = {
    id: newAccountId(),
    username: readText(body, 'username').toLowerCase(),
    password: readPassword(body),
    email: readText(body, 'email').toLowerCase(),
    firstName: '',
    lastName: '',
    country: String(body.country ?? ''),
    city: '',
    birthday: '',
    created: Math.floor(seconds()),
    isUnconfirmed: true,
    past: [],
  }
  accounts.push(account)
  return account
}

const findByMail = ({ exchange, body }: Call) => {
  const email = readText(body, 'email').trim().toLowerCase()
  return exchange.accounts.find(account => account.email === email)
}

/** Accounts that are being opened, and those whose user has forgotten how to get in. */
export const registrationRoutes = [
  anyone(createAccount, call => {
    checkWork(call)
    const { body, exchange } = call
    const username = readText(body, 'username').toLowerCase()
    const isTaken = findAccount(call, username) !== undefined
    if (body.check_only === true) {
      const alternative_usernames = isTaken ? [1, 2, 3].map(() => `${username}${randomInt(100, 1000)}`) : []
      return { username_exists: isTaken, alternative_usernames }
    }
    if (isTaken || findByMail(call)) throw refusal(400, 'Auth:Username not available')
    openAccount(exchange, body)
    exchange.mails.send('Confirm your account', username)
    return {}
  }),

  anyone(activateAccount, call => {
    checkWork(call)
    const account = findAccount(call, call.exchange.mails.take('Confirm your account', call.body.code) ?? '')
    if (!account) throw pastRequest()
    account.isUnconfirmed = false
    return signIn(call, account)
  }),

  anyone(createAccountCancel, ({ exchange, query }) => {
    const index = exchange.accounts.findIndex(it => it.username === query.username && it.isUnconfirmed)
    if (index < 0) throw pastRequest()
    const [account] = exchange.accounts.splice(index, 1)
    if (account) exchange.mails.cancel('Confirm your account', account.username)
  }),

  // These answer the same whether there is such an account or not, so that nobody can find out.

  anyone(getUsernameByEmail, call => {
    checkWork(call)
    const account = findByMail(call)
    if (account) call.exchange.mails.send('Your username', account.username)
  }),

  anyone(beginResetPassword, call => {
    checkWork(call)
    const account = findByMail(call)
    const { username } = call.body
    if (!account || (username !== undefined && account.username !== username)) return
    call.exchange.mails.send('Reset your password', account.username)
  }),

  anyone(resetPasswordCheck, ({ exchange, body }) => {
    if (!exchange.mails.find('Reset your password', body.key)) throw pastRequest()
  }),

  anyone(resetPassword, call => {
    const { body, exchange } = call
    const account = findAccount(call, readText(body, 'username'))
    const password = readPassword(body)
    const sentTo = exchange.mails.find('Reset your password', body.key)
    if (!account || sentTo !== account.username) throw pastRequest()
    checkFactor(account, { variant: 'secret', code: body.secret })
    exchange.mails.take('Reset your password', body.key)
    account.password = password
    for (const session of exchange.sessions.of(account)) exchange.sessions.end(session)
  }),

  // Tells whoever holds the key of a reset which master key the account has.
  anyone(getAccountSecretKeyInfo, call => {
    const username = call.exchange.mails.find('Reset your password', call.body.code)
    const account = findAccount(call, username ?? '')
    if (!account) throw pastRequest()
    return { type: securityOf(account).factors.secret[0]?.type ?? 'none' }
  }),
]
