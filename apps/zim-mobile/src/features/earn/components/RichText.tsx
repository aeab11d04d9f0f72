import { Trans } from 'react-i18next'
import { Text, type TextProps } from '@veltra/design/text'

interface RichTextProps extends Pick<TextProps, 'type' | 'tone' | 'textAlign' | 'spacingTop'> {
  /** Of a text whose first part is plain, and each other one leads to a page. */
  i18nKey: string
  links: readonly (() => void)[]
  values?: object
  linkTone?: TextProps['tone']
}

/** A text with links in it. */
export const RichText = ({ i18nKey, values, links, linkTone = 'brand', ...text }: RichTextProps) => {
  const { type, tone } = text
  return (
    <Text {...text}>
      <Trans
        i18nKey={i18nKey}
        values={values}
        components={[
          <Text key="text" type={type} tone={tone} />,
          ...links.map((open, index) => (
            <Text key={index} type={type} tone={linkTone} accessibilityRole="link" onPress={open} />
          )),
        ]}
      />
    </Text>
  )
}
