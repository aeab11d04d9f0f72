// @vitest-environment node
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { createSandbox, type Sandbox } from '../createSandbox'

const SCRIPT = 'assets/start-k-RYIcy5.js'
let webRoot: string
let sandbox: Sandbox

beforeAll(async () => {
  webRoot = await mkdtemp(join(tmpdir(), 'web-app-'))
  await writeFile(join(webRoot, 'index.html'), '<title>Zim</title>')
  await mkdir(join(webRoot, 'assets'))
  await writeFile(join(webRoot, SCRIPT), 'start()')
  sandbox = await createSandbox({ webRoot })
})
afterAll(async () => {
  await sandbox.close()
  await rm(webRoot, { recursive: true })
})

it.each([
  ['a hashed file, for good', `/${SCRIPT}`, 200, 'public, max-age=31536000, immutable', 'start()'],
  ['the page, to be asked for each time', '/', 200, 'no-cache', '<title>Zim</title>'],
  ['the page for a route of the app', '/markets/BTC', 200, 'no-cache', '<title>Zim</title>'],
  [
    'a page of the web site',
    '/hc/articles/12-Margin%3Cb%3E?utm_source=app',
    200,
    null,
    expect.stringContaining('<h1>Margin b '),
  ],
  [
    'a section of the web site',
    '/legal?utm_source=app',
    200,
    null,
    expect.stringContaining('<h1>legal</h1>'),
  ],
  ['nothing for a file that is gone', '/entry-old.js', 404, null, ''],
  [
    'no page for an unknown path of the API',
    '/api/internal/old',
    404,
    'no-store',
    expect.stringContaining('errors'),
  ],
])('serves %s', async (_, path, status, caching, body) => {
  const response = await fetch(sandbox.url + path)
  expect([response.status, response.headers.get('cache-control'), await response.text()]).toEqual([
    status,
    caching,
    body,
  ])
})

it('sends what the build has compressed as it is', async () => {
  await writeFile(join(webRoot, `${SCRIPT}.gz`), gzipSync('compressed()'))
  const response = await fetch(`${sandbox.url}/${SCRIPT}`, { headers: { 'accept-encoding': 'gzip' } })
  expect([response.headers.get('content-encoding'), await response.text()]).toEqual(['gzip', 'compressed()'])
})

it.each(['/', '/markets/BTC'])('lets the page at %s load and run only what is its own', async path => {
  const { headers } = await fetch(sandbox.url + path)
  const policy = new Map(
    headers
      .get('content-security-policy')
      ?.split('; ')
      .map(rule => [rule.split(' ', 1)[0], rule.split(' ').slice(1).join(' ')]),
  )
  const sourcesOf = (kind: string) => policy.get(kind) ?? policy.get('default-src')
  const kinds = ['script-src', 'frame-src', 'frame-ancestors', 'worker-src', 'font-src']
  expect(kinds.map(sourcesOf)).toEqual(kinds.map(() => "'self'"))
  expect(sourcesOf('connect-src')).toMatch(/^'self'( (http|ws):\/\/(localhost|127\.0\.0\.1):\*)*$/)
  expect(headers.get('x-content-type-options')).toBe('nosniff')
})
