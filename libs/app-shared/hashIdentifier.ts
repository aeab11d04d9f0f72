import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Always the same text for an identifier, which nobody can read out of it. */
export const hashIdentifier = (identifier: string, salt: string) =>
  bytesToHex(sha256(utf8ToBytes(salt + identifier)))
