/** Steps on a 4-point grid; step 1 is the half step for optical corrections. */
export const spacing = {
  0: 0,
  1: 2,
  2: 4,
  3: 8,
  4: 12,
  5: 16,
  6: 20,
  7: 24,
  8: 32,
  9: 40,
  10: 48,
} as const

export type SpacingStep = keyof typeof spacing

export const borderRadius = {
  1: 2,
  2: 4,
  3: 6,
  4: 8,
  5: 12,
  6: 16,
  7: 20,
  8: 24,
  round: 999,
} as const
