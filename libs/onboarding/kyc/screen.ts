import type { KycAnswerOf } from './answers'
import type {
  ConstantOption,
  FreeTextOption,
  KycButton,
  KycField,
  KycFieldOf,
  KycFieldType,
  KycRadio,
} from './fields'
import type { KycFlow } from './flow'

/** What is wrong with a text, in words. */
interface Checked {
  readonly valid: boolean
  readonly error?: string
}

/** An option that the user completes has the text typed so far. */
export type KycOptionModel =
  | (ConstantOption & { readonly label?: undefined })
  | (FreeTextOption & { readonly label?: string } & Partial<Checked>)

interface States {
  selection: {
    readonly selectionIndex?: number
    /** The title of the choice. */
    readonly answer: string
    readonly anyOf: readonly KycOptionModel[]
    readonly valid: boolean
  }
  'multiple-selection': {
    readonly answers?: KycAnswerOf<'multiple-selection'>['answers']
    readonly anyOf: readonly KycOptionModel[]
    readonly valid: boolean
  }
  checkbox: { readonly checked: boolean; readonly valid: boolean }
  'radio-group': {
    readonly radios: readonly (KycRadio & { readonly selected: boolean })[]
    readonly valid: boolean
  }
  ssn: { readonly label?: string; readonly valid: boolean }
  'number-input': { readonly label?: string } & Checked
  'text-input': { readonly label?: string } & Checked
  'multiple-component': { readonly components: readonly KycFieldModel[]; readonly valid: boolean }
  address: { readonly answers?: KycAnswerOf<'address'>['answers']; readonly valid: boolean }
  'titled-text': { readonly components: readonly KycFieldModel[]; readonly valid: boolean }
}

/** A field with what the user has answered so far. */
export type KycFieldModelOf<Type extends KycFieldType> = Type extends keyof States
  ? Omit<KycFieldOf<Type>, keyof States[Type]> & States[Type]
  : KycFieldOf<Type>

export type KycFieldModel = { [Type in KycField['type']]: KycFieldModelOf<Type> }[KycField['type']]

/** One page of a questionnaire. */
export interface KycScreen {
  readonly flowId: string
  readonly flowName: string
  readonly flowType: string
  readonly flowTitle: string
  readonly flowContext: KycFlow['context']
  readonly title: string
  readonly screenName: string
  /** "done" after the only page of terms. */
  readonly nextScreenName: string
  readonly fields: readonly KycFieldModel[]
  readonly blocking: boolean
  readonly canNavigateNext: boolean
  readonly showNextButton: boolean
  readonly shouldDisableNextButton: boolean
  readonly showProgressBar: boolean
  readonly ctas?: readonly KycButton[]
  /** The answers are final. */
  readonly shouldShowDoubleCheckNotification: boolean
}
