import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Fastify from 'fastify'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { serveTexts } from './textRoutes'

const server = Fastify()
let folder: string

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'texts-'))
  serveTexts(server, join(folder, 'texts.json'))
})
afterAll(() => rm(folder, { recursive: true }))

const correct = (corrections: object) => writeFile(join(folder, 'texts.json'), JSON.stringify(corrections))
const ask = (distribution: string, language: string, headers = {}) =>
  server.inject({ url: `/texts/${distribution}/dev/${language}/i18next?app_version=1`, headers })

it('hands out corrected texts as soon as they are written, and only when they are new', async () => {
  await correct({ translation: { en: { buy: 'Buy now' } } })
  const first = await ask('translation', 'en')
  expect([first.statusCode, first.json()]).toEqual([200, { buy: 'Buy now' }])
  const known = { 'if-none-match': first.headers.etag }
  expect((await ask('translation', 'en', known)).statusCode).toBe(304)
  await correct({ translation: { en: { buy: 'Get it' } } })
  expect((await ask('translation', 'en', known)).json()).toEqual({ buy: 'Get it' })
  expect((await ask('translation', 'de')).json()).toEqual({})
  expect((await ask('shared', 'en')).statusCode).toBe(404)
})
