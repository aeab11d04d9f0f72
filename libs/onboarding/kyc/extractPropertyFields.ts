/*
 * Turns the nodes of a form schema into the fields of a questionnaire. For each node the first
 * matching rule reads what is special to its kind, and extractPropertyFields adds the key, the
 * title and the parents. Rules for groups and radios call extractPropertyFields again for the
 * nodes inside, so the two recurse into each other and hand the path of keys down. A node that no
 * rule takes is reported and still yields a field.
 */
import { errorReporting } from '@veltra/platform/errorReporting'
import type { KycButton, KycField, KycOption, KycRadio } from './fields'
import * as types from './fieldTypes'
import type { SchemaNode, SchemaNodes } from './fieldTypes'

type Constant = NonNullable<SchemaNode['const']>
type Parents = readonly string[]

/** What a field has beside its key, its title and its parents. */
type Rest<Field> = Field extends KycField ? Omit<Field, 'key' | 'title' | 'parentKeys'> : never

/**
 * The path in asParent ends with the key of the node itself, ready to serve as parentKeys for what
 * lies inside it.
 */
interface Rule {
  isMet: (node: SchemaNode) => boolean
  read: (node: SchemaNode, asParent: Parents) => Rest<KycField>
}

/** Says something about the flow, and is nothing to answer. */
const IS_LAST_ATTEMPT = 'is_last_attempt'
const SSN_LENGTH = 11

const isObject = ({ type }: SchemaNode) => type === 'object'

/**
 * Required unless minLength is exactly 0, so a schema that gives no minLength asks for a text.
 */
const readTextRules = ({ minLength, maxLength, pattern }: SchemaNode) => ({
  type: 'text-input' as const,
  required: minLength !== 0,
  minLength,
  maxLength,
  pattern,
})

/**
 * An option to be typed gets no const key at all, because kycFieldsContainInput tells the two
 * kinds apart by whether that key is there.
 */
const toOption = (node: SchemaNode): KycOption => {
  const { type, title = '', const: constant } = node
  return constant ? { type, title, const: constant } : { title, ...readTextRules(node) }
}

const toButton = ({ title, link, style }: NonNullable<SchemaNode['ctas']>[number]): KycButton => ({
  key: title,
  type: 'button',
  title,
  required: false,
  link,
  style,
})

/**
 * The key is the constant of a category node among the properties, or else the title. Direct
 * questions inside get the path of the radio group, without the key of this choice: in a top-level
 * group "source" their parentKeys are ['source'].
 */
const toRadio = ({ title = '', const: constant, properties }: SchemaNode, asParent: Parents): KycRadio => ({
  key: String(properties?.category?.const ?? title),
  type: 'radio',
  required: true,
  title,
  const: constant ?? undefined,
  properties: properties && extractPropertyFields(properties, asParent),
})

/** The first that is met says how a node is read. */
const RULES: readonly Rule[] = [
  {
    isMet: types.isSelectType,
    read: ({ anyOf = [] }) => ({ type: 'selection', required: true, anyOf: anyOf.map(toOption) }),
  },
  {
    isMet: types.isMultiSelectType,
    read: ({ items }) => ({
      type: 'multiple-selection',
      required: true,
      anyOf: (items?.anyOf ?? []).map(toOption),
    }),
  },
  {
    isMet: types.isCheckboxType,
    read: node => ({ type: 'checkbox', required: true, const: node.const as Constant }),
  },
  {
    isMet: types.isRadioGroupType,
    read: ({ oneOf = [] }, asParent) => ({
      type: 'radio-group',
      required: true,
      radios: oneOf.map(choice => toRadio(choice, asParent)),
    }),
  },
  {
    // The two keys can only be type and const here. A node that has a title as well counts three
    // and goes on to the rules below.
    isMet: node => types.isHiddenType(node) && !!node.const && Object.keys(node).length === 2,
    read: node => ({ type: 'hidden', required: true, const: node.const as Constant }),
  },
  {
    isMet: node => types.isSSNTextType(node) && types.isTextType(node),
    read: ({ maxLength = SSN_LENGTH, pattern }) => ({ type: 'ssn', required: true, maxLength, pattern }),
  },
  {
    isMet: types.isNumberInputType,
    read: ({ format, minimum, maximum }) => ({
      type: 'number-input',
      required: true,
      format,
      minimum,
      maximum,
    }),
  },
  { isMet: node => types.isTextType(node) && types.isTextInputType(node), read: readTextRules },
  {
    isMet: types.isTitledBlockType,
    // Has to stand before the next two rules, or an object with this mark would be read as a plain
    // group or an address.
    read: ({ properties, index }, asParent) => ({
      type: 'titled-text',
      required: false,
      components: extractPropertyFields(properties, asParent),
      index,
    }),
  },
  {
    isMet: node => types.isMultipleComponentType(node) && isObject(node),
    read: ({ properties, ctas }, asParent) => ({
      type: 'multiple-component',
      required: false,
      components: extractPropertyFields(properties, asParent),
      ctas: ctas?.map(toButton),
    }),
  },
  {
    isMet: node => types.isAddressComponentType(node) && isObject(node),
    // The lines get no parentKeys, unlike the components of other groups, since one answer holds
    // all the lines of an address.
    read: ({ properties }) => ({
      type: 'address',
      required: true,
      components: extractPropertyFields(properties),
    }),
  },
  { isMet: types.isImageType, read: ({ url = '' }) => ({ type: 'image', required: false, url }) },
  {
    // Objects with properties have been taken by the rules above, so a node that gets here has
    // none.
    isMet: node => types.isButtonType(node) && isObject(node),
    read: ({ link }) => ({ type: 'button', required: false, link }),
  },
]

/** Becomes a text that nobody can type, so that the other questions can still be answered. */
const readUnknown = (key: string, node: SchemaNode): Rest<KycField> => {
  errorReporting.captureException(
    new Error(`KYC flow property does not meet existing criteria, key: ${key}`),
    { extra: { node } },
  )
  return { type: 'text-input', required: true, maxLength: 0 }
}

/** What the nodes of a form schema ask, in their order. */
export const extractPropertyFields = (properties: SchemaNodes = {}, parentKeys?: Parents): KycField[] =>
  Object.entries(properties)
    .filter(([key]) => key !== IS_LAST_ATTEMPT)
    .map(([key, node]) => {
      const rule = RULES.find(({ isMet }) => isMet(node))
      // For a field "b" inside "a" the rule gets ['a', 'b'], while the field itself keeps ['a'].
      // At the top parentKeys stays undefined, which storeAnswer takes as no parents.
      const rest = rule?.read(node, [...(parentKeys ?? []), key]) ?? readUnknown(key, node)
      return { key, title: node.title ?? '', parentKeys, ...rest }
    })
