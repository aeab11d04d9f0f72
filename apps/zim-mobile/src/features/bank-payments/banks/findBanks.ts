import Fuse from 'fuse.js'
import type { PlaidInstitution } from '@veltra/api/operations/linkedAccountRecords'

/** About one wrong letter in three. */
const TOLERANCE = 0.32

const KEYS = [
  { name: 'name', weight: 0.6 },
  { name: 'subname', weight: 0.6 },
  { name: 'display_name', weight: 0.4 },
]

type Banks = readonly PlaidInstitution[]

/**
 * Gives a search by names that forgives a slip of the finger; the best match comes first. There may be thousands of banks,
 * so they are read only once somebody searches.
 */
export const createBankSearch = (banks: Banks) => {
  let index: Fuse<PlaidInstitution> | undefined
  return (text: string): Banks => {
    if (!text.trim()) return banks
    index ??= new Fuse(banks, {
      keys: KEYS,
      threshold: TOLERANCE,
      ignoreLocation: true,
      findAllMatches: true,
    })
    return index.search(text.trim()).map(({ item }) => item)
  }
}
