/*
 * Tests a password against four rules and joins them into one verdict, which the hook works out
 * again only when the password changes.
 */
import { useMemo } from 'react'

export const MIN_PASSWORD_LENGTH = 12

/** What a new password has to have. */
export const checkPassword = (password: string) => {
  // Letters of every script count. A space adds to the length but meets no other rule.
  const met = {
    hasLength: password.length >= MIN_PASSWORD_LENGTH,
    hasNumber: /\p{Nd}/u.test(password),
    hasSpecialChar: /[^\p{L}\p{N}\s]/u.test(password),
    hasLetter: /\p{L}/u.test(password),
  }
  return { ...met, hasAllRequirements: Object.values(met).every(Boolean) }
}

export const usePasswordRequirements = (password: string) =>
  useMemo(() => checkPassword(password), [password])
