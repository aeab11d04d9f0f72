/*
 * Holds the stored format fixed: this record must still open, so a change to its layout, salt
 * length or derivation cost fails here.
 */
import { expect, it } from 'vitest'
import { decryptWithPasscode } from './passcodeCipher'

/** "Zoe", as phones have stored it. */
const STORED =
  '0707070707070707070707070707070709090909090909090909090909090909090909090909090942b992dedb779c5330d4addee2a42136635c21'

it.each([
  ['135790', 'Zoe'],
  ['135791', ''],
])('opens what was stored earlier with its passcode alone: %s', async (passcode, text) => {
  expect(await decryptWithPasscode(STORED, passcode)).toBe(text)
})
