import { partition } from 'es-toolkit/array'
import type { Account } from '../accounts/demoAccounts'
import { toLink, type Mail } from '../accounts/createMails'
import { findAuthenticator, touchKey } from '../accounts/security'
import type { Exchange } from '../createExchange'
import { createPage, escapeHtml } from './page'

const APPROVALS = { devices: 'on each new device', signIns: 'at every sign-in' }

const list = (rows: [name: string, value: string | undefined][]) => {
  const known = rows.filter((row): row is [string, string] => row[1] !== undefined)
  return `<dl>${known.map(([name, value]) => `<dt>${name}</dt><dd>${value}</dd>`).join('\n')}</dl>`
}

const code = (text = '') => text && `<code>${escapeHtml(text)}</code>`

const describeAccount = (account: Account) => {
  const { username, email, password, secondFactors: factors, approves } = account
  const [signInApp, tradingApp] = (['main', 'trade'] as const).map(variant =>
    findAuthenticator(account, variant),
  )
  const rows: [string, string | undefined][] = [
    ['Email', code(email)],
    ['Password', code(password)],
    ['Code to sign in', code(signInApp?.generate())],
    ['Its secret', code(signInApp?.secret.base32)],
    ['Code for orders and transfers', code(tradingApp?.generate())],
    ['Its secret', code(tradingApp?.secret.base32)],
    ['YubiKey, once', code(touchKey(account))],
    ['Static password', code(factors?.password)],
    ['Master key', code(factors?.masterKey)],
    ['Approval by mail', approves && APPROVALS[approves]],
  ]
  return `<h2>${escapeHtml(username)}</h2>${list(rows.filter(([, value]) => value))}`
}

const describeMail = ({ to, subject, about, code: value, path }: Mail, appUrl: string) => {
  const link = path && toLink(path, appUrl)
  return list([
    ['To', escapeHtml(to)],
    ['Subject', subject],
    ['About', about && escapeHtml(about)],
    [subject === 'Your username' ? 'Username' : 'Code', code(value)],
    ['Link', link && `<a href="${link}">${link}</a>`],
  ])
}

/** What a tester needs to sign in without a phone and a mailbox. */
export function createTesterPage({ accounts, mails }: Exchange, appUrl: string): string {
  const isWaiting = ({ subject, code: value }: Mail) => mails.find(subject, value) !== undefined
  const [waiting, others] = partition(mails.mails.toReversed(), isWaiting).map(letters =>
    letters.map(mail => describeMail(mail, appUrl)).join('<hr />'),
  )
  return createPage(
    'Accounts and mails of the sandbox',
    `<meta http-equiv="refresh" content="10" />
    <p><a href="/sandbox/deposits">Send money to an account</a></p>
    <p><a href="/sandbox/earn">Turn the clock of earning on</a></p>
    <p><a href="/sandbox/verification">Review documents, and ask questions</a></p>
    <h2>Mails that wait for your answer</h2>
    ${waiting || '<p>None.</p>'}
    ${accounts.map(describeAccount).join('\n')}
    <h2>Other mails, newest first</h2>
    ${others || '<p>None.</p>'}`,
  )
}
