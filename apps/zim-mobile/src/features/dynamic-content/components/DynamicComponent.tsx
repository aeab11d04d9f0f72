import { createElement } from 'react'
import type { ContentNode } from '@veltra/app-shared/flags/tables/dynamic-content'
import { splitLocale } from '@veltra/app-shared/intl/locale'
import type { DynamicContentFacts } from '../state/facts'
import { translate } from '../state/translate'
import { CONTENT_COMPONENTS } from './contentComponents'

interface DynamicComponentProps extends Omit<ContentNode, 'id' | 'translations'> {
  facts: DynamicContentFacts
}

const translateChildren = ({ children, translations }: ContentNode, { locale }: DynamicContentFacts) =>
  typeof children === 'string' ? translate(children, translations, splitLocale(String(locale))[0]) : children

/** Draws what the exchange has composed. Components that this version doesn't know are left out. */
export const DynamicComponent = ({ component, props, children = [], facts }: DynamicComponentProps) => {
  const type = CONTENT_COMPONENTS.get(component)
  if (!type) return null
  if (component === 'Image') return createElement(type, props)
  if (typeof children === 'string') return createElement(type, props, children)
  return createElement(
    type,
    props,
    children.map(node => (
      <DynamicComponent key={node.id} component={node.component} props={node.props} facts={facts}>
        {translateChildren(node, facts)}
      </DynamicComponent>
    )),
  )
}
