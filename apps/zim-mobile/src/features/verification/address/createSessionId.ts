import { randomBytes } from '@veltra/platform/randomBytes'

/** A random UUID, by which the search for one address is told from others. */
export const createSessionId = () => {
  const bytes = randomBytes(16)
  // These bits name the kind of UUID.
  bytes[6] = (bytes[6]! & 0x0f) | 0x40
  bytes[8] = (bytes[8]! & 0x3f) | 0x80
  const hex = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
}
