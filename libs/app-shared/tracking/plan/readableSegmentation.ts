import { SEGMENTATION } from '@veltra/api/segmentation'
import type { Properties } from '../SegmentService'

type Part = 'device' | 'product' | 'feature' | 'channel'
type Setting<Value> = Value | (() => Value)

/** What an event says about its origin when it does not say so itself. A function is asked at each event. */
export interface EventOrigin {
  language?: Setting<string | undefined>
  deviceLanguage?: Setting<string | undefined>
  segmentation: Readonly<Record<Part, Setting<number>>>
}

/** "en_us" and "EN-us" give "en-US"; a language alone stays as it is. */
export const normalizeLanguageCode = (code: string | undefined) => {
  const [language, ...rest] = code?.replace('_', '-').split('-') ?? []
  if (!code || !language) return undefined
  return rest.length > 0 ? `${language.toLowerCase()}-${rest.join('-').toUpperCase()}` : code
}

/** The name under which a table holds the value. */
export const getReadableSegmentationValue = (table: Readonly<Record<string, number>>, value: unknown) => {
  const name = Object.keys(table).find(key => table[key] === value)
  if (name !== undefined) return name
  throw new Error(
    `Cannot convert segmentation value to a string: "${String(value)}" not found in "${JSON.stringify(table)}"`,
  )
}

const read = (value: unknown): unknown => (typeof value === 'function' ? value() : value)

/** The event's properties with its origin in words, such as the channel "Mobile". */
export const propsWithHumanReadableSegmentation = (
  { language, deviceLanguage, device, product, feature, channel, ...properties }: Properties,
  origin: EventOrigin,
): Properties => {
  const { segmentation } = origin
  const readLanguage = (own: unknown, common: unknown) =>
    normalizeLanguageCode(read(own ?? common) as string | undefined)
  const readPart = (table: Readonly<Record<string, number>>, own: unknown, common: unknown) =>
    getReadableSegmentationValue(table, read(own ?? common))
  return {
    ...properties,
    language: readLanguage(language, origin.language),
    deviceLanguage: readLanguage(deviceLanguage, origin.deviceLanguage),
    device: readPart(SEGMENTATION.Device, device, segmentation.device),
    product: readPart(SEGMENTATION.Product, product, segmentation.product),
    feature: readPart(SEGMENTATION.Feature, feature, segmentation.feature),
    channel: readPart(SEGMENTATION.Channel, channel, segmentation.channel),
  }
}
