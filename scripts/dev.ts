import { spawn } from 'node:child_process'
import getPort, { portNumbers } from 'get-port'
import { createServer } from 'vite'
import { APP, ROOT, run } from './run'

/** The port, or the next one that nobody uses: several people may work on one machine. */
const findPort = (port: number) => getPort({ port: portNumbers(port, port + 100) })

/** Serves the app to browsers, each edit at once, and says where. */
async function serveApp() {
  const port = await findPort(8081)
  const server = await createServer({
    root: APP,
    cacheDir: `${ROOT}/node_modules/.cache/dev-${port}`,
    server: { port },
  })
  await server.listen()
  return `http://localhost:${port}`
}

const [target = 'web'] = process.argv.slice(2)
const PORT = String(await findPort(Number(process.env.PORT ?? 8080)))
// The app looks for the exchange there.
process.env.EXPO_PUBLIC_SANDBOX_PORT = PORT
const APP_URL = target === 'web' ? await serveApp() : undefined

// Starts anew when the exchange's own code changes.
const exchange = spawn('tsx', ['watch', '--clear-screen=false', 'apps/sandbox/main.ts'], {
  cwd: ROOT,
  env: { ...process.env, PORT, APP_URL },
  stdio: ['ignore', 'inherit', 'inherit'],
})
process.on('SIGTERM', () => process.exit()).on('exit', () => exchange.kill())

if (target !== 'web') {
  const env = { EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' }
  const { ok } = await run(`expo run:${target} --port ${await findPort(8081)}`, { cwd: APP, live: true, env })
  process.exit(ok ? 0 : 1)
}
