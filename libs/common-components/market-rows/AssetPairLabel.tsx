/*
 * Writes a market's name on one line, base and quote for a pair or base and description for a
 * future, with the leverage as a badge after it. The row may wrap but is cut to the height of one
 * line, so a badge without room drops out of sight as a whole.
 */
import { useWindowDimensions } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useTypeStyle } from '@veltra/design/hooks'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { TYPE_MAP } from '@veltra/design/text/tones'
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

/** A leverage that doesn't fit beside the name goes to a second line, which nobody sees. */
const useOneLine = () => {
  const { lineHeight = 0 } = useTypeStyle(TYPE_MAP.label1)
  // Text grows with the system's font scale, so the cut must grow too: a line height of 20 at a
  // scale of 1.5 needs 30. The type style must have a lineHeight, as the default of 0 would hide
  // the whole label.
  return { height: lineHeight * useWindowDimensions().fontScale, overflow: 'hidden' } as const
}

export const AssetPairLabel = ({ base, quote, marketDescription, leverage }: AssetPairLabelProps) => {
  const quoteTone = QUOTE_TONE[useTheme()]
  return (
    <Layout horizontal wrap align="center" gap={2} style={useOneLine()}>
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
