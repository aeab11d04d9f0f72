// @vitest-environment node
import { spawn } from 'node:child_process'
import getPort from 'get-port'
import { expect, it, onTestFinished } from 'vitest'
import { ROOT } from './run'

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
