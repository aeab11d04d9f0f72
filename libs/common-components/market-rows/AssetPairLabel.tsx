import { getCommonAssetName } from '@veltra/api/assetNames'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useTheme } from '@veltra/design/theme'
import { LeverageLabel } from './LeverageLabel'

const QUOTE_TONE = { light: 'dimmed', dark: 'neutral' } as const

interface AssetPairLabelProps {
  base: string
  quote: string
  /** Of a future; it stands in place of the quote. */
  marketDescription?: string
  leverage?: number | null
}

export const AssetPairLabel = ({ base, quote, marketDescription, leverage }: AssetPairLabelProps) => {
  const quoteTone = QUOTE_TONE[useTheme()]
  return (
    <Layout horizontal align="center" gap={2}>
      <Layout shrink>
        {marketDescription ? (
          <ZimTextDuo
            numberOfLines={1}
            primaryText={getCommonAssetName(base)}
            secondaryText={marketDescription}
          />
        ) : (
          <Text numberOfLines={1}>
            {getCommonAssetName(base)}
            <Text tone={quoteTone}>/{getCommonAssetName(quote)}</Text>
          </Text>
        )}
      </Layout>
      {!!leverage && <LeverageLabel leverage={leverage} />}
    </Layout>
  )
}
