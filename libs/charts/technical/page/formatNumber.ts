const compact = new Intl.NumberFormat('en', { notation: 'compact', maximumFractionDigits: 2 })

export const formatNumber = (decimals: number, separator: string) => (value: number) =>
  value.toFixed(decimals).replace('.', separator)

/** Such as "1.25K". */
export const formatCompact = (separator: string) => (value: number) =>
  compact.format(value).replace('.', separator)
