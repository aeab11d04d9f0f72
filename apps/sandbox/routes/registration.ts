/*
 * Opens accounts, confirms or cancels them, and lets users recover a user name or reset a
 * password. A new account joins the exchange's list unconfirmed, and a code sent by mail leads to
 * activation and the first sign-in. A reset likewise begins with a mail, whose key is looked up at
 * each later step until the password changes. The exchange's accounts, mails and sessions are the
 * state that the handlers share.
 */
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
import { profileOf } from '../accounts/profile'
import { securityOf, checkFactor } from '../accounts/security'
import { readText } from '../http/read'
import { refusal } from '../http/Refusal'
import { anyone, type Call } from '../http/route'
import type { Exchange } from '../createExchange'
import { badField, pastRequest, readPassword } from './credentials'
import { findRegion } from './regions'
import { checkWork, findAccount, signIn } from './signIn'

/**
 * The upper bound is exclusive, so there are at most eight digits, and padding keeps the length
 * fixed: 1234 becomes AA00001234TRADER.
 */
const newAccountId = () => `AA${String(randomInt(100_000_000)).padStart(8, '0')}TRADER`

/**
 * Has to stay in lower case, because the password is put in lower case before the search.
 */
const COMMON = ['password', 'qwerty', 'letmein', 'welcome', 'veltra']

/** Of the password for a new account the exchange wants more than its length. */
function readNewPassword(body: Record<string, unknown>, names: readonly string[]): string {
  const password = readPassword(body)
  // A space doesn't count as a symbol: 'abc 123' is refused here, while 'abc-123' has all three
  // kinds.
  const isMixed = [/\p{L}/u, /\p{Nd}/u, /[^\p{L}\p{N}\s]/u].every(kind => kind.test(password))
  if (!isMixed) throw badField('password', 'This value should have a letter, a number and a symbol.')
  // A word counts anywhere inside the password and in any case, so 'MyVeltra-1' is refused.
  const isKnown = [...COMMON, ...names].some(word => password.toLowerCase().includes(word))
  if (isKnown) throw badField('password', 'Password must not contain commonly used words/names')
  return password
}

/**
 * The subject is also the key under which mails are looked up. Sending, taking, cancelling and
 * checking must all use the same text.
 */
const CONFIRMATION = 'Confirm your account'

/** Who let the code run out may begin anew. */
function forgetGivenUp({ accounts, mails }: Exchange): void {
  const isGivenUp = ({ isUnconfirmed, username }: Account) =>
    isUnconfirmed && !mails.isWaiting(CONFIRMATION, username)
  // The filter makes a separate array, so removing from accounts during the loop skips nobody.
  for (const account of accounts.filter(isGivenUp)) accounts.splice(accounts.indexOf(account), 1)
}

/**
 * The checks on e-mail, password and country come before the push, so a refused request leaves no
 * account behind.
 */
function openAccount({ accounts, seconds }: Exchange, body: Record<string, unknown>): Account {
  const email = readText(body, 'email').trim().toLowerCase()
  if (!/^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(email))
    throw badField('email', 'This value is not a valid email address.')
  // Who has no user name goes by the e-mail address.
  const username = body.username === undefined ? email : readText(body, 'username').toLowerCase()
  const account = {
    id: newAccountId(),
    username,
    password: readNewPassword(
      body,
      [username, email].map(name => name.split('@')[0] ?? name),
    ),
    email,
    firstName: '',
    lastName: '',
    country: readText(body, 'country').toUpperCase(),
    city: '',
    birthday: '',
    created: Math.floor(seconds()),
    isUnconfirmed: true,
    past: [],
  }
  accounts.push(account)
  if (body.province) profileOf(account).province = findRegion(account.country, body.province)
  return account
}

/**
 * Trims and lowers the address just as openAccount does before storing it, or the two would not
 * match.
 */
const findByMail = ({ exchange, body }: Call) => {
  const email = readText(body, 'email').trim().toLowerCase()
  return exchange.accounts.find(account => account.email === email)
}

/** Accounts that are being opened, and those whose user has forgotten how to get in. */
export const registrationRoutes = [
  anyone(createAccount, call => {
    checkWork(call)
    const { body, exchange } = call
    // Has to come before the lookups, so that names and addresses of accounts given up are free
    // again.
    forgetGivenUp(exchange)
    const username = body.username === undefined ? undefined : readText(body, 'username').toLowerCase()
    const isTaken = username !== undefined && findAccount(call, username) !== undefined
    // A mere check ends here, before an account is opened. The suggestions append a number from
    // 100 to 999.
    if (body.check_only === true) {
      const alternative_usernames = isTaken ? [1, 2, 3].map(() => `${username}${randomInt(100, 1000)}`) : []
      return { username_exists: isTaken, alternative_usernames }
    }
    if (isTaken) throw refusal(400, 'Auth:Username not available')
    if (findByMail(call)) throw refusal(400, 'Auth:Email not available')
    // The argument is evaluated first, so no mail goes out when openAccount refuses.
    exchange.mails.send(CONFIRMATION, openAccount(exchange, body).username)
    return {}
  }),

  anyone(activateAccount, call => {
    checkWork(call)
    const account = findAccount(call, call.exchange.mails.take(CONFIRMATION, call.body.code) ?? '')
    if (!account) throw refusal(400, 'Auth:Confirmation code invalid')
    // While this is set, checkPassword refuses the account, and forgetGivenUp removes it once no
    // confirmation is waiting.
    account.isUnconfirmed = false
    return signIn(call, account)
  }),

  anyone(createAccountCancel, call => {
    const { accounts, mails } = call.exchange
    const account = findAccount(call, String(call.query.username))
    // Covers an unknown name as well as a confirmed account, so only an account still being opened
    // can be removed here.
    if (!account?.isUnconfirmed) throw pastRequest()
    accounts.splice(accounts.indexOf(account), 1)
    mails.cancel(CONFIRMATION, account.username)
  }),

  // These answer the same whether there is such an account or not, so that nobody can find out.

  anyone(getUsernameByEmail, call => {
    checkWork(call)
    const account = findByMail(call)
    if (account) call.exchange.mails.send('Your username', account.username)
  }),

  anyone(beginResetPassword, call => {
    checkWork(call)
    const { username } = call.body
    const account = findByMail(call)
    // A user name is optional, but if given it must belong to the same account as the e-mail
    // address.
    if (account && (username === undefined || account === findAccount(call, String(username))))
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
    // The key must have been sent to the very account that is named, so a key for one account
    // can't reset another.
    if (!account || sentTo !== account.username) throw pastRequest()
    // Throws before anything has changed, so after a wrong code the key, the password and the
    // sessions stay as they were.
    checkFactor(account, { variant: 'secret', code: body.secret })
    // Older links would undo the change.
    exchange.mails.cancel('Reset your password', account.username)
    account.password = password
    // Sessions opened with the old password end too, and each device has to sign in again.
    for (const session of exchange.sessions.of(account)) exchange.sessions.end(session)
  }),

  // Tells whoever holds the key of a reset which master key the account has.
  anyone(getAccountSecretKeyInfo, call => {
    // The key has to outlast this call, since resetPassword looks it up again.
    const username = call.exchange.mails.find('Reset your password', call.body.code)
    const account = findAccount(call, username ?? '')
    if (!account) throw pastRequest()
    return { type: securityOf(account).factors.secret[0]?.type ?? 'none' }
  }),
]
