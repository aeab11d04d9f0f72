/*
 * Renders a full-screen notice with an illustration, a heading, a sentence, a note on expiry and
 * one button in the footer. The caller passes the texts already translated and decides what the
 * button does; the note alone is translated here. It keeps no state.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { emailMaxLenUsingEllipsis } from '@veltra/app-shared/utils/email'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

interface AddressConfirmationViewProps {
  /**
   * Follows the sentence after one space, shortened if it is long. When it is missing or empty,
   * the sentence stands alone.
   */
  emailAddress?: string
  title: string
  /** Ends before the e-mail address. */
  sentence: string
  buttonText: string
  onButtonPress: () => void
}

/** Tells that a mail has to be answered before money can go there. */
export const AddressConfirmationView = ({
  emailAddress,
  title,
  sentence,
  buttonText,
  onButtonPress,
}: AddressConfirmationViewProps) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      hasSafeArea
      footer={
        <Layout spacingHorizontal={5}>
          <Button text={buttonText} onPress={onButtonPress} />
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout grow justify="center" gap={5} spacingHorizontal={7} spacingVertical={7}>
          <Illustration name="email" />
          <Text type="heading4" textAlign="center">
            {title}
          </Text>
          <Text tone="neutral" textAlign="center">
            {sentence}
            {!!emailAddress && <Text>{` ${emailMaxLenUsingEllipsis(emailAddress)}`}</Text>}
          </Text>
          <Text type="body2" tone="neutral" textAlign="center">
            {t('Funding.newCryptoAddress.success.expiration')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

/**
 * Lets the content grow to the height of the scroll view, so that the centred layout has room to
 * centre in; longer texts still scroll.
 */
const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
