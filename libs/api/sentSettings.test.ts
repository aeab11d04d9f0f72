import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { syncStorageService } from '@veltra/framework/storage'
import { storedSession } from '@veltra/framework/storedSession'
import { createSentSettings, SETTLED_AFTER_MS } from './sentSettings'

it('lets stand what was set until a read that began late enough says otherwise, or the user has gone', () => {
  let time = 0
  const sent = createSentSettings<{ language: string; currency?: string }>(() => time)
  const early = sent.beginRead()
  sent.keep({ language: 'de' })
  const old = { language: 'en', currency: 'USD' }
  expect(early(old)).toEqual({ language: 'de', currency: 'USD' })
  time = SETTLED_AFTER_MS - 100
  const late = sent.beginRead()
  time = SETTLED_AFTER_MS
  expect(late(old).language).toBe('de')
  expect(sent.beginRead()(old)).toEqual(old)

  sent.keep({ language: 'fr' })
  changeSession()
  expect(sent.beginRead()(old)).toEqual(old)
})

describe('what was set just before a reload', () => {
  const old = { language: 'en' }
  /** Each start has a clock of its own, and finds the stored session. */
  const start = () => {
    const begunAt = Date.now()
    const sent = createSentSettings<{ language: string }>(() => Date.now() - begunAt, 'test')
    changeSession()
    return sent
  }
  beforeEach(() => {
    vi.useFakeTimers()
    storedSession.mark('https://exchange.test')
  })
  afterEach(() => void vi.useRealTimers())

  it('stands after it for as long as without it', () => {
    start().keep({ language: 'de' })
    vi.advanceTimersByTime(2000)
    const restarted = start()
    expect(restarted.beginRead()(old)).toEqual({ language: 'de' })
    vi.advanceTimersByTime(SETTLED_AFTER_MS - 2000)
    expect(restarted.beginRead()(old)).toEqual(old)
    expect(syncStorageService.getString('test')).toBeUndefined()
  })

  it('stands in other tabs, too, even when they were reading already', () => {
    const other = start()
    const here = start()
    const begun = other.beginRead()
    here.keep({ language: 'de' })
    expect(begun(old)).toEqual({ language: 'de' })
    vi.advanceTimersByTime(2000)
    other.keep({ language: 'fr' })
    expect(here.beginRead()(old)).toEqual({ language: 'fr' })
    vi.advanceTimersByTime(SETTLED_AFTER_MS)
    expect([here, other].map(tab => tab.beginRead()(old))).toEqual([old, old])
    expect(syncStorageService.getString('test')).toBeUndefined()
  })

  it('is nothing to the next user', () => {
    start().keep({ language: 'de' })
    storedSession.unmark()
    storedSession.mark('https://exchange.test')
    expect(start().beginRead()(old)).toEqual(old)
  })

  it('leaves the device with its user', () => {
    start().keep({ language: 'de' })
    changeSession()
    storedSession.unmark()
    vi.advanceTimersByTime(1)
    expect(syncStorageService.getString('test')).toBeUndefined()
  })
})
