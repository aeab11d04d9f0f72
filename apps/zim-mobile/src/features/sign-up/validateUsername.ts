import { getInvalidCharsArray, invalidCharUsername } from '@veltra/app-shared/utils/username'

export const MIN_USERNAME_LENGTH = 5
const MAX_USERNAME_LENGTH = 32

/** Why a user name can't be, as the key of a text under "ONBOARDING.USERNAME.ERROR" with what it names. */
export const validateUsername = (username: string) => {
  if (username.length > MAX_USERNAME_LENGTH) return ['TOO_LONG', { length: MAX_USERNAME_LENGTH }] as const
  if (/^veltra/i.test(username)) return ['BEGINS_WITH_VELTRA'] as const

  const invalid = getInvalidCharsArray(username, invalidCharUsername)
  if (invalid.length === 0) return undefined
  const others = invalid.filter(character => character !== ' ')
  if (others.length === 0) return ['INVALID_CHARACTERS_SPACE'] as const
  const code = others.length < invalid.length ? 'INVALID_CHARACTERS_OR_SPACE' : 'INVALID_CHARACTERS'
  return [code, { invalidChars: [...new Set(others)].join(' ') }] as const
}
