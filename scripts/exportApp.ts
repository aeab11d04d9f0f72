import { APP, run } from './run'

type ExportOptions = { to: string; platforms: ('web' | 'ios' | 'android')[]; from?: string }

/**
 * Reads each import once, when the module that needs it starts, where thousands of getters would do so again at every use.
 * Only modules that import each other need those getters. In a browser the whole start gets faster.
 */
const WEB_ENV = { EXPO_UNSTABLE_LIVE_BINDINGS: 'false' }

/** Makes release bundles with the app's own toolchain, without asking anything of the network. */
export const exportApp = ({ to, platforms, from = APP }: ExportOptions) =>
  run(`expo export --output-dir "${to}" ${platforms.map(name => `--platform ${name}`).join(' ')}`, {
    cwd: from,
    env: {
      CI: '1',
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      NODE_ENV: 'production',
      ...(platforms.includes('web') && WEB_ENV),
    },
  })
