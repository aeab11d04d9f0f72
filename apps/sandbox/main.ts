import { resolve } from 'node:path'
import { createSandbox } from './createSandbox'

const { PORT = '8080', SEED, WEB_ROOT, APP_URL } = process.env
/** Set where phones look for the exchange in the network. */
const host = process.env.EXPO_PUBLIC_SANDBOX_HOST

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE'

try {
  const { url, accounts, onMail } = await createSandbox({
    host,
    port: Number(PORT),
    seed: SEED,
    webRoot: WEB_ROOT && resolve(WEB_ROOT),
    appUrl: APP_URL,
  })
  // Has the last day's prices worked out now, so that the first visitor needn't wait for them.
  await fetch(`${url}/api/internal/markets/tickers`)
  const exchangeUrl = host ? url : `http://localhost:${new URL(url).port}`
  const appUrl = APP_URL ?? exchangeUrl
  console.log(`\n  Veltra Zim with its sandbox exchange: ${appUrl}\n\n  Demo accounts`)
  for (const { username, password, secondFactors, approves } of accounts) {
    const note = secondFactors ? 'asks for a code' : approves ? 'asks for an approval by mail' : ''
    console.log(`    ${username.padEnd(8)}${password.padEnd(20)}${note}`.trimEnd())
  }
  console.log(`\n  Codes and mails: ${exchangeUrl}/sandbox\n`)
  onMail(({ to, subject, code, path }) => {
    // A link holds the code, unless that is short enough to be typed.
    const typed = path?.endsWith(code) ? [] : [code]
    console.log([`  Mail to ${to}: ${subject}`, ...typed, ...(path ? [appUrl + path] : [])].join('  '))
  })
} catch (error) {
  if (!isTaken(error)) throw error
  console.error(`Port ${PORT} is taken. Stop what runs there, or choose another: PORT=8090 npm start`)
  process.exitCode = 1
}
