import type { Flags } from './useFlagsXPlatform'

/** Whether the host takes the pictures itself, to be compared with vendors: everywhere, or in the countries of the flag. */
export const getExperiment = ({ documentCaptureWithoutVendor: where }: Flags, country?: string) => ({
  active: where === true || (Array.isArray(where) && where.includes(country)),
})
