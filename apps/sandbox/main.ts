import { resolve } from 'node:path'
import { toLink } from './accounts/createMails'
import { createSandbox } from './createSandbox'
import { readPort } from './readPort'

const { SEED, WEB_ROOT, APP_URL } = process.env
const port = readPort()
/** Set where phones look for the exchange in the network. */
const host = process.env.EXPO_PUBLIC_SANDBOX_HOST

/** By another program, or by the system, which keeps low ports to itself. */
const isTaken = (error: unknown) =>
  error instanceof Error && 'code' in error && ['EADDRINUSE', 'EACCES'].includes(String(error.code))

try {
  const { url, accounts, onMail } = await createSandbox({
    host,
    port,
    seed: SEED,
    webRoot: WEB_ROOT && resolve(WEB_ROOT),
    appUrl: APP_URL,
  })
  const exchangeUrl = host ? url : `http://localhost:${new URL(url).port}`
  const appUrl = APP_URL ?? exchangeUrl
  console.log(`\n  Veltra Zim with its sandbox exchange: ${appUrl}\n\n  Demo accounts`)
  for (const { username, email, password, secondFactors, approves } of accounts) {
    const note = secondFactors ? 'asks for a code' : approves ? 'asks for an approval by mail' : ''
    console.log(`    ${username.padEnd(8)}${password.padEnd(20)}${email.padEnd(20)}${note}`.trimEnd())
  }
  console.log(`\n  Codes and mails: ${exchangeUrl}/sandbox\n`)
  onMail(({ to, subject, code, path }) => {
    // A link holds the code, unless that is short enough to be typed.
    const typed = path?.endsWith(code) ? [] : [code]
    const links = path ? [toLink(path, appUrl, exchangeUrl)] : []
    console.log([`  Mail to ${to}: ${subject}`, ...typed, ...links].join('  '))
  })
} catch (error) {
  if (!isTaken(error)) throw error
  console.error(`Port ${port} is taken. Stop what runs there, or choose another: PORT=8090 npm start`)
  process.exitCode = 1
}
