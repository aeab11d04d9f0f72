/** A pair of assets, by their exchange codes. */
export interface Market {
  base: string
  quote: string
}
