import { writeChartPage } from './chartPage'
import { APP, ROOT, run } from './run'

const { VELTRA_IAPI_URL } = JSON.parse(process.env.EXPO_PUBLIC_BUILD_VALUES || '{}') as Record<string, string>
if (!VELTRA_IAPI_URL) {
  console.warn(
    'Building for the sandbox exchange: EXPO_PUBLIC_BUILD_VALUES name no other in VELTRA_IAPI_URL.',
  )
}

const to = `${ROOT}/dist/phones`
await writeChartPage()
// Build values are written into the code, so what was made with others must not come from the cache.
const { ok, output, seconds } = await run(
  `expo export --clear --output-dir "${to}" --platform ios --platform android`,
  {
    cwd: APP,
    // Asks nothing of the network.
    env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', NODE_ENV: 'production' },
  },
)
if (ok) console.log(`Bundles for iOS and Android: ${to} (${seconds.toFixed(0)} s)`)
else console.error(output)
process.exitCode = ok ? 0 : 1
