import { resolve } from 'node:path'
import { currentCode } from './accounts/security'
import { createSandbox } from './createSandbox'

const { PORT = '8080', SEED, WEB_ROOT, APP_URL } = process.env

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE'

try {
  const { url, accounts } = await createSandbox({
    port: Number(PORT),
    seed: SEED,
    webRoot: WEB_ROOT && resolve(WEB_ROOT),
  })
  // Has the last day's prices worked out now, so that the first visitor needn't wait for them.
  await fetch(`${url}/api/internal/markets/tickers`)
  const appUrl = APP_URL ?? `http://localhost:${new URL(url).port}`
  console.log(`\n  Veltra Zim with its sandbox exchange: ${appUrl}\n\n  Demo accounts`)
  for (const account of accounts) {
    const { username, password, approvesDevices } = account
    const code = currentCode(account)
    const note = code ? `  (code ${code})` : approvesDevices ? '  (its mails: /sandbox/mails)' : ''
    console.log(`    ${username.padEnd(8)}${password}${note}`)
  }
  console.log()
} catch (error) {
  if (!isTaken(error)) throw error
  console.error(`Port ${PORT} is taken. Stop what runs there, or choose another: PORT=8090 npm start`)
  process.exitCode = 1
}
