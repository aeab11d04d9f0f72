import type { Constant } from './fields'

/** The lines of an address, as the exchange calls them. */
export type AddressLine = 'address1' | 'address2' | 'city' | 'postal_code'

interface Answers {
  /** Without a constant the user has still to type the text of the option. */
  selection: { readonly selectionIndex: number; readonly const?: Constant }
  /** By the index of the option; empty as long as its text is missing. */
  'multiple-selection': { readonly answers: Readonly<Record<number, Constant>> }
  /** Null when the box isn't ticked. */
  checkbox: { readonly const: Constant | null }
  radio: { readonly selectionIndex: number }
  'text-input': { readonly const: string; readonly label: string }
  'number-input': { readonly const: number | null; readonly label: string }
  ssn: { readonly const: string; readonly label: string }
  address: { readonly answers: Readonly<Partial<Record<AddressLine, string>>> }
  /** Stands for a group of questions that has no answer of its own. */
  group: object
}

export type KycAnswerOf<Type extends keyof Answers> = Answers[Type] & {
  readonly type: Type
  /** Of the field. */
  readonly key: string
  /** Those of the field. */
  readonly parentKeys?: readonly string[]
  /** The answers to the questions within. Another choice drops them. */
  readonly nested?: KycAnswers
}

export type KycAnswer = { [Type in keyof Answers]: KycAnswerOf<Type> }[keyof Answers]

/** By the key of the field. */
export type KycAnswers = Readonly<Record<string, KycAnswer | undefined>>

/** An answer counts only for the kind of field that it was given to. */
export const answerOf = <Type extends KycAnswer['type']>(
  answer: KycAnswer | undefined,
  type: Type,
): KycAnswerOf<Type> | undefined => (answer?.type === type ? (answer as KycAnswerOf<Type>) : undefined)

/** Puts an answer where its parents are, in place of an earlier one. */
export const storeAnswer = (
  answers: KycAnswers,
  answer: KycAnswer,
  [parent, ...further]: readonly string[] = answer.parentKeys ?? [],
): KycAnswers => {
  if (parent === undefined) return { ...answers, [answer.key]: answer }
  const group = answers[parent] ?? { type: 'group', key: parent }
  return { ...answers, [parent]: { ...group, nested: storeAnswer(group.nested ?? {}, answer, further) } }
}
