import { useRef } from 'react'
import { readScannedAddress } from './readScannedAddress'

interface Scan {
  assetId: string
  /** By its name; empty for none. */
  method: string
  onSuccess: (address: string, tagOrMemo?: string) => void
}

/** Gives what takes the codes that a camera sees. The first one with an address for this asset goes to `onSuccess`. */
export const useScanCryptoAddress = ({ onSuccess, ...wanted }: Scan) => {
  const isDone = useRef(false)
  return ({ data }: { data: string }) => {
    const scanned = data && !isDone.current ? readScannedAddress(data, wanted) : undefined
    if (!scanned) return
    isDone.current = true
    onSuccess(scanned.address, scanned.tagOrMemo)
  }
}
