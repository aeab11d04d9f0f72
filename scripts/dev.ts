import { spawn } from 'node:child_process'
import getPort from 'get-port'
import { createServer } from 'vite'
import { readPort } from '../apps/sandbox/readPort'
import { writeChartPage } from './chartPage'
import { findNetworkAddress, openAndroidRoad } from './phoneRoads'
import { APP, quote, ROOT, run } from './run'

const isFree = async (port: number) => (await getPort({ port })) === port

/** The port of the exchange; the app has the one after it. Several people may work on one machine. */
async function findPorts(port: number): Promise<number> {
  return (await isFree(port)) && (await isFree(port + 1)) ? port : findPorts(port + 2)
}

/** Serves the app to browsers, each edit at once. Resolves to the port of its exchange. */
async function serveApp(from: number): Promise<number> {
  const port = await findPorts(from)
  process.env.EXPO_PUBLIC_SANDBOX_PORT = String(port)
  const server = await createServer({
    root: APP,
    cacheDir: `${ROOT}/node_modules/.cache/dev-${port}`,
    server: { port: port + 1, strictPort: true },
  })
  try {
    await server.listen()
    return port
  } catch {
    // Somebody else who started at the same moment was quicker.
    await server.close()
    return serveApp(port + 2)
  }
}

const [target = 'web', ...options] = process.argv.slice(2)
const firstPort = readPort()
const port = target === 'web' ? await serveApp(firstPort) : await findPorts(firstPort)
// An iPhone has no other road here. Only while it is served do others in the network reach the exchange, too.
const host = target === 'ios' ? findNetworkAddress() : undefined
if (host) process.env.EXPO_PUBLIC_SANDBOX_HOST = host

// Starts anew when the exchange's own code changes.
const exchange = spawn('tsx', ['watch', '--clear-screen=false', 'apps/sandbox/main.ts'], {
  cwd: ROOT,
  env: {
    ...process.env,
    PORT: String(port),
    WEB_ROOT: '',
    ...(target === 'web' && { APP_URL: `http://localhost:${port + 1}` }),
  },
  stdio: ['ignore', 'inherit', 'inherit'],
})
process.on('SIGTERM', () => process.exit()).on('exit', () => exchange.kill())

if (target !== 'web') {
  if (target === 'android') openAndroidRoad(port)
  await writeChartPage()
  const { ok } = await run(`expo run:${target} --port ${port + 1} ${options.map(quote).join(' ')}`, {
    cwd: APP,
    live: true,
    env: {
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_PUBLIC_SANDBOX_PORT: String(port),
    },
  })
  process.exit(ok ? 0 : 1)
}
