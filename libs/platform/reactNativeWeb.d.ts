declare module 'react-native-web' {
  import type { ComponentProps, JSX, Ref } from 'react'
  import type { StyleProp, TextStyle } from 'react-native'

  export type ElementProps = { ref?: Ref<HTMLElement>; style?: StyleProp<TextStyle>; testID?: string } & Pick<
    ComponentProps<'div'>,
    'children'
  >

  /** An element that takes the styles of components. */
  export const unstable_createElement: (element: string, props: ElementProps) => JSX.Element
}
