import { device } from '@veltra/platform/device'

const ChannelID = { Undefined: 0, Web: 1, Mobile: 2, RestApi: 3, WebSocket: 4 } as const
const DeviceType = { Undefined: 0, PC: 1, Smartphone: 2, Tablet: 3 } as const
const Feature = {
  Undefined: 0,
  Instant: 1,
  SpotTrading: 2,
  FuturesTrading: 3,
  Deposit: 4,
  Withdrawal: 5,
  Staking: 6,
  Nft: 7,
  Earnings: 8,
  RecurringSimpleOrder: 9,
  ScheduledSimpleOrder: 10,
} as const

/** What requests tell about their origin. */
export const Segmentation = {
  ChannelID,
  DeviceType,
  Feature,
  Product: { Undefined: 0, Consumer: 1, ZimLegacy: 2, Zim: 3 },
} as const

/** The same vocabulary as analytics knows it. */
export const SEGMENTATION = {
  Channel: ChannelID,
  Device: DeviceType,
  Feature: { ...Feature, Bridge: 11 },
  Product: { Undefined: 0, Retail: 1, ZimLegacy: 2, Zim: 3, Custody: 4, Nft: 5 },
} as const

/** A function is asked anew for each request. */
type Part = number | (() => number)

export interface SegmentationRecord {
  readonly channel: Part
  readonly device: Part
  readonly feature: Part
  readonly product: Part
}

const deviceType = device.isTablet ? DeviceType.Tablet : DeviceType.Smartphone

/** Where this app's requests come from. A request adds the feature on whose behalf it is made. */
export const segmentation = {
  channel: ChannelID.Mobile,
  device: deviceType,
  feature: Feature.Undefined,
  product: Segmentation.Product.Zim,
} as const

const valueOf = (part: Part) => (typeof part === 'function' ? part() : part)

export const buildSegmentation = ({ channel, device, feature, product }: SegmentationRecord) => ({
  channel: valueOf(channel),
  device: valueOf(device),
  feature: valueOf(feature),
  product: valueOf(product),
})

/** The value of the header "X-VOrigin": a byte for each part, written in base 32. */
export function encodeSegmentationHeader(record: SegmentationRecord): string
export function encodeSegmentationHeader(
  channel: number,
  device: number,
  product: number,
  feature: number,
): string
export function encodeSegmentationHeader(first: SegmentationRecord | number, ...rest: number[]): string {
  if (typeof first === 'object') {
    const { channel, device, product, feature } = buildSegmentation(first)
    return encodeSegmentationHeader(channel, device, product, feature)
  }
  const [device = 0, product = 0, feature = 0] = rest
  return (first + device * 2 ** 8 + product * 2 ** 16 + feature * 2 ** 24).toString(32)
}
