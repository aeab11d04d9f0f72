import {
  changePassword,
  updateEmail,
  updateEmailCancel,
  updateEmailConfirm,
  updateEmailResend,
} from '@veltra/api/operations/account'
import { perAccount } from '../accounts/perAccount'
import { readText } from '../http/read'
import { refusal } from '../http/Refusal'
import { signedIn } from '../http/route'
import { isSame } from './signIn'

const LEAST_LETTERS = 12

export const pastRequest = () => refusal(400, 'Account:No pending request')

/** A value that a form field can't have; the app names the field. */
export const badField = (field: string, error: string) =>
  refusal(400, 'API:InvalidParameter', { field, error })

export function readPassword(body: Record<string, unknown>): string {
  const password = readText(body, 'password')
  if (password.length >= LEAST_LETTERS) return password
  throw badField('password', `This value is too short. It should have ${LEAST_LETTERS} characters or more.`)
}

/** An address that the user has asked for and not confirmed yet. */
const emailChangeOf = perAccount((): { email?: string } => ({}))

/** How a signed-in user changes the password and the e-mail address. */
export const credentialRoutes = [
  signedIn(changePassword, ({ account, body, exchange, session }) => {
    const password = readPassword(body)
    if (!isSame(account.password, readText(body, 'current_password'))) {
      throw refusal(400, 'Auth:Login failed')
    }
    if (isSame(account.password, password)) throw refusal(400, 'Auth:New password matches old password')
    if (password !== body.confirm_password) throw badField('confirm_password', 'The passwords differ.')
    account.password = password
    for (const other of exchange.sessions.of(account)) if (other !== session) exchange.sessions.end(other)
  }),

  signedIn(updateEmail, ({ account, body, exchange }) => {
    emailChangeOf(account).email = readText(body, 'email').toLowerCase()
    exchange.mails.send('Confirm your new email address', account.username)
  }),

  signedIn(updateEmailResend, ({ account, exchange }) => {
    if (!emailChangeOf(account).email) throw pastRequest()
    exchange.mails.send('Confirm your new email address', account.username)
  }),

  signedIn(updateEmailConfirm, ({ account, body, exchange }) => {
    const email = emailChangeOf(account).email
    if (!email || exchange.mails.take('Confirm your new email address', body.code) !== account.username) {
      throw pastRequest()
    }
    account.email = email
    delete emailChangeOf(account).email
  }),

  signedIn(updateEmailCancel, ({ account, exchange }) => {
    delete emailChangeOf(account).email
    exchange.mails.cancel('Confirm your new email address', account.username)
  }),
]
