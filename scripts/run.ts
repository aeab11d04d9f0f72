import { spawn } from 'node:child_process'
import { relative, resolve } from 'node:path'

export const ROOT = resolve(import.meta.dirname, '..')
export const APP = resolve(ROOT, 'apps/zim-mobile')

/** A file's path from the root, as git writes it. */
export const toPath = (file: string) => relative(ROOT, resolve(ROOT, file)).replaceAll('\\', '/')

/** An argument of a command line, whatever it holds. */
export const quote = (argument: string) => `'${argument.replaceAll("'", String.raw`'\''`)}'`

type RunOptions = { cwd?: string; env?: Record<string, string>; live?: boolean }
export type Run = { ok: boolean; output: string; seconds: number }

/** Runs a command line to its end. `live` shows its output as it comes, otherwise it is only collected. */
export function run(command: string, { cwd = ROOT, env, live = false }: RunOptions = {}): Promise<Run> {
  const start = performance.now()
  const child = spawn(command, {
    cwd,
    shell: true,
    env: { ...process.env, ...env },
    stdio: live ? 'inherit' : ['ignore', 'pipe', 'pipe'],
  })
  let output = ''
  child.stdout?.on('data', chunk => (output += chunk))
  child.stderr?.on('data', chunk => (output += chunk))
  return new Promise(done =>
    child.on('close', code => done({ ok: code === 0, output, seconds: (performance.now() - start) / 1000 })),
  )
}
