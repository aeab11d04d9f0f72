import { toCome } from '@veltra/framework/toCome'

interface Scan {
  assetId: string
  /** By its name; empty for none. */
  method: string
  onSuccess: (address: string, tagOrMemo?: string) => void
}

/** Gives what takes the codes that a camera sees. The first one with an address for this asset goes to `onSuccess`. */
export const useScanCryptoAddress: (scan: Scan) => (code: { data: string }) => void = toCome(
  'Addresses to scan',
  () => () => {},
)
