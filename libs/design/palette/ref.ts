type Adjustment =
  | { opacity?: undefined; mixWith?: undefined; mixRatio?: undefined }
  | { opacity: number; mixWith?: undefined; mixRatio?: undefined }
  /** `mixRatio` is the share of the colour under the key `mixWith`. */
  | { opacity?: undefined; mixWith: string; mixRatio: number }

export type Reference = { key: string } & Adjustment
export type PaletteValue = string | Reference
export type Palette = Readonly<Record<string, PaletteValue>>

/** Stands for the colour that another key has in the palette in force. */
export const ref = (key: string, adjustment: Adjustment = {}): Reference => ({ key, ...adjustment })

export type LightAndDark = readonly [light: PaletteValue, dark: PaletteValue]
