import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { truncateCenterOrderId } from '@veltra/app-shared/utils/orders'
import { FadeInOut } from '@veltra/common-components/fade-in-out'
import { useCopyToClipboard } from '@veltra/common-components/hooks/useCopyToClipboard'
import { Copy } from '@veltra/design/icons/Copy'
import { CopySuccess } from '@veltra/design/icons/CopySuccess'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'

const LONGEST_SHOWN_WHOLE = 20
const CONFIRMATION_IN_MS = 1000

/** An identifier, shortened in the middle; a press copies it whole. */
export const TruncateCopyText = ({ value }: { value: string }) => {
  const { t } = useTranslation()
  const { onPress, isCopied } = useCopyToClipboard({ value, timeout: CONFIRMATION_IN_MS })
  return (
    <Touchable
      onPress={() => void onPress()}
      activeOpacity={0.6}
      style={styles.row}
      accessibilityRole="button"
      accessibilityLabel={isCopied ? `${value}, ${t('Shared.copiedToClipboard')}` : value}
    >
      <Layout shrink>
        <Text>{value.length > LONGEST_SHOWN_WHOLE ? truncateCenterOrderId(value) : value}</Text>
      </Layout>
      <View>
        <FadeInOut visible={!isCopied}>
          <Copy size="sm" tone="neutral" />
        </FadeInOut>
        <FadeInOut visible={isCopied} style={StyleSheet.absoluteFill}>
          <CopySuccess size="sm" tone="positive" />
        </FadeInOut>
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
