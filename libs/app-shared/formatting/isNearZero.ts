/** Half of the last decimal that percentages show. */
const NEAR_ZERO = 0.005

/** Whether a change in percent shows as zero. */
export const isNearZero = (value: number) => Math.abs(value) < NEAR_ZERO
