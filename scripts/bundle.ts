import { exportApp } from './exportApp'
import { ROOT } from './run'

const to = `${ROOT}/dist/phones`
const { ok, output, seconds } = await exportApp({ to, platforms: ['ios', 'android'] })
if (ok) console.log(`Bundles for iOS and Android: ${to} (${seconds.toFixed(0)} s)`)
else console.error(output)
process.exitCode = ok ? 0 : 1
