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

const deviceType = device.isTablet ? DeviceType.Tablet : DeviceType.Smartphone

/** Where this app's requests come from. A request adds the feature on whose behalf it is made. */
export const segmentation = {
  channel: ChannelID.Mobile,
  device: deviceType,
  feature: Feature.Undefined,
  product: Segmentation.Product.Zim,
} as const
