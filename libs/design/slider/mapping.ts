/** The shape of a slider's values. */
export type SliderRange = { min: number; max: number; step: number; trackWidth: number }

/** Runs beside the finger too, so it uses plain numbers; a slider's value is a choice, never a sum of money. */
export const mapXToValue = (x: number, { min, max, step, trackWidth }: SliderRange) => {
  'worklet'
  const offset = trackWidth > 0 ? (x / trackWidth) * (max - min) : 0
  const [digits = '', exponent = '0'] = String(step).split('e-')
  const decimals = (digits.split('.')[1]?.length ?? 0) + Number(exponent)
  return Number((Math.round(offset / step) * step + min).toFixed(decimals))
}

export const mapValueToX = (
  value: number,
  { min, max, trackWidth }: Pick<SliderRange, 'min' | 'max' | 'trackWidth'>,
) => {
  'worklet'
  if (min === max) return 0
  return Math.min(Math.max(((value - min) / (max - min)) * trackWidth, 0), trackWidth)
}
