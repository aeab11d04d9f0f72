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

/** Codes take less room in capitals, while the exchange knows such addresses by their small letters only. */
const IN_CAPITALS = /^(?:BC|LTC)1[0-9A-Z]+$/

/** Wallets may name the chain of Ethereum itself. Whoever asks for money on another one doesn't want it here. */
const MAIN_CHAIN = /@1$/

/** The address in a payment code: "ripple:rN7n…?dt=42". Nothing when the code is for another asset. */
export const readScannedAddress = (
  code: string,
  { assetId, method }: { assetId: string; method: string },
): ScannedAddress | undefined => {
  const [target = '', query] = code.split('?')
  const [scheme = '', linked] = target.split(':')
  const expected = ASSET_ADDRESS_PREFIX[assetId]
  const isOfAnother = linked !== undefined && !!scheme && !!expected && scheme.toLowerCase() !== expected
  if (isOfAnother && method !== BITCOIN_LIGHTNING_METHOD) return undefined
  const address = linked?.replace(MAIN_CHAIN, '') ?? target
  return {
    address: IN_CAPITALS.test(address) ? address.toLowerCase() : address,
    tagOrMemo: query === undefined ? undefined : readTag(query),
  }
}

/** Tokens travel under the scheme of their network. Of other words before a colon, some belong to the address. */
const SCHEMES = new Set(Object.values(ASSET_ADDRESS_PREFIX))

/** The address in a link that somebody pastes: "bitcoin:bc1…?amount=1". Nothing of any other text. */
export const readPaymentLink = (text: string, assetId: string) => {
  const link = text.trim()
  const [, scheme] = /^([^:?]+):/.exec(link) ?? []
  const isLink = SCHEMES.has(scheme?.toLowerCase()) || link.includes('?')
  const scanned = isLink ? readScannedAddress(link, { assetId, method: '' }) : undefined
  return scanned?.address ? scanned : undefined
}

/** Fields of one line make a blank of the break between them. */
const WITH_TAG = /^(\S{25,})\s+(\S+)$/

/** An address with its tag in the next line, as it is shared from a deposit. Nothing of any other text. */
export const readSharedAddress = (text: string): ScannedAddress | undefined => {
  const [, address, tagOrMemo] = WITH_TAG.exec(text.trim()) ?? []
  return address ? { address, tagOrMemo } : undefined
}
