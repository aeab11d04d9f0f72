import { ASSET_ADDRESS_PREFIX } from '../details/addressPrefixes'
import { BITCOIN_LIGHTNING_METHOD } from '../methodNames'

export interface ScannedAddress {
  address: string
  /** Empty when the code names none but has a place for it. */
  tagOrMemo?: string
}

const decode = (text: string) => {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '))
  } catch {
    // A percent sign that encodes nothing.
    return text
  }
}

/** Nothing where it isn't clear which one is meant. */
const readTag = (query: string) => {
  const [tag, other] = query
    .split('&')
    .map(pair => /^([^=]*)=(.*)$/s.exec(pair)?.slice(1).map(decode) ?? [])
    .filter(([name]) => name === 'dt')
  return other ? undefined : tag?.[1]
}

/** The address in a payment code: "ripple:rN7n…?dt=42". Nothing when the code is for another asset. */
export const readScannedAddress = (
  code: string,
  { assetId, method }: { assetId: string; method: string },
): ScannedAddress | undefined => {
  const [target = '', query] = code.split('?')
  const [scheme = '', address] = target.split(':')
  const expected = ASSET_ADDRESS_PREFIX[assetId]
  const isOfAnother = address !== undefined && !!scheme && !!expected && scheme !== expected
  if (isOfAnother && method !== BITCOIN_LIGHTNING_METHOD) return undefined
  return { address: address ?? target, tagOrMemo: query === undefined ? undefined : readTag(query) }
}

/** The address in a link that somebody pastes: "bitcoin:bc1…?amount=1". Nothing of any other text. */
export const readPaymentLink = (text: string, assetId: string) => {
  const link = text.trim()
  const isLink = link.startsWith(`${ASSET_ADDRESS_PREFIX[assetId]}:`) || link.includes('?')
  const scanned = isLink ? readScannedAddress(link, { assetId, method: '' }) : undefined
  return scanned?.address ? scanned : undefined
}
