import { createElement, type ElementType } from 'react'
import type { ContentNode } from '@veltra/app-shared/flags/tables/dynamic-content'
import { splitLocale } from '@veltra/app-shared/intl/locale'
import type { DynamicContentFacts } from '../state/facts'
import { getTranslatedString } from '../state/getTranslatedString'

export type ComponentMap = ReadonlyMap<string, ElementType>

export interface DynamicComponentProps extends Omit<ContentNode, 'id' | 'translations'> {
  facts?: DynamicContentFacts
}

/** A link would lead anywhere in a browser, and a handler or a child of JSON would break the app. */
const isHarmful = (name: string) => /^(href|hrefAttrs|children|ref|key|on[A-Z].*)$/.test(name)

const keepHarmless = (props: ContentNode['props'] = {}) =>
  Object.fromEntries(Object.entries(props).filter(([name]) => !isHarmful(name)))

const translateChildren = ({ children, translations }: ContentNode, { locale }: DynamicContentFacts) => {
  if (typeof children !== 'string') return children
  const [language] = splitLocale(String(locale))
  return getTranslatedString({ englishTranslation: children, translations, language })
}

/** Makes what draws a tree that the exchange has composed of these components. Others are left out. */
export const createDynamicComponent = ({ componentMap }: { componentMap: ComponentMap }) => {
  const DynamicComponent = ({ component, props, children = [], facts }: DynamicComponentProps) => {
    const type = componentMap.get(component)
    if (!type || !facts) return null
    const harmless = keepHarmless(props)
    if (component.toLowerCase() === 'image') return createElement(type, harmless)
    if (typeof children === 'string') return createElement(type, harmless, children)
    if (!Array.isArray(children)) return createElement(type, harmless)
    return createElement(
      type,
      harmless,
      children.map((node: ContentNode) => (
        <DynamicComponent key={node.id} component={node.component} props={node.props} facts={facts}>
          {translateChildren(node, facts)}
        </DynamicComponent>
      )),
    )
  }
  return DynamicComponent
}
