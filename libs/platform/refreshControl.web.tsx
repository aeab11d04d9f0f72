import type { ReactNode } from 'react'
import { type RefreshControlProps, View } from 'react-native'

export type { RefreshControlProps }

export const RefreshControl = ({ children, style }: RefreshControlProps & { children?: ReactNode }) => (
  <View style={style}>{children}</View>
)
