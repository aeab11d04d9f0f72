/** What a choice or a hidden field stands for when it is sent. */
export type Constant = string | number | boolean | object

interface FieldBase {
  /** Its name in the answers. */
  readonly key: string
  /** Not to be shown: texts are found by it. */
  readonly title: string
  readonly required: boolean
  /** The choices and groups around the field, the outermost first. Its answer lies inside theirs. */
  readonly parentKeys?: readonly string[]
}

interface TextRules {
  readonly minLength?: number
  readonly maxLength?: number
  /** A regular expression that has to be found in the text. */
  readonly pattern?: string
}

/** An option that the user completes by a text. */
export interface FreeTextOption extends TextRules {
  readonly type: 'text-input'
  readonly title: string
  readonly required: boolean
}

export interface ConstantOption {
  /** Of the constant, such as "string". */
  readonly type?: string
  readonly title: string
  readonly const: Constant
}

export type KycOption = ConstantOption | FreeTextOption

/** A choice that may open further questions. */
export interface KycRadio extends FieldBase {
  readonly type: 'radio'
  readonly const?: Constant
  readonly properties?: readonly KycField[]
}

export interface KycButton extends FieldBase {
  readonly type: 'button'
  readonly link?: string
  readonly style?: string
}

interface Fields {
  selection: { readonly anyOf: readonly KycOption[] }
  'multiple-selection': { readonly anyOf: readonly KycOption[] }
  /** The constant is the answer once the box is ticked. */
  checkbox: { readonly const: Constant }
  'radio-group': { readonly radios: readonly KycRadio[] }
  /** Sent as it is, and never shown. */
  hidden: { readonly const: Constant }
  ssn: { readonly maxLength: number; readonly pattern?: string }
  'number-input': { readonly format?: string; readonly minimum?: number; readonly maximum?: number }
  'text-input': TextRules
  'titled-text': { readonly components: readonly KycField[]; readonly index?: number | string }
  'multiple-component': { readonly components: readonly KycField[]; readonly ctas?: readonly KycButton[] }
  /** Its components are the lines that the exchange wants of the address. */
  address: { readonly components: readonly KycField[] }
  image: { readonly url: string }
}

export type KycFieldType = keyof Fields | 'button'

/** A question of a questionnaire, or something that it shows: `KycFieldOf<'selection'>`. */
export type KycFieldOf<Type extends KycFieldType> = Type extends keyof Fields
  ? FieldBase & { readonly type: Type } & Fields[Type]
  : KycButton

export type KycField = { [Type in KycFieldType]: KycFieldOf<Type> }[KycFieldType]
