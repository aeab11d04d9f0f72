/** How many digits the code has that a user types. */
export const CODE_LENGTH = 6

/**
 * What a field for the code holds after a change. Beside the digits that are typed, links and e-mails carry a long key,
 * which must stay whole. Only what stands around a code has blanks: "Code: 123456".
 */
export const readCode = (text: string) => {
  const plain = text.trim()
  const isPastedKey = plain.length > CODE_LENGTH + 1 && !/\s/.test(plain) && /[^\d-]/.test(plain)
  return isPastedKey ? plain : plain.replaceAll(/\D/g, '').slice(0, CODE_LENGTH)
}

export const isKey = (code: string) => code.length > CODE_LENGTH
