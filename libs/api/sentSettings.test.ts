import { expect, it } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { createSentSettings, SETTLED_AFTER_MS } from './sentSettings'

it('lets stand what was set until a read that began late enough says otherwise, or the user has gone', () => {
  let time = 0
  const sent = createSentSettings<{ language: string; currency?: string }>(() => time)
  const early = sent.beginRead()
  sent.keep({ language: 'de' })
  const old = { language: 'en', currency: 'USD' }
  expect(early(old)).toEqual({ language: 'de', currency: 'USD' })
  time = SETTLED_AFTER_MS - 1
  const late = sent.beginRead()
  time = SETTLED_AFTER_MS
  expect(late(old).language).toBe('de')
  expect(sent.beginRead()(old)).toEqual(old)

  sent.keep({ language: 'fr' })
  changeSession()
  expect(sent.beginRead()(old)).toEqual(old)
})
