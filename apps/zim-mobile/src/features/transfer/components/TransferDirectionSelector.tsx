import { memo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { IconButton } from '@veltra/design/icon-button'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { buildConfig } from '@veltra/framework/buildConfig'
import { getOtherWallet, type Wallet } from '../state/transfer'

interface TransferDirectionSelectorProps {
  /** Where the money goes. */
  direction: Wallet
  onDirectionChange: (direction: Wallet) => void
  /** Nothing while they aren’t known. */
  spotBalance?: number
  futuresBalance?: number
  formatter: NumberFormatter
  /** The common name. */
  assetName: string
}

/** From which wallet to which, with what each has free. */
export const TransferDirectionSelector = memo(
  ({
    direction,
    onDirectionChange,
    spotBalance,
    futuresBalance,
    formatter,
    assetName,
  }: TransferDirectionSelectorProps) => {
    const { t } = useTranslation()
    const [widths, setWidths] = useState({ from: 0, to: 0 })
    const balances = { spot: spotBalance, futures: futuresBalance }
    const swap = () => {
      const to = getOtherWallet(direction)
      trackEvent('Transfer Switch wallet', { from: direction, to })
      onDirectionChange(to)
    }

    const drawCard = (end: 'from' | 'to', wallet: Wallet) => {
      const balance = balances[wallet]
      return (
        <Card accessible={!buildConfig.E2E_MODE}>
          <Layout horizontal align="center" gap={4}>
            {/* Both names begin at the same place, whichever word is longer. */}
            <View style={{ minWidth: widths[end === 'from' ? 'to' : 'from'] }}>
              <Badge
                alignSelf="start"
                text={t(`Transfer.${end}`)}
                onLayout={({ nativeEvent: { layout } }: LayoutChangeEvent) =>
                  setWidths(known => ({ ...known, [end]: layout.width }))
                }
              />
            </View>
            <Layout flex>
              <Text type="label1">{t(`Transfer.Amount.${wallet}`)}</Text>
              <Text type="body2" tone="neutral">
                {t('Transfer.Amount.available', {
                  amount: balance === undefined ? '–' : formatter.format(String(balance)),
                  assetName,
                })}
              </Text>
            </Layout>
          </Layout>
        </Card>
      )
    }
    return (
      <Layout gap={3} justify="center">
        {drawCard('from', getOtherWallet(direction))}
        {drawCard('to', direction)}
        <View style={styles.swap}>
          <View style={styles.upright}>
            <IconButton
              icon={Transfer}
              size="sm"
              testID="TransferSwapButton"
              accessibilityLabel={t('Transfer.Amount.swap')}
              onPress={swap}
            />
          </View>
        </View>
      </Layout>
    )
  },
)

const styles = StyleSheet.create({
  swap: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  // The wallets lie one above the other.
  upright: { transform: [{ rotate: '90deg' }] },
})
