import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { readBuildValues } from './buildValues'
import { buildWeb } from './buildWeb'
import { writeChartPage } from './chartPage'
import { collectNotices } from './notices'
import { APP, ROOT, run } from './run'

type SourceMap = { sources: string[] }

/** No part of the code: they are built into the native apps. */
const FONTS = `${ROOT}/node_modules/@expo-google-fonts/ibm-plex-sans`

async function bundlePhones() {
  const to = `${ROOT}/dist/phones`
  const chartNotices = await writeChartPage()
  // Build values are written into the code, so what was made with others must not come from the cache.
  const { ok, output, seconds } = await run(
    `expo export --clear --output-dir "${to}" --platform ios --platform android --source-maps external`,
    {
      cwd: APP,
      // Asks nothing of the network.
      env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', NODE_ENV: 'production' },
    },
  )
  if (ok) {
    const files = readdirSync(to, { recursive: true, encoding: 'utf8' })
    const maps = files.filter(name => name.endsWith('.map')).map(name => `${to}/${name}`)
    const sources = maps.flatMap(map => (JSON.parse(readFileSync(map, 'utf8')) as SourceMap).sources)
    writeFileSync(`${to}/notices.md`, `${collectNotices([...sources, FONTS])}\n${chartNotices}`)
    for (const map of maps) rmSync(map)
    console.log(`Bundles for iOS and Android: ${to} (${seconds.toFixed(0)} s)`)
  } else console.error(output)
  return ok
}

async function bundleSite() {
  const to = `${ROOT}/dist/site`
  const { ok, output } = await buildWeb({ to })
  console.log(ok ? `The site: ${to}. What it needs stands in docs/release.md.` : output)
  return ok
}

try {
  if (!readBuildValues().VELTRA_IAPI_URL) {
    console.warn(
      'Building for the sandbox exchange: EXPO_PUBLIC_BUILD_VALUES name no other in VELTRA_IAPI_URL.',
    )
  }
  const ok = process.argv[2] === 'web' ? await bundleSite() : await bundlePhones()
  process.exitCode = ok ? 0 : 1
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
}
