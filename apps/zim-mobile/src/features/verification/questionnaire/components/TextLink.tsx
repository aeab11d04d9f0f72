import { Text, type TextProps } from '@veltra/design/text'

/** Stands within a paragraph, and can be told from it without colours. */
export const TextLink = (props: Pick<TextProps, 'onPress' | 'children'>) => (
  <Text {...props} type="body1" tone="brand" role="link" textDecorationLine="underline" />
)
