import { useTranslation } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { ToastService } from '@veltra/common-components/toast'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { setClipboardText } from '@veltra/platform/clipboard'

/** Longer addresses are written smaller. */
export const LARGE_ADDRESS_LENGTH = 56

const GROUPS = /.{1,4}/gs

/** An address in full, written so that people can compare it with another. A press copies it. */
export const CryptoFullAddress = ({ address }: { address: string }) => {
  const { t } = useTranslation()
  const type = address.length > LARGE_ADDRESS_LENGTH ? 'heading4' : 'heading2'

  const copy = async () => {
    try {
      await setClipboardText(address)
      // Not before: an older address in the clipboard would get the money.
      ToastService.show({ tone: 'positive', title: t('COMMON.COPIED_ADDRESS') })
    } catch (error) {
      recordError(error)
    }
  }

  return (
    <Card accessible accessibilityLabel={address} onPress={() => void copy()}>
      <Layout horizontal wrap justify="center" gap={3}>
        {(address.match(GROUPS) ?? []).map((group, place) => (
          <Layout key={place} horizontal>
            {Array.from(group, (character, index) => (
              <Text
                key={index}
                type={type}
                tone={/\d/.test(character) ? 'brand' : 'primary'}
                accessibilityRole="text"
                aria-level={undefined}
              >
                {character}
              </Text>
            ))}
          </Layout>
        ))}
      </Layout>
    </Card>
  )
}
