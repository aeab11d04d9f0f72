import type { TextProps } from 'react-native'

/** Phones cut a text in its middle themselves. */
export const cutInMiddle = ({ children }: TextProps) => children
