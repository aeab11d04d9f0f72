import { Trans } from 'react-i18next'
import { Text } from '@veltra/design/text'

interface OnboardingTermsTextProps {
  /** Of a text with numbered tags around its links: "our <0>terms</0>". */
  translationKey: string
  /** What each link opens, in the order of their numbers. */
  linkHandlers: readonly (() => void)[]
  textAlign?: 'left' | 'center'
}

export const OnboardingTermsText = ({
  translationKey,
  linkHandlers,
  textAlign = 'left',
}: OnboardingTermsTextProps) => (
  <Text type="body2" textAlign={textAlign}>
    <Trans
      i18nKey={translationKey}
      components={linkHandlers.map((onPress, index) => (
        <Text key={index} type="label1" tone="brand" role="link" onPress={onPress} />
      ))}
    />
  </Text>
)
