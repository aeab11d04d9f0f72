import { spawn } from 'node:child_process'
import { APP, ROOT, run } from './run'

const COMMANDS = {
  web: 'expo start --web --localhost --port 8081',
  ios: 'expo run:ios',
  android: 'expo run:android',
}

const [target = 'web'] = process.argv.slice(2) as (keyof typeof COMMANDS)[]
const { PORT = '8080' } = process.env

// Each starts anew what changed: this one the exchange, the other the app.
const exchange = spawn('tsx', ['watch', '--clear-screen=false', 'apps/sandbox/main.ts'], {
  cwd: ROOT,
  env: { ...process.env, APP_URL: 'http://localhost:8081' },
  stdio: ['ignore', 'inherit', 'inherit'],
})
const { ok } = await run(COMMANDS[target], {
  cwd: APP,
  live: true,
  env: {
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1',
    // The app in a browser looks for the exchange there; phones find it at its usual port.
    EXPO_PUBLIC_SANDBOX_URL: `http://localhost:${PORT}`,
  },
})
exchange.kill()
process.exitCode = ok ? 0 : 1
