import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { spacing } from '@veltra/design/tokens/metrics'
import { isAndroid } from '@veltra/platform/os'
import { BULLET_COLORS, EquityStatus, getEquityStatusTone } from './equityStatus'

const STATUS = 'CreateTrade.leverageStatus'

interface LeverageStatusProps {
  status?: string | null
  leverage?: number | null
  /** Adds the status in words. */
  showStatus?: boolean
}

/** The leverage of a margin account, in the colour of how well the account stands. */
export const LeverageStatus = ({ status, leverage, showStatus = false }: LeverageStatusProps) => {
  const { t } = useTranslation()
  const theme = useTheme()
  const tone = getEquityStatusTone(status)
  const isKnown = leverage !== undefined && leverage !== null
  return (
    <Layout horizontal align="center">
      {isKnown && <View style={[styles.bullet, { backgroundColor: BULLET_COLORS[tone][theme] }]} />}
      {isKnown ? <Text tone={tone}>{formatPercentage(leverage)}x</Text> : <Text>-</Text>}
      {showStatus && !!status && (
        <Layout shrink>
          <Text tone={tone}> ({t([`${STATUS}.${status}`, `${STATUS}.${EquityStatus.InvalidStatus}`])})</Text>
        </Layout>
      )}
    </Layout>
  )
}

const styles = StyleSheet.create({
  bullet: {
    width: 8,
    height: 8,
    borderRadius: 4,
    marginRight: spacing[2],
    marginTop: isAndroid ? spacing[1] : 0,
  },
})
