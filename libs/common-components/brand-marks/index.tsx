import { useTranslation } from 'react-i18next'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { LogoPaypal } from '@veltra/design/icons/LogoPaypal'
import { LogoPlaid } from '@veltra/design/icons/LogoPlaid'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { Touchable } from '@veltra/design/touchable'
import { StyleSheet } from 'react-native'

const { blue, grey } = Foundation.color
const PayPalLogo = getFoundationalComponent(LogoPaypal)
const PlaidLogo = getFoundationalComponent(LogoPlaid)

const PAYPAL_COLOR = { light: blue[700], dark: blue[300] }
const PLAID_COLOR = { light: grey[1200], dark: grey[50] }

type MarkProps = { size?: number }

export const PayPalSvg = ({ size = 32 }: MarkProps) => (
  <PayPalLogo size={size} color={PAYPAL_COLOR[useTheme()]} />
)

export const PlaidSvg = ({ size = 32 }: MarkProps) => (
  <PlaidLogo size={size} color={PLAID_COLOR[useTheme()]} />
)

/** Says who connects the bank. */
export const PoweredByPlaid = ({ onPress }: { onPress?: () => void }) => {
  const { t } = useTranslation()
  return (
    <Touchable
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole={onPress && 'link'}
      hitSlop={12}
      style={styles.row}
    >
      <PlaidSvg size={20} />
      <Text type="label3" tone="neutral">
        {t('Shared.poweredByPlaid')}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: Foundation.spacing[2] },
})
