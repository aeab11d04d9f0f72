import { processColor } from 'react-native'

/** Red, green and blue of any colour text, as gradients want them: "23,23,30". */
export const toRgb = (color: string) => {
  const value = Number(processColor(color) ?? 0)
  return [16, 8, 0].map(shift => (value >>> shift) & 255).join(',')
}
