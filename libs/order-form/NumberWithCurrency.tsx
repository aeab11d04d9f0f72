import { memo } from 'react'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'

/** An amount, with the name of its asset if there is one. */
export const NumberWithCurrency = memo(({ value, asset }: { value: string; asset?: string }) =>
  asset ? <ZimTextDuo primaryText={value} secondaryText={asset} /> : <Text>{value}</Text>,
)
