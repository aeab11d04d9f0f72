import { APP, run } from './run'

type ExportOptions = { to: string; platforms: ('web' | 'ios' | 'android')[]; from?: string }

/** Makes release bundles with the app's own toolchain, without asking anything of the network. */
export const exportApp = ({ to, platforms, from = APP }: ExportOptions) =>
  run(`expo export --output-dir "${to}" ${platforms.map(name => `--platform ${name}`).join(' ')}`, {
    cwd: from,
    env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', NODE_ENV: 'production' },
  })
