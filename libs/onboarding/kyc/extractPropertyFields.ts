import { errorReporting } from '@veltra/platform/errorReporting'
import type { KycButton, KycField, KycFieldOf, KycOption, KycRadio } from './fields'
import * as types from './fieldTypes'
import type { SchemaNode, SchemaNodes } from './fieldTypes'

type ParentKeys = readonly string[] | undefined
type Constant = NonNullable<SchemaNode['const']>

interface Rule {
  isMet: (node: SchemaNode) => boolean
  read: (key: string, node: SchemaNode, parentKeys: ParentKeys) => KycField
}

/** Says something about the flow, and is nothing to answer. */
const IS_LAST_ATTEMPT = 'is_last_attempt'
const SSN_LENGTH = 11

const isObject = ({ type }: SchemaNode) => type === 'object'

const toOption = ({ type, title = '', const: constant, ...rules }: SchemaNode): KycOption => {
  if (constant) return { type, title, const: constant }
  const { minLength, maxLength, pattern } = rules
  return { type: 'text-input', title, minLength, maxLength, pattern, required: minLength !== 0 }
}

const toButton = ({ title, link, style }: NonNullable<SchemaNode['ctas']>[number]): KycButton => ({
  key: title,
  type: 'button',
  title,
  required: false,
  link,
  style,
})

const readRadio = (node: SchemaNode, parentKeys: readonly string[]): KycRadio => {
  const { title = '', const: constant, properties } = node
  return {
    key: String(properties?.category?.const ?? title),
    type: 'radio',
    required: true,
    title,
    const: constant ?? undefined,
    properties: properties && extractPropertyFields(properties, parentKeys),
  }
}

export const extractRadioGroupFields = (
  key: string,
  { title = '', oneOf = [] }: SchemaNode,
  parentKeys?: ParentKeys,
): KycFieldOf<'radio-group'> => ({
  key,
  type: 'radio-group',
  required: true,
  title,
  radios: oneOf.map(choice => readRadio(choice, [...(parentKeys ?? []), key])),
  parentKeys,
})

/** The first that is met says how a node is read. */
const RULES: readonly Rule[] = [
  {
    isMet: types.isSelectType,
    read: (key, { title = '', anyOf = [] }, parentKeys) => ({
      key,
      type: 'selection',
      required: true,
      title,
      anyOf: anyOf.map(toOption),
      parentKeys,
    }),
  },
  {
    isMet: types.isMultiSelectType,
    read: (key, { title = '', items }, parentKeys) => ({
      key,
      type: 'multiple-selection',
      required: true,
      title,
      anyOf: (items?.anyOf ?? []).map(toOption),
      parentKeys,
    }),
  },
  {
    isMet: types.isCheckboxType,
    read: (key, { title = '', const: constant }, parentKeys) => ({
      key,
      type: 'checkbox',
      required: true,
      title,
      const: constant as Constant,
      parentKeys,
    }),
  },
  { isMet: types.isRadioGroupType, read: extractRadioGroupFields },
  {
    isMet: node => types.isHiddenType(node) && !!node.const && Object.keys(node).length === 2,
    read: (key, { const: constant }) => ({
      key,
      type: 'hidden',
      required: true,
      title: '',
      const: constant as Constant,
    }),
  },
  {
    isMet: node => types.isSSNTextType(node) && types.isTextType(node),
    read: (key, { title = '', maxLength = SSN_LENGTH, pattern }, parentKeys) => ({
      key,
      type: 'ssn',
      required: true,
      title,
      maxLength,
      pattern,
      parentKeys,
    }),
  },
  {
    isMet: types.isNumberInputType,
    read: (key, { title = '', format, minimum, maximum }, parentKeys) => ({
      key,
      type: 'number-input',
      required: true,
      title,
      format,
      minimum,
      maximum,
      parentKeys,
    }),
  },
  {
    isMet: node => types.isTextType(node) && types.isTextInputType(node),
    read: (key, { title = '', minLength, maxLength, pattern }, parentKeys) => ({
      key,
      type: 'text-input',
      required: minLength !== 0,
      title,
      minLength,
      maxLength,
      pattern,
      parentKeys,
    }),
  },
  {
    isMet: types.isTitledBlockType,
    read: (key, { title = '', properties, index }, parentKeys) => ({
      key,
      type: 'titled-text',
      required: false,
      title,
      components: extractPropertyFields(properties),
      index,
      parentKeys,
    }),
  },
  {
    isMet: node => types.isMultipleComponentType(node) && isObject(node),
    read: (key, { title = '', properties, ctas }, parentKeys) => ({
      key,
      type: 'multiple-component',
      required: false,
      title,
      components: extractPropertyFields(properties, [...(parentKeys ?? []), key]),
      ctas: ctas?.map(toButton),
      parentKeys,
    }),
  },
  {
    isMet: node => types.isAddressComponentType(node) && isObject(node),
    read: (key, { title = '', properties }) => ({
      key,
      type: 'address',
      required: true,
      title,
      components: extractPropertyFields(properties),
    }),
  },
  {
    isMet: types.isImageType,
    read: (key, { url = '' }, parentKeys) => ({
      key,
      type: 'image',
      required: false,
      title: '',
      url,
      parentKeys,
    }),
  },
  {
    isMet: node => types.isButtonType(node) && isObject(node),
    read: (key, { title = '', link }, parentKeys) => ({
      key,
      type: 'button',
      required: false,
      title,
      link,
      parentKeys,
    }),
  },
]

/** Becomes a text nobody can type, so that the other questions can still be answered. */
const readUnknown = (key: string, node: SchemaNode): KycField => {
  errorReporting.captureException(
    new Error(`KYC flow property does not meet existing criteria, key: ${key}`),
    { extra: { node } },
  )
  return { key, type: 'text-input', title: node.title ?? '', required: true, maxLength: 0 }
}

/** What the nodes of a form schema ask, in their order. */
export const extractPropertyFields = (properties: SchemaNodes = {}, parentKeys?: ParentKeys): KycField[] =>
  Object.entries(properties)
    .filter(([key]) => key !== IS_LAST_ATTEMPT)
    .map(([key, node]) => {
      const rule = RULES.find(({ isMet }) => isMet(node))
      return rule ? rule.read(key, node, parentKeys) : readUnknown(key, node)
    })
