// @vitest-environment node
import { spawn } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import getPort from 'get-port'
import { expect, it, onTestFinished } from 'vitest'
import manifest from '../package.json' with { type: 'json' }
import { ROOT, run } from './run'

/** Tests take what browsers get of the libs. Here Node has to do without what only a phone or a browser has. */
it('starts the exchange with the command that everybody uses', { timeout: 60_000 }, async () => {
  const exchange = spawn('node_modules/.bin/tsx', ['apps/sandbox/main.ts'], {
    cwd: ROOT,
    env: { ...process.env, PORT: String(await getPort()), WEB_ROOT: '' },
  })
  onTestFinished(() => void exchange.kill())
  const output = await new Promise<string>(resolve => {
    let text = ''
    const read = (chunk: Buffer) => {
      text += String(chunk)
      if (text.includes('Demo accounts')) resolve(text)
    }
    exchange.stdout.on('data', read)
    exchange.stderr.on('data', read)
    exchange.on('close', () => resolve(text))
  })
  expect(output).toContain('Demo accounts')
})

/** What a command imports of ours: it does nothing yet, while the command itself would run. */
const listImports = (command: string) =>
  [...readFileSync(resolve(ROOT, command), 'utf8').matchAll(/^(?:import (?!type)|\} from).*'(\..+)'$/gm)].map(
    ([, path = '']) => resolve(ROOT, dirname(command), path),
  )

it('can load in Node what each command of package.json needs', { timeout: 60_000 }, async () => {
  const commands = Object.values(manifest.scripts).flatMap(line => line.match(/scripts\/\S+\.ts/) ?? [])
  const files = new Set(commands.flatMap(listImports))
  const code = [...files].map(file => `import ${JSON.stringify(file)}`).join('\n')
  const { ok, output } = await run('tsx --input-type=module --eval "$CODE"', { env: { CODE: code } })
  expect(ok, output).toBe(true)
})
