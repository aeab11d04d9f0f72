/** A function is asked anew for each request. */
type Part = number | (() => number)

export interface SegmentationRecord {
  readonly channel: Part
  readonly device: Part
  readonly feature: Part
  readonly product: Part
}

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
