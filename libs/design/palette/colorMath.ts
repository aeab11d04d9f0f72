/** Red, green and blue from 0 to 1, with the opacity. */
type Color = { channels: number[]; alpha: number }

export const parseColor = (text: string): Color => {
  if (text === 'transparent') return { channels: [0, 0, 0], alpha: 0 }
  const hex = text.replace(/^#(\w)(\w)(\w)$/, '#$1$1$2$2$3$3')
  const numbers = hex.startsWith('#')
    ? [1, 3, 5].map(start => parseInt(hex.slice(start, start + 2), 16))
    : (text.match(/[\d.]+/g) ?? []).map(Number)
  return { channels: numbers.slice(0, 3).map(value => value / 255), alpha: numbers[3] ?? 1 }
}

export const toHex = ({ channels }: Color) =>
  '#' +
  channels
    .map(value =>
      Math.round(value * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')
    .toUpperCase()

const toText = (color: Color) =>
  color.alpha === 1
    ? toHex(color)
    : `rgba(${color.channels.map(value => Math.round(value * 255)).join(', ')}, ${color.alpha})`

export const withAlpha = (text: string, alpha: number) => toText({ ...parseColor(text), alpha })

/** Blends two colours; `ratio` is the share of the second. */
export const mix = (first: string, second: string, ratio: number) => {
  const from = parseColor(first)
  const to = parseColor(second)
  const blend = (a: number, b = 0) => a * (1 - ratio) + b * ratio
  return toText({
    channels: from.channels.map((value, index) => blend(value, to.channels[index])),
    alpha: blend(from.alpha, to.alpha),
  })
}

/** Moves the channels from one range to another; their places within it, and so the hue, stay. */
const stretch = (text: string, rescale: (low: number, high: number) => [low: number, high: number]) => {
  const { channels, alpha } = parseColor(text)
  const low = Math.min(...channels)
  const high = Math.max(...channels)
  const [newLow, newHigh] = rescale(low, high)
  const scale = high > low ? (newHigh - newLow) / (high - low) : 0
  return toText({ channels: channels.map(value => newLow + (value - low) * scale), alpha })
}

/** Raises the share of black in the colour by the given ratio. */
export const blacken = (text: string, ratio: number) =>
  stretch(text, (low, high) => [low, Math.max(low, 1 - (1 - high) * (1 + ratio))])

/** Raises the share of white in the colour by the given ratio. */
export const whiten = (text: string, ratio: number) =>
  stretch(text, (low, high) => [Math.min(high, low * (1 + ratio)), high])

/** Adds to the lightness, which goes from 0 to 1; hue and saturation stay. */
export const lighten = (text: string, amount: number) =>
  stretch(text, (low, high) => {
    const lightness = (low + high) / 2
    const chromaAt = (value: number) => 1 - Math.abs(2 * value - 1)
    const raised = Math.min(1, lightness + amount)
    const chroma = high > low ? ((high - low) * chromaAt(raised)) / chromaAt(lightness) : 0
    return [raised - chroma / 2, raised + chroma / 2]
  })

const luminance = (text: string) => {
  const [red = 0, green = 0, blue = 0] = parseColor(text).channels.map(value =>
    value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4,
  )
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** The contrast ratio of WCAG 2, from 1 to 21. */
export const contrast = (first: string, second: string) => {
  const a = luminance(first)
  const b = luminance(second)
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05)
}

/** Whether the colour appears dark to the eye, which sees green as brighter than red and blue. */
export const isDark = (text: string) => {
  const [red = 0, green = 0, blue = 0] = parseColor(text).channels
  return 0.299 * red + 0.587 * green + 0.114 * blue < 0.5
}
