import type { ComponentProps, ElementType, ReactNode } from 'react'
import { View } from 'react-native'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import type { ComponentMap } from '../renderer/createDynamicComponent'
import { DynamicContentImage } from './DynamicContentImage'
import { ExternalLinkTextButton, OpenSupportTextButton } from './textButtons'
import { ThemedLabel } from './ThemedLabel'

const Row = (props: ComponentProps<typeof Layout>) => <Layout horizontal {...props} />
const Fragment = ({ children }: { children?: ReactNode }) => children

/** What content of the exchange can be made of. */
export const componentMap: ComponentMap = new Map<string, ElementType>([
  ['Card', Card],
  ['Column', Layout],
  ['Label', ThemedLabel],
  ['Row', Row],
  ['Fragment', Fragment],
  ['OpenSupportTextButton', OpenSupportTextButton],
  ['ExternalLinkTextButton', ExternalLinkTextButton],
  ['View', View],
  ['Image', DynamicContentImage],
])
