/*
 * Checks how the lock of the stored session is carried over and reset, and how spent second-factor
 * codes are kept apart by purpose. The states come from running actions in order, while the
 * earlier lock is read straight from the synchronous storage.
 */
import { expect, it } from 'vitest'
import { syncStorageService } from '@veltra/framework/storage'
import { stateAfter } from '@veltra/testing/startStore'
import { loginSuccess } from './authActions'
import {
  hasPasscodeSelector,
  readEarlierLock,
  removeUsedTFACode,
  setHasPasscode,
  storeUsedTFACode,
  usedTFACodesByActionSelector,
} from './zimAuth'

// The flag may be a boolean or a text, so the text "false" has to come out as false although it is
// truthy. Without a flag or without valid JSON the result is empty, which leaves the migrated
// state as it was.
it.each([
  ['{"hasPasscode":true}', { hasPasscode: true }],
  ['{"hasPasscode":"false"}', { hasPasscode: false }],
  ['{"other":1}', {}],
  ['null', {}],
  ['no record', {}],
])('takes the lock over from an earlier version: %s', (record, lock) => {
  syncStorageService.set('persist:LoginReducer', record)
  expect(readEarlierLock()).toEqual(lock)
})

it('forgets the passcode of the session before when somebody signs in', () => {
  expect(hasPasscodeSelector(stateAfter(setHasPasscode(true), loginSuccess()))).toBe(false)
})

it('knows for each purpose which codes were spent', () => {
  const code = { code: '123456', action: 'trade' } as const
  const ofMain = { code: '123456', action: 'main' } as const
  const state = stateAfter(storeUsedTFACode(code), storeUsedTFACode(code), storeUsedTFACode(ofMain))
  expect(usedTFACodesByActionSelector(state, { action: 'trade' })).toEqual(['123456', '123456'])
  // Storing keeps duplicates, but removing drops every entry with the same code and action. The
  // equal code for main stays.
  const later = stateAfter(storeUsedTFACode(code), storeUsedTFACode(ofMain), removeUsedTFACode(code))
  expect(usedTFACodesByActionSelector(later, { action: 'main' })).toEqual(['123456'])
  const none = usedTFACodesByActionSelector(later, { action: 'trade' })
  expect(none).toEqual([])
  // Identity matters: actions without codes share one empty list.
  expect(usedTFACodesByActionSelector(state, { action: 'funds' })).toBe(none)
})
