/** A number that looks random but is the same for the same inputs, from 0 up to 1. */
export function chance(seed: number, index: number): number {
  let bits = Math.imul(seed ^ (index | 0), 0x9e3779b1) ^ Math.imul(index / 0x100000000, 0x85ebca6b)
  bits = Math.imul(bits ^ (bits >>> 16), 0x85ebca6b)
  bits = Math.imul(bits ^ (bits >>> 13), 0xc2b2ae35)
  return ((bits ^ (bits >>> 16)) >>> 0) / 0x100000000
}

/** A seed of its own for every name, so that markets move apart from each other. */
export function seedOf(seed: number, name: string): number {
  let bits = seed ^ 0x811c9dc5
  for (let i = 0; i < name.length; i++) bits = Math.imul(bits ^ name.charCodeAt(i), 0x01000193)
  return bits | 0
}

const DAY = 86_400
const FINEST_WAVE = 2
const WAVES = 14
/** Longer waves grow no further, so that prices stay believable in any year. */
const LONGEST_GROWTH = 30 * DAY

/**
 * A path through time that looks like a price: the sum of waves of which each is four times as long as the one
 * before and twice as high. Since it is a plain function of time, any moment of the last years can be read at
 * once, and two sandboxes with the same seed and clock agree. Gives the natural logarithm of a price's drift.
 */
export function createPath(seed: number, dailyVolatility: number): (seconds: number) => number {
  const waves = Array.from({ length: WAVES }, (_, n) => {
    const length = FINEST_WAVE * 4 ** n
    const height = 1.1 * dailyVolatility * Math.sqrt(Math.min(length, LONGEST_GROWTH) / DAY)
    const waveSeed = seedOf(seed, `wave ${n}`)
    return { length, height, seed: waveSeed, offset: chance(waveSeed, -1) * length, at: NaN, from: 0, to: 0 }
  })
  return seconds => {
    let sum = 0
    for (const wave of waves) {
      const position = (seconds + wave.offset) / wave.length
      const at = Math.floor(position)
      if (at !== wave.at) {
        wave.at = at
        wave.from = chance(wave.seed, at) * 2 - 1
        wave.to = chance(wave.seed, at + 1) * 2 - 1
      }
      const t = position - at
      sum += wave.height * (wave.from + (wave.to - wave.from) * t * t * (3 - 2 * t))
    }
    return sum
  }
}
