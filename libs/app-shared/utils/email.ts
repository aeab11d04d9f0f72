const LONGEST_ADDRESS = 254
const LOCAL_PART = /^[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*$/
const DOMAIN = /^([a-z\d]([a-z\d-]{0,61}[a-z\d])?\.)+[a-z][a-z\d-]*[a-z\d]$/i
const FOREIGN_CHARACTERS = /[^\w!#$%&'*+/=?^`{|}~.@-]/gu

const split = (address: string): [local: string, domain: string] => {
  const at = address.lastIndexOf('@')
  return at < 0 ? [address, ''] : [address.slice(0, at), address.slice(at + 1)]
}

export const isValidEmail = (text: string) => {
  const [local, domain] = split(text)
  return text.length <= LONGEST_ADDRESS && LOCAL_PART.test(local) && DOMAIN.test(domain)
}

/** Whether the text may be submitted as it stands, and what no address may hold, each character once. */
export const emailHasInvalidChars = (text: string): [isValid: boolean, invalidChars: string] => [
  isValidEmail(text),
  [...new Set(text.match(FOREIGN_CHARACTERS))].join(''),
]

/** Enough for its owner to know it by: "m•••@example.com". */
export const emailObfuscation = (email: string) => {
  const [local, domain] = split(email)
  return `${local.slice(0, local.length > 1 ? 1 : 0)}•••${domain && `@${domain}`}`
}

const SHORTEST_MAXIMUM = 15
const ELLIPSIS = '...'

/** Shortens the name first, then the front of the domain, which tells less than its end. */
export const emailMaxLenUsingEllipsis = (email: string, maxLength = 100) => {
  if (email.length <= maxLength) return email
  if (maxLength < SHORTEST_MAXIMUM) throw new Error('length must be at least 15 characters')
  const [local, domain] = split(email)
  if (!domain) return email.slice(0, maxLength - ELLIPSIS.length) + ELLIPSIS

  const shortLocal = local.slice(0, Math.max(2, maxLength - domain.length - 4)) + ELLIPSIS
  if (shortLocal.length + 1 + domain.length <= maxLength) return `${shortLocal}@${domain}`
  const shownOfDomain = Math.max(0, maxLength - shortLocal.length - 4)
  return `${shortLocal}@${ELLIPSIS}${domain.slice(domain.length - shownOfDomain)}`
}
