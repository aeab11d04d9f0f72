import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { LeverageLabel } from './LeverageLabel'
import type { Market } from './Market'

const QUOTE_TONE = { light: 'dimmed', dark: 'neutral' } as const

export const AssetPairLabel = ({ base, quote, leverage }: Market & { leverage?: number | null }) => {
  const quoteTone = QUOTE_TONE[useTheme()]
  return (
    <Layout horizontal align="center" gap={2}>
      <Layout shrink>
        <Text numberOfLines={1}>
          {getCommonAssetName(base)}
          <Text tone={quoteTone}>/{getCommonAssetName(quote)}</Text>
        </Text>
      </Layout>
      {!!leverage && <LeverageLabel leverage={leverage} />}
    </Layout>
  )
}
