/*
 * Describes a schema node and tests it for the traits of each kind. The tests overlap, so one node
 * may pass several: extractPropertyFields combines them and lets the order of its rules decide.
 * Once nodes have become fields, kycFieldsContainInput searches those for something to type.
 */
import type { Constant, KycField } from './fields'

/** One node of the form schema that the exchange sends. */
export interface SchemaNode {
  readonly type?: string
  readonly title?: string
  readonly const?: Constant | null
  readonly anyOf?: readonly SchemaNode[]
  readonly items?: { readonly anyOf?: readonly SchemaNode[] }
  readonly oneOf?: readonly SchemaNode[]
  readonly properties?: SchemaNodes
  /** Holds marks such as "ui:widget:image" among other text. */
  readonly description?: string
  readonly url?: string
  readonly link?: string
  readonly ctas?: readonly { readonly title: string; readonly link?: string; readonly style?: string }[]
  readonly index?: number | string
  readonly minLength?: number
  readonly maxLength?: number
  readonly pattern?: string
  readonly format?: string
  readonly minimum?: number
  readonly maximum?: number
}

export type SchemaNodes = Readonly<Record<string, SchemaNode>>

const hasWidget = ({ description }: SchemaNode, widget: string) =>
  description?.includes(`ui:widget:${widget}`) ?? false

export const isMultiSelectType = ({ items }: SchemaNode) => !!items?.anyOf
export const isSelectType = ({ anyOf }: SchemaNode) => !!anyOf
export const isCheckboxType = (node: SchemaNode) => !!node.const && node.type === 'object'
export const isSSNTextType = ({ title }: SchemaNode) => title === 'ssn'
export const isRadioGroupType = ({ oneOf }: SchemaNode) => !!oneOf
/**
 * Says what a node is not, without a look at its type: a bare { type: 'integer' } passes too, so
 * the text rule adds isTextType.
 */
export const isTextInputType = (node: SchemaNode) =>
  ![isMultiSelectType, isSelectType, isCheckboxType, isSSNTextType].some(isOther => isOther(node))
export const isNumberInputType = ({ type }: SchemaNode) => type === 'integer'
export const isTextType = ({ type }: SchemaNode) => type === 'string'
/**
 * The same test as for text. The rule that uses it adds what sets a hidden node apart.
 */
export const isHiddenType = isTextType
export const isButtonType = (node: SchemaNode) => hasWidget(node, 'button')
/**
 * Also fits the group that extractMultipleAddressFieldProperties builds out of loose address
 * lines, as it gives the group this title.
 */
export const isAddressComponentType = ({ properties, title }: SchemaNode) =>
  !!properties && title === 'address'
export const isMultipleComponentType = (node: SchemaNode) =>
  !!node.properties && !isAddressComponentType(node)
export const isTitledBlockType = (node: SchemaNode) => hasWidget(node, 'titled-block') && !!node.properties
export const isImageType = (node: SchemaNode) => hasWidget(node, 'image') && !!node.url

/**
 * These are typed by their very kind. Other fields count when an option lacks a const key, or when
 * something among their components counts.
 */
const INPUTS: readonly KycField['type'][] = ['address', 'text-input', 'number-input', 'ssn']

/** Whether there is anything to type. */
export const kycFieldsContainInput = (fields: readonly KycField[]): boolean =>
  fields.some(
    field =>
      INPUTS.includes(field.type) ||
      ('anyOf' in field && field.anyOf.some(option => !('const' in option))) ||
      ('components' in field && kycFieldsContainInput(field.components)),
  )
