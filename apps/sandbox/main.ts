import { resolve } from 'node:path'
import { createSandbox } from './createSandbox'

const { PORT = '8080', SEED, WEB_ROOT } = process.env

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE'

try {
  const { accounts } = await createSandbox({
    port: Number(PORT),
    seed: SEED,
    webRoot: WEB_ROOT && resolve(WEB_ROOT),
  })
  console.log(`\n  Veltra Zim with its sandbox exchange: http://localhost:${PORT}\n\n  Demo accounts`)
  for (const { username, password, code } of accounts) {
    console.log(`    ${username.padEnd(8)}${password}${code ? `  (code ${code})` : ''}`)
  }
  console.log()
} catch (error) {
  if (!isTaken(error)) throw error
  console.error(`Port ${PORT} is taken. Stop what runs there, or choose another: PORT=8090 npm start`)
  process.exitCode = 1
}
